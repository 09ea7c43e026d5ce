/*
 * Sends requests of a newly signed-in user to the game servers and checks the answers. Ask yields
 * the typed answer to a request, Send its bare result code, which the tests compare with 0 or a
 * named result. Act works on an account directly, to prepare a state or to look at one. A Restart
 * in the middle of a test shows what outlives it.
 */
#include "server/Bag.h"
#include "server/Mail.h"
#include "server/Vip.h"
#include "tests/server/ServersFixture.h"

namespace {

using namespace Messages;

class PlayerServer : public ServersFixture {
protected:
    // Signed in anew for each test. A member initializer runs after the base class has been
    // constructed, so the fixture is there by then.
    int64_t user = SignIn("Newcomer");

    // Joins the gifts of the mails received, but for welcome and grade benefits, which would blur
    // the counts of what a test itself has brought about. The list is filled through a reference
    // inside Act, so Act must have run the lambda before it returns.
    std::vector<GiftItemInfo> GiftsByMail() {
        std::vector<GiftItemInfo> gifts;
        Act(user, [&](Caller& caller) {
            for (const MailInfo& mail : caller.Own<Mails>().Received)
                if (mail.MessageLangKey != "mail_welcome" && mail.MessageLangKey != "mail_grade_benefits")
                    gifts.insert(gifts.end(), mail.GiftItems.begin(), mail.GiftItems.end());
        });
        return gifts;
    }
};

TEST_F(PlayerServer, RaisesTheVipGradeAndGivesEachRewardOnce) {
    // 99 points raise nothing; 1500 more make 1599 and lead to a single notice, with grade 3
    // reached and the rewards of 1, 2 and 3 open.
    Act(user, [](Caller& caller) { AddVipPoints(caller, 99); });
    EXPECT_TRUE(TakeNotices<VipUpNtf>(user).empty());
    Act(user, [](Caller& caller) { AddVipPoints(caller, 1500); }); // two grades at once
    std::vector<VipUpNtf> notices = TakeNotices<VipUpNtf>(user);
    ASSERT_EQ(notices.size(), 1);
    EXPECT_EQ(notices[0].Vip, 3);
    EXPECT_EQ(notices[0].AddRewardVips, (std::vector{1, 2, 3}));
    EXPECT_EQ(Ask<VipEnterRes>(user, VipEnterReq()).VipPoint, 1599);

    // From here on the answers must come from what the servers have kept: grade 4 hasn't been
    // reached, 2 can be taken once, and 1 and 3 stay open.
    Restart();
    EXPECT_NE(Send(user, VipRewardReq{.Vip = 4}), 0);
    EXPECT_EQ(Ask<VipRewardRes>(user, VipRewardReq{.Vip = 2}).RewardPossibleVips, (std::vector{1, 3}));
    EXPECT_NE(Send(user, VipRewardReq{.Vip = 2}), 0);
    EXPECT_EQ(GiftsByMail().size(), 2);
}

TEST_F(PlayerServer, FillsTheConditionForRubies) {
    auto charge = [this] { return static_cast<ChargeApResult>(Send(user, ChargeApReq())); };
    EXPECT_EQ(charge(), ChargeApResult::Full);
    // 100 less 30 leaves 70, so there is room to charge.
    EXPECT_EQ(Ask<UseApPacketRes>(user, UseApPacketReq{.UsedAp = 30}).CurrentAp, 70);
    Act(user, [](Caller& caller) { caller.Account().Player.ruby = 999; });
    EXPECT_EQ(charge(), ChargeApResult::NotEnoughRuby);
    // 999 was one too few: charging takes 1500 down to 500, a price of 1000.
    Act(user, [](Caller& caller) { caller.Account().Player.ruby = 1500; });
    auto answer = Ask<ChargeApRes>(user, ChargeApReq());
    EXPECT_EQ(answer.Ap, 100);
    EXPECT_EQ(answer.Ruby, 500);
}

TEST_F(PlayerServer, TakesACouponOnce) {
    EXPECT_EQ(Send(user, UseCouponReq{.coupon = "welcome!"}), static_cast<int>(ResultCode::CouponNotFound));
    EXPECT_EQ(Send(user, UseCouponReq{.coupon = "LASTYEAR"}), static_cast<int>(ResultCode::CouponExpired));
    EXPECT_EQ(Ask<UseCouponRes>(user, UseCouponReq{.coupon = "WELCOME"}).ObtainList, GiftsByMail());
    // The same coupon in small letters: case makes no difference, and the refusal brings no second
    // gift.
    EXPECT_EQ(Send(user, UseCouponReq{.coupon = "welcome"}), static_cast<int>(ResultCode::CouponUsed));
    EXPECT_EQ(GiftsByMail().size(), 1);
}

TEST_F(PlayerServer, KeepsBlocksAndFollowers) {
    EXPECT_EQ(Ask<AddBlockUserRes>(user, AddBlockUserReq{.userSeq = Mina}).UserBlock.UserSimple.UserNick, "Mina");
    EXPECT_NE(Send(user, AddBlockUserReq{.userSeq = user}), 0);
    EXPECT_NE(Send(user, AddBlockUserReq{.userSeq = 5}), 0);
    const int64_t followers = Ask<GetTargetUserDataRes>(user, GetTargetUserDataReq{.TargetUserSeq = Mina}).FollowCount;
    EXPECT_EQ(Ask<FollowUserRes>(user, FollowUserReq{.TargetUser = Mina}).FollowCount, followers + 1);
    EXPECT_NE(Send(user, FollowUserReq{.TargetUser = Mina}), 0);

    Restart();
    // Renamed after the block was made: the list must show the nick that Mina has when it is asked
    // for, not the one from the time of blocking.
    Act(Mina, [](Caller& caller) { caller.Account().Player.userInfo.Nick = "Minerva"; });
    const std::vector<UserBlock> blocks = Ask<GetPlayerDataRes>(user, GetPlayerDataReq()).UserBlocks;
    ASSERT_EQ(blocks.size(), 1);
    EXPECT_EQ(blocks[0].UserSimple.UserNick, "Minerva");
    Ask<RemoveBlockUserRes>(user, RemoveBlockUserReq{.userSeq = Mina});
    EXPECT_TRUE(Ask<GetPlayerDataRes>(user, GetPlayerDataReq()).UserBlocks.empty());
    auto mina = Ask<GetTargetUserDataRes>(user, GetTargetUserDataReq{.TargetUserSeq = Mina});
    // Neither the restart nor the end of the block has touched the following, so unfollowing
    // brings the count back to where it began.
    EXPECT_EQ(mina.FollowIconState, FollowIconState::AlreadyFollow);
    EXPECT_EQ(Ask<UnFollowUserRes>(user, UnFollowUserReq{.TargetUser = Mina}).FollowCount, followers);
}

TEST_F(PlayerServer, TakesFiveReportsADayAndOneOfEachUser) {
    auto report = [this](int64_t other) {
        return static_cast<ReportUserResult>(Send(user, ReportUserReq{.UserSeq = other}));
    };
    // Five different users, from Mina to Mina + 4, use up the day.
    for (int i = 0; i < 5; ++i) EXPECT_EQ(report(Mina + i), ReportUserResult::Success);
    // The day is used up already, yet the answer is SameUser: a repeated user counts before the
    // daily limit. One's own number likewise gives NotFound below.
    EXPECT_EQ(report(Mina), ReportUserResult::SameUser);
    EXPECT_EQ(report(Mina + 5), ReportUserResult::TooManyToday);
    EXPECT_EQ(report(user), ReportUserResult::NotFound);
    // A day later both rules start afresh, the limit as well as the one about Mina.
    servers->Tell("skip 1d");
    EXPECT_EQ(report(Mina), ReportUserResult::Success);
}

} // namespace
