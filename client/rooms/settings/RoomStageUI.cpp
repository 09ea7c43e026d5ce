/*
 * Shows one stage by picture and name; a click goes up to the RoomStageSettingUI, which then calls
 * SetSelect on its views.
 */
#include "client/rooms/settings/RoomStageUI.h"

#include "client/rooms/settings/RoomStageSettingUI.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(RoomStageUI, _stageImage, _stageNameText, _button, OnClickStage)

void RoomStageUI::SetStageData(int stageIndex, const Shared<Sprite>& stageSprite, const std::string& stageName) {
    _stageIndex = stageIndex;
    _stageImage->SetSprite(stageSprite);
    _stageNameText->SetText(stageName);
}

// The selected stage's button can't be pressed again.
void RoomStageUI::SetSelect(bool isSelect) { _button->SetInteractable(!isSelect); }

void RoomStageUI::OnClickStage() { GetComponentInParent<RoomStageSettingUI>()->SelectStage(_stageIndex); }
