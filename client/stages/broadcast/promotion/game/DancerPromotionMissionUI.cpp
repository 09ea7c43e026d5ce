/*
 * Loads the targets of the stage being played into the mission counters shown during the dance.
 * The stage index comes from the shared promotion data, so it has to be set before Initialize
 * runs.
 */
#include "client/stages/broadcast/promotion/game/DancerPromotionMissionUI.h"

#include "client/data/tables/PlayerTables.h"
#include "client/net/NetDataManager.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionNetData.h"

using Target = DancerGradePromotionUtility::PromotionMissionType;

DESCRIBE(DancerPromotionMissionUI)

void DancerPromotionMissionUI::Wake() {
    Base::Wake();
    _missionUIGroup->SetActive(false);
}

void DancerPromotionMissionUI::Initialize() {
    auto stage = DancerGradePromotionUtility::GetPromotionStageTableData(
        NetDataManager::DancerGradePromotionNetData().CurrentPlayPromotionStageIndex);
    // Without a table row no target is set and ShowTasks isn't reached.
    if (!stage) return;
    for (Mission& mission : _missionInfoList) {
        SetMissionValue(mission, mission._missionType == Target::Score     ? stage->Score
                                 : mission._missionType == Target::Perfect ? stage->Perfect
                                                                           : stage->Great);
        // A target of 0 is clear from the start, while a target of 1 or more begins open.
        mission.IsClear = mission.CurrentValue < 1;
    }
    ShowTasks();
}
