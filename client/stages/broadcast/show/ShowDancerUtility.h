#pragma once

#include "client/data/CSVTable.h"

struct ShowDancerCSVData;
struct ShowDancerResultData;
namespace Messages {
struct PveIngameShowDancerResultRes;
}

// The stages on air, numbered from 1 without gaps.
namespace ShowDancerUtility {

TableRow<ShowDancerCSVData> GetShowDancerInfo(int stageId);
int GetShowdacerLastStage(); // a player whose next stage is beyond it has cleared all
// Of the stage that was danced: the answer names the next one.
ShowDancerResultData GetShowDancerResultInfo(int showDancerNum, const Messages::PveIngameShowDancerResultRes& result);
void OnClickResultErrorConfirm(); // back to where the player goes on air

} // namespace ShowDancerUtility
