// A dance for a promotion: what a bar earns, and whether the targets of the stage were reached.
#include "client/data/tables/PlayerTables.h"
#include "protocol/PveIngame.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/DancerGrades.h"
#include "server/StageRows.h"

using namespace Messages;

namespace {

// Scores a promotion dance bar by bar and decides at its end whether the stage is cleared. Both
// handlers take the running StageGame and look up its table row through StageOf, which refuses
// when the prepared id has no row. ReportMadi adds to the totals kept in the game, and Result
// measures those totals against the row, so the client never states a total score itself.
TableRow<DancerGradePromotionStageCSVData> StageOf(Caller& caller, const StageGame& game) {
    auto stage = caller.Tables.Find<DancerGradePromotionStageCSVData>(game.Prepared.Id);
    Require(stage, ResultCode::NotFound);
    return stage;
}

void ReportMadi(Caller& caller, const PveIngameDancerPromotionPerMadiReq& request,
                PveIngameDancerPromotionPerMadiRes& answer) {
    StageGame& game = StageGame::Of(caller, PveType::DancerPromotion);
    auto stage = StageOf(caller, game);
    auto madi = Json::TryRead<DancerPromotionBasicMadiRequest>(request.ExtData);
    Require(madi, ResultCode::InvalidParameter);
    answer.Category = stage->GameCategory;
    answer.ExtData =
        Json::Write(StageRows::Score<DancerPromotionBasicMadiResponse>(caller, game, RoomRows::PlanOf(game), *madi));
}

// All three targets must hold together, and meeting one exactly is enough. With a Score target of
// 50000, a total of 50000 passes and 49999 fails, whatever the judgements were.
bool IsReached(const GameDancer& player, const DancerGradePromotionStageCSVData& stage) {
    return player.TotalScore >= stage.Score && player.Judgements.PerfectCount >= stage.Perfect &&
           player.Judgements.GreatCount >= stage.Great;
}

void Result(Caller& caller, const PveIngameDancerPromotionResultReq&, PveIngameDancerPromotionResultRes& answer) {
    StageGame& game = StageGame::Of(caller, PveType::DancerPromotion);
    auto stage = StageOf(caller, game);
    // This check has to stand before End and the reward, so that a result asked for in the middle
    // of the song gives nothing.
    game.CheckSongIsOver(caller);
    game.End();
    DancerPromotionResultData& result = answer.ResultData;
    result.StageId = stage->Index;
    result.TotalScore = game.Player().TotalScore;
    result.IsClear = IsReached(game.Player(), *stage);
    if (result.IsClear) {
        DancerGrades::ClearStage(caller, *stage);
        result.ObtainList = {Bag(caller).Grant(stage->RewardType, stage->RewardId, stage->RewardQty)};
    }
    // The grade is worked out after ClearStage so that it can take in the stage just cleared.
    // TakeChanges follows the grant, so the reward is among the changes told.
    result.UserGradeInfo = DancerGrades::Update(caller);
    result.RefreshInfo = Bag(caller).TakeChanges();
    answer.JudgementData = game.Player().Judgements;
}

const Answers answers(&ReportMadi, &Result);

} // namespace
