/*
 * Runs a download as a coroutine that looks at the call once a frame and ends in a load or an
 * error callback. Request does the work; the text and bytes variants only wrap the load callback,
 * so that it gets the body as a string.
 */
#include "client/app/WebRequestUtility.h"

#include "engine/core/Clock.h"

namespace {

constexpr int64_t LargestFile = 1 << 30; // content packages are far beyond what a server answers otherwise

// Nobody hears of a download any more when its task is stopped.
struct Download : HttpCall {
    explicit Download(HttpCall call) : HttpCall(std::move(call)) {}
    Download(const Download&) = delete;
    ~Download() { Abort(); }
};

} // namespace

Task<> WebRequestUtility::Request(std::string url, Action<void(HttpCall)> loadCallback, ErrorCallback errorCallback,
                                  float timeout, ProgressCallback progressCallback, PieceCallback pieceCallback) {
    // No callback can run before the next frame, and this wait doesn't count towards the time
    // limit.
    co_await Wait::NextFrame();
    double startTime = Clock::RealTime();
    bool isStreamed = bool(pieceCallback);
    // Lives in the coroutine's frame, so finishing, timing out and destroying a stopped task all
    // run its destructor.
    Download download(HttpCall::Start({.url = std::move(url), .largestAnswer = LargestFile, .isStreamed = isStreamed}));
    while (!download.IsDone()) {
        if (isStreamed) pieceCallback(download.TakeBody());
        progressCallback(download.Progress());
        // Tested only while the call is unfinished: one that is found done counts as done, even if
        // it took longer than the limit.
        if (timeout > 0 && Clock::RealTime() > startTime + timeout) {
            errorCallback("TimeOut");
            co_return;
        }
        co_await Wait::NextFrame();
    }
    // Hands over what came in after the last round of the loop, before either final callback and
    // also when the call failed.
    if (isStreamed) pieceCallback(download.TakeBody());
    if (download.IsSuccess())
        loadCallback(download);
    else
        errorCallback(download.Error());
}

Task<> WebRequestUtility::RequestText(std::string url, Action<void(std::string)> loadCallback,
                                      ErrorCallback errorCallback, float timeout, ProgressCallback progressCallback) {
    // Captures by value, because the request goes on after this function has returned.
    auto load = [=](HttpCall call) {
        if (call.Body().empty())
            errorCallback("text is nullptr.");
        else
            loadCallback(call.TakeBody());
    };
    return Request(std::move(url), Action<void(HttpCall)>::WithoutOwner(load), errorCallback, timeout,
                   std::move(progressCallback));
}

Task<> WebRequestUtility::RequestBytes(std::string url, Action<void(std::string)> loadCallback,
                                       ErrorCallback errorCallback, float timeout, ProgressCallback progressCallback) {
    auto load = [=](HttpCall call) { loadCallback(call.TakeBody()); };
    return Request(std::move(url), Action<void(HttpCall)>::WithoutOwner(load), std::move(errorCallback), timeout,
                   std::move(progressCallback));
}
