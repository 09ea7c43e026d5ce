// The way onto the stages of a promotion. Tickets are used in Inventory.cpp.
#include "protocol/PveWaiting.h"
#include "server/Accounts.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/DancerGrades.h"
#include "server/StageGame.h"

using namespace Messages;

namespace {

void PrepareStart(Caller& caller, const PveWaitingPrepareStartDancerPromotionStageReq& request,
                  PveWaitingPrepareStartDancerPromotionStageRes& answer) {
    using enum PrepareStartDancerPromotionStageResult;
    auto stage = DancerGrades::FindStage(caller, request.StageId);
    Require(stage, NoPromotion);
    const DancePromotionStageInfo& info = DancerGrades::InfoOf(caller, *stage);
    Require(!info.IsClear, AlreadyCleared);
    Require(info.StageExpireDtTicks >= caller.Now().ticks, StageNotOpen);
    StageGame::Prepare(
        caller, {PveType::DancerPromotion, stage->Index, stage->GameCategory, stage->GameMode, stage->MusicIndex},
        answer);
}

// Has reached the level at which the third grade asks for a promotion: one of its two stages is left, and there are
// tickets for it.
void OpenPromotion(Caller& caller) {
    constexpr int Level = 15, Taste = 40, Tickets = 5;
    Accounts::SetLevel(caller, Level - 1);
    caller.Account().Player.userInfo.Level = Level;
    Accounts::Dress(caller, Taste);
    const auto isTicket = [](const ItemGlobalFunctionalCSVData& row) {
        return row.ItemGlobalFuncType == ItemGlobalFuncType::Item_DancerGrade_Promotion_Ticket;
    };
    if (auto stage = DancerGrades::FindStage(caller, /*stageIndex=*/2)) DancerGrades::ClearStage(caller, *stage);
    if (auto ticket = caller.Tables.Rows<ItemGlobalFunctionalCSVData>().First(isTicket))
        Bag(caller).Grant(ticket->ObtainType, ticket->Index, Tickets);
}

const Answers answers(&PrepareStart);
const Given challenger("Challenger", &OpenPromotion);

} // namespace
