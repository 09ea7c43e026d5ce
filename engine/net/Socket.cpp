/*
 * Runs TCP and WebSocket connections on threads of their own, which connect through libcurl and
 * then take turns writing, reading and waiting. Other threads reach them through a locked queue of
 * messages, atomic flags and the wake-up of the multi handle. Bytes that arrive go to the derived
 * State, which cuts or decodes them and reports whole messages. Closing leaves the loop by an
 * exception, after which the rest is sent as far as possible and the closing reports follow. A
 * list of connections keeps the objects alive while their threads may still use them.
 */
#include "engine/net/Socket.h"
#include "engine/app/Worker.h"
#include "engine/net/Curl.h"
#include "engine/net/FrameCutter.h"
#include "engine/net/HttpHead.h"
#include "engine/net/WebSocketCodec.h"

#include <arpa/inet.h>
#include <thread>

namespace {

constexpr auto LongestOpening = std::chrono::seconds(30);
constexpr size_t LongestHead = 64 << 10;

struct Closing {}; // thrown to leave the work of a connection wherever it stands

// A connection to a server, with a thread of its own: there are only a handful, and the code stays straight. libcurl
// connects, checks certificates and enciphers; what the bytes mean is up to the derived class.
class Connection : public std::enable_shared_from_this<Connection> {
public:
    Connection(const std::string& url, SocketEvents events);
    virtual ~Connection();
    void Start();
    void Send(std::string message, std::function<void(bool)> completed = {});
    void Close();
    void CloseSilently() {
        // Set first, so that the thread's last reports, such as closed, are already dropped by
        // Report.
        _isSilent = true;
        Close();
    }
    bool IsConnected() const { return _isConnected; }
    std::optional<Traffic> CountTraffic() const; // as far as it has been reported

protected:
    // All of this runs on the connection's thread.
    virtual void Open() { ReportConnected(); }
    virtual void Read(std::span<const uint8_t> bytes) = 0;
    virtual void Write(const std::string& message) { _output += message; }
    virtual void ReadEnd() {} // the server has closed; throws when it should not have
    virtual void Leave() {}

    void ReportConnected();
    void ReportReceived(std::span<const uint8_t> message);

    std::string _output;

private:
    struct Message {
        std::string bytes;
        std::function<void(bool)> completed;
    };

    void Run();
    void Connect();
    bool ReadSome();
    void WriteAll();
    bool TakeMessage();
    void SendRest();
    void Wait();
    void End();
    template <class F, class... A> void Report(const F& report, A&&... arguments);

    // Lets Close tell a call from inside a report, where joining would mean that the thread waits
    // for itself.
    static thread_local Connection* current; // of this thread

    SocketEvents _events;
    std::atomic<bool> _isConnected = false, _isClosing = false, _isSilent = false, _hasEnded = false;
    std::atomic<bool> _isOpening = true;
    std::atomic<int> _sent = 0, _received = 0;
    std::mutex _lock;
    std::deque<Message> _messages; // that wait; guarded by the lock

    // Guards the thread object: a Close during Start waits until it is set, and a second Close
    // waits until the first has joined.
    std::mutex _joining;
    std::thread _thread;

    // The thread's own.
    CURLM* _multi = nullptr; // only its wake-up is for everybody
    CURL* _handle = nullptr;
    curl_socket_t _socket = CURL_SOCKET_BAD;
    std::chrono::steady_clock::time_point _latestOpening;
    size_t _written = 0;                  // of the output
    std::function<void(bool)> _completed; // of the message that the output ends with
};

thread_local Connection* Connection::current = nullptr;

// The connections whose threads may still run. They end before the program ends the libraries that they use; then
// nobody is left to report to.
class OpenConnections {
public:
    static OpenConnections& Instance() {
        static OpenConnections& connections = *new OpenConnections;
        return connections;
    }

    void Add(std::shared_ptr<Connection> connection) {
        std::lock_guard guard(_lock);
        _list.push_back(std::move(connection));
    }

    void Remove(const Connection* connection) {
        std::lock_guard guard(_lock);
        std::erase_if(_list, [&](auto& other) { return other.get() == connection; });
    }

    // A copy, so that callers can close the connections in it: Close calls Remove, which takes the
    // same lock.
    std::vector<std::shared_ptr<Connection>> List() {
        std::lock_guard guard(_lock);
        return _list;
    }

private:
    OpenConnections() {
        Curl::AtExit([] {
            for (auto& connection : Instance().List()) connection->CloseSilently();
        });
    }

    std::mutex _lock;
    std::vector<std::shared_ptr<Connection>> _list;
};

Connection::Connection(const std::string& url, SocketEvents events) : _events(std::move(events)) {
    _handle = Curl::NewHandle(url);
    _multi = curl_multi_init();
    curl_easy_setopt(_handle, CURLOPT_CONNECT_ONLY, 1L);
    curl_easy_setopt(_handle, CURLOPT_CONNECTTIMEOUT_MS,
                     static_cast<long>(std::chrono::milliseconds(LongestOpening).count()));
}

Connection::~Connection() {
    // End has set this to null unless the thread never ran, as when the constructor of the derived
    // class throws.
    if (_handle) curl_easy_cleanup(_handle);
    curl_multi_cleanup(_multi);
}

void Connection::Start() {
    // One that was closed inside its own report could not wait for its thread.
    for (auto& other : OpenConnections::Instance().List())
        if (other->_hasEnded) other->Close();
    // The list shares ownership, so the object outlives its owner when that is destroyed inside a
    // report and the thread still has to finish.
    OpenConnections::Instance().Add(shared_from_this());
    std::lock_guard guard(_joining);
    _thread = std::thread([this] { Run(); });
}

void Connection::Send(std::string message, std::function<void(bool)> completed) {
    if (!_isConnected) return;
    // Counted before it is queued: otherwise the other end could count the message as received
    // while it is missing here.
    ++_sent;
    {
        std::lock_guard guard(_lock);
        _messages.push_back({std::move(message), std::move(completed)});
    }
    curl_multi_wakeup(_multi);
}

std::optional<Traffic> Connection::CountTraffic() const {
    if (_hasEnded) return Traffic();
    return _isOpening ? std::nullopt : std::optional(Traffic{_sent, _received});
}

void Connection::Close() {
    _isClosing = true;
    curl_multi_wakeup(_multi);
    if (current == this) return; // in a report; the thread ends after it
    {
        std::lock_guard guard(_joining);
        if (_thread.joinable()) _thread.join();
    }
    // After the join, because the thread needs the object until then. One closed inside its own
    // report stays listed until Close is called again from elsewhere, as Start does for ended
    // ones.
    OpenConnections::Instance().Remove(this);
}

void Connection::Run() {
    current = this;
    Curl::IgnoreBrokenPipes();
    try {
        Connect();
        Open();
        for (;;) {
            WriteAll();
            // Reads until nothing is left before it waits: TLS may hold bytes that have already
            // left the socket, and polling the socket would not announce them.
            if (!ReadSome()) Wait();
            if (_isClosing) throw Closing();
        }
    } catch (const Closing&) {
        SendRest();
    } catch (...) {
        Report(_events.failed, Errors::Message(std::current_exception()));
    }
    End();
}

void Connection::Connect() {
    // Covers the whole opening, also the answer to a WebSocket's request, which libcurl's own
    // limit on connecting does not see.
    _latestOpening = std::chrono::steady_clock::now() + LongestOpening;
    curl_multi_add_handle(_multi, _handle);
    for (int count; !_isClosing;) {
        curl_multi_perform(_multi, &count);
        if (CURLMsg* message = curl_multi_info_read(_multi, &count)) {
            if (message->data.result != CURLE_OK) throw std::runtime_error(Curl::Message(message->data.result));
            curl_easy_getinfo(_handle, CURLINFO_ACTIVESOCKET, &_socket);
            return;
        }
        // Polls through the multi handle, since curl_multi_wakeup can interrupt that when Close is
        // called.
        curl_multi_poll(_multi, nullptr, 0, 1000, nullptr);
    }
    throw Closing();
}

// False when nothing is there to be read.
bool Connection::ReadSome() {
    std::array<uint8_t, 64 << 10> bytes;
    size_t count = 0;
    CURLcode result = curl_easy_recv(_handle, bytes.data(), bytes.size(), &count);
    if (result == CURLE_AGAIN) return false;
    if (result != CURLE_OK) throw std::runtime_error(Curl::Message(result));
    // Success with no bytes means that the server has closed its side. Unless ReadEnd throws, the
    // work ends as an ordinary close.
    if (count == 0) {
        ReadEnd();
        throw Closing();
    }
    Read({bytes.data(), count});
    return true;
}

// Writes as much as the network takes now.
void Connection::WriteAll() {
    do {
        while (_written < _output.size()) {
            size_t count = 0;
            CURLcode result = curl_easy_send(_handle, _output.data() + _written, _output.size() - _written, &count);
            // The place is kept for the next round, and no further message is taken before. Of 100
            // bytes with 60 taken, _written is 60 and the next call starts there; Read may append
            // behind meanwhile.
            if (result == CURLE_AGAIN) return;
            if (result != CURLE_OK) throw std::runtime_error(Curl::Message(result));
            _written += count;
        }
        _output.clear();
        _written = 0;
        // Reached when the output is used up, so the last byte of the message has gone to libcurl;
        // the server need not have it yet. Emptying _completed first keeps it from being reported
        // twice.
        Report(std::exchange(_completed, nullptr), /*isSent=*/true);
    } while (TakeMessage());
}

bool Connection::TakeMessage() {
    Message message;
    {
        std::lock_guard guard(_lock);
        if (_messages.empty()) return false;
        message = std::move(_messages.front());
        _messages.pop_front();
    }
    Write(message.bytes);
    _completed = std::move(message.completed);
    return true;
}

// What was sent before the end still leaves, as far as the network takes it at once.
void Connection::SendRest() {
    if (!_isConnected) return;
    try {
        WriteAll();
        // Adds the closing frame of a WebSocket behind what the first pass has written or left in
        // the output; the second pass sends it.
        Leave();
        WriteAll();
    } catch (const std::exception&) {
        // The server had closed, too.
    }
}

void Connection::Wait() {
    // A WebSocket counts as connected once its answer has been accepted, so a server that stays
    // mute after connecting fails here.
    if (!_isConnected && std::chrono::steady_clock::now() > _latestOpening)
        throw std::runtime_error(Curl::Message(CURLE_OPERATION_TIMEDOUT));
    // Asks for room to write just when output is left; an idle socket usually has room, and the
    // poll would return at once, again and again.
    short events = _output.empty() ? CURL_WAIT_POLLIN : CURL_WAIT_POLLIN | CURL_WAIT_POLLOUT;
    curl_waitfd socket{.fd = _socket, .events = events};
    // One second while opening, so that the deadline above is checked in time; later Send and
    // Close wake it.
    curl_multi_poll(_multi, &socket, 1, _isConnected ? 60'000 : 1000, nullptr);
}

void Connection::End() {
    _isConnected = false;
    curl_multi_remove_handle(_multi, _handle);
    curl_easy_cleanup(std::exchange(_handle, nullptr));
    std::deque<Message> unsent;
    {
        std::lock_guard guard(_lock);
        unsent.swap(_messages);
    }
    Report(_completed, /*isSent=*/false);
    for (Message& message : unsent) Report(message.completed, /*isSent=*/false);
    Report(_events.closed);
    // The list may hold this object for long, so what the callbacks have captured is released
    // here.
    _events = {};
    _completed = nullptr;
    // Last, because Start joins the threads of connections that have this set and should not have
    // to wait for their reports.
    _hasEnded = true;
}

void Connection::ReportConnected() {
    // Before the report, so that its receiver can already send.
    _isConnected = true;
    Report(_events.connected);
    // After the report: messages that it sent are counted before CountTraffic gives numbers for
    // this connection.
    _isOpening = false;
}

void Connection::ReportReceived(std::span<const uint8_t> message) {
    // One read can hold several frames; when the receiver closes at the first, the others are not
    // handed over.
    if (_isClosing) throw Closing();
    // Not through Report, which would catch what the receiver throws; from here it reaches Run and
    // fails the connection.
    if (_events.received) _events.received(message);
    // Counted after the receiver has returned, so that answers it has sent are in _sent first.
    ++_received;
}

template <class F, class... A> void Connection::Report(const F& report, A&&... arguments) {
    if (_isSilent || !report) return;
    try {
        report(std::forward<A>(arguments)...);
    } catch (...) {
        Worker::Post([error = std::current_exception()] { Errors::Report(error, "a report of a connection"); });
    }
}

std::string UrlOf(const std::string& address, int port) {
    std::array<uint8_t, sizeof(in6_addr)> binary;
    bool isLong = inet_pton(AF_INET6, address.c_str(), binary.data()) == 1;
    if (!isLong && inet_pton(AF_INET, address.c_str(), binary.data()) != 1)
        throw std::invalid_argument("\"" + address + "\" is not an IP address.");
    if (port < 1 || port > 65535) throw std::invalid_argument("There is no port " + std::to_string(port) + ".");
    return "http://" + (isLong ? "[" + address + "]" : address) + ":" + std::to_string(port);
}

// libcurl connects as for the address of a page.
std::string UrlOf(const std::string& webSocketUrl) {
    if (webSocketUrl.starts_with("ws://") || webSocketUrl.starts_with("wss://")) return "http" + webSocketUrl.substr(2);
    throw std::invalid_argument("\"" + webSocketUrl + "\" is not the address of a WebSocket.");
}

// The request that turns a connection to a web server into a WebSocket.
std::string OpeningRequest(const std::string& url, const std::string& key) {
    std::unique_ptr<CURLU, decltype(&curl_url_cleanup)> parts(curl_url(), &curl_url_cleanup);
    if (curl_url_set(parts.get(), CURLUPART_URL, url.c_str(), 0) != CURLUE_OK)
        throw std::invalid_argument("\"" + url + "\" is not an address.");
    auto part = [&](CURLUPart which, const char* before) {
        char* text = nullptr;
        if (curl_url_get(parts.get(), which, &text, 0) != CURLUE_OK) return std::string();
        std::string result = std::string(before) + text;
        curl_free(text);
        return result;
    };
    return "GET " + part(CURLUPART_PATH, "") + part(CURLUPART_QUERY, "?") +
           " HTTP/1.1\r\nHost: " + part(CURLUPART_HOST, "") + part(CURLUPART_PORT, ":") +
           "\r\nUpgrade: websocket\r\nConnection: Upgrade\r\nSec-WebSocket-Version: 13\r\n" +
           "Sec-WebSocket-Key: " + key + "\r\n\r\n";
}

} // namespace

struct TcpConnection::State final : Connection {
    State(const std::string& url, FrameRule rule, SocketEvents events)
        : Connection(url, std::move(events)), cutter(std::move(rule)) {}

    void Read(std::span<const uint8_t> bytes) override {
        cutter.Add(bytes, [this](std::span<const uint8_t> frame) { ReportReceived(frame); });
    }
    // An end between two frames is an ordinary close; inside one, data is missing and the
    // connection fails.
    void ReadEnd() override {
        if (cutter.IsInsideFrame()) throw std::runtime_error(Curl::Message(CURLE_PARTIAL_FILE));
    }

    FrameCutter cutter;
};

TcpConnection::TcpConnection(const std::string& address, int port, FrameRule rule, SocketEvents events)
    : _state(std::make_shared<State>(UrlOf(address, port), std::move(rule), std::move(events))) {
    // Not in the constructor of Connection: shared_from_this needs the finished shared_ptr, and
    // the thread calls virtual methods of State.
    _state->Start();
}
TcpConnection::~TcpConnection() { _state->CloseSilently(); }
void TcpConnection::Send(std::string bytes) { _state->Send(std::move(bytes)); }
void TcpConnection::Close() { _state->Close(); }
bool TcpConnection::IsConnected() const { return _state->IsConnected(); }

std::optional<Traffic> TcpConnection::CountTraffic() {
    Traffic all;
    for (const auto& connection : OpenConnections::Instance().List()) {
        std::optional<Traffic> traffic = connection->CountTraffic();
        if (!traffic) return std::nullopt;
        all += *traffic;
    }
    return all;
}

struct WebSocketConnection::State final : Connection {
    State(const std::string& url, SocketEvents events, int64_t largestMessage)
        : Connection(url, std::move(events)),
          codec(WebSocketCodec::Side::Client, largestMessage),
          request(OpeningRequest(url, key)) {}

    // Does not report connected yet; Read does so once the server has agreed.
    void Open() override { _output = request; }

    void Read(std::span<const uint8_t> bytes) override {
        if (IsConnected()) return ReadMessages(bytes);
        answer.append(bytes.begin(), bytes.end());
        std::optional<HttpHead> head = HttpHead::Take(answer);
        if (!head && answer.size() < LongestHead) return;
        if (!head || !head->firstLine.starts_with("HTTP/1.1 101") ||
            FindHeader(head->headers, "Sec-WebSocket-Accept") != WebSocketCodec::AnswerToKey(key))
            throw std::runtime_error("The server does not offer this connection.");
        ReportConnected();
        // Take has removed the head, so what is left in the answer are frames that came right
        // behind it.
        ReadMessages({reinterpret_cast<const uint8_t*>(answer.data()), answer.size()});
    }

    void ReadMessages(std::span<const uint8_t> bytes) {
        codec.Add(bytes, [this](std::span<const uint8_t> message) { ReportReceived(message); });
        _output += codec.TakeOutput();
        // After the output is taken, so that SendRest can still send the answer to the closing
        // frame.
        if (codec.IsClosed()) throw Closing();
    }

    void ReadEnd() override {
        if (!IsConnected()) throw std::runtime_error(Curl::Message(CURLE_GOT_NOTHING));
    }

    void Write(const std::string& message) override {
        codec.Send(message);
        _output += codec.TakeOutput();
    }

    void Leave() override {
        codec.Close();
        _output += codec.TakeOutput();
    }

    WebSocketCodec codec;
    // Declared before the request, which is built from it: members are initialized in the order of
    // their declaration.
    std::string key = WebSocketCodec::NewKey();
    std::string request, answer;
};

WebSocketConnection::WebSocketConnection(const std::string& url, SocketEvents events, int64_t largestMessage)
    : _state(std::make_shared<State>(UrlOf(url), std::move(events), largestMessage)) {
    _state->Start();
}
WebSocketConnection::~WebSocketConnection() { _state->CloseSilently(); }
void WebSocketConnection::Send(std::string bytes, std::function<void(bool)> completed) {
    _state->Send(std::move(bytes), std::move(completed));
}
void WebSocketConnection::Close() { _state->Close(); }
bool WebSocketConnection::IsConnected() const { return _state->IsConnected(); }
