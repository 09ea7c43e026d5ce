#pragma once

#include "engine/net/Http.h"
#include "engine/net/Socket.h"

#include <optional>

// The servers that the game talks to when there are no others: HTTP, TCP and WebSocket services on 127.0.0.1, for tests
// and for playing alone. One thread runs them all and calls their handlers one after the other, so these share data
// without locks. Everything else may be called from any thread.
//
//     LocalServer server;
//     int port = server.ListenHttp([](const LocalServer::Request& request) {
//         return LocalServer::Answer{.body = "You asked for " + request.path};
//     });
class LocalServer {
public:
    using Peer = int64_t; // names a connection; never used again, so sending to one that has gone does nothing

    struct Request {
        Peer peer = 0;
        std::string method, path; // with its query
        std::vector<HttpHeader> headers;
        std::string body;
        std::string Header(std::string_view name) const;
    };
    struct Answer {
        int status = 200;
        std::vector<HttpHeader> headers;
        std::string body;
    };
    // None when the answer comes later, by Reply. To refuse one, Close the connection.
    using HttpHandler = std::function<std::optional<Answer>(const Request& request)>;

    struct PeerEvents {
        std::function<void(Peer peer)> connected;
        std::function<void(Peer peer, std::span<const uint8_t> message)> received;
        std::function<void(Peer peer)> closed;
    };

    LocalServer();
    ~LocalServer(); // ends all connections; nothing is called afterwards

    // Each returns its port: the given one, or any free one for 0.
    int ListenHttp(HttpHandler handler, int port = 0);
    int ListenTcp(FrameRule rule, PeerEvents events, int port = 0); // without a rule, bytes are received as they come
    int ListenWebSocket(PeerEvents events, int port = 0);

    void Reply(Peer peer, const Answer& answer);
    void Send(Peer peer, std::string message);
    void Close(Peer peer); // after what was sent before

    void Post(std::function<void()> call, float seconds = 0); // on the server's thread, later
    void Run(const std::function<void()>& call);              // there, too, but returns when it is done, or throws

private:
    struct State;
    std::unique_ptr<State> _state;
};
