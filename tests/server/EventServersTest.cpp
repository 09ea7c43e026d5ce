/*
 * Follows the progress of events from what a player does to what he is paid. Steps are mostly
 * counted directly through Missions::Count instead of by playing; then the tests ask for the
 * event's details, claim rewards and look at mails and notices. Skips of the clock bring new days
 * and the end of a round, when unclaimed rewards are mailed. The later tests are largely about
 * fams, where members share progress and a reward is claimed once for them together.
 */
#include "protocol/Event.h"
#include "protocol/Fam.h"
#include "protocol/Purchase.h"
#include "server/Bag.h"
#include "server/Fams.h"
#include "server/Mail.h"
#include "server/Missions.h"
#include "tests/server/ServersFixture.h"

#include <gmock/gmock.h>

namespace {

using namespace Messages;
using testing::SizeIs;

class EventServers : public ServersFixture {
protected:
    int64_t user = SignIn("Newcomer");

    // Counts the step as if the player had just done it, without a game being played.
    void Do(const MissionStep& step) {
        Act(user, [&](Caller& caller) { Missions::Count(caller, step); });
    }
    // Sends separate steps instead of one with a higher count, so a goal can be reached in the
    // middle, as it is in real play.
    void Dance(int times) {
        for (int i = 0; i < times; ++i) Do({.Type = MissionType::PlayRidUvev, .Category = GameCategory::DanceBattle});
    }
    // Returns a copy, so the items may come from a temporary answer and the result can still be
    // kept.
    template <class Items> auto Find(const Items& items, int index) {
        auto found = std::ranges::find(items, index, [](const auto& item) { return item.Index; });
        EXPECT_NE(found, items.end());
        return *found;
    }
    // Shares its name with the Missions used above. Before :: the compiler looks up types and
    // namespaces alone, so Missions::Count still means the other one.
    auto Missions(int eventIndex) {
        return Ask<GetEventMissionDetailRes>(user, GetEventMissionDetailReq{.EventIndex = eventIndex})
            .EventMission.Items;
    }
    size_t CountMails() {
        size_t count = 0;
        Act(user, [&](Caller& caller) { count = caller.Own<Mails>().Received.size(); });
        return count;
    }
    // Counts gifts with exactly this quantity and doesn't add quantities up: one gift of 3 is
    // found when asked for 3, but not as three of 1. This lets a test tell a reward sent once from
    // one sent twice.
    size_t CountGifts(int64_t receiver, ObtainType type, int64_t id, int count) {
        size_t found = 0;
        Act(receiver, [&](Caller& caller) {
            for (const KeptMail& mail : caller.Own<Mails>().Received)
                found += std::ranges::count_if(mail.GiftItems, [&](const GiftItemInfo& gift) {
                    return gift.ObtainType == type && gift.ItemId == id && gift.ItemQty == count;
                });
        });
        return found;
    }
};

constexpr auto Cleared = EventItemState::Cleared;
constexpr auto NotCleared = EventItemState::NotCleared;
constexpr auto Received = EventItemState::RewardReceived;

TEST_F(EventServers, PayForEachDayOnce) {
    auto days = [&] {
        return Ask<GetEventAttendanceDetailRes>(user, GetEventAttendanceDetailReq{.EventIndex = 1})
            .EventAttendance.Items;
    };
    EXPECT_EQ(Find(days(), 1).State, Cleared);
    EXPECT_EQ(Find(days(), 2).State, NotCleared);
    const size_t mails = CountMails();
    const ReceiveEventAttendanceRewardReq claim{.EventIndex = 1, .Indexes = {1}};
    const auto answer = Ask<ReceiveEventAttendanceRewardRes>(user, claim);
    EXPECT_THAT(answer.ObtainList, SizeIs(1));
    // Day 1 was all there was to claim, so nothing is left to point the player to.
    EXPECT_FALSE(answer.IsReward);
    EXPECT_EQ(CountMails(), mails + 1);
    EXPECT_NE(Send(user, claim), 0);
    // The second day is refused while it lies ahead, and it must be open after the skip in spite
    // of that.
    EXPECT_NE(Send(user, ReceiveEventAttendanceRewardReq{.EventIndex = 1, .Indexes = {2}}), 0);
    servers->Tell("skip 1d");
    EXPECT_EQ(Find(days(), 1).State, Received);
    EXPECT_EQ(Find(days(), 2).State, Cleared);
}

// Goes on for 30 days to see that there is something to claim on each of them. The skip stands in
// the loop's last part, so it comes after the day's claim, and the assertion stops the test before
// a missing day is used.
TEST_F(EventServers, HaveAPresentForEveryDay) {
    auto answer = [&] { return Ask<GetEventAttendanceDetailRes>(user, GetEventAttendanceDetailReq{.EventIndex = 1}); };
    for (int day = 1; day <= 30; ++day, servers->Tell("skip 1d")) {
        const auto days = answer().EventAttendance.Items;
        auto today = std::ranges::find(days, Cleared, &EventAttendanceItem::State);
        ASSERT_NE(today, days.end()) << day;
        Send(user, ReceiveEventAttendanceRewardReq{.EventIndex = 1, .Indexes = {today->Index}});
    }
}

TEST_F(EventServers, KeepTheSpinsTowardsABonus) {
    const GetEventRouletteDetailReq request{.EventIndex = 10};
    auto spins = [&] { return Ask<GetEventRouletteDetailRes>(user, request).EventRoulette.BonusRewardCount; };
    EXPECT_EQ(Send(user, ReceiveEventRouletteRewardReq{.EventIndex = 10, .GachaCount = RoulettePlayCountType::OnePlay}),
              0);
    EXPECT_EQ(spins(), 1);
    // The bonus count outlasts the 28 days after which the missions of event 2 start again.
    servers->Tell("skip 28d");
    EXPECT_EQ(spins(), 1);
}

TEST_F(EventServers, CountWhatAPlayerDoesAndTellHimOnce) {
    // Takes away what the sign-in has brought, so that later notices come from the dances.
    TakeNotices<UpdatedEventNotificationsNtf>(user);
    Dance(4);
    EXPECT_EQ(Find(Missions(2), 1).Value, 4);
    EXPECT_EQ(Find(Missions(2), 2).Value, 0); // of another game
    EXPECT_NE(Send(user, ReceiveEventMissionRewardReq{.EventIndex = 2, .Indexes = {1}}), 0);
    Dance(2);
    // Four and two dances are six, but the value stops at the goal of five.
    EXPECT_EQ(Find(Missions(2), 1).Value, 5);
    EXPECT_EQ(Find(Missions(2), 1).State, Cleared);
    EXPECT_EQ(Find(Missions(2), 9).Value, 1); // to finish the others
    const auto notices = TakeNotices<UpdatedEventNotificationsNtf>(user);
    // The sixth dance falls on a mission that is already cleared and must not send a second notice
    // for this event.
    EXPECT_EQ(
        std::ranges::count_if(notices, [](const auto& notice) { return notice.Notifications[0].EventIndex == 2; }), 1);
    EXPECT_EQ(Send(user, ReceiveEventMissionRewardReq{.EventIndex = 2, .Indexes = {1}}), 0);
    EXPECT_EQ(Find(Missions(2), 1).State, Received);
}

TEST_F(EventServers, CountEachFollowerOnceADay) {
    const int64_t star = SignIn("Veteran");
    const FollowUserReq follow{.TargetUser = star};
    // Following, giving up and following again on one day counts as 1. The same follower counts
    // again on the next day, which makes 2.
    EXPECT_EQ(Send(user, follow), 0);
    EXPECT_EQ(Send(user, UnFollowUserReq{.TargetUser = star}), 0);
    EXPECT_EQ(Send(user, follow), 0);
    const GetEventAchievementMissionDetailReq achievements{.EventIndex = 13};
    auto count = [&] {
        return Find(Ask<GetEventAchievementMissionDetailRes>(star, achievements).Mission.Items, 13).Value;
    };
    EXPECT_EQ(count(), 1);
    servers->Tell("skip 1d");
    EXPECT_EQ(Send(user, UnFollowUserReq{.TargetUser = star}), 0);
    EXPECT_EQ(Send(user, follow), 0);
    EXPECT_EQ(count(), 2);
}

TEST_F(EventServers, SendWhatNobodyHasClaimedWhenARoundIsOver) {
    Dance(5);
    EXPECT_EQ(Find(Missions(2), 1).State, Cleared);
    const size_t mails = CountMails();
    servers->Tell("skip 28d");
    // The new round starts the mission from the beginning, and the reward of the old one has come
    // as a single mail.
    EXPECT_EQ(Find(Missions(2), 1).State, NotCleared);
    EXPECT_EQ(CountMails(), mails + 1);
}

TEST_F(EventServers, WelcomeANewPlayerOnce) {
    const GetEventChallengeAttendanceDetailReq request{.EventIndex = 14};
    auto day = [&] { return Ask<GetEventChallengeAttendanceDetailRes>(user, request).Info.CurDay; };
    EXPECT_EQ(day(), 1);
    servers->Tell("skip 27d");
    // The day counts visits, not dates: 27 days have passed, but this is his second one. One more
    // day makes 28, and then the event is closed to him.
    EXPECT_EQ(day(), 2);
    servers->Tell("skip 1d");
    EXPECT_NE(Send(user, request), 0);
    // Both rounds expect exactly one gift of each kind. A second login 28 days later must not send
    // them again.
    for (int login = 0; login < 2; ++login) { // what he hasn't claimed comes once
        Send(user, GetEventsReq());
        EXPECT_EQ(CountGifts(user, ObtainType::Monetary_Money, 2, 1000), 1);
        EXPECT_EQ(CountGifts(user, ObtainType::Item_Global_Functional, 1, 3), 1);
        servers->Tell("skip 28d");
    }
}

TEST_F(EventServers, SendAFamsMissionsToItsPlayer) {
    const int64_t master = SignIn("FamMaster");
    // A single step stands for 200 dances in a team. It fulfils a mission of the fam, whose reward
    // isn't mailed while the week still runs.
    const MissionStep dances{.Type = MissionType::PlayRidUvev,
                             .Count = 200,
                             .Category = GameCategory::DanceBattle,
                             .Team = TeamSetting::Team};
    Act(master, [&](Caller& caller) { Missions::Count(caller, dances); });
    EXPECT_EQ(CountGifts(master, ObtainType::Item_Global_Functional, 28, 2), 0);
    servers->Tell("skip 7d");
    // Asking for the events after the week's end is enough for the unclaimed reward to be in the
    // mails.
    Send(master, GetEventsReq());
    EXPECT_EQ(CountGifts(master, ObtainType::Item_Global_Functional, 28, 2), 1);
}

TEST_F(EventServers, CountMoneyWithoutBeingAsked) {
    Act(user, [](Caller& caller) {
        // Neither call names a mission. The bag itself has to report what comes in and goes out.
        Bag(caller).Grant(MonetaryType::Den, 3000);
        Bag(caller).Pay(MonetaryType::Den, 500);
    });
    EXPECT_EQ(Find(Missions(2), 5).State, Cleared);
}

TEST_F(EventServers, PayMissionsOnlyWithTheirPackage) {
    // The dances come before the purchase. They don't clear the mission yet, but they aren't lost:
    // it is cleared as soon as the package is bought, without another dance.
    Dance(5);
    auto event = [&] {
        return Ask<GetEventPayMissionDetailRes>(user, GetEventPayMissionDetailReq{.EventIndex = 6}).EventPayMission;
    };
    EXPECT_FALSE(event().IsPaid);
    EXPECT_EQ(Find(event().Items, 1).State, NotCleared);
    const PurchaseShopProductReq purchase{
        .StoreProductType = SharedDefine_Store::StoreProductType::EventPayMission, .TableIndex = 6, .Count = 1};
    EXPECT_EQ(Send(user, purchase), 0);
    EXPECT_EQ(Send(user, purchase), ResultNumber(PurchaseResult::LimitReached));
    EXPECT_TRUE(event().IsPaid);
    EXPECT_EQ(Find(event().Items, 1).State, Cleared);
}

TEST_F(EventServers, GiveAFamExperienceForWhatAllOfItHaveDone) {
    const int64_t master = SignIn("FamMaster");
    int exp = 0;
    int64_t other = 0;
    Act(master, [&](Caller& caller) {
        // Kept from before the claim, as the reward shows in the fam's experience and not in
        // anything the master holds.
        exp = Fams::Of(caller).Exp;
        // Goes through all members and keeps the last one that matches, to have a second account
        // whose coins count for the same fam.
        for (const FamMember& member : Fams::Of(caller).Members)
            if (caller.World.Account(member.UserSeq).IsPerson()) other = member.UserSeq;
        Missions::Count(caller, {.Type = MissionType::AddPoint, .Count = 60, .Point = MonetaryPointType::FamCoin});
        // A caller for the other account within the same Act. Its 40 coins and the master's 60
        // have to meet in one mission: 60 + 40 = 100.
        Caller friendly = caller.For(other);
        Missions::Count(friendly, {.Type = MissionType::AddPoint, .Count = 40, .Point = MonetaryPointType::FamCoin});
    });
    const auto missions =
        Ask<GetEventFamMissionDetailRes>(master, GetEventFamMissionDetailReq{.EventIndex = 11}).EventMission.Items;
    EXPECT_EQ(Find(missions, 2).Value, 100);
    EXPECT_EQ(Send(master, ReceiveEventFamMissionRewardReq{.EventIndex = 11, .Indexes = {2}}), 0);
    Act(master, [&](Caller& caller) { EXPECT_NE(Fams::Of(caller).Exp, exp); });
    EXPECT_NE(Send(user, GetEventFamMissionDetailReq{.EventIndex = 11}), 0); // he is in none
}

// Who looks at them would otherwise ask for what is gone. It is so while there is more to claim, too; and what he has
// claimed himself may count for another one.
TEST_F(EventServers, TellAFamWhenAMemberHasClaimedForIt) {
    const int64_t member = SignIn("Contributor"), other = SignIn("Veteran");
    int64_t fam = 0;
    Act(member, [&](Caller& caller) { fam = Fams::Of(caller).FamSeq; });
    EXPECT_EQ(Send(other, JoinFamReq{.FamSeq = fam, .JoinType = SharedDefine_Fam::FamJoinType::Free}), 0);
    Act(other, [](Caller& caller) {
        // The two steps fulfil missions 3 and 4. The other member does them and the first one
        // claims, so the reward belongs to the fam and not to whoever earned it.
        Missions::Count(caller, {.Type = MissionType::ClearShowPuzzle, .Count = 10});
        Missions::Count(caller, {.Type = MissionType::UseCondition, .Count = 600});
    });
    for (int mission : {3, 4}) {
        // Empties both lists first, so the single notice found below belongs to this claim.
        for (int64_t user : {member, other}) TakeNotices<UpdatedEventNotificationsNtf>(user);
        EXPECT_EQ(Send(member, ReceiveEventFamMissionRewardReq{.EventIndex = 11, .Indexes = {mission}}), 0);
        for (int64_t user : {member, other}) {
            const auto told = TakeNotices<UpdatedEventNotificationsNtf>(user);
            ASSERT_THAT(told, SizeIs(1));
            // After mission 3 is claimed, mission 4 is still open and the notice says so. After
            // mission 4 nothing is left.
            EXPECT_EQ(told[0].Notifications.at(0).IsReward, mission == 3);
        }
    }
    const auto coins = Ask<FamCoinTimeLineRes>(other, FamCoinTimeLineReq{.FamSeq = fam}).TimeLineContainer;
    EXPECT_EQ(coins.back().FamContentsType, SharedDefine_Fam::FamContentsType::FamMission);
}

TEST_F(EventServers, TellWhoChangesHisFamOfItsRewards) {
    const int64_t member = SignIn("Contributor");
    int64_t fam = 0;
    Act(member, [&](Caller& caller) {
        fam = Fams::Of(caller).FamSeq;
        Missions::Count(caller, {.Type = MissionType::ClearShowPuzzle, .Count = 10});
    });
    // Looks at the newest notice since the last call, as taking them empties the list. Each call
    // therefore has to follow something that sends one.
    const auto isReward = [&] {
        return TakeNotices<UpdatedEventNotificationsNtf>(member).back().Notifications.at(0).IsReward;
    };
    EXPECT_TRUE(isReward());
    // Outside the fam its rewards are none of his, so the notice has to take back what the one
    // before said.
    EXPECT_EQ(Send(member, LeaveFamReq()), 0);
    EXPECT_FALSE(isReward());
    servers->Tell("skip 1d"); // maybe to another week
    Act(member, [&](Caller& caller) {
        // The player is in no fam now, so it is found by its number among all of the world. Its
        // master earns a new reward while he is away, since the first one may have ended with its
        // week.
        Caller left = caller.For(Fams::All(caller.World).at(fam).Master().UserSeq);
        Missions::Count(left, {.Type = MissionType::UseCondition, .Count = 600});
    });
    EXPECT_EQ(Send(member, JoinFamReq{.FamSeq = fam, .JoinType = SharedDefine_Fam::FamJoinType::Free}), 0);
    EXPECT_TRUE(isReward());
}

TEST_F(EventServers, SendWhatAFamHasNotClaimedToAMemberWhoPlays) {
    constexpr int64_t Drink = 1;
    const int64_t member = SignIn("Contributor"); // others are there longer, but nobody plays them
    Act(member, [](Caller& caller) { Missions::Count(caller, {.Type = MissionType::ClearShowPuzzle, .Count = 10}); });
    servers->Tell("skip 7d");
    // The reward was earned in the week before, and this is the member's first request in the new
    // one.
    Ask<GetEventsRes>(member, GetEventsReq());
    EXPECT_EQ(CountGifts(member, ObtainType::Item_Global_Functional, Drink, 3), 1);
}

TEST_F(EventServers, SendWhatAFamHasNotClaimedToItsLastPlayerWhenHeLeaves) {
    constexpr int64_t Drink = 1;
    const int64_t member = SignIn("Contributor"), other = SignIn("Veteran");
    int64_t fam = 0;
    Act(member, [&](Caller& caller) {
        fam = Fams::Of(caller).FamSeq;
        Missions::Count(caller, {.Type = MissionType::ClearShowPuzzle, .Count = 10});
    });
    const JoinFamReq join{.FamSeq = fam, .JoinType = SharedDefine_Fam::FamJoinType::Free};
    EXPECT_EQ(Send(other, join), 0);
    // The fam still has a player who can claim, so the one who leaves gets nothing.
    EXPECT_EQ(Send(member, LeaveFamReq()), 0);
    EXPECT_EQ(CountGifts(member, ObtainType::Item_Global_Functional, Drink, 3), 0); // the other one can claim it
    EXPECT_EQ(Send(other, LeaveFamReq()), 0);
    // With him the last player goes, and the reward is mailed to him at that moment instead of at
    // the week's end.
    EXPECT_EQ(CountGifts(other, ObtainType::Item_Global_Functional, Drink, 3), 1);
    // Waits out the pause after leaving, so that he can join again.
    servers->Tell("skip 1d");
    EXPECT_EQ(Send(other, join), 0);
    // The mission is done but already paid by mail. Coming back must not open it a second time.
    EXPECT_NE(Send(other, ReceiveEventFamMissionRewardReq{.EventIndex = 11, .Indexes = {3}}), 0); // once
}

TEST_F(EventServers, SendNothingOfAFamToWhoHasGivenUpHisAccount) {
    constexpr int64_t Drink = 1;
    const int64_t gone = SignIn("gone"), member = SignIn("Veteran");
    const auto joinType = SharedDefine_Fam::FamJoinType::Free;
    const int64_t fam = Ask<CreateFamRes>(gone, CreateFamReq{.FamName = "Gone", .JoinType = joinType}).FamInfo.FamSeq;
    EXPECT_EQ(Send(member, JoinFamReq{.FamSeq = fam, .JoinType = joinType}), 0);
    EXPECT_EQ(Send(gone, UnregisterUserReseveReq()), 0);
    // Without names the values go by position: the type first, then the count of 10.
    const auto win = [](Caller& caller) { Missions::Count(caller, {MissionType::ClearShowPuzzle, 10}); };
    Act(member, win);
    // One hour less than seven days, which is 168 hours.
    servers->Tell("skip 167h"); // another week, in which he could still come back
    Ask<GetEventsRes>(member, GetEventsReq());
    EXPECT_EQ(CountGifts(member, ObtainType::Item_Global_Functional, Drink, 3), 1);
    Act(member, win);
    EXPECT_EQ(Send(member, LeaveFamReq()), 0);
    // One gift is from last week and one from this. The second is sent on leaving, because the
    // member who gave up his account doesn't count as somebody who could still claim it.
    EXPECT_EQ(CountGifts(member, ObtainType::Item_Global_Functional, Drink, 3), 2);
}

// Those of the season pass, too: they are what everybody has every day.
TEST_F(EventServers, CountTheDailyMissionsOfMembersForTheirFam) {
    constexpr int WeekOfFams = 16, DailyMissions = 12;
    const int64_t master = SignIn("FamMaster");
    const auto done = [&] {
        return Find(Ask<GetEventFamMissionDetailRes>(master, GetEventFamMissionDetailReq{.EventIndex = WeekOfFams})
                        .EventMission.Items,
                    DailyMissions)
            .Value;
    };
    servers->Tell("skip 1d");
    // Others in the fam may have done missions of their own, so the test compares with the value
    // from before instead of a fixed number.
    const int before = done();
    Act(master, [](Caller& caller) { Missions::Count(caller, {.Type = MissionType::UseCondition, .Count = 30}); });
    EXPECT_GT(done(), before);
}

TEST_F(EventServers, TradePointsUntilALineIsUsedUp) {
    Act(user, [](Caller& caller) {
        // Grants both kinds of points, as the first line and others of this event are paid with
        // them.
        for (int64_t point : {12, 13}) Bag(caller).Grant(ObtainType::Item_Global_Functional, point, 150);
    });
    const ReceiveEventExchangeRewardReq trade{.EventIndex = 4, .Indexes = {1}};
    const auto answer = Ask<ReceiveEventExchangeRewardRes>(user, trade);
    // One trade uses up the line, so its count is 0 and the same request is refused afterwards.
    EXPECT_EQ(Find(answer.ChangedItems, 1).Count, 0);
    EXPECT_EQ(Find(answer.ChangedItems, 7).State, NotCleared); // nothing is left to pay with
    EXPECT_FALSE(answer.RefreshInfo.ItemList.empty());
    EXPECT_NE(Send(user, trade), 0);
}

TEST_F(EventServers, TradeNothingForWhatSomebodyHasForGood) {
    constexpr int FrameLine = 3;
    constexpr int64_t Lantern = 12, Frame = 4;
    Act(user, [](Caller& caller) {
        Bag(caller).Grant(ObtainType::Item_Global_Functional, Lantern, 100);
        Bag(caller).Grant(ObtainType::Item_UserProfileFrame, Frame, 1);
    });
    // He has the frame already. The refusal has to come before anything is paid, so all 100
    // lanterns are still there.
    EXPECT_NE(Send(user, ReceiveEventExchangeRewardReq{.EventIndex = 4, .Indexes = {FrameLine}}), 0);
    EXPECT_EQ(Count(user, ObtainType::Item_Global_Functional, Lantern), 100);
}

TEST_F(EventServers, RankWhoHasDoneMostAndPayAtTheEnd) {
    auto ranking = [&] {
        return Ask<GetEventRankingDetailRes>(user, GetEventRankingDetailReq{.EventIndex = 7}).EventRanking;
    };
    EXPECT_EQ(ranking().State, RankingEventState::InProgress);
    // Rank 0 stands for somebody without points; he isn't placed behind the others.
    EXPECT_EQ(ranking().MyRank.Rank, 0);
    Do({.Type = MissionType::AddPoint, .Count = 100'000, .Point = MonetaryPointType::StarCoin});
    EXPECT_EQ(ranking().MyRank.Rank, 1);
    EXPECT_THAT(ranking().Rankers, SizeIs(3));
    // Claims are refused while the ranking runs, open once after its end and closed again after
    // that.
    EXPECT_NE(Send(user, ReceiveEventRankingRewardReq{.EventIndex = 7}), 0); // it still runs
    servers->Tell("skip 4d");
    EXPECT_EQ(ranking().State, RankingEventState::End);
    EXPECT_THAT(Ask<ReceiveEventRankingRewardRes>(user, ReceiveEventRankingRewardReq{.EventIndex = 7}).ObtainList,
                SizeIs(2));
    EXPECT_NE(Send(user, ReceiveEventRankingRewardReq{.EventIndex = 7}), 0);
    // Another day later the next ranking is being prepared, and the value of the old one is gone.
    servers->Tell("skip 1d");
    EXPECT_EQ(ranking().State, RankingEventState::Ready);
    EXPECT_EQ(ranking().MyRank.Value, 0);
}

} // namespace
