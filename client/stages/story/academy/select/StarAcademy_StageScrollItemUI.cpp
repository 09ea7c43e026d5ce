/*
 * Shows one stage in the scroll list, with its lock state and a mark when selected. A click goes
 * up to the stage screen, whose SelectStage hands the chosen row to the list controller.
 */
#include "client/stages/story/academy/select/StarAcademy_StageScrollItemUI.h"

#include "client/stages/story/academy/select/StarAcademy_SelectStageUI.h"

DESCRIBE(StarAcademy_StageScrollItemUI, _stageImage, _lockObject, _selectionObject, _lockClearNameText, _stageNameText,
         OnClickSelection)

using namespace StarAcademyUtility;

void StarAcademy_StageScrollItemUI::UpdateContent(const StageRow& stage) {
    _currStageInfo = stage;
    _stageImage->SetSprite(GetStageThumbSprite(stage->Index));
    _stageNameText->SetText(stage->StageName());
    _lockObject->SetActive(!IsStageCondition(*stage));
    _lockClearNameText->SetText(GetStageConditionDesc(stage->ConditionType, stage->ConditionValueArray));
}

void StarAcademy_StageScrollItemUI::SelectContent(const StageRow& selected) {
    // The chosen row may be that of another entry; then the comparison fails and this one drops
    // its mark.
    _selectionObject->SetActive(selected == _currStageInfo);
}

void StarAcademy_StageScrollItemUI::OnClickSelection() {
    GetComponentInParent<StarAcademy_SelectStageUI>()->SelectStage(_currStageInfo->Index);
}
