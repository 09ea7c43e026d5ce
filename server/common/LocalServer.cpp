/*
 * Serves its connections on one thread built around poll. Each round waits for a socket, a wake-up
 * byte or a due call, then accepts, moves bytes in and out of the sessions and runs what is due. A
 * session turns bytes into requests or messages, calls the handlers and collects its answers in
 * output, which Exchange sends. Other threads leave sessions and services alone: they queue a call
 * under the lock and write to the wake pipe. When Exchange returns false for a session, End is
 * called and its socket closed.
 */
#include "server/common/LocalServer.h"
#include "engine/core/Errors.h"
#include "engine/net/FrameCutter.h"
#include "engine/net/HttpHead.h"
#include "engine/net/WebSocketCodec.h"

#include <arpa/inet.h>
#include <charconv>
#include <fcntl.h>
#include <future>
#include <netinet/tcp.h>
#include <poll.h>
#include <sys/socket.h>
#include <thread>
#include <unistd.h>

namespace {

using Peer = LocalServer::Peer;
using Time = std::chrono::steady_clock::time_point;

constexpr size_t LongestRequest = 64 << 20;

// One connection. What its bytes mean is up to the derived class.
class Session {
public:
    virtual ~Session() { close(socket); }
    virtual void Open() {}
    virtual void Read(std::span<const uint8_t> bytes) = 0;
    virtual void Write(const std::string& message) { output += message; }
    virtual void Leave() {}
    virtual void End() {}

    // False when the connection has ended.
    bool Exchange() {
        // Reads until the socket has nothing left, which EAGAIN tells; a count of 0 means that the
        // other side has closed. When Read fails, the connection ends at once and waiting output
        // is dropped.
        std::array<uint8_t, 64 << 10> bytes;
        ssize_t count;
        while ((count = recv(socket, bytes.data(), bytes.size(), 0)) > 0)
            if (!Errors::Guard("a local server", [&] { Read({bytes.data(), static_cast<size_t>(count)}); }))
                return false;
        if (count == 0 || errno != EAGAIN) return false;
        // The system may take just a part. Of 100,000 bytes it might take 60,000 and then say
        // EAGAIN: written stays at 60,000 and the next round goes on from there. MSG_NOSIGNAL
        // makes a broken connection an error here instead of a signal that would end the process.
        while (written < output.size()) {
            count = send(socket, output.data() + written, output.size() - written, MSG_NOSIGNAL);
            if (count < 0) return errno == EAGAIN;
            written += static_cast<size_t>(count);
        }
        output.clear();
        written = 0;
        return !isLeaving;
    }

    Peer peer = 0;
    int socket = -1;
    std::string output;
    size_t written = 0;
    bool isLeaving = false; // ends as soon as everything is written
};

// The reason phrase is left out, but the blank before it has to stay. The length is added here, so
// handlers must not give one; by it a client knows where the body ends while the connection stays
// open.
std::string HeadOf(const LocalServer::Answer& answer) {
    std::string text = "HTTP/1.1 " + std::to_string(answer.status) + " \r\n";
    for (const HttpHeader& header : answer.headers) text += header.name + ": " + header.value + "\r\n";
    return text + "Content-Length: " + std::to_string(answer.body.size()) + "\r\n\r\n";
}

class HttpSession final : public Session {
public:
    explicit HttpSession(LocalServer::HttpHandler handler) : _handler(std::move(handler)) {}

    void Read(std::span<const uint8_t> bytes) override {
        // One Read may bring half a request or several, so bytes collect here and the loop takes
        // out what is complete.
        _input.append(bytes.begin(), bytes.end());
        if (_input.size() > LongestRequest) throw std::runtime_error("a request is too long");
        while (TakeRequest()) {
            // The exchange leaves an empty method behind, by which TakeRequest knows that it has
            // to look for a new head.
            std::optional<LocalServer::Answer> answer = _handler(std::exchange(_request, {}));
            if (!answer) continue;
            output += HeadOf(*answer);
            output += answer->body;
        }
    }

private:
    bool TakeRequest() {
        if (_request.method.empty()) {
            std::optional<HttpHead> head = HttpHead::Take(_input);
            if (!head) return false;
            // In "GET /a?b=1 HTTP/1.1" path is 4 and end is 10, which gives "GET" and "/a?b=1".
            // Without a space find returns npos and path wraps to 0; with a single one end lies
            // before path. Both are refused.
            size_t path = head->firstLine.find(' ') + 1, end = head->firstLine.rfind(' ');
            if (path == 0 || end < path) throw std::runtime_error("not a request: " + head->firstLine);
            _request = {peer, head->firstLine.substr(0, path - 1), head->firstLine.substr(path, end - path),
                        head->headers, ""};
            std::string length = _request.Header("Content-Length");
            _length = 0;
            // Leaves 0 when there is no number to read, and the request then has no body.
            std::from_chars(length.data(), length.data() + length.size(), _length);
        }
        if (_input.size() < _length) return false;
        _request.body = _input.substr(0, _length);
        _input.erase(0, _length);
        return true;
    }

    LocalServer::HttpHandler _handler;
    std::string _input;
    LocalServer::Request _request; // whose head has come
    size_t _length = 0;            // of its body
};

class TcpSession final : public Session {
public:
    TcpSession(const FrameRule& rule, LocalServer::PeerEvents events) : _events(std::move(events)) {
        if (rule.headSize > 0) _cutter.emplace(rule);
    }
    void Open() override {
        if (_events.connected) _events.connected(peer);
    }
    void Read(std::span<const uint8_t> bytes) override {
        if (!_events.received) return;
        if (_cutter)
            _cutter->Add(bytes, [this](std::span<const uint8_t> frame) { _events.received(peer, frame); });
        else
            _events.received(peer, bytes);
    }
    void End() override {
        if (_events.closed) _events.closed(peer);
    }

private:
    LocalServer::PeerEvents _events;
    std::optional<FrameCutter> _cutter;
};

// Speaks HTTP until the upgrade is answered, then frames. The connected event waits for the
// upgrade, and closed is told only after it, so a client that fails the handshake is not heard of.
class WebSocketSession final : public Session {
public:
    explicit WebSocketSession(LocalServer::PeerEvents events) : _events(std::move(events)) {}

    void Read(std::span<const uint8_t> bytes) override {
        if (_isOpen) return ReadMessages(bytes);
        _input.append(bytes.begin(), bytes.end());
        std::optional<HttpHead> head = HttpHead::Take(_input);
        if (!head) return;
        std::string key = FindHeader(head->headers, "Sec-WebSocket-Key");
        if (key.empty()) throw std::runtime_error("not a request for a WebSocket");
        output +=
            "HTTP/1.1 101 Switching Protocols\r\nUpgrade: websocket\r\nConnection: Upgrade\r\nSec-WebSocket-Accept: " +
            WebSocketCodec::AnswerToKey(key) + "\r\n\r\n";
        _isOpen = true;
        if (_events.connected) _events.connected(peer);
        // Frames may have come along with the head, and _input is not read again.
        ReadMessages({reinterpret_cast<const uint8_t*>(_input.data()), _input.size()});
    }
    void Write(const std::string& message) override {
        _codec.Send(message);
        output += _codec.TakeOutput();
    }
    void Leave() override {
        _codec.Close();
        output += _codec.TakeOutput();
    }
    void End() override {
        if (_isOpen && _events.closed) _events.closed(peer);
    }

private:
    void ReadMessages(std::span<const uint8_t> bytes) {
        _codec.Add(bytes, [this](std::span<const uint8_t> message) {
            if (_events.received) _events.received(peer, message);
        });
        // The codec can have frames of its own to send after reading. Once it is closed, the
        // session stays until they are written.
        output += _codec.TakeOutput();
        isLeaving |= _codec.IsClosed();
    }

    LocalServer::PeerEvents _events;
    WebSocketCodec _codec{WebSocketCodec::Side::Server, LongestRequest};
    std::string _input;
    bool _isOpen = false;
};

} // namespace

struct LocalServer::State {
    struct Service {
        ~Service() { close(socket); }
        int socket;
        std::function<std::unique_ptr<Session>()> open;
    };

    State() {
        if (pipe2(wake, O_NONBLOCK | O_CLOEXEC) != 0)
            throw std::runtime_error("A local server cannot start: no more files.");
        thread = std::thread([this] { Run(); });
    }

    ~State() {
        // The flag comes before the wake-up, or Run could use up the byte and sleep again. The
        // pipe is closed after the join because the thread still reads it. Sessions go without
        // End, and waiting calls are dropped.
        isEnding = true;
        Wake();
        thread.join();
        for (int end : wake) close(end);
    }

    // If the pipe is full the write fails, which does no harm: the bytes in it wake the thread
    // anyway.
    void Wake() { (void)!write(wake[1], "", 1); }

    void Post(std::function<void()> call, float seconds = 0) {
        auto delay = std::chrono::duration_cast<Time::duration>(std::chrono::duration<float>(seconds));
        {
            std::lock_guard guard(lock);
            // Calls with the same time keep the order in which they were added. Close relies on
            // this to come after earlier Sends.
            calls.emplace(std::chrono::steady_clock::now() + delay, std::move(call));
        }
        Wake();
    }

    int Listen(int port, std::function<std::unique_ptr<Session>()> open);
    void Run();
    void Wait();
    void Accept();
    void Exchange();
    void RunCalls();

    std::mutex lock;
    std::multimap<Time, std::function<void()>> calls; // by the time at which they are due; guarded by the lock
    std::atomic<bool> isEnding = false;
    int wake[2];

    // The server thread's own.
    std::vector<std::shared_ptr<Service>> services;
    std::map<Peer, std::unique_ptr<Session>> sessions;
    Peer lastPeer = 0;

    std::thread thread;
};

int LocalServer::State::Listen(int port, std::function<std::unique_ptr<Session>()> open) {
    int socket = ::socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
    auto service = std::make_shared<Service>(socket, std::move(open));
    int yes = 1;
    setsockopt(socket, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
    sockaddr_in address{.sin_family = AF_INET, .sin_port = htons(static_cast<uint16_t>(port))};
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    socklen_t size = sizeof address;
    auto* general = reinterpret_cast<sockaddr*>(&address);
    if (bind(socket, general, size) != 0 || listen(socket, 64) != 0 || getsockname(socket, general, &size) != 0)
        throw std::runtime_error("Port " + std::to_string(port) +
                                 " is in use. End the program that has it, or choose another.");
    // The list belongs to the server thread. Clients may connect before this has run, as the
    // socket listens already.
    Post([this, service] { services.push_back(service); });
    return ntohs(address.sin_port);
}

void LocalServer::State::Run() {
    while (!isEnding) {
        Wait();
        Accept();
        Exchange();
        RunCalls();
    }
}

void LocalServer::State::Wait() {
    std::vector<pollfd> sockets{{wake[0], POLLIN, 0}};
    for (auto& service : services) sockets.push_back({service->socket, POLLIN, 0});
    for (auto& [peer, session] : sessions) {
        // An idle socket is nearly always writable, so asking for POLLOUT without need would make
        // poll return at once, over and over. A leaving session asks even without output, or it
        // would stay until the client stirs.
        bool hasOutput = !session->output.empty() || session->isLeaving;
        sockets.push_back({session->socket, static_cast<short>(hasOutput ? POLLIN | POLLOUT : POLLIN), 0});
    }
    int longest = -1;
    {
        std::lock_guard guard(lock);
        if (!calls.empty()) {
            // Rounded up: 0.4 ms becomes 1, where 0 would spin until the call is due. An overdue
            // call gives a negative count, which poll would take for no limit, hence the clamp to
            // 0.
            auto left =
                std::chrono::ceil<std::chrono::milliseconds>(calls.begin()->first - std::chrono::steady_clock::now());
            longest = static_cast<int>(std::clamp<int64_t>(left.count(), 0, 60'000));
        }
    }
    poll(sockets.data(), sockets.size(), longest);
    char ignored[64];
    // Empties the pipe, or the next poll would return at once.
    while (read(wake[0], ignored, sizeof ignored) > 0) {
    }
}

void LocalServer::State::Accept() {
    for (auto& service : services) {
        for (int socket; (socket = accept4(service->socket, nullptr, nullptr, SOCK_NONBLOCK | SOCK_CLOEXEC)) >= 0;) {
            int yes = 1; // or a notice would wait until the answer before it is acknowledged
            setsockopt(socket, IPPROTO_TCP, TCP_NODELAY, &yes, sizeof yes);
            std::unique_ptr<Session> session = service->open();
            session->socket = socket;
            session->peer = ++lastPeer;
            // Open can already call a handler. What that sends is posted, so the session is in the
            // map by the time it runs.
            Errors::Guard("a local server", [&] { session->Open(); });
            sessions.emplace(lastPeer, std::move(session));
        }
    }
}

void LocalServer::State::Exchange() {
    for (auto next = sessions.begin(); next != sessions.end();) {
        // Moves on before current may be erased. Handlers can't disturb the loop, as Send and
        // Close are posted.
        auto current = next++;
        if (current->second->Exchange()) continue;
        Errors::Guard("a local server", [&] { current->second->End(); });
        sessions.erase(current);
    }
}

void LocalServer::State::RunCalls() {
    // Read once, so that calls which post further calls can't keep the sockets waiting forever.
    for (Time now = std::chrono::steady_clock::now();;) {
        std::function<void()> call;
        {
            // Held just to take the call out: a call that posts would otherwise block on it.
            std::lock_guard guard(lock);
            if (calls.empty() || calls.begin()->first > now) return;
            call = std::move(calls.begin()->second);
            calls.erase(calls.begin());
        }
        Errors::Guard("a local server", call);
    }
}

std::string LocalServer::Request::Header(std::string_view name) const { return FindHeader(headers, name); }

LocalServer::LocalServer() : _state(std::make_unique<State>()) {}
LocalServer::~LocalServer() = default;

int LocalServer::ListenHttp(HttpHandler handler, int port) {
    return _state->Listen(port, [handler = std::move(handler)] { return std::make_unique<HttpSession>(handler); });
}

int LocalServer::ListenTcp(FrameRule rule, PeerEvents events, int port) {
    return _state->Listen(port, [rule = std::move(rule), events = std::move(events)] {
        return std::make_unique<TcpSession>(rule, events);
    });
}

int LocalServer::ListenWebSocket(PeerEvents events, int port) {
    return _state->Listen(port, [events = std::move(events)] { return std::make_unique<WebSocketSession>(events); });
}

void LocalServer::Reply(Peer peer, const Answer& answer) { Send(peer, HeadOf(answer) + answer.body); }

void LocalServer::Send(Peer peer, std::string message) {
    // The bare pointer holds, because calls run on the thread that ~State joins.
    _state->Post([state = _state.get(), peer, message = std::move(message)] {
        auto session = state->sessions.find(peer);
        if (session != state->sessions.end()) session->second->Write(message);
    });
}

void LocalServer::Close(Peer peer) {
    _state->Post([state = _state.get(), peer] {
        auto session = state->sessions.find(peer);
        if (session == state->sessions.end()) return;
        // Leave may add a last frame; with the flag set, Exchange ends the session once that is
        // written.
        session->second->Leave();
        session->second->isLeaving = true;
    });
}

void LocalServer::Post(std::function<void()> call, float seconds) { _state->Post(std::move(call), seconds); }

// The task keeps what the call throws, and get throws it here. Must not be called on the server's
// own thread, which would wait for itself.
void LocalServer::Run(const std::function<void()>& call) {
    auto task = std::make_shared<std::packaged_task<void()>>(call); // it still ends when the caller has gone on
    Post([task] { (*task)(); });
    task->get_future().get();
}
