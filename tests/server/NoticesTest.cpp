/*
 * Checks when notices reach a client compared with answers, over a real socket to the front end.
 * Wire keeps the frames in order of arrival, answers as "result N" and notices as their JSON, so a
 * test compares one list of strings. Ask stores a piece of work in trick and sends the message
 * that makes the server run it through DoTrick, which lets a test raise notices in the midst of a
 * request. Commands given to Tell delay, drop or change messages on their way.
 */
#include "engine/core/Json.h"
#include "engine/net/Http.h"
#include "protocol/Inventory.h"
#include "protocol/PacketHeaderTable.h"
#include "protocol/Session.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/Listeners.h"
#include "tests/engine/NetSupport.h"
#include "tests/server/ServersFixture.h"

#include <gmock/gmock.h>

namespace {

using namespace Messages;
using testing::ElementsAre;

// A request that does what the test says, under a number that no message has.
struct TrickReq : RequestBase {
    using Base = RequestBase;
    DESCRIBE_INSIDE(TrickReq)
};
// DoTrick is registered as a plain function and can capture nothing, so the work of the test
// reaches it through this variable.
std::function<void(Caller&)> trick;
// The answer stays as it is; a Refusal thrown by the work becomes the result number.
void DoTrick(Caller& caller, const TrickReq&, PingRes&) { trick(caller); }
struct WithTrick {
    MessageList list{{PLAYER_MINOR::UnregisterUser, TrickReq::StaticType, NetServiceType::FrontEnd}};
    Answers answers{&DoTrick};
};

// A socket to the front end, which notes the frames in the order in which they come.
class Wire {
public:
    // Returns only when the answer to ConnectSession has come and been taken away, so a test
    // starts with no frames and, if the session was granted, with its key in place.
    Wire(GameServers& servers, int64_t userSeq)
        : _keys{servers.DefaultKey(), servers.DefaultKey()},
          _socket("127.0.0.1", servers.Port(NetServiceType::FrontEnd), PacketFrame::Rule(),
                  {.received = [this](std::span<const uint8_t> bytes) { Receive(bytes); }}) {
        PassFramesUntil([&] { return _socket.IsConnected(); });
        Send(FRONTEND_MINOR::ConnectSession, Json::Write(ConnectSessionReq{.UserSeq = userSeq}));
        Take(1);
    }
    // The lock keeps Receive from changing the session key while a frame is being written with it.
    void Send(PacketHeader header, std::string body = "{}") {
        std::lock_guard guard(_lock);
        _socket.Send(PacketFrame{.Header = header, .Body = std::move(body)}.Write(_keys));
    }
    std::vector<std::string> Take(size_t count) { // all that has come, once there is so much
        PassFramesUntil([&] {
            std::lock_guard guard(_lock);
            return _frames.size() >= count;
        });
        // The lock was free for a moment, so more than count frames may be there by now. All are
        // returned, and a surplus one fails the comparison in the test.
        std::lock_guard guard(_lock);
        return std::exchange(_frames, {});
    }

private:
    void Receive(std::span<const uint8_t> bytes) {
        std::lock_guard guard(_lock);
        PacketFrame frame = PacketFrame::Read(bytes, _keys);
        // The answer that brings the new key is itself read with the old one; the key changes for
        // the frames after it. A refused session keeps the old key.
        if (frame.Header == PacketHeader(FRONTEND_MINOR::ConnectSession) && Succeeded(frame.Result))
            _keys.Session = Json::Read<ConnectSessionRes>(frame.Body).EncryptKey;
        _frames.push_back(frame.Kind == PacketKind::Ntf ? frame.Body : "result " + std::to_string(frame.Result));
    }

    std::mutex _lock;
    PacketKeys _keys;
    std::vector<std::string> _frames;
    // Must stay the last member: its callback uses the lock, the keys and the frames, which have
    // to be built before it and destroyed after it.
    TcpConnection _socket;
};

// WithTrick stands first among the bases, so its message and handler are there before the fixture
// is built and until after it is gone.
class Notices : WithTrick, public ServersFixture {
protected:
    // Hides the Ask of the fixture: this one waits for no answer, which has to be fetched with
    // wire.Take.
    void Ask(std::function<void(Caller&)> work) {
        // The variable has no lock of its own, so it is set within Act.
        Act(0, [&](Caller&) { trick = std::move(work); });
        wire.Send(PLAYER_MINOR::UnregisterUser);
    }
    // Gives the account the token that the header carries, then starts the call without waiting
    // for it.
    HttpCall AskWeb() {
        Act(user, [](Caller& caller) { caller.Account().Token = "token"; });
        return HttpCall::Start({"POST",
                                servers->Address(NetServiceType::Api) + "api/player/get-data",
                                {{"Authorization", "Bearer token"}},
                                "{}"});
    }
    static VipUpNtf Vip(int grade) { return {.Vip = grade}; }
    static std::string Told(int grade) { return Json::Write(Vip(grade)); }

    int64_t user = SignIn("Newcomer");
    // Needs servers and user, so it has to be declared after user.
    Wire wire{*servers, user};
};

// Notify keeps its order but waits for the answer, while NotifyFirst overtakes both, though it is
// called second here.
TEST_F(Notices, FollowTheAnswerUnlessTheyMustBeFirst) {
    Ask([](Caller& caller) {
        caller.Notify(caller.UserSeq, Vip(2));
        caller.NotifyFirst(caller.UserSeq, Vip(1));
        caller.Notify(caller.UserSeq, Vip(3));
    });
    EXPECT_THAT(wire.Take(4), ElementsAre(Told(1), "result 0", Told(2), Told(3)));
}

TEST_F(Notices, OfARefusedRequestNeverLeave) {
    enum class Own { Refused = 7 };
    Ask([](Caller& caller) {
        caller.NotifyFirst(caller.UserSeq, Vip(1));
        Bag(caller).Grant(MonetaryType::Den, 5);
        throw Refusal(Own::Refused);
    });
    // The answer to the ping marks the end: had a notice of the refused request or of its grant
    // been left over, it would stand in this list.
    wire.Send(COMMON_MINOR::Ping);
    EXPECT_THAT(wire.Take(2), ElementsAre("result 7", "result 0"));
}

TEST_F(Notices, TellWhatTheAnswerLeavesOutOfTheBag) {
    Ask([](Caller& caller) {
        Bag bag(caller);
        bag.Pay(MonetaryType::Den, 5);
        // Takes out the change of Den, as a handler does that puts it into its answer; only the
        // Ruby paid later is left to tell.
        bag.TakeChanges();
        bag.Pay(MonetaryType::Ruby, 10);
        // What Mina gets belongs to another user and must not show up on this wire.
        Bag(caller.For(Mina)).Grant(MonetaryType::Ruby, 10);
    });
    // The notice carries the new total, 990, not the 10 that were paid.
    EXPECT_THAT(wire.Take(2),
                ElementsAre("result 0", Json::Write(ChangedItemInfoNtf{
                                            .ChangedItems = {{ObtainType::Monetary_Money, 1, "", 990, true}}})));
}

TEST_F(Notices, WaitForALateAnswerButNotForALostOne) {
    servers->Tell("delay Player.UnregisterUser 2");
    Ask([](Caller& caller) { caller.Notify(caller.UserSeq, Vip(1)); });
    // The connect and the trick make two messages, so from here on the request is with the servers
    // and its answer is being held back.
    PassFramesUntil([&] { return servers->CountTraffic().toServer == 2; });
    Act(user, [](Caller& caller) { caller.Notify(caller.UserSeq, Vip(2)); });
    Pass(2);
    // The second notice comes from other work and still keeps its place behind the delayed answer
    // and the first notice.
    EXPECT_THAT(wire.Take(3), ElementsAre("result 0", Told(1), Told(2)));

    servers->Tell("drop Player.UnregisterUser");
    Ask([](Caller& caller) { caller.Notify(caller.UserSeq, Vip(3)); });
    // The answer never comes, and the notice must not wait for it.
    EXPECT_THAT(wire.Take(1), ElementsAre(Told(3)));
}

TEST_F(Notices, CanBeLostOrSpoiled) {
    for (const char* command : {"drop", "say", "answer"}) {
        // Only "say" takes a text, and its first letter tells it apart from the others.
        servers->Tell(command + std::string(" Player.NTFVipUp") + (command[0] == 's' ? " nonsense" : ""));
        Act(user, [](Caller& caller) { caller.Notify(caller.UserSeq, Vip(1)); });
    }
    // Three notices give two frames: the first is dropped, the second replaced by the text, and
    // "answer" lets the third through as it was.
    EXPECT_THAT(wire.Take(2), ElementsAre(testing::EndsWith("nonsense"), Told(1)));
    // Notices can be neither refused nor delayed, and a request cannot be sent as a notice.
    for (const char* command : {"refuse Player.NTFVipUp 1", "delay Player.NTFVipUp 1", "notify Player.GetData {}"})
        EXPECT_THROW(servers->Tell(command), std::runtime_error) << command;
}

TEST_F(Notices, LetAWebAnswerArriveFirstButNoLaterAnswer) {
    // The plus turns the lambda into a plain function pointer, which is why it can capture
    // nothing.
    const Listeners listeners(+[](Caller& caller, const PlayerDataAsked&) { caller.Notify(caller.UserSeq, Vip(1)); });
    auto askWeb = [&] {
        HttpCall call = AskWeb();
        PassFramesUntil([&] { return call.IsDone(); });
    };
    askWeb();
    // The web answer is there, but the notice has not left yet; it goes out as time passes.
    EXPECT_EQ(servers->CountTraffic().toClient, 1) << "only the answer to the connect";
    Pass(0.1f);
    EXPECT_THAT(wire.Take(1), ElementsAre(Told(1)));

    askWeb();
    // No time is passed on purpose here: the answer to the ping must still come behind the notice.
    wire.Send(COMMON_MINOR::Ping);
    EXPECT_THAT(wire.Take(2), ElementsAre(Told(1), "result 0"));
}

// Who lets no time pass before it has come would wait for ever.
TEST_F(Notices, ALateWebAnswerLeavesAsSoonAsItIsNoLongerHeldBack) {
    servers->Tell("delay Player.GetData 0.1");
    // Repeated because a race between threads need not show in a single run.
    for (int i = 0; i < 50; ++i) {
        HttpCall call = AskWeb();
        while (servers->CountHeldBack() == 0) std::this_thread::yield();
        while (servers->CountHeldBack() > 0) servers->PassTime(0.001f);
        ASSERT_TRUE(PassFramesUntil([&] { return call.IsDone(); }));
    }
}

TEST_F(Notices, FamiliesHearWhenTheLastConnectionOfAUserEnds) {
    // Static because the listener captures nothing, and atomic because it is counted and read on
    // different threads.
    static std::atomic<int> ends = 0;
    const Listeners listeners(+[](Caller& caller, const ConnectionEnded& end) {
        EXPECT_EQ(caller.Account().Nick(), "Veteran");
        EXPECT_EQ(end.Service, NetServiceType::FrontEnd);
        EXPECT_FALSE(caller.IsOnline(caller.UserSeq));
        ++ends;
    });
    int64_t veteran = SignIn("Veteran");
    {
        // Two connections of the veteran and one of another user close together at the end of the
        // block, yet one end is expected: that of the veteran's last connection.
        Wire refused(*servers, 5), old(*servers, veteran), renewed(*servers, veteran);
        Act(user, [&](Caller& caller) { EXPECT_TRUE(caller.IsOnline(veteran)); });
    }
    PassFramesUntil([] { return ends > 0; });
    // Stops the servers before counting, so a second end would have no chance to come later. The
    // wire of the newcomer is still open and must not be counted either.
    servers.reset();
    EXPECT_EQ(ends, 1);
}

// Its answer to a ping, say.
TEST_F(Notices, TheServersUnderstandWhatAClientSentBeforeItHeardOfItsNewKey) {
    // The ping is written with the key from before the second connect, and the server reads it
    // after it has given out a new one.
    Act(0, [this](Caller&) { // they read neither before both are on their way
        wire.Send(FRONTEND_MINOR::ConnectSession, Json::Write(ConnectSessionReq{.UserSeq = user}));
        wire.Send(COMMON_MINOR::Ping);
    });
    wire.Take(2);
    // A body that is not JSON gets an ordinary refusal, and the connection goes on to answer the
    // next ping.
    wire.Send(COMMON_MINOR::Ping, "no record");
    wire.Send(COMMON_MINOR::Ping);
    EXPECT_THAT(wire.Take(2),
                ElementsAre("result " + std::to_string(ResultNumber(ResultCode::InvalidParameter)), "result 0"));
}

TEST_F(Notices, NoOtherAddressOfTheMachineLeadsToTheServers) {
    std::atomic<bool> hasFailed = false;
    TcpConnection socket("127.0.0.2", servers->Port(NetServiceType::FrontEnd), PacketFrame::Rule(),
                         {.failed = [&](const std::string&) { hasFailed = true; }});
    PassFramesUntil([&] { return hasFailed || socket.IsConnected(); });
    EXPECT_TRUE(hasFailed);
}

} // namespace
