/*
 * Runs a GET as a task that looks at the transfer once a frame, passes on progress and pieces, and
 * ends with the success or the error callback. RequestText and RequestBytes wrap Request and hand
 * on just the body. With a piece callback the body is given out as it comes, so loadCallback then
 * only learns of the success.
 */
#include "client/base/WebRequestUtility.h"

#include "engine/core/Clock.h"

namespace {

constexpr int64_t LargestFile = 1 << 30;  // content packages, which go to the disk as they come
constexpr int64_t LargestText = 64 << 20; // the rest is held in memory
constexpr float LongestSilence = 60;      // seconds without a byte: a slow server may take its time, a dead one may not

// Nobody hears of a download any more when its task is stopped.
struct Download : HttpCall {
    explicit Download(HttpCall call) : HttpCall(std::move(call)) {}
    Download(const Download&) = delete;
    // Runs however the task ends, also when it is dropped during a wait, since the object lives in
    // the coroutine's frame.
    ~Download() { Abort(); }
};

} // namespace

Task<> WebRequestUtility::Request(std::string url, Action<void(HttpCall)> loadCallback, ErrorCallback errorCallback,
                                  float timeout, ProgressCallback progressCallback, PieceCallback pieceCallback) {
    co_await Wait::NextFrame();
    const double startTime = Clock::RealTime();
    double lastPiece = startTime;
    int64_t received = 0;
    bool isStreamed = bool(pieceCallback);
    Download download(HttpCall::Start(
        {.url = std::move(url), .largestAnswer = isStreamed ? LargestFile : LargestText, .isStreamed = isStreamed}));
    while (!download.IsDone()) {
        if (isStreamed) pieceCallback(download.TakeBody());
        progressCallback(download.Progress());
        const double now = Clock::RealTime();
        // exchange returns the old count and stores the new one: going from 100 to 300 bytes
        // restarts the silence, staying at 300 lets it go on.
        if (std::exchange(received, download.ReceivedBytes()) != download.ReceivedBytes()) lastPiece = now;
        // Silence ends a request even without a timeout; a positive timeout also ends one that is
        // still receiving.
        if (now > lastPiece + LongestSilence || (timeout > 0 && now > startTime + timeout)) {
            errorCallback("TimeOut");
            co_return;
        }
        co_await Wait::NextFrame();
    }
    // Hands out what came after the last look in the loop, even if the request then turns out to
    // have failed.
    if (isStreamed) pieceCallback(download.TakeBody());
    if (download.IsSuccess())
        loadCallback(download);
    else
        errorCallback(download.Error());
}

Task<> WebRequestUtility::RequestText(std::string url, Action<void(std::string)> loadCallback,
                                      ErrorCallback errorCallback, float timeout, ProgressCallback progressCallback) {
    // Holds copies of the callbacks, as it is called after this function has returned.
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
