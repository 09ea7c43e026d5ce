// A dance on air: what a bar earns, what moves the audience, and how the show ends.
#include "client/data/tables/BroadcastTables.h"
#include "protocol/PveIngame.h"
#include "server/Accounts.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/DancerGrades.h"
#include "server/Missions.h"
#include "server/Rates.h"
#include "server/RoomTouch.h"
#include "server/ShowSponsors.h"
#include "server/StageRows.h"

using namespace Messages;

namespace {

// Scores a show, moves the audience and pays out at the end. ReportMadi picks ScoreNotes for
// MaxBeat stages and ScoreRow for the others; both add to the game's score and then call
// MoveAudience, which keeps the gauge and the gifts in the caller's ShowSponsors. Result adds the
// gifts to the danced score, so the audience can decide whether the show is cleared. The sponsors
// must have been set while the show was prepared.
TableRow<ShowDancerCSVData> StageOf(Caller& caller, const StageGame& game) {
    auto stage = caller.Tables.Find<ShowDancerCSVData>(game.Prepared.Id);
    Require(stage, ResultCode::NotFound);
    return stage;
}

// A full gauge begins anew. Then the player and his supporters send balloons up.
void MoveAudience(Caller& caller, const ShowDancerCSVData& stage, float step, ShowDancerMadiResponseBase& response) {
    constexpr int GiftsInClearScore = 40;
    ShowSponsors& audience = caller.Own<ShowSponsors>();
    // The gauge can't sink below zero, so a long run of bad bars costs no more than the gauge
    // held: 0.02 with a step of -0.05 gives 0.
    audience.ReactionTimeGauge = std::max(audience.ReactionTimeGauge + step, 0.0f);
    // The answer takes the gauge before it is emptied. From 0.95 a step of 0.11 reports 1.06 with
    // IsReactionTime set, and the surplus is not carried into the next round.
    response.ReactionTimeGauge = audience.ReactionTimeGauge;
    response.IsReactionTime = audience.ReactionTimeGauge >= 1;
    if (!response.IsReactionTime) return;
    audience.ReactionTimeGauge = 0;
    response.Targets.push_back({.Info = {ShowDancerTargetType::Mine, caller.UserSeq}});
    for (const ShowDancerInfo& sponsor : audience.Sponsors)
        if (sponsor.TargetType != ShowDancerTargetType::Mine) response.Targets.push_back({.Info = sponsor});
    for (ShowDancerBalloonInfo& target : response.Targets) {
        // Two integer divisions round the gift down to a multiple of ten. A ClearScore of 10500
        // gives 262, then 26, then 260. With the player and two sponsors as targets, GiftScore
        // grows by 780.
        target.Score = stage.ClearScore / GiftsInClearScore / 10 * 10;
        audience.GiftScore += target.Score;
    }
}

std::string ScoreRow(Caller& caller, StageGame& game, const ShowDancerCSVData& stage, const std::string& extData) {
    // The judgement of the bar is the index: the lowest grade takes from the gauge, and the others
    // fill it faster the better they are.
    constexpr float Steps[] = {-0.05f, 0.04f, 0.08f, 0.11f, 0.13f}; // by the grade
    auto madi = Json::TryRead<ShowDancerBasicMadiRequest>(extData);
    Require(madi, ResultCode::InvalidParameter);
    SkillPlan plan = RoomRows::PlanOf(game);
    // The plan is a local copy, so the changed count holds for scoring this bar and leaves the
    // game alone.
    if (stage.Category == GameCategory::OneSide) plan.finishMadiCount = 4;
    auto response = StageRows::Score<ShowDancerBasicMadiResponse>(caller, game, plan, *madi);
    MoveAudience(caller, stage, Steps[madi->Judgement], response);
    return Json::Write(response);
}

// The score comes from the judgement of the bar together with its falling notes. RoomTouch::Score
// must run before the answer is filled, because TotalScore is read back from the player.
std::string ScoreNotes(Caller& caller, StageGame& game, const ShowDancerCSVData& stage, const std::string& extData) {
    auto madi = Json::TryRead<ShowDancerMaxBeatMadiRequest>(extData);
    Require(madi, ResultCode::InvalidParameter);
    RoomTouch::Score(caller, game, game.Player(), madi->JudgementMadi, RoomTouch::FallingNotes(madi->Nodes));
    ShowDancerMaxBeatMadiResponse response;
    response.MotionIndex = madi->MotionIndex;
    response.JudgementMadi = madi->JudgementMadi;
    response.HasFinishNote = madi->HasFinishNote;
    response.IsMissJudge = madi->IsMissJudge;
    response.TotalScore = game.Player().TotalScore;
    const auto hits = std::ranges::count_if(
        madi->Nodes, [](const MaxBeatMadiNoteNode& node) { return node.Judgement >= Judgement::Great; });
    // A bar without notes counts as 0, which also avoids dividing by zero. With 6 of 8 notes at
    // Great or better the part is 0.75, and the gauge rises by 0.09.
    const float part = madi->Nodes.empty() ? 0 : static_cast<float>(hits) / static_cast<float>(madi->Nodes.size());
    MoveAudience(caller, stage, madi->IsMissJudge ? -0.05f : 0.12f * part, response);
    return Json::Write(response);
}

void ReportMadi(Caller& caller, const PveIngameShowDancerPerMadiReq& request, PveIngameShowDancerPerMadiRes& answer) {
    StageGame& game = StageGame::Of(caller, PveType::ShowDancer);
    auto stage = StageOf(caller, game);
    answer.Category = stage->Category;
    answer.ExtData = stage->Category == GameCategory::MaxBeat ? ScoreNotes(caller, game, *stage, request.ExtData)
                                                              : ScoreRow(caller, game, *stage, request.ExtData);
}

// ---- The end of the show

void Reward(Caller& caller, StageGame& game, const ShowDancerCSVData& stage, ShowDancerResultData& result) {
    const Judgements& judgements = game.Player().Judgements;
    // Judgements are turned into rows by the game before they are paid for, so the bonuses below
    // count rows and not single judgements.
    const int danced = game.RowsOf(judgements.TotalCount()), perfect = game.RowsOf(judgements.PerfectCount);
    result.AddGold = stage.RewardGold;
    // Multiplying first keeps the integer division from losing small counts: 1000 gold and 10
    // perfect rows give 200, while 10 / 50 alone would be 0.
    result.AddBonusGold = stage.RewardGold * perfect / 50;
    result.AddExp = 30 + 5 * danced;
    result.AddBonusExp = 2 * perfect;
    // The rates come before anything is credited, so the account receives the same amounts that
    // the result shows.
    ApplyRates(caller, ItemGlobalBuffType::Exp_Add, result.AddExp, result.AddBonusExp);
    ApplyRates(caller, ItemGlobalBuffType::Den_Add, result.AddGold, result.AddBonusGold);
    Accounts::AddLevelExp(caller, result.AddExp + result.AddBonusExp);
    Bag(caller).Grant(MonetaryType::Den, result.AddGold + result.AddBonusGold);
    Missions::Count(caller, {MissionType::ClearShowDancer});
    const int next = game.Prepared.Id + 1; // after the last one that once more
    // Past the last show there is no row, so StageIndex stays, and PrepareStart accepts that show
    // again.
    if (caller.Tables.Find<ShowDancerCSVData>(next)) caller.Account().Player.StageIndex = next;
}

// A show that has earned enough ends at once.
void Result(Caller& caller, const PveIngameShowDancerResultReq&, PveIngameShowDancerResultRes& answer) {
    StageGame& game = StageGame::Of(caller, PveType::ShowDancer);
    auto stage = StageOf(caller, game);
    ShowDancerResultData& result = answer.ResultData;
    // Gifts count toward ClearScore: 9500 danced and 780 in gifts clear a stage that asks for
    // 10000.
    result.TotalScore = static_cast<int>(game.Player().TotalScore + caller.Own<ShowSponsors>().GiftScore);
    result.IsClear = result.TotalScore >= stage->ClearScore;
    // Only a show that falls short has to wait for the end of the song; otherwise it could be
    // given up early as a finished one.
    if (!result.IsClear) game.CheckSongIsOver(caller);
    game.End();
    if (result.IsClear) Reward(caller, game, *stage, result);
    Bag bag(caller);
    bag.TakeChanges(); // the answer tells them itself
    const GetPlayerDataRes& player = caller.Account().Player;
    // Read after Reward, so a cleared show already answers with the following stage, if there is
    // one.
    result.StageId = player.StageIndex;
    result.RewardMonetaryInfo = {.Monetary = MonetaryType::Den, .Amount = bag.Count(MonetaryType::Den)};
    result.UserGradeInfo = DancerGrades::Update(caller);
    result.Level = player.userInfo.Level;
    result.LevelExp = player.userInfo.LevelExp;
    answer.JudgementData = game.Player().Judgements;
}

const Answers answers(&ReportMadi, &Result);

} // namespace
