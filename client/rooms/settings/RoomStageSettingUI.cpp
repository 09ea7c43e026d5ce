/*
 * Offers the stages that the table marks for view and keeps the index of the chosen one. The views
 * are made when the page is first shown, so SetData can come before that; EnableUI then marks the
 * stored choice.
 */
#include "client/rooms/settings/RoomStageSettingUI.h"

#include "client/data/CSVDataManager.h"
#include "client/rhythm/stage/StageUtility.h"

DESCRIBE(RoomStageSettingUI, _roomStageUI)

void RoomStageSettingUI::CreateStages() {
    std::vector<TableRow<StageCSVData>> stages;
    for (TableRow<StageCSVData> stage : CSVDataManager::STAGE)
        if (stage->IsView == 1) stages.push_back(stage);
    _stages.SetCount(_roomStageUI, stages.size());
    for (size_t i = 0; i < stages.size(); ++i)
        _stages[i].SetStageData(stages[i]->StageIndex, StageUtility::GetStageCommonTexture(stages[i]->StageIndex),
                                stages[i]->StageName());
}

void RoomStageSettingUI::EnableUI(bool enable) {
    GetObject().SetActive(enable);
    if (!enable) return;
    // Later openings find the views already there and only mark the choice anew.
    if (_stages.begin() == _stages.end()) CreateStages();
    SelectStage(_stageIndex);
}

void RoomStageSettingUI::SelectStage(int stageIndex) {
    _stageIndex = stageIndex;
    for (const auto& stage : _stages) stage->SetSelect(stage->StageIndex() == stageIndex);
}
