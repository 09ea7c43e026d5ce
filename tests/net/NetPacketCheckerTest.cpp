/*
 * Tests how a request stays on the awaited list until an answer, a timeout, a lost connection or
 * the end of the session takes it off, and how an arriving packet reaches the data first and the
 * listeners afterwards. PacketLog records what listeners hear, while ShownMessage and IsLoading
 * tell what the player sees. Some tests send real requests to the fixture's servers, others feed
 * packets in through Receive.
 */
#include "client/net/NetPacketChecker.h"
#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/LoadingBlockUtility.h"
#include "client/community/mail/MailBoxPacket.h"
#include "client/login/account/AccountPacket.h"
#include "client/login/servers/GatePacket.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/player/AccountInfoNetData.h"
#include "client/social/chat/ChatPacket.h"
#include "protocol/Session.h"
#include "tests/net/NetFixture.h"

using PendingRequestsTest = NetFixture;
using PacketRouterTest = NetFixture;

static NetPacketChecker& Packets() { return NetPacketChecker::Instance(); }
static AccountPacket& Account() { return PacketManager::GetPacketProc<AccountPacket>(); }

TEST_F(PendingRequestsTest, LetThePlayerWaitForTheAnswer) {
    PacketLog log({ACCOUNT_MINOR::GateLogin});
    Account().RequestGateLogin(); // without a sign-in
    EXPECT_TRUE(LoadingBlockUtility::IsLoading());
    EXPECT_TRUE(Until([] { return !LoadingBlockUtility::IsLoading(); }));
    EXPECT_EQ(log.Take(), "Account.GateLogin -4");
    // The last number in the brackets is the result; the two before it go with the packet, as 1.4
    // does here and 1.5 for FrontLogin.
    EXPECT_TRUE(Until([] { return ShownMessage() == "[1.4.-4]"; }));
}

TEST_F(PendingRequestsTest, EndAfterAMinute) {
    PacketLog log({ACCOUNT_MINOR::GateLogin});
    servers.Tell("drop Account.GateLogin");
    Account().RequestGateLogin();
    // The requests start at 0 s and 10 s, and each has its own minute. At 59 s nobody has heard
    // anything, at 61 s the first has timed out, and at 71 s the second has too.
    Pass(10);
    Account().RequestGateLogin();
    Pass(49);
    EXPECT_EQ(log.Take(), "");
    Pass(2);
    EXPECT_EQ(log.Take(), "Account.GateLogin TimeOut!");
    EXPECT_TRUE(LoadingBlockUtility::IsLoading()) << "for the other one";
    Pass(10);
    EXPECT_EQ(log.Take(), "Account.GateLogin TimeOut!");
    Pass(1);
    EXPECT_FALSE(LoadingBlockUtility::IsLoading());
}

// The mail and chat servers say nothing before they have answered the first request.
TEST_F(PendingRequestsTest, EndWithAConnectionThatNeverBegan) {
    SignIn();
    struct Case {
        NetServiceType server;
        PacketHeader first, next;
        std::function<void()> begin;
    };
    auto mail = [] { PacketManager::GetPacketProc<MailBoxPacket>().RequestConnectSession(1, LanguageType::Thai); };
    auto chat = [] { PacketManager::GetPacketProc<ChatPacket>().RequestChatConnect(1, LanguageType::Thai); };
    for (const auto& [server, first, next, begin] :
         {Case{NetServiceType::Mail, MAILBOX_MINOR::ConnectSession, MAILBOX_MINOR::EnterMailBox, mail},
          Case{NetServiceType::Chatting, CHAT_MINOR::Connect, CHAT_MINOR::GetChatMessages, chat}}) {
        servers.Tell("drop " + first.ToString());
        NetworkUtility::ConnectServiceAsync(server, ProtocolType::Tcp, nullptr);
        ASSERT_TRUE(Until([=] { return NetworkUtility::IsConnectedService(server, ProtocolType::Tcp); }));
        PacketLog log({first, next});
        begin();
        Packets().SendPacket(server, ProtocolType::Tcp, next);
        // The minute of the first request runs out and takes the connection with it. The request
        // behind it leaves the list as well, but without an error of its own: the log listens for
        // both and hears one.
        Pass(61);
        EXPECT_EQ(log.Take(), first.ToString() + " TimeOut!");
        EXPECT_FALSE(NetworkUtility::IsConnectedService(server, ProtocolType::Tcp));
        EXPECT_EQ(Packets().CountAwaited(server, ProtocolType::Tcp), 0);
    }
}

TEST_F(PendingRequestsTest, HearThatTheirServerIsGone) {
    SignIn();
    ConnectFrontEnd();
    using enum NetServiceType;
    PacketLog log({FRONTEND_MINOR::GetUserLocations, FRONTEND_MINOR::ConnectSession});
    Packets().SendPacket(FrontEnd, ProtocolType::Tcp, FRONTEND_MINOR::GetUserLocations);
    Packets().SendPacket(FrontEnd, ProtocolType::Tcp, FRONTEND_MINOR::ConnectSession);
    servers.Tell("cut FrontEnd");
    ASSERT_TRUE(Until([] { return !ShownMessage().empty(); }));
    EXPECT_EQ(ShownMessage(), LanguageUtility::GetDescription("error_msg_tcpip"));
    // Both requests are told, in the order in which they were sent; the log joins its lines with a
    // comma.
    EXPECT_EQ(log.Take(), "Frontend.GetUserLocations Socket disconnected., "
                          "Frontend.ConnectSession Socket disconnected.");
    Frames(2);
    EXPECT_FALSE(LoadingBlockUtility::IsLoading());
}

// A late answer would bring the data of the last account to the next one.
TEST_F(PendingRequestsTest, EndWithTheSession) {
    PacketLog log({ACCOUNT_MINOR::GateAuth});
    AccountPacket& account = Account();
    account.RequestGateAuth(Provider::Guest, "", LanguageType::Thai, "", BuildType::ThaiBuild);
    // The first request gets a frame to set out, the second none. Clearing the services has to
    // silence both.
    Frames(1);
    account.RequestGateAuth(Provider::Guest, "", LanguageType::Thai, "", BuildType::ThaiBuild);
    NetworkUtility::ClearAllService();
    // A request made after the clearing is still answered. Waiting for it gives the two old
    // answers time to turn up, and the log, which listens for GateAuth alone, must stay empty.
    account.RequestGateLogin();
    ASSERT_TRUE(Until([] { return ShownMessage() == "[1.4.-4]"; }));
    EXPECT_EQ(log.Take(), "");
    EXPECT_EQ(NetDataManager::AccountInfoNetData().UserSeq, 0);
}

TEST_F(PendingRequestsTest, AreNotRepeatedTooSoon) {
    PacketHeader header = FAM_MINOR::FamRankingBoard;
    EXPECT_TRUE(NetworkUtility::CheckRefreshPacket(header));
    // Each header has a time of its own: FamEnter passes although FamRankingBoard has just been
    // asked for.
    EXPECT_TRUE(NetworkUtility::CheckRefreshPacket(FAM_MINOR::FamEnter));
    Pass(2.9f);
    EXPECT_FALSE(NetworkUtility::CheckRefreshPacket(header));
    // Now 3.1 s after the first request. The refusal at 2.9 s must not have started the wait anew,
    // or this one would be refused too.
    Pass(0.2f);
    EXPECT_TRUE(NetworkUtility::CheckRefreshPacket(header));
    EXPECT_FALSE(NetworkUtility::CheckRefreshPacket(header));
}

// A listener that can turn packets away: while isAwake is false, nothing may reach its log, though
// it stays registered.
class Sleeper : public PacketLog {
public:
    using PacketLog::PacketLog;
    bool ValidPacketRecvState() override { return isAwake; }
    bool isAwake = false;
};

TEST_F(PacketRouterTest, UpdatesTheDataBeforeTheScreens) {
    struct Reader : PacketLog {
        using PacketLog::PacketLog;
        // Reads the account data at the moment of the call. Were listeners told before the data is
        // updated, it would still find the old value.
        void PacketResultCallback(PacketHeader, int) override {
            hasAvatar = NetDataManager::AccountInfoNetData().HaveAvatar;
        }
        bool hasAvatar = false;
    } reader({ACCOUNT_MINOR::FrontLogin});
    Sleeper sleeper({ACCOUNT_MINOR::FrontLogin});
    // If this counted as a second entry, the error text at the end of the test would be in the log
    // twice.
    sleeper.AddPacketBaseCallback(); // counts once
    Receive(ACCOUNT_MINOR::FrontLogin, 0, R"({"HasAvatar":true})");
    EXPECT_TRUE(reader.hasAvatar);
    EXPECT_EQ(sleeper.Take(), "");
    sleeper.isAwake = true;
    Receive(ACCOUNT_MINOR::FrontLogin, 0, "no record"); // the data stay, and the screens don't take it for a success
    EXPECT_TRUE(NetDataManager::AccountInfoNetData().HaveAvatar);
    EXPECT_EQ(sleeper.Take(), "Account.FrontLogin The answer can't be read.");
}

TEST_F(PacketRouterTest, ANoticeThatCantBeReadIsNobodysLoss) {
    PacketLog log({FAM_MINOR::NTFFamNotice});
    // The unreadable FrontLogin above is reported to its listeners, but a notice answers no
    // request, so neither the log nor the player hears of this one.
    Receive(FAM_MINOR::NTFFamNotice, 0, R"({"NoticeInfo": 7})");
    Frames(1);
    EXPECT_EQ(log.Take(), "");
    EXPECT_EQ(ShownMessage(), "");
}

// What a class wants comes on top of what its base wants.
struct BaseScreen : PacketLog {
    using Base = PacketLog;
    // Asks for nothing through the constructor, so GateAuth from the macro is all that this class
    // adds.
    BaseScreen() : PacketLog({}) {}
    PACKET_CALLBACK(ACCOUNT_MINOR::GateAuth)
};
struct DerivedScreen : BaseScreen {
    using Base = BaseScreen;
    PACKET_CALLBACK(CHAT_MINOR::Connect, CHAT_MINOR::Echo)
};

TEST_F(PacketRouterTest, KnowsWhatAClassWants) {
    // The class's own packets come first, in the order listed, and those of its base follow.
    EXPECT_EQ(DerivedScreen().WantedPackets(),
              (std::vector<PacketHeader>{CHAT_MINOR::Connect, CHAT_MINOR::Echo, ACCOUNT_MINOR::GateAuth}));
}

TEST_F(PacketRouterTest, AnswersOnlyServersThatAreConnected) {
    // SetUp has cleared the services, so neither server is connected here and no reply may end up
    // on the awaited list.
    Receive(COMMON_MINOR::NTFPingCheck, 0, R"({"NetServiceType":5})");
    Receive(COMMON_MINOR::NTFPingCheck, 0, R"({"NetServiceType":1})");
    for (NetServiceType service : {NetServiceType::FrontEnd, NetServiceType::Gate})
        EXPECT_EQ(Packets().CountAwaited(service, ProtocolType::Tcp), 0);
}

TEST_F(PacketRouterTest, ShowsWhyARequestWasRefused) {
    Receive(ACCOUNT_MINOR::FrontLogin, static_cast<int>(ResultCode::RedLockAcquireFailed), "");
    Frames(1);
    // This result has a text, which follows the code directly; the -4 in the tests above shows the
    // code alone.
    EXPECT_EQ(ShownMessage(), "[1.5.-106]" + LanguageUtility::GetDescription("error_msg_retry"));
}
