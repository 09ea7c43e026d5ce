/*
 * Checks the network connections against real servers on this machine, from cutting a stream of
 * bytes into messages to the end of the program. FrameCutter is tried alone first. Then the same
 * tests run for TCP and for WebSocket, with a server that echoes what it gets. Connections report
 * through SocketEvents into a Log, and a test waits for a line in it by passing frames. After that
 * come tests for what just one kind can do, and two that end a whole process while the network is
 * busy.
 */
#include "engine/net/Socket.h"
#include "engine/net/FrameCutter.h"
#include "server/common/LocalServer.h"
#include "tests/engine/NetSupport.h"

#include <gtest/gtest.h>

namespace {

using Peer = LocalServer::Peer;

std::string Text(std::span<const uint8_t> bytes) { return {bytes.begin(), bytes.end()}; }

// The first byte is the length of the whole frame, from -1 (255) on.
FrameRule ByteRule() {
    // The length counts the head too, so "\5.abc" is a frame of 5 bytes with 3 of content. The
    // second byte of the head has no meaning here.
    return {.headSize = 2,
            .wholeLength = [](std::span<const uint8_t> head) { return head[0] == 255 ? -1 : int64_t(head[0]); },
            .largest = 100};
}

TEST(FrameCutter, CutsWhateverWayTheBytesArrive) {
    // Three frames of 5, 2 and 4 bytes. The second is nothing but a head, so an empty message has
    // to be delivered as well.
    std::string stream = std::string("\5.abc", 5) + std::string("\2.", 2) + std::string("\4.xy", 4);
    // From single bytes, which tear even the head apart, to all 11 at once, where one call has to
    // deliver three frames.
    for (size_t piece = 1; piece <= stream.size(); piece++) {
        FrameCutter cutter(ByteRule());
        std::vector<std::string> frames;
        for (size_t at = 0; at < stream.size(); at += piece) {
            std::string part = stream.substr(at, piece);
            // The cutter has to keep what it needs of an unfinished frame, because the bytes of
            // this part are gone after the turn of the loop.
            cutter.Add({reinterpret_cast<const uint8_t*>(part.data()), part.size()},
                       [&](std::span<const uint8_t> frame) { frames.push_back(Text(frame.subspan(2))); });
        }
        EXPECT_EQ(frames, (std::vector<std::string>{"abc", "", "xy"})) << "in pieces of " << piece;
        EXPECT_FALSE(cutter.IsInsideFrame());
    }
}

TEST(FrameCutter, RefusesImpossibleLengths) {
    // 0 and 1 are less than the head itself, 101 is one more than the largest, and 255 stands for
    // -1. Each must be refused from the head alone, before any content arrives.
    for (uint8_t length : {0, 1, 101, 255}) {
        FrameCutter cutter(ByteRule());
        std::array<uint8_t, 2> head{length, 0};
        EXPECT_THROW(cutter.Add(head, [](auto) { FAIL(); }), std::runtime_error) << int(length);
    }
}

// Notes what a connection reports, in order.
class Log {
public:
    // The functions keep a pointer to this log, so it has to outlive the connection that reports
    // to it.
    SocketEvents Events() {
        return {.connected = [this] { Add("connected"); },
                .received = [this](std::span<const uint8_t> frame) { Add("received " + Text(frame)); },
                .failed = [this](const std::string& message) { Add("failed " + message); },
                .closed = [this] { Add("closed"); }};
    }
    void Add(std::string line) {
        // Lines may come from another thread than the one that reads them, such as those noted by
        // the server's events.
        std::lock_guard guard(_lock);
        _lines.push_back(std::move(line));
    }
    std::vector<std::string> Lines() {
        std::lock_guard guard(_lock);
        return _lines;
    }
    bool WaitFor(const std::string& line) {
        // Looks through all lines so far, so one that came before the call counts as well.
        return PassFramesUntil([&] { return std::ranges::count(Lines(), line) > 0; });
    }

private:
    std::mutex _lock;
    std::vector<std::string> _lines;
};

using Lines = std::vector<std::string>;

// Both kinds of connection against one service, which answers each message with itself, "bye" with closing, and tells
// what happened.
class Connections : public testing::TestWithParam<bool> {
protected:
    Connections() {
        LocalServer::PeerEvents events{.connected = [this](Peer peer) { lastPeer = peer; },
                                       .received =
                                           [this](Peer peer, std::span<const uint8_t> message) {
                                               served.Add(Text(message));
                                               if (Text(message) == "\5.bye")
                                                   server.Close(peer);
                                               else
                                                   server.Send(peer, Text(message));
                                           },
                                       .closed = [this](Peer) { served.Add("closed"); }};
        // TCP delivers a plain stream, so the server needs the rule to find the messages in it.
        // WebSocket marks their limits itself.
        port = GetParam() ? server.ListenWebSocket(events) : server.ListenTcp(ByteRule(), events);
    }

    // One class for both kinds.
    struct Connection {
        // Connect sets exactly one of the two. The methods below need one, so they must not be
        // called on an empty Connection.
        std::unique_ptr<TcpConnection> tcp;
        std::unique_ptr<WebSocketConnection> web;
        void Send(std::string bytes) { tcp ? tcp->Send(std::move(bytes)) : web->Send(std::move(bytes)); }
        void Close() { tcp ? tcp->Close() : web->Close(); }
        bool IsConnected() const { return tcp ? tcp->IsConnected() : web->IsConnected(); }
    };
    static Connection Connect(int port, SocketEvents events) {
        Connection connection;
        // The limit of 100 given to the WebSocket is the same as that of ByteRule, so both kinds
        // refuse the same sizes.
        if (GetParam())
            connection.web =
                std::make_unique<WebSocketConnection>("ws://127.0.0.1:" + std::to_string(port) + "/chat", events, 100);
        else
            connection.tcp = std::make_unique<TcpConnection>("127.0.0.1", port, ByteRule(), events);
        return connection;
    }

    // Declared before the server, and so destroyed after it, because the server's events write
    // into the log and the peer to the last.
    Log log, served;
    std::atomic<Peer> lastPeer = 0;
    LocalServer server;
    int port = 0;
};

INSTANTIATE_TEST_SUITE_P(Tcp, Connections, testing::Values(false));
INSTANTIATE_TEST_SUITE_P(WebSocket, Connections, testing::Values(true));

TEST_P(Connections, ExchangeMessagesInOrder) {
    Connection connection = Connect(port, log.Events());
    ASSERT_TRUE(log.WaitFor("connected"));
    EXPECT_TRUE(connection.IsConnected());
    // The order is kept, so waiting for the last answer is enough to have all three.
    for (const char* message : {"\3.a", "\3.b", "\3.c"}) connection.Send(message);
    ASSERT_TRUE(log.WaitFor("received \3.c"));
    connection.Send("\5.bye"); // leaves before the end
    // Close still lets the message before it go out, as the server's list shows, and reports
    // "closed" before it returns.
    connection.Close();
    EXPECT_FALSE(connection.IsConnected());
    EXPECT_EQ(log.Lines(), (Lines{"connected", "received \3.a", "received \3.b", "received \3.c", "closed"}));
    ASSERT_TRUE(served.WaitFor("closed"));
    EXPECT_EQ(served.Lines(), (Lines{"\3.a", "\3.b", "\3.c", "\5.bye", "closed"}));
    // Sending and closing after the end do nothing and report nothing, so the five lines stay
    // five.
    connection.Send("\3.d");
    connection.Close();
    EXPECT_EQ(log.Lines().size(), 5u);
}

TEST_P(Connections, TellWhenTheServerCloses) {
    Connection connection = Connect(port, log.Events());
    ASSERT_TRUE(log.WaitFor("connected"));
    connection.Send("\5.bye");
    ASSERT_TRUE(log.WaitFor("closed"));
    // An end that the server chooses between two messages isn't a failure.
    EXPECT_EQ(log.Lines(), (Lines{"connected", "closed"}));
    EXPECT_FALSE(connection.IsConnected());
}

TEST_P(Connections, FailWhereNobodyListens) {
    Connection connection = Connect(FindClosedPort(), log.Events());
    ASSERT_TRUE(log.WaitFor("closed"));
    // There was no connection, but "closed" still comes after the failure, so an owner can clean
    // up in one place.
    EXPECT_EQ(log.Lines(),
              (Lines{"failed The server cannot be reached. Check the internet connection and try again.", "closed"}));
}

TEST_P(Connections, FailAtAMessageThatIsTooLong) {
    Connection connection = Connect(port, log.Events());
    ASSERT_TRUE(log.WaitFor("connected"));
    // The client may know of the connection before the server's event has stored the peer. 0 means
    // that it hasn't yet.
    ASSERT_TRUE(PassFramesUntil([&] { return lastPeer != 0; }));
    // The letter e has the code 101. Over TCP the first byte therefore announces a frame of 101
    // bytes, and as a WebSocket message the text is 101 bytes long, so both pass the limit by one.
    server.Send(lastPeer, std::string(101, 'e'));
    ASSERT_TRUE(log.WaitFor("closed"));
    EXPECT_EQ(log.Lines(),
              (Lines{"connected",
                     GetParam() ? "failed A message is too long." : "failed A message has the impossible length 101.",
                     "closed"}));
}

TEST_P(Connections, FailWithWhatTheReceiverThrows) {
    SocketEvents events = log.Events();
    // What a receiver throws is caught by the connection. The exception's text becomes the
    // failure, and the connection ends.
    events.received = [](auto) { throw std::out_of_range("unknown kind"); };
    Connection connection = Connect(port, events);
    ASSERT_TRUE(log.WaitFor("connected"));
    connection.Send("\3.a");
    ASSERT_TRUE(log.WaitFor("closed"));
    EXPECT_EQ(log.Lines(), (Lines{"connected", "failed unknown kind", "closed"}));
}

TEST_P(Connections, CanBeClosedInAnyReport) {
    for (std::string place : {"connected", "received", "failed", "closed"}) {
        Log reports;
        Connection connection;
        std::mutex assigned; // the first report may come before the constructor has returned
        auto close = [&] {
            // Held while the connection is closed. In the "closed" case this runs inside the
            // report itself, so Close must not report again from here, or it would come back to a
            // lock that is already taken.
            std::lock_guard guard(assigned);
            connection.Close();
        };
        SocketEvents events = reports.Events();
        if (place == "connected") events.connected = close;
        if (place == "received") events.received = [&](auto) { close(); };
        if (place == "failed") events.failed = [&](auto&) { close(); };
        if (place == "closed")
            events.closed = [&] {
                close();
                reports.Add("closed");
            };
        {
            // Keeps a report that comes early waiting until the variable holds the connection that
            // it wants to close.
            std::lock_guard guard(assigned);
            connection = Connect(place == "failed" ? FindClosedPort() : port, events);
        }
        if (place == "received" || place == "closed") {
            ASSERT_TRUE(reports.WaitFor("connected"));
            // The echo of the first message leads to the "received" report, and "\5.bye" makes the
            // server close.
            connection.Send(place == "received" ? "\3.a" : "\5.bye");
        }
        ASSERT_TRUE(reports.WaitFor("closed")) << place;
        // Closing inside a report must lead neither to a second "closed" nor to none.
        EXPECT_EQ(std::ranges::count(reports.Lines(), "closed"), 1) << place;
    }
}

TEST_P(Connections, CanBeDestroyedInAReport) {
    Connection connection;
    std::atomic<bool> isDestroyed = false;
    SocketEvents events = log.Events();
    events.received = [&](auto) {
        // Destroys the connection while its own report is still running. No lock is needed as in
        // the test above, because nothing is received before the Send below.
        connection = {};
        isDestroyed = true;
    };
    connection = Connect(port, events);
    ASSERT_TRUE(log.WaitFor("connected"));
    connection.Send("\3.a");
    ASSERT_TRUE(PassFramesUntil([&] { return isDestroyed.load(); }));
    // The server sees the end, even though the client's log hears nothing of it.
    ASSERT_TRUE(served.WaitFor("closed"));
    EXPECT_EQ(log.Lines(), Lines{"connected"}) << "nothing is told to an owner who may be gone";
}

TEST_P(Connections, CanBeClosedWhileTheyOpen) {
    LocalServer silent;
    // Over TCP the connection may already stand when it is closed, so just the last line is
    // certain, and that there is no failure.
    Connection connection = Connect(silent.ListenTcp({}, {}), log.Events()); // no answer to the WebSocket's request
    connection.Close();
    EXPECT_EQ(log.Lines().back(), "closed");
    EXPECT_TRUE(std::ranges::none_of(log.Lines(), [](auto& line) { return line.starts_with("failed"); }));
}

TEST(TcpConnection, FailsWhenAFrameIsCut) {
    LocalServer server;
    Log log;
    int port = server.ListenTcp({}, {.connected = [&](Peer peer) {
                                    // The second frame announces 5 bytes and brings 3 before the
                                    // server closes. The whole frame before it is still delivered,
                                    // and the end inside a frame counts as a loss.
                                    server.Send(peer, "\5.abc\5.a");
                                    server.Close(peer);
                                }});
    TcpConnection connection("127.0.0.1", port, ByteRule(), log.Events());
    ASSERT_TRUE(log.WaitFor("closed"));
    EXPECT_EQ(log.Lines(), (Lines{"connected", "received \5.abc",
                                  "failed The connection to the server was lost. Try again.", "closed"}));
}

TEST(TcpConnection, TakesAddressesOnly) {
    // These are mistakes of the caller, so the constructor throws instead of reporting a failure
    // later. Refused are a host name, a port above 65535, an address with a path, a scheme other
    // than WebSocket's, and a line break, which would end the request's line too early.
    EXPECT_THROW(TcpConnection("localhost", 80, ByteRule(), {}), std::invalid_argument);
    EXPECT_THROW(TcpConnection("127.0.0.1", 70000, ByteRule(), {}), std::invalid_argument);
    EXPECT_THROW(TcpConnection("127.0.0.1/x", 80, ByteRule(), {}), std::invalid_argument);
    EXPECT_THROW(WebSocketConnection("http://127.0.0.1", {}), std::invalid_argument);
    EXPECT_THROW(WebSocketConnection("ws://127.0.0.1/a\r\nb", {}), std::invalid_argument);
}

TEST(WebSocketConnection, TellsWhatWasSent) {
    LocalServer server;
    Log log;
    int port = server.ListenWebSocket({.received = [&](Peer peer, auto message) { server.Send(peer, Text(message)); }});
    WebSocketConnection connection("ws://127.0.0.1:" + std::to_string(port), log.Events());
    ASSERT_TRUE(log.WaitFor("connected"));
    // Five times 2 to the 20th, or 5242880 bytes, so the message can't be expected to go through
    // in one piece.
    std::string longMessage(5 << 20, 'x');
    connection.Send(longMessage, [&](bool isSent) { log.Add(isSent ? "sent" : "not sent"); });
    ASSERT_TRUE(log.WaitFor("received " + longMessage));
    // Comes after "connected" and before the echo, because the server answers once it has the
    // whole message.
    EXPECT_EQ(log.Lines()[1], "sent");
}

TEST(WebSocketConnection, FailsWithoutAProperAnswer) {
    // The first answer refuses the change of protocol. The second accepts it, but its
    // Sec-WebSocket-Accept isn't the value that follows from the key in the request, so it proves
    // nothing about the server.
    for (std::string answer :
         {"HTTP/1.1 404 Not Found\r\n\r\n", "HTTP/1.1 101 OK\r\nSec-WebSocket-Accept: x\r\n\r\n"}) {
        LocalServer server;
        Log log;
        int port = server.ListenTcp({}, {.received = [&](Peer peer, auto) { server.Send(peer, answer); }});
        WebSocketConnection connection("ws://127.0.0.1:" + std::to_string(port), log.Events());
        ASSERT_TRUE(log.WaitFor("closed"));
        EXPECT_EQ(log.Lines(), (Lines{"failed The server does not offer this connection.", "closed"}));
    }
}

TEST(WebSocketConnection, ChecksCertificates) {
    LocalServer server;
    // Puts TLS in front of a plain WebSocket server, whose port it is given.
    TlsFront front(
        server.ListenWebSocket({.received = [&](Peer peer, auto message) { server.Send(peer, Text(message)); }}));
    std::string url = "wss://localhost:" + std::to_string(front.Port());
    Log unknown, trusted;
    WebSocketConnection refused(url, unknown.Events());
    ASSERT_TRUE(unknown.WaitFor("closed"));
    // The rest of the message may differ, so just its beginning is compared.
    EXPECT_TRUE(unknown.Lines()[0].starts_with("failed The server's certificate is not valid")) << unknown.Lines()[0];

    // Has to be there before the second connection is made, and stays until the test ends. The
    // same url that was refused above is accepted now.
    TlsFront::Trust trust(front);
    WebSocketConnection connection(url, trusted.Events());
    ASSERT_TRUE(trusted.WaitFor("connected"));
    connection.Send("hello");
    EXPECT_TRUE(trusted.WaitFor("received hello"));
}

// Also those that nobody ends. The sanitizer makes the exit code of a leak or a wrong access another one.
TEST(Network, EndsWithTheProgram) {
    // In this style the child starts the program anew and runs just this test, instead of copying
    // a process whose other threads would be missing.
    GTEST_FLAG_SET(death_test_style, "threadsafe");
    auto endInTheMiddle = [] {
        // Made with new and never deleted, so it still exists while the static objects are
        // destroyed at exit.
        static LocalServer& server = *new LocalServer;
        // Made before the connection that reports to it, and so destroyed after it, since static
        // objects go in reverse order.
        static Log log;
        std::string port = std::to_string(server.ListenWebSocket({}));
        // Its destructor runs during exit, while the connection is open. The next one has no end
        // at all, as its object is never deleted.
        static TcpConnection closedLate("127.0.0.1", server.ListenTcp({}, {}), ByteRule(), log.Events());
        static auto& neverClosed = *new WebSocketConnection("ws://127.0.0.1:" + port, log.Events());
        // The server behind this url takes the connection but never answers, so the call is still
        // waiting when the program ends.
        static HttpCall call = HttpCall::Start({.url = "http://127.0.0.1:" + std::to_string(server.ListenTcp({}, {}))});
        PassFramesUntil([] { return closedLate.IsConnected() && neverClosed.IsConnected(); });
        // Leaves a job behind whose result may not have been handed over yet.
        Worker::Run<int>([] { return 1; }, {});
        std::exit(0);
    };
    EXPECT_EXIT(endInTheMiddle(), testing::ExitedWithCode(0), "");
}

TEST(Network, EndsWhenServersHaveHeardOfTheLastChange) {
    GTEST_FLAG_SET(death_test_style, "threadsafe");
    auto endAfterAChange = [] {
        // Never deleted, so that its handler can still run while the program is ending.
        static LocalServer& server = *new LocalServer;
        int port = server.ListenHttp([](const LocalServer::Request& request) {
            std::this_thread::sleep_for(std::chrono::milliseconds(100)); // a program that doesn't wait is gone by then
            std::fprintf(stderr, "heard %s", request.body.c_str());
            return LocalServer::Answer();
        });
        // Nobody keeps the call or waits for it. The exit right after it has to hold the program
        // until the server has the change.
        HttpCall::Start({.method = "POST", .url = "http://127.0.0.1:" + std::to_string(port), .body = "settings"});
        std::exit(0);
    };
    // The text is matched against what the child wrote to stderr, so it must have been written
    // before the process was gone.
    EXPECT_EXIT(endAfterAChange(), testing::ExitedWithCode(0), "heard settings");
}

} // namespace
