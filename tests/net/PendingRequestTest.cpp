/*
 * Tests how a request awaited by a task ends: answered, lost, discarded, not sent, or with the
 * task itself stopped. Send puts a login on the awaited list, Waiter awaits it, and the test plays
 * server and connection through Receive, Break, Kick and PacketError. A waiting task goes on when
 * a frame runs, so most checks come after Frames or Pass. The last tests cover loading blocks,
 * waits for notices and panels that listen.
 */
#include "client/app/scenes/LoadingBlock.h"
#include "client/app/scenes/LoadingBlockUtility.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/login/account/AccountPacket.h"
#include "client/login/session/FrontEndPacket.h"
#include "client/net/NetPacketChecker.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketCallbackBase.h"
#include "client/net/PacketManager.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/task/TaskRunner.h"
#include "tests/net/NetFixture.h"

namespace {

constexpr PacketHeader Login = ACCOUNT_MINOR::FrontLogin;

NetPacketChecker& Packets() { return NetPacketChecker::Instance(); }

// On the list, though nothing leaves for a server: the test answers.
PendingRequest Send(NetServiceType service = NetServiceType::Battle) {
    // The service decides whose end takes the request along: a break of Battle loses it, a break
    // of Mail leaves it waiting.
    return Packets().SendPacket(service, ProtocolType::Tcp, Login);
}

void Kick(KickReasonResult reason) {
    Receive(COMMON_MINOR::NTFKick, 0, R"({"KickReason":)" + std::to_string(static_cast<int>(reason)) + "}");
}

void Break(NetServiceType service) { Packets().ServiceDisConnectError(service, ProtocolType::Tcp); }

// A task that awaits a request, shows a loss as screens do, and notes how it went on.
class Waiter {
public:
    explicit Waiter(PendingRequest request) : _task(StartGlobalTask(Await(std::move(request)))) {}
    // The task writes to _end through this object, so it must not run on after the object is gone.
    ~Waiter() { _task.Stop(); }
    std::string State() const { return _task.IsRunning() ? "waits" : _end; }

private:
    // Taken by value, so that the coroutine holds the request itself for as long as it waits.
    Task<> Await(PendingRequest request) {
        const RequestResult result = co_await std::move(request);
        result.ShowLoss();
        if (result.IsAnswered()) _end = "answered " + std::to_string(*result.Code());
        if (result.IsLost()) _end = "lost: " + result.ErrorMsg();
        if (result.IsDiscarded()) _end = "discarded";
        if (result.IsNotSent()) _end = "not sent";
    }

    // Stays "stopped" when the task ends without getting past its co_await. It must be declared
    // before _task: the task starts in the constructor and can reach its end there, as
    // CanBeAwaitedAfterItsEnd shows, and would then write to a string not yet constructed.
    std::string _end = "stopped";
    TaskHandle _task;
};

// One way for a request to end. The happen member is a plain function pointer, so its lambdas
// can't capture; an empty message means that the player is shown nothing.
struct Case {
    const char* name;
    void (*happen)();
    const char* end;
    const char* message = "";
};
// Gives each case its test name through PrintToStringParamName, so names must be unique and made
// of letters, digits or underscores.
void PrintTo(const Case& one, std::ostream* out) { *out << one.name; }

const Case Cases[] = {
    {"Success", [] { Receive(Login, 0, "{}"); }, "answered 0"},
    {"Refusal", [] { Receive(Login, 7, ""); }, "answered 7", "[1.5.7]"},
    {"AnotherAnswer", [] { Receive(GATEWAY_MINOR::Time, 0, "{}"); }, "waits"},
    {"UnreadableSuccess", [] { Receive(Login, 0, "?"); }, "lost: The answer can't be read.",
     "[Recv 1.5] The answer can't be read."},
    {"TransportError", [] { Packets().PacketError(Login, "502"); }, "lost: 502", "[Recv 1.5] 502"},
    {"BrokenConnection", [] { Break(NetServiceType::Battle); }, "lost: Socket disconnected.",
     "[Recv 1.5] Socket disconnected."},
    {"AnotherBrokenConnection", [] { Break(NetServiceType::Mail); }, "waits"},
    {"ClosedByTheClient", [] { NetworkUtility::RemoveAndDisConnectService(NetServiceType::Battle, ProtocolType::Tcp); },
     "discarded"},
    {"NewLogin", [] { NetworkUtility::ClearAllService(); }, "stopped"},
    {"Kick", [] { Kick(KickReasonResult::KickedByInvalidUser); }, "stopped"},
    {"SuccessJustBeforeAKick",
     [] {
         // The answer is there, but no frame has run to wake the waiter, so the kick still stops
         // it.
         Receive(Login, 0, "{}");
         Kick(KickReasonResult::KickedByInvalidUser);
     },
     "stopped"},
    {"SuccessOnTheWayToTheTitle",
     [] {
         // Losing the front end leads to the title, and an answer that comes after that must not
         // wake the task.
         Break(NetServiceType::FrontEnd);
         Receive(Login, 0, "{}");
     },
     "stopped"},
    {"LossOnTheWayToAnotherScene",
     [] {
         // On the way to another scene a loss stops the waiter, whereas an answer, in the next
         // case, still reaches it.
         SceneLoader::LeadAway(SceneType::Result);
         Break(NetServiceType::Battle);
     },
     "stopped"},
    {"SuccessOnTheWayToAnotherScene",
     [] {
         SceneLoader::LeadAway(SceneType::Result);
         Receive(Login, 0, "{}");
     },
     "answered 0"},
};

class RequestEndTest : public NetFixture, public testing::WithParamInterface<Case> {};

} // namespace

TEST_P(RequestEndTest, ReachesTheWaiter) {
    Waiter waiter(Send());
    Frames(1);
    GetParam().happen();
    Frames(1);
    EXPECT_EQ(waiter.State(), GetParam().end);
    EXPECT_EQ(ShownMessage(), GetParam().message);
}
INSTANTIATE_TEST_SUITE_P(, RequestEndTest, testing::ValuesIn(Cases), testing::PrintToStringParamName());

using AwaitedRequestTest = NetFixture;

TEST_F(AwaitedRequestTest, EachOfTwoGetsAnEndOfItsOwn) {
    PacketLog log({Login});
    Waiter older(Send());
    // At 61 s the older request is past its minute, while the newer one, sent at 30 s, has waited
    // only 31 s.
    Pass(30);
    Waiter newer(Send());
    Pass(31);
    EXPECT_EQ(older.State(), "lost: TimeOut!");
    EXPECT_EQ(newer.State(), "waits");
    Receive(Login, 0, "{}");
    Receive(Login, 1, ""); // too late for any waiter
    Frames(1);
    EXPECT_EQ(newer.State(), "answered 0");
    // The log hears every one of these, even the last answer, for which nobody was waiting.
    EXPECT_EQ(log.Take(), "Account.FrontLogin TimeOut!, Account.FrontLogin 0, Account.FrontLogin 1");
}

TEST_F(AwaitedRequestTest, CanBeAwaitedAfterItsEnd) {
    PendingRequest request = Send();
    Receive(Login, 0, "{}");
    Frames(10);
    // No frame runs between the construction and State: a request that has already ended lets its
    // task go straight on.
    EXPECT_EQ(Waiter(std::move(request)).State(), "answered 0");
    EXPECT_EQ(Waiter(PendingRequest::NotSent()).State(), "not sent");
}

TEST_F(AwaitedRequestTest, IsLostWithoutAConnectionAndOnlyItsWaiterHears) {
    PacketLog log({FRONTEND_MINOR::GetUserLocations});
    // Nothing is connected after SetUp, so the request is lost at once, yet the waiter learns of
    // it only in the next frame. The log stays empty because listeners aren't told.
    Waiter waiter(PacketManager::GetPacketProc<FrontEndPacket>().RequestGetUserLocations({}));
    EXPECT_EQ(waiter.State(), "waits") << "a loop that asks again must let the frame end";
    Frames(1);
    EXPECT_EQ(waiter.State(), "lost: Socket disconnected.");
    EXPECT_EQ(ShownMessage(), "[Recv 3.6] Socket disconnected.");
    EXPECT_EQ(log.Take(), "");
}

TEST_F(AwaitedRequestTest, ShowsNoLossThatAScreenHasShown) {
    struct Screen : PacketLog {
        using PacketLog::PacketLog;
        void PacketErrorCallback(PacketHeader, const std::string&) override {
            MessageBoxUtility::MessageBoxConfirm("In my own words");
        }
    } screen({Login});
    Waiter waiter(Send());
    Packets().PacketError(Login, "502");
    Frames(1);
    EXPECT_EQ(ShownMessage(), "In my own words");
    // Had ShowLoss put a message of its own behind the screen's box, closing the box would bring
    // it up.
    PressBack();
    EXPECT_EQ(ShownMessage(), "");
}

TEST_F(AwaitedRequestTest, GoesOnAgainOnceThePlayerHasArrived) {
    // LeadAway makes waiters stop on a loss, as the cases above show. A request sent right after
    // the arrival must get its end again.
    SceneLoader::LeadAway(SceneType::Result);
    ASSERT_TRUE(Until([] { return SceneBase::Current() && Scene().GetSceneType() == SceneType::Result; }));
    Waiter waiter(Send()); // as early as a scene can ask
    Receive(Login, 1, "");
    Frames(1);
    EXPECT_EQ(waiter.State(), "answered 1");
}

TEST_F(AwaitedRequestTest, WhoWaitsForSuccessAloneHasALossShown) {
    // Static, so that the lambda can use it without a capture: captures belong to the lambda
    // object and aren't kept by the running coroutine.
    static std::string log;
    auto wait = [](PendingRequest request) -> Task<> {
        log += co_await std::move(request).Succeeds() ? "yes " : "no ";
    };
    for (int i = 0; i < 2; ++i) StartGlobalTask(wait(Send()));
    StartGlobalTask(wait(PendingRequest::NotSent()));
    Receive(Login, 0, "{}");
    Packets().PacketError(Login, "502");
    Frames(1);
    // The request that was never sent ends at once with the first "no". The answer then goes to
    // the older of the two others, and the error to the one left.
    EXPECT_EQ(log, "no yes no ");
    EXPECT_EQ(ShownMessage(), "[Recv 1.5] 502");
}

TEST_F(AwaitedRequestTest, AStoppedWaiterLeavesNoLoadingBlock) {
    StartGlobalTask([]() -> Task<> {
        const LoadingBlock block;
        co_await Wait::Seconds(1);
        co_await Send();
        ADD_FAILURE() << "it went on";
    }());
    Pass(0.5f);
    EXPECT_TRUE(LoadingBlockUtility::IsLoading());
    // At 1.5 s the wait of one second is over and the task hangs on its request. The kick stops it
    // there, and the block, a local of the coroutine, has to go with it.
    Pass(1);
    Kick(KickReasonResult::KickedByNewSession);
    Frames(2);
    EXPECT_FALSE(LoadingBlockUtility::IsLoading());
}

TEST_F(AwaitedRequestTest, AWaitForANoticeEndsWithItsConnection) {
    SignIn();
    static bool hasArrived = false;
    static std::string log;
    auto wait = []() -> Task<> {
        const NetworkUtility::ConnectResult connection = co_await NetworkUtility::Connect(NetServiceType::Mail);
        log += connection.IsConnected ? "connected " : connection.ErrorMsg;
        const bool isHere = co_await NetworkUtility::WaitForNotice(NetServiceType::Mail, [] { return hasArrived; });
        log += isHere ? "here " : "gone ";
    };
    TaskHandle first = StartGlobalTask(wait());
    ASSERT_TRUE(Until([] { return !log.empty(); }));
    // Far beyond the minute after which a request would time out.
    Pass(100); // it has no time limit
    EXPECT_EQ(log, "connected ");
    hasArrived = true;
    Frames(1);
    // Reset before the second task starts, or its wait for a notice would be over immediately.
    hasArrived = false;
    TaskHandle second = StartGlobalTask(wait());
    servers.Tell("cut Mail");
    ASSERT_TRUE(Until([&] { return !second.IsRunning(); }));
    EXPECT_EQ(log, "connected here connected gone ");
}

class ListeningPanel : public PacketCallbackBase {
    COMPONENT(ListeningPanel, PacketCallbackBase)
    PACKET_CALLBACK(Login)
public:
    void SetState(RegistState state) { _state = state; }
    void PacketResultCallback(PacketHeader, int result) override { heard += std::to_string(result); }
    std::string heard;
};
DESCRIBE(ListeningPanel)

TEST_F(AwaitedRequestTest, APanelListensAsItsModeSays) {
    using enum PacketCallbackBase::RegistState;
    for (auto [state, heard] : {std::pair{OnEnable_OnDisable, "13"}, {Awake_OnDestroy, "123"}, {Custom, ""}}) {
        SceneObject& object = SceneObject::Create("Panel");
        // Inactive before the panel is added, so that its mode is set before it first wakes.
        object.SetActive(false);
        Ref<ListeningPanel> panel = object.AddComponent<ListeningPanel>();
        panel->SetState(state);
        for (int result = 0; result <= 3; ++result) {
            // The object is active for results 1 and 3 only. OnEnable_OnDisable hears just those;
            // Awake_OnDestroy misses 0, which comes before the first activation, but hears 2 while
            // inactive; Custom registers nothing by itself.
            object.SetActive(result % 2 == 1);
            Receive(Login, result, "{}");
        }
        EXPECT_EQ(panel->heard, heard);
    }
}
