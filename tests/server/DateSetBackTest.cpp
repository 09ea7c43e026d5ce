// The servers read the machine's date when they start. Somebody may have played while it was ahead.
#include "protocol/Event.h"
#include "protocol/Fam.h"
#include "protocol/Purchase.h"
#include "protocol/PveWaiting.h"
#include "protocol/Session.h"
#include "server/Condition.h"
#include "server/FamList.h"
#include "server/LordOfStarRun.h"
#include "server/StorePackages.h"
#include "tests/server/ServersFixture.h"

using namespace Messages;

namespace {

// Member initialisers run before the constructor's body, so the player signs in at the present
// date and the clock moves 100 days ahead after that. What a test does before Restart is dated in
// that future, and Restart brings the earlier date back.
class DateSetBack : public ServersFixture {
protected:
    DateSetBack() { servers->PassTime(100 * 24 * 60 * 60.0f); } // unlike a skip, the next start knows nothing of it

    const int64_t user = SignIn("Veteran");
};

TEST_F(DateSetBack, ConditionComesBackWithinItsUsualTime) {
    // The spending is stamped 100 days after the date that follows Restart. Counted from that
    // stamp, no point would come back for 100 days; the test wants one after five minutes.
    Act(user, [](Caller& caller) { Condition(caller).Spend(60); });
    Restart();
    Act(user, [](Caller& caller) { EXPECT_EQ(Condition(caller).Points(), 0); });
    servers->Tell("skip 5m");
    Act(user, [](Caller& caller) {
        EXPECT_EQ(Condition(caller).Points(), 1);
        // Points added by hand come on top of the one regained: 1 + 50 = 51.
        Condition(caller).Add(50);
        EXPECT_EQ(Condition(caller).Points(), 51);
    });
    EXPECT_EQ(Ask<ChargeApRes>(user, ChargeApReq()).Ap, Condition::Full) << "he has paid for all of it";
}

TEST_F(DateSetBack, WhoIsBlockedStaysSilent) {
    EXPECT_EQ(Send(user, AddBlockUserReq{.userSeq = Mina}), 0);
    Restart();
    // The block was made at the later date, so its time has to be brought down to the present one.
    const DateTime since(Ask<GetPlayerDataRes>(user, GetPlayerDataReq()).UserBlocks.at(0).BlockTime);
    EXPECT_LE(since, servers->Clock().Now()) << "her earlier lines can be read";
}

// Also one of the other people, who never sign in.
TEST_F(DateSetBack, WhoHasLeftAFamMayJoinAnotherADayLater) {
    // The time of leaving is written directly, as no request is sent for her. After the restart
    // the pause may last a day from now at most, not 101 days.
    Act(Mina, [](Caller& caller) { caller.Own<FamPast>().LeaveTime = caller.Now().ticks; });
    Restart();
    Act(Mina, [](Caller& caller) { EXPECT_LE(caller.Own<FamPast>().PauseEnd(), caller.Now().AddDays(1)); });
}

// What is there once a day, or more often, is there again a day later.
TEST_F(DateSetBack, NothingStaysAway) {
    constexpr auto Package = StorePackages::StoreProductType::PackageEvent;
    constexpr int FreePackage = 4, Helped = 110202;
    const auto helper =
        Ask<PveWaitingEnterLordOfStarStageRes>(user, PveWaitingEnterLordOfStarStageReq()).FriendList.at(0).UserSeq;
    const auto founder = SignIn("founder");
    Act(user, [](Caller& caller) { StorePackages::Bought(caller, StorePackages::StoreProductType::PackageDaily, 1); });
    // Each function sends its requests and adds up the result numbers, so 0 means that they went
    // through. The whole list runs twice, before the restart and a day after it.
    const std::pair<const char*, std::function<int()>> daily[] = {
        {"a free draw of den", [&] { return Send(user, ReceiveEventDenGachaFreeReq{.EventIndex = 5}); }},
        {"the free duels",
         [&] {
             int result = 0;
             for (int i = 0; i < 3; ++i)
                 result += Send(user, ReceiveEventRockScissorPaperRewardReq{.EventIndex = 9, .RewardRate = 1});
             return result;
         }},
        {"an advert",
         [&] {
             const PreparePurchaseAdShopServerLimitProductReq watch{.StoreProductType = Package,
                                                                    .TableIndex = FreePackage};
             const PurchaseAdShopServerLimitProductReq take{.StoreProductType = Package, .TableIndex = FreePackage};
             return Send(user, watch) + Send(user, take);
         }},
        {"the day's part of a package", [&] { return Send(user, ReceiveDailyPackageRewardReq{.TableIndex = 1}); }},
        {"the academy's class", [&] { return Send(user, PveWaitingPrepareStartStarAcademyStageReq{.StageIndex = 1}); }},
        {"a friend's help",
         [&] {
             const int result = Send(
                 user, PveWaitingPrepareStartLordOfStarReq{.LordOfStarId = Helped, .FriendUserSeqArray = {helper}});
             // Ends the run that was just started, so that it isn't still open when the list is
             // run again.
             if (result == 0) Act(user, [](Caller& caller) { LordOfStarRun::End(caller, {}); });
             return result;
         }},
        {"a new fam",
         [&] {
             // Founding a fam and leaving it at once starts the pause of a day. The second round
             // can found one again only if that pause is over by then.
             const CreateFamReq found{.FamName = "Crew", .JoinType = SharedDefine_Fam::FamJoinType::Free};
             return Send(founder, found) + Send(founder, LeaveFamReq());
         }},
    };
    servers->Tell("set RockRule OnlyFree");
    for (const auto& [what, have] : daily) EXPECT_EQ(have(), 0) << what;
    Restart();
    // The setting is told again instead of being relied on to outlast the restart.
    servers->Tell("set RockRule OnlyFree");
    // Both come back at the earlier date first, as at a login, and the day passes after that. So
    // the servers meet the future dates while they still lie ahead.
    for (const int64_t player : {user, founder}) {
        EXPECT_EQ(Send(player, ConnectSessionReq{.UserSeq = player}), 0);
        EXPECT_EQ(Send(player, GetPlayerDataReq()), 0);
        EXPECT_EQ(Send(player, EnterProductStoreReq()), 0);
    }
    EXPECT_EQ(Send(user, PveWaitingEnterLordOfStarStageReq()), 0);
    servers->Tell("skip 1d");
    for (const auto& [what, have] : daily) EXPECT_EQ(have(), 0) << what;
}

} // namespace
