/*
 * Drives season passes from a player's side: requests go through the server, while mission
 * progress, money and mail are reached directly in the player's state. Missions are claimed under
 * one pass index and their points are read from another, then points open reward lines that are
 * claimed and arrive by mail. The helpers all act on the current `user`, and time moves when a
 * test tells the servers to skip a day.
 */
#include "protocol/MailBox.h"
#include "protocol/Purchase.h"
#include "protocol/SeasonPass.h"
#include "server/Bag.h"
#include "server/Mail.h"
#include "server/Missions.h"
#include "tests/server/ServersFixture.h"

#include <gmock/gmock.h>

using namespace Messages;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::StartsWith;

struct SeasonPassServersTest : ServersFixture {
    static constexpr int Season = 1, SeasonMissions = 2, DailyMissions = 3, Royal = 1, Premium = 2;

    GetSeasonPassDetailRes Detail() {
        return Ask<GetSeasonPassDetailRes>(user, GetSeasonPassDetailReq{.SeasonPassIndex = Season});
    }
    // Gives the result number, where 0 is success; other values are refusals.
    int Claim(std::vector<int> lines) {
        return Send(user, ReceiveSeasonPassRewardReq{.SeasonPassIndex = Season, .Indexes = std::move(lines)});
    }
    int ClaimMission(int mission) {
        return Send(user,
                    ReceiveSeasonPassDailyMissionRewardsReq{.SeasonPassIndex = DailyMissions, .Indexes = {mission}});
    }
    // Counts the progress directly, without a second player to follow; this one step is enough to
    // clear mission 6.
    void Follow() {
        Act(user, [](Caller& caller) { Missions::Count(caller, {MissionType::FollowGive}); });
    }
    // The lambda adds to a local by reference, so the count is complete only because `Act` has run
    // it before returning.
    int CountMails(std::string_view key) {
        int count = 0;
        Act(user, [&](Caller& caller) {
            for (const KeptMail& mail : caller.Own<Mails>().Received) count += mail.MessageLangKey == key;
        });
        return count;
    }
    // Initialized after the base fixture is constructed, so the servers exist by then; each test
    // gets a fresh player.
    int64_t user = SignIn("Newcomer");
};

TEST_F(SeasonPassServersTest, MissionsBringPointsAndPointsRewards) {
    EXPECT_EQ(Detail().SeasonPassPoint, 0);
    EXPECT_EQ(ClaimMission(6), ResultNumber(SeasonPassMissionRewardResult::NotCleared));
    Follow();
    const auto notices = TakeNotices<UpdatedSeasonPassNotificationsNtf>(user);
    // Must stop the test on failure, since the next lines index the first notice.
    ASSERT_EQ(notices.size(), 1u);
    EXPECT_EQ(notices[0].Notifications[0].Index, DailyMissions);
    EXPECT_TRUE(notices[0].Notifications[0].IsReward);
    EXPECT_EQ(ClaimMission(6), 0);
    EXPECT_EQ(ClaimMission(6), ResultNumber(SeasonPassMissionRewardResult::AlreadyReceived));
    EXPECT_EQ(Detail().SeasonPassPoint, 10);

    // A new day has new missions; the points stay.
    servers->Tell("skip 1d");
    EXPECT_EQ(ClaimMission(6), ResultNumber(SeasonPassMissionRewardResult::NotCleared));
    EXPECT_EQ(Detail().SeasonPassPoint, 10);

    // What he doesn't claim counts when the day is over.
    Follow();
    // Mission 6 is cleared but unclaimed here, so the day change itself adds its 10 points: 10 +
    // 10 = 20.
    servers->Tell("skip 1d");
    EXPECT_EQ(Detail().SeasonPassPoint, 20);
}

TEST_F(SeasonPassServersTest, APassOpensItsLinesAndIsBoughtOnce) {
    // Paying out the whole balance makes the refusal independent of what a new player starts with.
    Act(user, [](Caller& caller) { Bag(caller).Pay(MonetaryType::Ruby, Bag(caller).Count(MonetaryType::Ruby)); });
    EXPECT_EQ(Send(user, PurchaseSeasonPassTicketReq{.SeasonPassIndex = Season, .TableIndex = Premium}),
              ResultNumber(PurchaseSeasonPassTicketResult::TooLittleMoney));
    Act(user, [](Caller& caller) { Bag(caller).Grant(MonetaryType::Ruby, 1000); });
    const auto bought = Ask<PurchaseSeasonPassTicketRes>(
        user, PurchaseSeasonPassTicketReq{.SeasonPassIndex = Season, .TableIndex = Premium});
    EXPECT_EQ(bought.AddedSeasonPoint, 500);
    EXPECT_EQ(Send(user, PurchaseSeasonPassTicketReq{.SeasonPassIndex = Season, .TableIndex = Royal}),
              ResultNumber(PurchaseSeasonPassTicketResult::AlreadyBought));
    // 500 points at 100 a level reach five levels: five characters are 1 and the next are 2.
    EXPECT_THAT(Detail().RewardStates, StartsWith("1111122"));
    EXPECT_EQ(Claim({1, 2}), 0);
    EXPECT_NE(Claim({1}), 0) << "taken";
    EXPECT_NE(Claim({3, 11}), 0) << "not reached";
    EXPECT_NE(Claim({3, 3}), 0) << "twice";
    EXPECT_THAT(Detail().RewardStates, StartsWith("3111122"));
    EXPECT_EQ(CountMails("mail_season_rewards"), 1);
}

TEST_F(SeasonPassServersTest, LevelsBeyondTheLastRewardBringABonusByMail) {
    // Replaces the fixture's player, so the helpers below act for this one.
    user = SignIn("Veteran");
    EXPECT_EQ(Send(user, PurchaseSeasonPassTicketReq{.SeasonPassIndex = Season, .TableIndex = Premium}), 0);
    for (int day = 0; day < 16; ++day) {
        servers->Tell("skip 1d");
        Act(user, [](Caller& caller) {
            for (GameCategory category : {GameCategory::DanceBattle, GameCategory::OneSide})
                Missions::Count(caller, {.Type = MissionType::PlayRidUvev, .Count = 2, .Category = category});
            for (MissionType type : {MissionType::UseCondition, MissionType::AddDen, MissionType::ClearShowPuzzle})
                Missions::Count(caller, {.Type = type, .Count = 500});
        });
        // Claims must come before the next skip, which renews the missions.
        for (int mission = 1; mission <= 5; ++mission) EXPECT_EQ(ClaimMission(mission), 0) << day << ' ' << mission;
    }
    // Integer division: any total from 3200 to 3299 passes.
    EXPECT_EQ(Detail().SeasonPassPoint / 100, 32);
    EXPECT_EQ(CountMails("mail_season_bonus"), 2);
}
