// The academy up to the dance: the day's stage, its rounds, buffs and rewards.
#include "client/data/tables/CampaignTables.h"
#include "protocol/LordOfStarDataExtensions.h"
#include "protocol/PveWaiting.h"
#include "protocol/StarAcademyDataExtensions.h"
#include "server/Accounts.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/Listeners.h"
#include "server/StageGame.h"
#include "server/StarAcademyRun.h"

using namespace Messages;
using StarAcademyDataExtensions::GetRound;
using StarAcademyDataExtensions::RoundsOfStage;

// Runs the academy between its dances: it chooses or resets a stage, opens rounds, offers buffs
// and hands out star rewards. The handlers work through a StarAcademyRun made for the request,
// while the progress behind it is the state they share. A stage must be prepared before its rounds
// can be, and LastRoundId marks the place reached. PrepareRound passes the chosen round to
// StageGame, where the dance takes over. Buffs can be chosen or refreshed only while an offer is
// open.
static void Enter(Caller& caller, const PveWaitingEnterStarAcademyReq&, PveWaitingEnterStarAcademyRes& answer) {
    StarAcademyRun run(caller);
    const StarAcademyProgress& progress = run.Progress();
    answer.NextResetStageTimeTicks = progress.NextReset.ticks;
    answer.LastRoundId = progress.LastRoundId;
    answer.AlreadyBuffIds = progress.AlreadyBuffIds;
    answer.DressBuffIds = run.DressBuffs();
    answer.RandomBuffIds = progress.RandomBuffIds;
    answer.RoundMission = progress.RoundMission;
    answer.StarMission = progress.StarMission;
    answer.RandomBuffRetry = progress.RandomBuffRetry;
    answer.ResetStageRetry = progress.ResetStageRetry;
}

// Puts the same progress into the player's general data that Enter tells, so both must be filled
// from StarAcademyRun. The run object is gone after the first line, and the reference relies on
// the progress outliving it.
static void TellPlayer(Caller& caller, const PlayerDataAsked& asked) {
    const StarAcademyProgress& progress = StarAcademyRun(caller).Progress();
    asked.Data.StarAcademyData = {progress.NextReset.ticks, progress.LastRoundId, progress.StarMission,
                                  progress.RoundMission};
}
static const Listeners listeners(&TellPlayer);

// ---- The stage

static bool IsOpen(Caller& caller, const StarAcademyStageCSVData& stage) {
    using enum StarAcademyStageConditionType;
    const GetPlayerDataRes& player = caller.Account().Player;
    // Only the first entry counts. An empty array or a text that is no number gives 0.
    const int value = stage.ConditionValueArray.empty() ? 0 : std::atoi(stage.ConditionValueArray[0].c_str());
    switch (stage.ConditionType) {
    case OverShowDancerStage: return player.StageIndex >= value;
    // The highest episode must lie beyond the value, while the other conditions are content with
    // reaching it: a value of 3 asks for 4 here, but level 3 is enough for OverUserLevel.
    case OverLoadOfStarStage: return LordOfStarDataExtensions::GetHighestEpisode(player.LordOfStarData) > value;
    case OverUserDancerGrade: return player.userInfo.DancerGrade >= value;
    case OverUserLevel: return player.userInfo.Level >= value;
    // A condition type not listed here keeps the stage closed.
    default: return false;
    }
}

static void PrepareStage(Caller& caller, const PveWaitingPrepareStartStarAcademyStageReq& request,
                         PveWaitingPrepareStartStarAcademyStageRes& answer) {
    StarAcademyRun run(caller);
    auto stage = caller.Tables.Find<StarAcademyStageCSVData>(request.StageIndex);
    // StageIndex() is 0 as long as no stage is chosen. Without this test a player could switch
    // stages in the middle of a run and pass by the paid reset.
    Require(stage && run.StageIndex() == 0, PrepareStartStarAcademyStageResult::NoSuchStage);
    Require(IsOpen(caller, *stage), PrepareStartStarAcademyStageResult::StageNotOpen);
    // Places the player just before the first round of the stage, since round ids follow the stage
    // index times RoundsOfStage. ResetStage returns to the same value.
    run.Progress().LastRoundId = request.StageIndex * RoundsOfStage;
    answer.DressBuffIds = run.DressBuffs();
}

// Each time has its price; when there is none left it was done often enough.
static MonetaryInfo PayForRetry(Caller& caller, const std::vector<int>& prices, int& retries, Refusal noneLeft,
                                Refusal tooLittleMoney = ResultCode::Fail) {
    // The number of retries so far is the place in the price list. With three prices and one retry
    // done, the second price is paid and the count becomes 2; at 3 the caller's noneLeft is the
    // answer.
    Require(retries < std::ssize(prices), noneLeft);
    // The list holds indexes of price rows, not amounts. The count is raised through the
    // reference, so it changes directly in the player's progress.
    auto price = caller.Tables.Find<StarAcademyResetPriceCSVData>(prices[retries++]);
    return Bag(caller).Pay(price->MonetaryType, price->Value, tooLittleMoney);
}

static void ResetStage(Caller& caller, const PveWaitingResetStarAcademyStageReq& request,
                       PveWaitingResetStarAcademyStageRes& answer) {
    StarAcademyRun run(caller);
    StarAcademyProgress& progress = run.Progress();
    auto stage = run.Stage();
    // The client must name the stage it is in, so a late request for another stage neither costs
    // anything nor wipes progress.
    Require(stage && stage->Index == request.StageIndex, ResultCode::InvalidParameter);
    answer.Monetaries = {PayForRetry(caller, stage->StageResetPriceIndexArray, progress.ResetStageRetry,
                                     ResetStarAcademyStageResult::NoResetLeft)};
    answer.NextResetTimeTicks = progress.NextReset.ticks;
    // Must come before the lines below, while the progress still describes the run that is being
    // given up. ResetStageRetry is kept, so the next reset takes the next price.
    run.SendUnclaimed();
    progress.LastRoundId = stage->Index * RoundsOfStage;
    progress.RoundMission.clear();
    progress.AlreadyBuffIds.clear();
    progress.RandomBuffIds.clear();
}

static void TakeStarRewards(Caller& caller, const PveWaitingGetStarAcademyStarMissionRewardReq& request,
                            PveWaitingGetStarAcademyStarMissionRewardRes& answer) {
    StarAcademyRun run(caller);
    // Asking for the stage itself as well refuses a request with index 0 from a player who has not
    // chosen one.
    Require(run.Stage() && run.StageIndex() == request.StageIndex, ResultCode::InvalidParameter);
    for (int index : request.Indexs)
        for (const GiftItemInfo& gift : run.TakeStarReward(index)) answer.ObtainList.push_back(Bag(caller).Grant(gift));
    answer.Indexs = request.Indexs;
    // Taken after the loop, so the states include the rewards just handed out.
    answer.States = run.Progress().StarMission;
}

// ---- The rounds

static void PrepareRound(Caller& caller, const PveWaitingPrepareStartStarAcademyRoundReq& request,
                         PveWaitingPrepareStartStarAcademyRoundRes& answer) {
    constexpr int ApOfDance = 5;
    StarAcademyRun run(caller);
    TableRow<StarAcademyRoundCSVData> round;
    // Only rounds that the run offers next can be prepared. If none of them matches, the row stays
    // empty and the request is refused.
    for (const auto& row : run.NextRounds())
        if (row->Index == request.RoundIndex) round = row;
    Require(round, PrepareStartStarAcademyRoundResult::RoundNotOpen);
    // The lists must equal the table's in content and order. The client can't leave out an enemy
    // or bring another supporter.
    Require(request.SupporterNpcIds == round->SupporterIndexArray && request.EnemyNpcIds == round->NpcIndexArray,
            PrepareStartStarAcademyRoundResult::NoSuchStage);
    // A reward round has no dance and so costs no AP; the others cost 5.
    StageGame::Prepare(caller,
                       {PveType::StarAcademy, round->Index, round->GameCategory, round->GameMode, round->MusicIndex},
                       round->RoundType == StarAcademyRoundType::Reward ? 0 : ApOfDance, answer);
}

// ---- Buffs

static void ChooseBuff(Caller& caller, const PveWaitingChooseStarAcademyStageRandomBuffReq& request,
                       PveWaitingChooseStarAcademyStageRandomBuffRes& answer) {
    StarAcademyRun run(caller);
    StarAcademyProgress& progress = run.Progress();
    // Only a buff from the open offer can be taken. Emptying the offer below means that a second
    // choice fails here until new buffs are offered.
    Require(std::ranges::count(progress.RandomBuffIds, request.PveBuffId) > 0, ResultCode::InvalidParameter);
    progress.AlreadyBuffIds.push_back(request.PveBuffId);
    progress.RandomBuffIds.clear();
    // The next offer starts again at the first refresh price.
    progress.RandomBuffRetry = 0;
    answer.AlreadyBuffIds = progress.AlreadyBuffIds;
    answer.DressBuffIds = run.DressBuffs();
}

static void RefreshBuffs(Caller& caller, const PveWaitingRefreshStarAcademyStageRandomBuffReq& request,
                         PveWaitingRefreshStarAcademyStageRandomBuffRes& answer) {
    StarAcademyRun run(caller);
    StarAcademyProgress& progress = run.Progress();
    auto stage = run.Stage();
    // Without an open offer there is nothing to replace, and the player must not pay for it.
    Require(stage && !progress.RandomBuffIds.empty(), ResultCode::InvalidParameter);
    answer.Monetaries = {PayForRetry(caller, stage->BuffResetPriceIndexArray, progress.RandomBuffRetry,
                                     RefreshStarAcademyStageRandomBuffResult::NoRefreshLeft,
                                     RefreshStarAcademyStageRandomBuffResult::NotEnoughRuby)};
    // Draws the new offer after the payment, since a refused payment must leave the old one
    // standing. The answer then reads the new list through the same progress.
    run.OfferBuffs();
    answer.RandomBuffIds = progress.RandomBuffIds;
}

// ---- For scripts: rich, and on the way through the first stage

static void PassUntil(Caller& caller, int lastRoundId) {
    using enum PveMissionState;
    constexpr PveMissionState AllMissions = Mission1 | Mission2 | Mission3;
    Given::Apply(caller, "Veteran");
    StarAcademyProgress& progress = StarAcademyRun(caller).Progress();
    // One entry for each round up to the last, so the index GetRound(...) - 1 below stays inside
    // the list.
    progress.RoundMission.resize(GetRound(lastRoundId));
    // Several rows can share a RoundIndex as alternatives, and only the first of a group is marked
    // as danced. RoundIndex 1, 2, 2, 3 marks the first, second and fourth row; place remembers the
    // group. Reward rounds are skipped because they have no missions.
    for (int place = 0; TableRow<StarAcademyRoundCSVData> round : caller.Tables.Rows<StarAcademyRoundCSVData>().Where(
                            [=](const auto& row) { return row.Index <= lastRoundId; }))
        if (std::exchange(place, round->RoundIndex) != round->RoundIndex &&
            round->RoundType != StarAcademyRoundType::Reward)
            progress.RoundMission[GetRound(round->Index) - 1] = AllMissions;
    progress.LastRoundId = lastRoundId;
}
static const Given student("Student", [](Caller& caller) { PassUntil(caller, 1003); });
static const Given graduate("Graduate", [](Caller& caller) { PassUntil(caller, 1010); });

static const Answers answers(&Enter, &PrepareStage, &ResetStage, &TakeStarRewards, &PrepareRound, &ChooseBuff,
                             &RefreshBuffs);
