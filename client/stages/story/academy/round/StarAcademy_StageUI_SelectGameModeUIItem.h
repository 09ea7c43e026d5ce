/*
 * A selectable entry for one round. The parent compares CurrTableData with the chosen row to
 * decide which entry is marked.
 */
#pragma once

#include "client/stages/story/academy/StarAcademyUtility.h"

class Image;
class TextLabel;

// One of the dances that an event offers.
class StarAcademy_StageUI_SelectGameModeUIItem : public CommonBehaviour {
    COMPONENT(StarAcademy_StageUI_SelectGameModeUIItem, CommonBehaviour)
public:
    void SetData(const StarAcademyUtility::RoundRow& roundTableData);
    void SelectGameModeUI(bool isSelect);
    const StarAcademyUtility::RoundRow& CurrTableData() const { return _currTableData; }

private:
    void OnClickGameMode();

    Ref<Image> _gameModeImage;
    Ref<TextLabel> _gameModeNameText, _keyOptionText, _teamOptionText, _bpmOptionText;
    Ref<SceneObject> _selectionObject;

    // Set by SetData and read by the other methods, so an item is of use only after that call.
    StarAcademyUtility::RoundRow _currTableData;
};
