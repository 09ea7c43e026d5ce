/*
 * Runs the screen where a stage is looked at and begun. Open loads the list and selects the first
 * stage; SelectStage stores the index that ShowDressCode, ShowRewards and the begin click then
 * read. Beginning a stage sends a request first, and only its success updates the stage info,
 * opens the stage screen and closes this one.
 */
#include "client/stages/story/academy/select/StarAcademy_SelectStageUI.h"

#include "client/data/CSVDataManager.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/stages/story/academy/StarAcademyNetData.h"
#include "client/stages/story/academy/StarAcademyUtility.h"
#include "client/stages/story/academy/map/StarAcademy_StageUI.h"
#include "client/stages/story/academy/map/StarAcademy_StageUI_AllClear.h"
#include "client/stages/story/academy/select/StarAcademy_StageScrollController.h"
#include "client/stages/story/session/PveWaitingPacket.h"

DESCRIBE(StarAcademy_SelectStageUI::RewardUI, StarCount, RewardSlot)
DESCRIBE(StarAcademy_SelectStageUI, _canvasBg, _stageUI, _stageScrollController, _stageNameText, _stageDescText,
         _dressCodeSlots, _dressCodeSetBuffText, _rewardUIs, _selectButtonObject, _lockMissionObject,
         _lockMissionNameText, OnClickSelectCompleteStage)

using namespace StarAcademyUtility;

void StarAcademy_SelectStageUI::Open() {
    constexpr int FirstStage = 1;
    GetObject().SetActive(true);
    _canvasBg->SetActive(true);
    // The list is loaded before the selection, so that there are entries for SelectStage to mark.
    _stageScrollController->LoadStages();
    SelectStage(FirstStage);
}

void StarAcademy_SelectStageUI::Close() { GetObject().SetActive(false); }

void StarAcademy_SelectStageUI::SelectStage(int selectStageIndex) {
    StageRow stage = GetStageTable(selectStageIndex);
    // An unknown index leaves the former selection and its display as they are.
    if (!stage) return;
    // Has to be set before ShowDressCode and ShowRewards, which take the stage from this field and
    // not from an argument.
    _currSelectStageIndex = selectStageIndex;
    _stageScrollController->SelectContent({stage});
    _stageNameText->SetText(stage->StageName());
    _stageDescText->SetText(stage->StageDesc());
    ShowDressCode();
    ShowRewards();
    const bool isOpen = IsStageCondition(*stage);
    _selectButtonObject->SetActive(isOpen);
    _lockMissionObject->SetActive(!isOpen);
    _lockMissionNameText->SetText(GetStageConditionDesc(stage->ConditionType, stage->ConditionValueArray));
}

void StarAcademy_SelectStageUI::ShowDressCode() {
    StageRow stage = GetStageTable(_currSelectStageIndex);
    const auto costumes = GetDressCodeList(stage->DressCodeId, NetDataManager::PlayerData().Gender);
    // The slots serve one stage after another, so those without a costume are switched off: with 5
    // slots and 3 costumes the last two go. Costumes beyond the slots are not shown.
    for (size_t i = 0; i < _dressCodeSlots.size(); ++i) {
        _dressCodeSlots[i]->GetObject().SetActive(i < costumes.size());
        if (i < costumes.size())
            _dressCodeSlots[i]->SetItemData(
                ObtainTableUtility::GetObtainItemTableData(ObtainType::Costume, costumes[i]->CostumeIndex),
                /*useOptionIconBtn=*/true);
    }
    _dressCodeSetBuffText->SetText(GetDressCodeBuffDescription(*stage));
}

void StarAcademy_SelectStageUI::ShowRewards() {
    const auto missions = GetStarMissionList(_currSelectStageIndex);
    for (size_t i = 0; i < std::min(missions.size(), _rewardUIs.size()); ++i) {
        _rewardUIs[i].StarCount->SetText(std::to_string(missions[i]->StarCount));
        // A mission may list several rewards, but there is one slot for it, which shows the first.
        if (auto rewards = missions[i]->RewardInfoList(); !rewards.empty())
            _rewardUIs[i].RewardSlot->SetItemData(ObtainItemInfo(rewards.front()));
    }
}

void StarAcademy_SelectStageUI::OnClickSelectCompleteStage() {
    // A second click during the request would begin the stage twice, so it is ignored until the
    // task ends.
    if (!_selecting.IsRunning()) _selecting = StartTask(SelectCompleteStage());
}

Task<> StarAcademy_SelectStageUI::SelectCompleteStage() {
    // Kept before the first wait, because the player can select another stage meanwhile; the steps
    // below must concern the stage that was requested.
    const int stageIndex = _currSelectStageIndex;
    auto& waiting = PacketManager::GetPacketProc<PveWaitingPacket>();
    if (!co_await waiting.RequestPrepareStartStarAcademyStage(stageIndex).Succeeds()) co_return;
    StarAcademy_StageInfo& stage = NetDataManager::StarAcademyNetData().StageInfo;
    if (stage.NextResetStageTime() <= NetDataManager::ServerTime()) // the stages were shown before midnight
        co_await waiting.RequestEnterStarAcademy().Succeeds();
    stage.SetLastRoundIndex(stageIndex);
    // Beginning the stage anew lets its celebration play once more, so the mark is removed before
    // the stage screen opens.
    StarAcademy_StageUI_AllClear::Forget(stageIndex);
    _stageUI->Open(stageIndex);
    Close();
}
