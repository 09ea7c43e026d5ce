#pragma once

#include "client/data/tables/PlayerTables.h"
#include "protocol/Ingame.h"
#include "server/Caller.h"

// How dancers rise. At the level that his grade asks for, a dancer rises by himself, unless his grade has a promotion:
// that opens then, and he rises when all of its stages are cleared.
//
//     Accounts::AddLevelExp(caller, exp);
//     answer.UserGradeInfo = DancerGrades::Update(caller); // in every answer that tells the grade
namespace DancerGrades {

Messages::UserDancerGrade Update(Caller& caller); // gifts of a new grade go by mail

// A stage of the promotion that is open to the caller.
TableRow<DancerGradePromotionStageCSVData> FindStage(Caller& caller, int stageIndex); // none: not of that promotion
Messages::DancePromotionStageInfo& InfoOf(Caller& caller, const DancerGradePromotionStageCSVData& stage);
void ClearStage(Caller& caller, const DancerGradePromotionStageCSVData& stage); // before Update

} // namespace DancerGrades
