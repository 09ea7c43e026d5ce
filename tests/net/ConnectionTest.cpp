/*
 * Checks the client's connections against servers that run in the same process. NetworkUtility
 * hands out services, PacketFrame carries the encrypted messages, and what arrives goes through
 * NetPacketChecker to a SceneLog, which writes it down as lines. The tests compare these lines, so
 * they check order and number as well as content. Answers arrive as frames pass, so a test has to
 * let some pass, through Take, PassFramesUntil or Engine::Step, before it looks.
 */
#include "client/net/NetPacketChecker.h"
#include "client/net/NetWebHttp.h"
#include "client/net/NetworkUtility.h"
#include "engine/app/Engine.h"
#include "engine/core/Text.h"
#include "protocol/PacketFrame.h"
#include "protocol/PacketHeaderTable.h"
#include "protocol/Session.h"
#include "server/common/LocalServer.h"
#include "tests/engine/NetSupport.h"

#include <gtest/gtest.h>

namespace {

using Peer = LocalServer::Peer;
using enum NetServiceType;

const std::string DefaultKey = "ZYXWVUTSRQPONMLKJIHGFEDCBA987654";
const PacketKeys Keys{DefaultKey, DefaultKey};

template <class Request> const PacketHeaderData& MessageOf() {
    return *PacketHeaderTable::GetHeaderData(TypeOf<Request>());
}

// Notes what reaches the scenes, and what a connect says.
class SceneLog : public Object {
public:
    SceneLog() {
        NetPacketChecker& packets = NetPacketChecker::Instance();
        packets.onPacketRecv.Add(
            this, [this](PacketHeader header, int result) { Add(header.ToString() + " " + std::to_string(result)); });
        packets.onServiceNetworkError.Add(
            this, [this](PacketHeader header, const std::string& error) { Add(header.ToString() + " " + error); });
        packets.onSocketServiceDisConnectError.Add(
            this, [this](NetServiceType service, ProtocolType) { Add("lost " + EnumName(service)); });
    }
    INetService::ConnectCallback Connect() {
        return {this, [this](bool isConnected, const std::string& error) {
                    Add(isConnected ? "connected" : "failed: " + error);
                }};
    }
    void Add(std::string line) { lines.push_back(std::move(line)); }
    // What has come, once there is so much.
    std::string Take(size_t count) {
        // With 0 the condition holds at once, and what has come so far is given. Lines beyond
        // count are given too, so a surplus one fails the comparison. The exchange empties the
        // list for the next call.
        PassFramesUntil([&] { return lines.size() >= count; });
        return Text::Join(std::exchange(lines, {}), ", ");
    }
    std::vector<std::string> lines;
};

// A server of which the test says what it sends. Each kind of connection, TCP and WebSocket.
class Connection : public testing::TestWithParam<ProtocolType> {
protected:
    Connection() {
        // These may run outside the test's thread, which is why peer is atomic and the numbers are
        // kept under a lock.
        LocalServer::PeerEvents events{.connected = [this](Peer connected) { peer = connected; },
                                       .received =
                                           [this](Peer, std::span<const uint8_t> bytes) {
                                               PacketFrame frame = PacketFrame::Read(bytes, Keys);
                                               std::lock_guard guard(lock);
                                               requests.push_back(frame.RequestId);
                                           }};
        // TCP is a stream without borders between messages, so the server needs the rule by which
        // to cut it; a WebSocket delivers whole messages.
        int port = GetParam() == ProtocolType::Tcp ? server.ListenTcp(PacketFrame::Rule(), events)
                                                   : server.ListenWebSocket(events);
        std::string host = GetParam() == ProtocolType::Tcp ? "127.0.0.1" : "ws://127.0.0.1:" + std::to_string(port);
        service = NetworkUtility::AddService(FrontEnd, GetParam(), host, port, DefaultKey);
    }
    // Runs before the members go, so the service is removed while log and server still exist.
    ~Connection() override { NetworkUtility::RemoveAndDisConnectService(FrontEnd, GetParam()); }

    void Connect() {
        // The number of an earlier connection would end the wait below too early. That wait is
        // needed since the client may hear of the connection before the server has noted its peer.
        peer = 0;
        service->ConnectAsync(log.Connect());
        ASSERT_EQ(log.Take(1), "connected");
        ASSERT_TRUE(PassFramesUntil([&] { return peer != 0; }));
    }
    void Answer(PacketHeader header, int result, const std::string& body = "{}", const PacketKeys& keys = Keys) {
        PacketFrame frame{.Kind = PacketKind::Response, .Header = header, .Result = result, .Body = body};
        server.Send(peer, frame.Write(keys));
    }
    std::vector<int> Requests() {
        std::lock_guard guard(lock);
        return requests;
    }

    LocalServer server;
    std::atomic<Peer> peer = 0;
    std::mutex lock;
    std::vector<int> requests; // their numbers
    INetService* service;
    SceneLog log;
};

TEST_P(Connection, PassesOverWhatItDoesNotKnow) {
    Connect();
    // Three are sent and two are heard: the unknown header is dropped, the ping's unreadable body
    // leaves its result 0, and a negative result passes through.
    Answer({7, 200}, 0);
    Answer(COMMON_MINOR::Ping, 0, "no record");
    Answer(COMMON_MINOR::Close, -5);
    EXPECT_EQ(log.Take(2), "Common.Ping 0, Common.Close -5");
}

// A room can't sign the player in.
TEST_P(Connection, HearsOnlyTheServerThatWasAsked) {
    Connect();
    // Neither answer belongs to a FrontEnd connection. The ping comes last, so its line alone
    // shows that both were dropped rather than late.
    Answer(ACCOUNT_MINOR::GateAuth, 0, R"({"HttpToken":"mine","UserSeq":7})");
    Answer(MAILBOX_MINOR::ConnectSession, -1);
    Answer(COMMON_MINOR::Ping, 0);
    EXPECT_EQ(log.Take(1), "Common.Ping 0");
}

TEST_P(Connection, EndsWithTheGamesOwnWord) {
    Connect();
    // Disconnects from inside the first delivery. The results count from 0 to 999, so a line other
    // than 0 would show that a later answer slipped through.
    NetPacketChecker::Instance().onPacketRecv.Add(&log, [this](PacketHeader, int) { service->DisConnect(); });
    for (int i = 0; i < 1000; ++i) Answer(COMMON_MINOR::Ping, i);
    EXPECT_EQ(log.Take(1), "Common.Ping 0");
    server.Run([] {}); // nothing is on its way any more
    PassFramesUntil([] { return !Worker::IsBusy(); });
    EXPECT_EQ(log.Take(0), "");
}

TEST_P(Connection, EndsWithAKeyThatFitsNoCipher) {
    Connect();
    service->SetEncryptKey("short");
    for (int i = 0; i < 2; ++i)
        service->SendPacket(MessageOf<Messages::FrontEndPingReq>(), "{}", /*isDefaultExtHeader=*/false);
    EXPECT_EQ(log.Take(0), "") << "not inside the call";
    EXPECT_EQ(log.Take(1), "lost FrontEnd");
    EXPECT_FALSE(service->IsConnected());
}

// Another key. What is written with it also seems to fit the default one, as one in some hundred messages does.
std::string KeyLikeDefault(PacketHeader header, const std::string& body) {
    std::string key = DefaultKey;
    for (;;) {
        // The default key is in descending order, the last permutation, so the first step wraps
        // round to the ascending one.
        std::ranges::next_permutation(key);
        const PacketFrame frame{.Kind = PacketKind::Response, .Header = header, .Body = body};
        // Written with the candidate and read with the default pair: if Read doesn't throw, the
        // wrong key seems to fit and the search ends.
        const std::string bytes = frame.Write({DefaultKey, key});
        try {
            PacketFrame::Read({reinterpret_cast<const uint8_t*>(bytes.data()), bytes.size()}, Keys);
            return key;
        } catch (const std::runtime_error&) {
        }
    }
}

// The answer to a ping may follow the one that brings the key.
TEST_P(Connection, UnderstandsWhatCameWithItsNewKeyBeforeTheGameHadIt) {
    Connect();
    const std::string body = R"({"FollowCount":7})";
    const std::string newKey = KeyLikeDefault(PLAYER_MINOR::FollowUser, body);
    // Runs when the first answer is delivered; by then the other two have already arrived, written
    // with a key the service didn't know.
    NetPacketChecker::Instance().onPacketRecv.Add(&log, [&](PacketHeader, int) { service->SetEncryptKey(newKey); });
    Answer(COMMON_MINOR::Close, 0);
    Answer(COMMON_MINOR::Ping, 0, "{}", {DefaultKey, newKey});
    // newKey was sought for just this header and body, so reading it with the default key may seem
    // to succeed.
    Answer(PLAYER_MINOR::FollowUser, 0, body, {DefaultKey, newKey});
    std::this_thread::sleep_for(std::chrono::milliseconds(100)); // all are there before the next frame
    EXPECT_EQ(log.Take(3), "Common.Close 0, Common.Ping 0, Player.FollowUser 0");
}

TEST_P(Connection, TellsOnceThatItIsLost) {
    Connect();
    service->ConnectAsync(log.Connect());
    EXPECT_EQ(log.Take(0), "connected") << "it is already";
    server.Close(peer);
    EXPECT_EQ(log.Take(1), "lost FrontEnd");
    EXPECT_FALSE(service->IsConnected());
    Connect(); // again, with the next numbers
    // These bytes make no frame, which ends the connection as a close does. The wait after it
    // gives a second notice time to appear.
    server.Send(peer, std::string(20, '\7'));
    EXPECT_EQ(log.Take(1), "lost FrontEnd");
    PassFramesUntil([&] { return !service->IsConnected(); });
    EXPECT_EQ(log.Take(0), "");
}

TEST_P(Connection, TellsOfItsLossAlsoToWhoConnectsAgainInThatFrame) {
    Connect();
    server.Close(peer);
    // Naps up to 60,000 times without letting a frame pass: the service knows of its loss, but the
    // scenes haven't been told when it connects again.
    for (int i = 0; i < 60'000 && !service->IsBreaking(); ++i)
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    service->ConnectAsync(log.Connect());
    EXPECT_EQ(log.Take(2), "lost FrontEnd, connected");
}

TEST_P(Connection, NumbersItsRequests) {
    Connect();
    // One full round and two more: numbers run from 1 to 32766 and start again at 1, leaving out
    // 0. Position 32766, the 32767th request, is thus number 1 again.
    for (int i = 0; i < 32768; ++i)
        service->SendPacket(MessageOf<Messages::FrontEndPingReq>(), "", /*isDefaultExtHeader=*/false);
    ASSERT_TRUE(PassFramesUntil([&] { return Requests().size() == 32768; }));
    std::vector<int> numbers = Requests();
    EXPECT_EQ(numbers[0], 1);
    EXPECT_EQ(numbers[32765], 32766);
    EXPECT_EQ(numbers[32766], 1);
    EXPECT_EQ(numbers[32767], 2);
}

INSTANTIATE_TEST_SUITE_P(, Connection, testing::Values(ProtocolType::Tcp, ProtocolType::WebSocket));

TEST(NetTcpClient, TellsOnceThatItCannotConnect) {
    const std::pair<std::string, int> cases[] = {{"127.0.0.1", FindClosedPort()}, {"not an address", 80}, {"", 0}};
    for (const auto& [host, port] : cases) {
        SceneLog log;
        NetworkUtility::AddService(Battle, ProtocolType::Tcp, host, port, DefaultKey)->ConnectAsync(log.Connect());
        EXPECT_TRUE(log.Take(1).starts_with("failed: ")) << host;
        EXPECT_EQ(log.Take(0), "");
        // AddService gives back an existing service for the same pair, so without this the next
        // case would still use the former host.
        NetworkUtility::RemoveAndDisConnectService(Battle, ProtocolType::Tcp);
    }
}

TEST(NetTcpClient, TellsWhoWaitsWhenItIsClosed) {
    LocalServer server;
    int port = server.ListenTcp(PacketFrame::Rule(), {});
    SceneLog log;
    INetService* service = NetworkUtility::AddService(Battle, ProtocolType::Tcp, "127.0.0.1", port, DefaultKey);
    service->ConnectAsync(log.Connect());
    // No frame passes between the two calls, so the attempt is broken off while its callback
    // waits; it must still be answered.
    service->DisConnect();
    EXPECT_EQ(log.Take(1), "failed: Connect Failed.");
    service->ConnectAsync(log.Connect());
    // The first callback hears of a failure before the second hears of success, so nobody is left
    // waiting.
    service->ConnectAsync(log.Connect()); // instead
    EXPECT_EQ(log.Take(2), "failed: Connect Failed., connected");
    service->DisConnect();
    service->ConnectAsync(log.Connect());
    NetworkUtility::RemoveAndDisConnectService(Battle, ProtocolType::Tcp);
    EXPECT_EQ(log.Take(1), "failed: Connect Failed.");
}

TEST(NetworkUtility, KeepsOneServiceForEachPair) {
    NetworkUtility::ClearAllService();
    EXPECT_TRUE(NetworkUtility::IsConnectedService(Gate, ProtocolType::Http));
    EXPECT_FALSE(NetworkUtility::AddService(FrontEnd, ProtocolType::Tcp, "127.0.0.1", -1, DefaultKey));
    EXPECT_FALSE(NetworkUtility::AddService(FrontEnd, ProtocolType::None, "127.0.0.1", 1, DefaultKey));
    EXPECT_FALSE(NetworkUtility::IsConnectedService(FrontEnd, ProtocolType::Tcp));
    INetService* first = NetworkUtility::AddService(FrontEnd, ProtocolType::Tcp, "127.0.0.1", 1, DefaultKey);
    EXPECT_EQ(NetworkUtility::AddService(FrontEnd, ProtocolType::Tcp, "127.0.0.2", 2, DefaultKey), first);

    SceneLog log; // nobody waits for ever for a server that was never named
    // No service was added for Mail, yet its callback is answered with a failure; Gate over HTTP
    // needs no AddService to count as connected.
    NetworkUtility::ConnectServiceAsync(Mail, ProtocolType::Tcp, log.Connect());
    NetworkUtility::ConnectServiceAsync(Gate, ProtocolType::Http, log.Connect());
    EXPECT_EQ(log.Take(2), "failed: Connect Failed., connected");
    NetworkUtility::ClearAllService();
    EXPECT_FALSE(NetworkUtility::GetService(FrontEnd, ProtocolType::Tcp));
}

TEST(NetWebHttp, FindsThePathOnTheServer) {
    // A path with a leading slash starts at the server's root and drops /x; one without is added
    // to the base, with a slash put in where it lacks one.
    EXPECT_EQ(NetWebHttp::Resolve("https://a.b:1/x/", "/api/y"), "https://a.b:1/api/y");
    EXPECT_EQ(NetWebHttp::Resolve("https://a.b:1/x/", "api/y"), "https://a.b:1/x/api/y");
    EXPECT_EQ(NetWebHttp::Resolve("https://a.b", "api/y"), "https://a.b/api/y");
}

TEST(NetWebHttp, ReadsTheResultFromAHeader) {
    Engine::Start({.title = "Test", .hasWindow = false, .hasGraphics = false});
    LocalServer server;
    // Results by the ret header: 0 and -106 as they stand, -1 for 5x, which isn't wholly a number,
    // and -1 without the header. The status 500 becomes a service error instead of a result.
    std::vector<LocalServer::Answer> answers = {
        {.headers = {{"ret", "0"}}, .body = "{}"}, {.headers = {{"ret", "-106"}}}, {.headers = {{"ret", "5x"}}}, {}};
    answers.push_back({.status = 500});
    size_t next = 0;
    int port = server.ListenHttp([&](const LocalServer::Request& request) {
        EXPECT_EQ(request.method + " " + request.path + " " + request.Header("Content-Type") + " " + request.body,
                  "POST /auth/login application/json {}");
        return answers[next++];
    });
    NetWebHttp service(Gate, "http://127.0.0.1:" + std::to_string(port) + "/");
    SceneLog log;
    std::string heard;
    for (size_t i = 0; i < answers.size(); ++i) {
        service.SendPacket(MessageOf<Messages::GateLoginReq>(), "{}", /*isDefaultExtHeader=*/false);
        for (int frames = 0; log.lines.empty() && frames < 10000; ++frames) {
            Engine::Step(0.001);
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        heard += log.Take(1) + "\n";
    }
    EXPECT_EQ(heard, "Account.GateLogin 0\nAccount.GateLogin -106\nAccount.GateLogin -1\nAccount.GateLogin -1\n"
                     "Account.GateLogin The server answered with an error: 500\n");
    Engine::Shutdown();
}

TEST(NetWebHttp, TellsNobodyOnTheWayTheAccountsToken) {
    Engine::Start({.title = "Test", .hasWindow = false, .hasGraphics = false});
    // Three hosts that aren't this machine: the second merely begins like a loopback address, and
    // in the third the part before the @ is user information, with the real host behind it.
    for (const char* address :
         {"http://gate.invalid/", "http://127.0.0.1.gate.invalid/", "http://localhost:80@gate.invalid/"}) {
        NetWebHttp service(Gate, address);
        SceneLog log;
        // The default header is asked for here, unlike in the test above, and plain http to
        // another host is then refused with an error.
        service.SendPacket(MessageOf<Messages::GateLoginReq>(), "{}", /*isDefaultExtHeader=*/true);
        for (int frames = 0; frames < 3; ++frames) Engine::Step(0.001);
        EXPECT_EQ(log.Take(1), "Account.GateLogin The server's address isn't secure.") << address;
    }
    Engine::Shutdown();
}

} // namespace
