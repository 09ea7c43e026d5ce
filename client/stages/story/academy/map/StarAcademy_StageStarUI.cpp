/*
 * Fills the star bar of a stage and hands each reward slot its mission. SetRewardUI keeps the
 * stage row, so a successful claim can redraw everything from the current stage info.
 */
#include "client/stages/story/academy/map/StarAcademy_StageStarUI.h"

#include "client/net/NetDataManager.h"
#include "client/stages/story/academy/StarAcademyNetData.h"
#include "client/stages/story/academy/map/StarAcademy_StageRewardUI.h"
#include "engine/ui/Slider.h"

DESCRIBE(StarAcademy_StageStarUI, _stageNameText, _totalStarCountText, _stageStarSlider, _stageRewardUIList)

void StarAcademy_StageStarUI::SetRewardUI(const StarAcademyUtility::StageRow& stageTableData) {
    _stageTableData = stageTableData;
    _stageNameText->SetText(stageTableData->StageName());
    const auto missions = StarAcademyUtility::GetStarMissionList(stageTableData->Index);
    const int stars = NetDataManager::StarAcademyNetData().StageInfo.TotalStarCount();
    // Takes the last mission's star count as the full bar, so missions must be in rising order.
    // With 9 stars of 18 the slider stands at 0.5; without missions it stays at 0.
    const int mostStars = missions.empty() ? 0 : missions.back()->StarCount;
    _totalStarCountText->SetText(Format("{0}/{1}", stars, mostStars));
    _stageStarSlider->SetValue(mostStars > 0 ? static_cast<float>(stars) / mostStars : 0);
    // Stops at the shorter list; slots beyond the missions are left untouched.
    for (size_t i = 0; i < std::min(missions.size(), _stageRewardUIList.size()); ++i) {
        _stageRewardUIList[i]->Initialize(missions[i], static_cast<int>(i));
        _stageRewardUIList[i]->SetReward(stars >= missions[i]->StarCount);
    }
}

void StarAcademy_StageStarUI::PacketResultCallback(PacketHeader, int result) {
    if (Succeeded(result)) SetRewardUI(_stageTableData);
}
