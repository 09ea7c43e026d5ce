#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <optional>
#include <span>
#include <string>

// Reports of a connection. They come on a thread of its own, one after the other; the first may come before the
// constructor has returned. Nothing is reported after Close has returned, for which Close waits: hold no lock there
// that a report takes. Inside a report Close returns at once, and `closed` follows. The destructor closes, too, but
// reports nothing any more.
struct SocketEvents {
    std::function<void()> connected;
    std::function<void(std::span<const uint8_t> frame)> received; // what it throws fails the connection
    std::function<void(const std::string& message)> failed;       // connecting or a transfer failed; closed follows
    std::function<void()> closed;                                 // once, whoever closed it
};

// Cuts what arrives into frames: each begins with a head of fixed length, from which the function reads the length of
// the whole frame. A length smaller than the head or larger than `largest` fails the connection before memory is
// reserved.
struct FrameRule {
    size_t headSize = 0;
    std::function<int64_t(std::span<const uint8_t> head)> wholeLength;
    int64_t largest = 16 << 20;
};

// The messages so far on those connections that are still open. When both ends count the same, none is on its way.
struct Traffic {
    int toServer = 0, toClient = 0;
    void operator+=(const Traffic& other) {
        toServer += other.toServer;
        toClient += other.toClient;
    }
    bool operator==(const Traffic&) const = default;
};

class TcpConnection {
public:
    // The address is a literal (IPv4 or IPv6), not a name; anything else throws.
    TcpConnection(const std::string& address, int port, FrameRule rule, SocketEvents events);
    ~TcpConnection();             // closes
    void Send(std::string bytes); // in order; dropped when not connected
    void Close();
    bool IsConnected() const;

    // For tests that play faster than real time. Of all connections, WebSockets too; none while one is being opened.
    static std::optional<Traffic> CountTraffic();

private:
    struct State;
    std::shared_ptr<State> _state;
};

// Binary messages over ws:// or wss://; any other address throws.
class WebSocketConnection {
public:
    WebSocketConnection(const std::string& url, SocketEvents events, int64_t largestMessage = 16 << 20);
    ~WebSocketConnection();
    void Send(std::string bytes,
              std::function<void(bool isSent)> completed = {}); // as above; a dropped one isn't reported
    void Close();
    bool IsConnected() const;

private:
    struct State;
    std::shared_ptr<State> _state;
};
