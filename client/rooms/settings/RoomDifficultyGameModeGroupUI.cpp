/*
 * Shows one group of modes and reports a click on it. The entry decides nothing itself: the click
 * goes up to RoomDifficultySettingUI with the stored index, and that panel then calls SetSelected
 * on its groups.
 */
#include "client/rooms/settings/RoomDifficultyGameModeGroupUI.h"

#include "client/rooms/settings/RoomDifficultySettingUI.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(RoomDifficultyGameModeGroupUI, _gameModeGroupDescriptionText, _gameModeGroupImage, _button,
         OnClickGameModeGroupUI)

void RoomDifficultyGameModeGroupUI::SetGameModeGroupInfo(int groupIndex,
                                                         const std::string& gameModeGroupDescriptionText,
                                                         const Shared<Sprite>& gameModeGroupSprite, bool isSelected) {
    _gameModeGroupIndex = groupIndex;
    _gameModeGroupDescriptionText->SetText(gameModeGroupDescriptionText);
    _gameModeGroupImage->SetSprite(gameModeGroupSprite);
    SetSelected(isSelected);
}

// The chosen group cannot be clicked, which also marks it.
void RoomDifficultyGameModeGroupUI::SetSelected(bool isSelected) { _button->SetInteractable(!isSelected); }

void RoomDifficultyGameModeGroupUI::OnClickGameModeGroupUI() {
    // The entry has to sit below the panel in the scene, as it finds it through its parents.
    GetComponentInParent<RoomDifficultySettingUI>()->SetSelectGameModeGroup(_gameModeGroupIndex);
}
