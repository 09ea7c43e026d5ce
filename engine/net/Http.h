#pragma once

#include "engine/core/Action.h"

#include <string>
#include <vector>

struct HttpHeader {
    std::string name, value;
};

struct HttpRequest {
    std::string method = "GET";
    std::string url; // http or https
    std::vector<HttpHeader> headers;
    std::string body;
    float timeout = 0;                // seconds for the whole exchange; 0 sets no limit
    int64_t largestAnswer = 64 << 20; // an answer that is longer fails
    bool isStreamed = false; // the body is taken piece by piece with TakeBody; what isn't taken holds up the rest
};

// One exchange, polled on the main thread: its state changes only between frames, in Worker::DeliverResults.
// Certificates are checked in the standard way, and no redirect leads from https to http. Copies name the same
// exchange; it goes on without anybody holding it until it is done.
class HttpCall {
public:
    static HttpCall Start(HttpRequest request);

    HttpCall() = default;
    explicit operator bool() const { return _state != nullptr; }
    bool IsDone() const;
    float Progress() const; // of the answer, 0 to 1; 0 while its length isn't known
    int64_t ReceivedBytes() const;
    int Status() const;                              // 0 when there was no answer, or only a part of it
    bool IsSuccess() const;                          // an answer with a status of 200 to 299
    std::string Error() const;                       // empty on success; otherwise what happened, for the player
    std::string Header(std::string_view name) const; // without regard to case; empty when missing
    const std::string& Body() const;
    std::string TakeBody(); // what has come since the last time
    void Abort();           // done at once, with the error "aborted"

    // How many servers still owe something: none as soon as only a frame is missing, which delivers what has come.
    static int CountRunning();

private:
    friend class HttpWorker;
    struct State;
    std::shared_ptr<State> _state;
};
