/*
 * Takes a player through the stages: asking to start, ending the run, and claiming what the stars
 * are worth. Starts and claims go as requests, while End calls LordOfStarRun directly and so skips
 * the dance itself. After one start End may be called several times, which the test of the stars
 * uses to compare results of the same stage. The last test sends nothing and checks the stage
 * table alone.
 */
#include "client/data/ItemDefine.h"
#include "protocol/LordOfStarDataExtensions.h"
#include "server/Condition.h"
#include "server/LordOfStarRun.h"
#include "tests/server/ServersFixture.h"

using namespace Messages;
using namespace LordOfStarDataExtensions;
using enum LordOfStarStageRewardState;

// The states are flags; ReceiveState is a further one beside the stars and marks the reward as
// claimed.
static constexpr LordOfStarStageRewardState AllStars = Star1 | Star2 | Star3;

class LordOfStarServers : public ServersFixture {
protected:
    // Sends a start with the given team and compares only the result number, so refusals and
    // successes read alike.
    template <class Result>
    void ExpectStart(Result result, int stage, std::vector<int64_t> friends, std::vector<int> npcs) {
        EXPECT_EQ(Send(player, PveWaitingPrepareStartLordOfStarReq{.LordOfStarId = stage,
                                                                   .FriendUserSeqArray = std::move(friends),
                                                                   .SupporterIndexArray = std::move(npcs)}),
                  ResultNumber(result));
    }
    // Reports the run as ended with the given missions fulfilled and returns what the server makes
    // of it, handed out through the captured reference.
    LordOfStarResultData End(bool isClear, LordOfStarStageRewardState missions) {
        LordOfStarResultData result;
        Act(player, [&](Caller& caller) {
            result = LordOfStarRun::End(caller, {.IsClear = isClear, .MissionState = missions});
        });
        return result;
    }

    const int64_t player = SignIn("Newcomer");
};

TEST_F(LordOfStarServers, LetsOnlyAWholeTeamOntoTheNextStage) {
    using enum PrepareStartLordOfStarResult;
    ExpectStart(NoSuchStage, 110106, {}, {});
    // The same team is accepted at the end of this test, so here only the uncleared stage before
    // it stands in the way.
    ExpectStart(PreviousStageNotCleared, 110102, {}, {3});
    ExpectStart(PreviousStageNotCleared, 110201, {}, {});
    ExpectStart(LowerDifficultyFirst, 120101, {}, {});
    ExpectStart(WrongSupporter, 110101, {}, {3}); // he dances it alone
    ExpectStart(Success, 110101, {}, {});
    // Clearing 110101 opens 110102, so the refusals that follow are about the team and no longer
    // about the order of stages.
    EXPECT_TRUE(End(/*isClear=*/true, None).IsFirstClear);
    ExpectStart(WrongSupporter, 110102, {}, {1});
    // This stage needs a partner: an empty team is refused just like one with the wrong supporter.
    ExpectStart(WrongSupporter, 110102, {}, {});
    ExpectStart(WrongFriend, 110102, {Mina}, {});
    ExpectStart(Success, 110102, {}, {3});
}

// The way to the dance may fail, and then he tries again.
TEST_F(LordOfStarServers, TakesTheLastConditionPointsOnlyOnce) {
    using enum PrepareStartLordOfStarResult;
    // Leaves exactly one point.
    Act(player, [](Caller& caller) { Condition(caller).Spend(Condition(caller).Points() - 1); });
    ExpectStart(Success, 110101, {}, {});
    // A second start without an end between them still succeeds although there was one point, so
    // it is not charged again.
    ExpectStart(Success, 110101, {}, {});
    End(/*isClear=*/true, None);
    // Stage and team would be in order after the victory, so only the spent point is left to
    // refuse it.
    ExpectStart(NoCondition, 110102, {}, {3});
}

TEST_F(LordOfStarServers, KeepsTheMostStarsAndGivesEachRewardOnce) {
    ExpectStart(PrepareStartLordOfStarResult::Success, 110101, {}, {});
    // A defeat counts for nothing, even with all missions reported: no stage is recorded as
    // cleared.
    EXPECT_EQ(End(/*isClear=*/false, AllStars).LastLordOfStarId, 0);
    const LordOfStarResultData first = End(/*isClear=*/true, None); // a victory is worth a star
    EXPECT_EQ(first.LastLordOfStarStageRewardState, Star1);
    EXPECT_EQ(first.LastLordOfStarId, 110101);

    using enum GetLordOfStarStageRewardResult;
    auto claim = [&](int stage) { return Send(player, PveWaitingGetLordOfStarStageRewardReq{.LordOfStarId = stage}); };
    EXPECT_EQ(claim(110102), ResultNumber(NotCleared));
    EXPECT_EQ(claim(110101), ResultNumber(Success));
    EXPECT_EQ(claim(110101), ResultNumber(AlreadyReceived));
    // New stars are added to the old ones, and the mark of the claimed reward stays with them.
    EXPECT_EQ(End(/*isClear=*/true, AllStars).LastLordOfStarStageRewardState, AllStars | ReceiveState); // still claimed
    // A poorer run takes nothing away: two stars now still leave three on record.
    EXPECT_EQ(End(/*isClear=*/true, Star1 | Star2).LastLordOfStarStageRewardState, AllStars | ReceiveState);

    const PveWaitingGetLordOfStarEpisodeRewardReq claimEpisode{
        .Season = 1, .Difficulty = LordOfStarDifficulty::Normal, .EpisodeId = 1};
    // The stage reward claimed above does not use up the reward of the episode, which has a claim
    // of its own and is also given once.
    EXPECT_EQ(Ask<PveWaitingGetLordOfStarEpisodeRewardRes>(player, claimEpisode).EpisodeRewardStep, 1);
    EXPECT_EQ(Send(player, claimEpisode), ResultNumber(GetLordOfStarEpisodeRewardResult::NothingToReceive));
}

TEST_F(LordOfStarServers, GivesFriendsARestThatAnItemEnds) {
    const int64_t veteran = SignIn("Veteran");
    // Asks the server anew at each call, so AvailableTime is the current one and not a copy from
    // before the run.
    auto friends = [&] {
        return Ask<PveWaitingEnterLordOfStarStageRes>(veteran, PveWaitingEnterLordOfStarStageReq()).FriendList;
    };
    // Without a friend front() would be undefined, so the test must stop here.
    ASSERT_FALSE(friends().empty());
    const int64_t helper = friends().front().UserSeq;
    const PveWaitingPrepareStartLordOfStarReq start{.LordOfStarId = 110202, .FriendUserSeqArray = {helper}};
    const PveWaitingResetLordOfStarCoolTimeReq wake{.TargetUserSeq = helper};
    // Waking a friend who is not resting is refused; the item still works further down.
    EXPECT_EQ(Send(veteran, wake), ResultNumber(ResetLordOfStarCoolTimeResult::IsAvailable));
    EXPECT_EQ(Send(veteran, start), 0);
    Act(veteran, [](Caller& caller) { LordOfStarRun::End(caller, {}); });
    EXPECT_NE(friends().front().AvailableTime, 0);
    // The very start that worked before the run is now refused, because of the friend alone.
    EXPECT_EQ(Send(veteran, start), ResultNumber(PrepareStartLordOfStarResult::FriendIsTired));
    EXPECT_EQ(Ask<PveWaitingResetLordOfStarCoolTimeRes>(veteran, wake).ItemInfo.ItemId,
              ItemDefine::LORDOFSTAR_COOLTIME_RESET.Index);
    EXPECT_EQ(friends().front().AvailableTime, 0);
    EXPECT_EQ(Send(veteran, start), 0);
}

// Checks the table for every stage: no supporter may also be an opponent there, and there must be
// enough supporters to fill the team without friends. A team of two needs one, a lone dancer none.
TEST_F(LordOfStarServers, LetNobodyDanceAgainstHimself) {
    Act(player, [](Caller& caller) {
        for (TableRow<LordOfStarCSVData> stage : caller.Tables.Rows<LordOfStarCSVData>()) {
            for (int npc : stage->SupprotNpcIndex)
                EXPECT_EQ(std::ranges::count(stage->NpcIndex, npc), 0) << stage->Index;
            EXPECT_GE(std::ssize(stage->SupprotNpcIndex), stage->PlayerTeamCount() - 1) << stage->Index;
        }
    });
}
