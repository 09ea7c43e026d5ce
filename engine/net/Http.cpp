#include "engine/net/Http.h"
#include "engine/app/Worker.h"
#include "engine/net/Curl.h"
#include "engine/net/HttpHead.h"

#include <thread>

namespace {

constexpr int64_t LargestUntaken = 1 << 20;   // of a streamed body; then the server has to wait
constexpr int64_t UsualHeads = 64 << 10;      // header lines beyond these bytes count towards the size of the answer
constexpr std::chrono::seconds LongestEnd(2); // of the program, for what servers have to hear

struct CurlDeleter {
    void operator()(CURL* handle) const { curl_easy_cleanup(handle); }
    void operator()(curl_slist* list) const { curl_slist_free_all(list); }
};

struct Answer {
    bool isDone = false;
    int status = 0;
    int64_t received = 0;
    int64_t length = 0; // 0 while it isn't known
    HttpHead head;
    std::string error;
};

bool ChangesNothing(const HttpRequest& request) { return request.method == "GET" || request.method == "HEAD"; }
bool IsOneLine(std::string_view text) { return text.find_first_of(std::string_view("\r\n\0", 3)) == text.npos; }

} // namespace

struct HttpCall::State : std::enable_shared_from_this<State> {
    HttpRequest request;

    // As the main thread knows it.
    Answer answer;
    std::string body;

    std::atomic<bool> isAborted = false;
    std::atomic<int64_t> untaken = 0; // bytes of a streamed body

    // The network thread's own, once the call has started.
    std::unique_ptr<CURL, CurlDeleter> handle;
    std::unique_ptr<curl_slist, CurlDeleter> headers;
    std::string head;      // of the last answer: there are several when a server leads on to another address
    int64_t headBytes = 0; // of all of them, and of the trailer lines after a body
    bool isRunning = false, isPaused = false, isTooLong = false;
    bool wasSecure = false, isLedAstray = false;
    int64_t headBytesBefore = -1; // when it was last sent
    bool isRepeated = false;

    bool CheckSize() {
        int64_t size = std::max(news.received, news.length) + std::max<int64_t>(headBytes - UsualHeads, 0);
        isTooLong = size > request.largestAnswer;
        return !isTooLong;
    }

    // What has come since the last frame; guarded by the worker's lock.
    Answer news;
    std::string newBody;
    bool hasNews = false;
};

// Runs all exchanges on one thread. It outlives every static object; only its thread ends with the program.
class HttpWorker {
public:
    using State = HttpCall::State;

    static HttpWorker& Instance() {
        static HttpWorker& worker = *new HttpWorker;
        return worker;
    }

    static const Answer& AnswerOf(const HttpCall& call) {
        static const Answer none{.isDone = true, .error = "There was no request."};
        return call._state ? call._state->answer : none;
    }

    void Start(std::shared_ptr<State> call);
    void Wake() { curl_multi_wakeup(_multi); }
    int CountRunning();

private:
    HttpWorker();
    bool IsChangingSomething();
    void End();
    void Run();
    void Steer(State& call);
    void Finish(State& call, CURLcode result);
    void Announce(State& call);
    void Deliver(State& call);
    static int OnRequest(State* call, char*, char*, int, int);
    static size_t OnHead(char* line, size_t, size_t size, State* call);
    static size_t OnBody(char* piece, size_t, size_t size, State* call);

    CURLM* _multi = nullptr;
    std::mutex _lock;
    std::vector<std::shared_ptr<State>> _calls; // that aren't done
    std::atomic<bool> _isEnding = false;
    std::thread _thread;
};

HttpWorker::HttpWorker() {
    Curl::AtExit([] { Instance().End(); });
    _multi = curl_multi_init();
    _thread = std::thread([this] { Run(); });
}

bool HttpWorker::IsChangingSomething() {
    std::lock_guard guard(_lock);
    return std::ranges::any_of(_calls, [](auto& call) { return !call->isAborted && !ChangesNothing(call->request); });
}

// What the player did last still arrives.
void HttpWorker::End() {
    const auto latest = std::chrono::steady_clock::now() + LongestEnd;
    while (IsChangingSomething() && std::chrono::steady_clock::now() < latest)
        std::this_thread::sleep_for(std::chrono::milliseconds(5));
    _isEnding = true;
    Wake();
    _thread.join();
}

void HttpWorker::Start(std::shared_ptr<State> call) {
    const HttpRequest& request = call->request;
    CURL* handle = Curl::NewHandle(request.url);
    call->handle.reset(handle);

    // Without these two, libcurl waits for a "go on" before a long body and calls every body a web form.
    curl_slist* headers = curl_slist_append(curl_slist_append(nullptr, "Expect:"), "Content-Type:");
    for (const HttpHeader& header : request.headers)
        headers =
            curl_slist_append(headers, (header.name + (header.value.empty() ? ";" : ": " + header.value)).c_str());
    call->headers.reset(headers);
    curl_easy_setopt(handle, CURLOPT_HTTPHEADER, headers);

    if (request.method == "HEAD") {
        curl_easy_setopt(handle, CURLOPT_NOBODY, 1L);
    } else if (request.method != "GET") {
        curl_easy_setopt(handle, CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(request.body.size()));
        curl_easy_setopt(handle, CURLOPT_POSTFIELDS, request.body.data());
        if (request.method != "POST") curl_easy_setopt(handle, CURLOPT_CUSTOMREQUEST, request.method.c_str());
    }
    curl_easy_setopt(handle, CURLOPT_FOLLOWLOCATION, 1L);
    curl_easy_setopt(handle, CURLOPT_MAXREDIRS, 10L);
    if (request.timeout > 0)
        curl_easy_setopt(handle, CURLOPT_TIMEOUT_MS, static_cast<long>(std::clamp(request.timeout * 1000.0, 1.0, 1e9)));

    curl_easy_setopt(handle, CURLOPT_PRIVATE, call.get());
    curl_easy_setopt(handle, CURLOPT_PREREQFUNCTION, &OnRequest);
    curl_easy_setopt(handle, CURLOPT_PREREQDATA, call.get());
    curl_easy_setopt(handle, CURLOPT_HEADERFUNCTION, &OnHead);
    curl_easy_setopt(handle, CURLOPT_HEADERDATA, call.get());
    curl_easy_setopt(handle, CURLOPT_WRITEFUNCTION, &OnBody);
    curl_easy_setopt(handle, CURLOPT_WRITEDATA, call.get());
    {
        std::lock_guard guard(_lock);
        _calls.push_back(std::move(call));
    }
    Wake();
}

int HttpWorker::CountRunning() {
    std::lock_guard guard(_lock);
    auto isOwed = [](auto& call) { return !call->isAborted && call->untaken < LargestUntaken; };
    return static_cast<int>(std::ranges::count_if(_calls, isOwed));
}

void HttpWorker::Run() {
    Curl::IgnoreBrokenPipes();
    while (!_isEnding) {
        std::vector<std::shared_ptr<State>> calls;
        {
            std::lock_guard guard(_lock);
            calls = _calls;
        }
        for (auto& call : calls) Steer(*call);
        calls.clear();

        int count;
        curl_multi_perform(_multi, &count);
        while (CURLMsg* message = curl_multi_info_read(_multi, &count)) {
            State* call;
            curl_easy_getinfo(message->easy_handle, CURLINFO_PRIVATE, &call);
            Finish(*call, message->data.result);
        }
        curl_multi_poll(_multi, nullptr, 0, 60'000, nullptr);
    }
}

// Does what the main thread wants of the call.
void HttpWorker::Steer(State& call) {
    CURLcode result = CURLE_OK;
    // Only the two lists of this thread hold a call whose body nobody can take any more.
    bool isForgotten = call.isPaused && call.weak_from_this().use_count() == 2;
    if (call.isAborted || isForgotten) {
        result = CURLE_ABORTED_BY_CALLBACK;
    } else if (!call.isRunning) {
        call.isRunning = true;
        curl_multi_add_handle(_multi, call.handle.get());
    } else if (call.isPaused && call.untaken < LargestUntaken) {
        call.isPaused = false;
        result = curl_easy_pause(call.handle.get(), CURLPAUSE_CONT);
    }
    if (result != CURLE_OK) Finish(call, result);
}

// Before anything is sent to an address, also to one that a server has led on to.
int HttpWorker::OnRequest(State* call, char*, char*, int, int) {
    char* address = nullptr;
    curl_easy_getinfo(call->handle.get(), CURLINFO_EFFECTIVE_URL, &address);
    bool isSecure = address && curl_strnequal(address, "https:", 6);
    call->isLedAstray = call->wasSecure && !isSecure;
    call->wasSecure = isSecure;
    // When an older connection breaks off, libcurl sends all once more on a new one, though the server may have done
    // what was asked.
    call->isRepeated =
        !ChangesNothing(call->request) && std::exchange(call->headBytesBefore, call->headBytes) == call->headBytes;
    return call->isLedAstray || call->isRepeated ? CURL_PREREQFUNC_ABORT : CURL_PREREQFUNC_OK;
}

size_t HttpWorker::OnHead(char* line, size_t, size_t size, State* call) {
    std::lock_guard guard(Instance()._lock);
    call->headBytes += static_cast<int64_t>(size);
    if (!call->CheckSize()) return 0;
    if (call->news.received > 0) return size; // nobody asks for a trailer
    std::string_view text(line, size);
    if (text.starts_with("HTTP/")) call->head.clear();
    call->head += text;
    return size;
}

size_t HttpWorker::OnBody(char* piece, size_t, size_t size, State* call) {
    const HttpRequest& request = call->request;
    if (request.isStreamed && call->untaken >= LargestUntaken) {
        call->isPaused = true;
        return CURL_WRITEFUNC_PAUSE;
    }
    std::lock_guard guard(Instance()._lock);
    Answer& news = call->news;
    if (news.received == 0) {
        curl_off_t length = 0;
        long status = 0;
        curl_easy_getinfo(call->handle.get(), CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &length);
        curl_easy_getinfo(call->handle.get(), CURLINFO_RESPONSE_CODE, &status);
        news.length = std::max<int64_t>(length, 0);
        news.status = static_cast<int>(status);
        news.head = HttpHead::Take(call->head).value_or(HttpHead());
    }
    const int64_t rest = news.length - news.received;
    news.received += static_cast<int64_t>(size);
    if (!call->CheckSize()) return 0;
    // A long body comes in hundreds of pieces: growing with them, it would move again and again.
    if (call->newBody.empty()) call->newBody.reserve(std::clamp<int64_t>(rest, 0, LargestUntaken));
    call->newBody.append(piece, size);
    if (request.isStreamed) call->untaken += static_cast<int64_t>(size);
    Instance().Announce(*call);
    return size;
}

void HttpWorker::Finish(State& call, CURLcode result) {
    if (call.isRepeated) result = CURLE_GOT_NOTHING;
    long status = 0;
    curl_easy_getinfo(call.handle.get(), CURLINFO_RESPONSE_CODE, &status);
    curl_multi_remove_handle(_multi, call.handle.get());
    call.handle.reset();

    std::lock_guard guard(_lock);
    Answer& news = call.news;
    news.isDone = true;
    news.status = result == CURLE_OK ? static_cast<int>(status) : 0;
    if (news.received == 0) news.head = HttpHead::Take(call.head).value_or(HttpHead());
    if (result != CURLE_OK && !call.request.isStreamed) call.newBody.clear();
    if (call.isTooLong)
        news.error = "The server's answer is too long.";
    else if (call.isLedAstray)
        news.error = "The server leads on to an address that isn't secure.";
    else if (result != CURLE_OK)
        news.error = Curl::Message(result);
    else if (status < 200 || status > 299)
        news.error = "The server answered with an error: " + std::to_string(status);
    Announce(call);
    std::erase_if(_calls, [&](auto& other) { return other.get() == &call; });
}

// Has the next frame deliver the news. Called under the lock.
void HttpWorker::Announce(State& call) {
    if (std::exchange(call.hasNews, true)) return;
    Worker::Post([call = call.shared_from_this()] { Instance().Deliver(*call); });
}

void HttpWorker::Deliver(State& call) {
    std::lock_guard guard(_lock);
    call.hasNews = false;
    if (call.answer.isDone) return; // it was aborted
    call.answer = call.news;
    if (!call.request.isStreamed && !call.news.isDone) return;
    if (call.body.empty())
        call.body.swap(call.newBody);
    else
        call.body += call.newBody;
    call.newBody.clear();
}

HttpCall HttpCall::Start(HttpRequest request) {
    HttpCall call;
    call._state = std::make_shared<State>();
    bool isValid = IsOneLine(request.method) && IsOneLine(request.url);
    for (const HttpHeader& header : request.headers) isValid &= IsOneLine(header.name) && IsOneLine(header.value);
    call._state->request = std::move(request);
    if (isValid)
        HttpWorker::Instance().Start(call._state);
    else
        call._state->answer = {.isDone = true, .error = "The request has a line break in its address or a header."};
    return call;
}

bool HttpCall::IsDone() const { return HttpWorker::AnswerOf(*this).isDone; }

float HttpCall::Progress() const {
    const Answer& answer = HttpWorker::AnswerOf(*this);
    if (IsSuccess()) return 1;
    return answer.length > 0 ? static_cast<float>(static_cast<double>(answer.received) / answer.length) : 0;
}

int64_t HttpCall::ReceivedBytes() const { return HttpWorker::AnswerOf(*this).received; }

int HttpCall::Status() const { return HttpWorker::AnswerOf(*this).status; }

bool HttpCall::IsSuccess() const {
    const Answer& answer = HttpWorker::AnswerOf(*this);
    return answer.isDone && answer.error.empty();
}

std::string HttpCall::Error() const { return HttpWorker::AnswerOf(*this).error; }

std::string HttpCall::Header(std::string_view name) const {
    return FindHeader(HttpWorker::AnswerOf(*this).head.headers, name);
}

const std::string& HttpCall::Body() const {
    static const std::string none;
    return _state ? _state->body : none;
}

std::string HttpCall::TakeBody() {
    if (!_state) return "";
    std::string body = std::exchange(_state->body, "");
    if (_state->request.isStreamed && _state->untaken.fetch_sub(std::ssize(body)) >= LargestUntaken)
        HttpWorker::Instance().Wake();
    return body;
}

void HttpCall::Abort() {
    if (IsDone()) return;
    _state->answer = {.isDone = true, .error = "aborted"};
    _state->body.clear();
    _state->isAborted = true;
    HttpWorker::Instance().Wake();
}

int HttpCall::CountRunning() { return HttpWorker::Instance().CountRunning(); }
