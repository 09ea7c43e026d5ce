/*
 * Checks whose account an identity leads to, what remains of somebody who leaves, and which web
 * requests are answered. The tests talk to the servers through requests as a client would, and
 * reach into accounts directly where no request would do. Time is moved with the skip command, and
 * Restart shows what outlives the servers. Numbers returned by Enter are compared throughout,
 * because the same number means the same account.
 */
#include "engine/net/Http.h"
#include "protocol/Chat.h"
#include "protocol/Fam.h"
#include "protocol/Friendships.h"
#include "protocol/Ingame.h"
#include "protocol/Session.h"
#include "server/Friends.h"
#include "tests/engine/NetSupport.h"
#include "tests/server/ServersFixture.h"

#include <gmock/gmock.h>

using namespace Messages;

class AccountServersTest : public ServersFixture {
protected:
    // A guest who goes on with another identity, as far as the check of it.
    int Check(const std::string& guest, const std::string& id) {
        // The sender is 0, as nobody is signed in at this point; Enter does the same.
        return Send(
            0, GateAccountAuthCheckReq{
                   .BeforeProvider = Provider::Guest, .BeforeId = guest, .Provider = Provider::SocialNet, .Id = id});
    }
    // An identity that is not known yet gets a new account, so this both signs in and registers.
    int64_t Enter(Provider provider, const std::string& id) {
        return Ask<GateAccountAuthRes>(0, GateAccountAuthReq{.Provider = provider, .Id = id}).UserSeq;
    }
};

TEST_F(AccountServersTest, AGuestKeepsHisAccountUnderAnotherIdentity) {
    const int64_t guest = Enter(Provider::Guest, "Veteran"), newcomer = Enter(Provider::Guest, "Newcomer");
    EXPECT_EQ(Check("Veteran", "mina"), ResultNumber(AuthCheckResult::InOrder));
    // The bond made by the check must have been saved, not just remembered.
    Restart();
    EXPECT_EQ(Enter(Provider::SocialNet, "mina"), guest);
    EXPECT_EQ(Enter(Provider::Guest, "Veteran"), guest) << "the client may not have heard of it";

    // A block is reported by the check, but the new identity is bound all the same, as the next
    // line shows.
    servers->Tell("set BlockedDays 3");
    EXPECT_EQ(Check("Newcomer", "nova"), ResultNumber(AuthCheckResult::Blocked));
    EXPECT_EQ(Enter(Provider::SocialNet, "nova"), newcomer);
    servers->Tell("set BlockedDays 0");

    // This identity already has an account of its own, so the check refuses to bind it and both
    // accounts stay as they were.
    const int64_t other = Enter(Provider::SocialNet, "jun");
    EXPECT_EQ(Check("Veteran", "jun"), ResultNumber(AuthCheckResult::BoundToAnother));
    EXPECT_EQ(Enter(Provider::SocialNet, "jun"), other);
    EXPECT_EQ(Enter(Provider::Guest, "Veteran"), guest);
}

TEST_F(AccountServersTest, WhoWantsToBeForgottenHasSevenDaysToComeBack) {
    const int64_t nova = Enter(Provider::Guest, "nova");
    EXPECT_EQ(Send(nova, UnregisterUserReseveReq()), 0);
    const GateAccountAuthCheckReq check{.Provider = Provider::Guest, .Id = "nova"};
    // After 6 days he is still told that he has withdrawn. After 8 the name is free again, and
    // signing in with it gives a different account.
    servers->Tell("skip 6d");
    EXPECT_EQ(Send(0, check), ResultNumber(AuthCheckResult::Withdrawn));
    servers->Tell("skip 2d");
    EXPECT_EQ(Send(0, check), ResultNumber(AuthCheckResult::InOrder));
    EXPECT_NE(Enter(Provider::Guest, "nova"), nova);
}

// Also when the servers have ended meanwhile, and although he never comes back.
TEST_F(AccountServersTest, WhoIsForgottenLeavesEverybody) {
    // The one who goes is tied to others in many ways: a partner, a fam, a friend request, a chat
    // and the best puzzle score. Each tie is looked at again at the end.
    const int64_t gone = Enter(Provider::Guest, "Engaged"), left = Enter(Provider::Guest, "left");
    Act(left, [](Caller& caller) { caller.Account().Player.userInfo.Nick = "Left"; });
    const int64_t fam =
        Ask<CreateFamRes>(gone, CreateFamReq{.FamName = "Gone", .JoinType = SharedDefine_Fam::FamJoinType::Free})
            .FamInfo.FamSeq;
    Ask<JoinFamRes>(left, JoinFamReq{.FamSeq = fam, .JoinType = SharedDefine_Fam::FamJoinType::Free});
    Ask<AddFriendRequestRes>(gone, AddFriendRequestReq{.UserSeq = left});
    const int64_t chat = Ask<CreateUserChatRoomRes>(
                             gone, CreateUserChatRoomReq{.InviteUsers = {left},
                                                         .MessageData = SendChatMessageData::CreateTextData("Bye")})
                             .CreatedChatRoom.ChatRoomSeq;
    const int puzzle = Ask<ShowPuzzleStartRes>(gone, ShowPuzzleStartReq()).ShowPuzzleKey;
    // The result must carry the key that the start handed out.
    EXPECT_EQ(Send(gone, ShowPuzzleResultReq{.ShowPuzzleKey = puzzle, .TotalScore = 2000, .TotalTouchCount = 40}), 0);
    // Asks anew at each call, so that it can tell who leads before and after the day.
    const auto best = [&] {
        return Ask<ShowPuzzleEnterRes>(left, ShowPuzzleEnterReq()).ShowPuzzleRanks.at(0).UserInfo;
    };

    EXPECT_EQ(Send(gone, UnregisterUserReseveReq()), 0);
    // Six days are not enough: even after a restart the friend request and the first rank are
    // still there. The seventh day below removes them.
    servers->Tell("skip 6d");
    Restart();
    Pass(1);
    EXPECT_EQ(Ask<FriendRequestReceiveListRes>(left, FriendRequestReceiveListReq()).Results.size(), 1);
    EXPECT_EQ(best().UserSeq, gone);
    servers->Tell("skip 1d");
    EXPECT_EQ(best().UserSeq, Mina);
    EXPECT_TRUE(Ask<FriendRequestReceiveListRes>(left, FriendRequestReceiveListReq()).Results.empty());
    // The fam outlives its master and passes to the member who stayed.
    EXPECT_EQ(Ask<FamInfoRes>(left, FamInfoReq{.FamSeq = fam}).FamInfo.MasterInfo.UserSeq, left);
    // The chat stays as well, and its newest message still names him, though he can no longer be
    // invited.
    const GetChatMessagesRes said = Ask<GetChatMessagesRes>(left, GetChatMessagesReq{.RoomSeq = chat, .Count = 1});
    EXPECT_THAT(said.Messages.at(0).Data.Data, testing::HasSubstr("Engaged"));
    EXPECT_EQ(Send(left, InviteUserChatRoomReq{.RoomSeq = chat, .InviteUsers = {gone}}),
              ResultNumber(InviteUserChatRoomResult::UserNotAvailable));
    // Looks from the partner's side, whose account must not point to somebody who is gone.
    Act(Jun, [&](Caller& caller) {
        EXPECT_FALSE(caller.Account().Player.HasCoupleData);
        EXPECT_FALSE(Friends::Are(caller.World, Mina, gone));
    });
}

// The servers end with the game, so they seldom run on that day.
TEST_F(AccountServersTest, WhoWasToBeForgottenMeanwhileLeavesAtTheStart) {
    // Setting the day to yesterday makes him overdue before the servers start again, so the start
    // itself has to catch up.
    Act(Enter(Provider::Guest, "Engaged"),
        [](Caller& caller) { caller.Account().UnregisterDt = caller.Now().AddDays(-1).ticks; });
    Restart();
    Pass(1);
    Act(Jun, [](Caller& caller) { EXPECT_FALSE(caller.Account().Player.HasCoupleData); });
}

// One that the player has open may send anything to any address, and a name of its own can lead here.
TEST_F(AccountServersTest, NoWebPageIsAnswered) {
    // The calls differ only in their headers, so the status can depend on nothing else: none gives
    // 200, while an Origin or a foreign Host gives 403.
    auto statusFor = [&](const std::vector<HttpHeader>& headers) {
        HttpCall call = HttpCall::Start({.method = "POST",
                                         .url = servers->Address(NetServiceType::Gate) + "auth/auth",
                                         .headers = headers,
                                         .body = R"({"Provider": 1, "Id": ""})"});
        EXPECT_TRUE(PassFramesUntil([&] { return call.IsDone(); }));
        return call.Status();
    };
    EXPECT_EQ(statusFor({}), 200);
    EXPECT_EQ(statusFor({{"Origin", "http://evil.example"}}), 403);
    EXPECT_EQ(statusFor({{"Host", "evil.example"}}), 403);
}
