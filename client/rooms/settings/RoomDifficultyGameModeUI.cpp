/*
 * Shows a single mode and reports a click on it, with a second kind of entry that adds the number
 * of keys. Both keep their mode, pass it up to RoomDifficultySettingUI when clicked, and wait for
 * that panel to mark them through SetSelectGameMode.
 */
#include "client/rooms/settings/RoomDifficultyGameModeUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/rooms/settings/RoomDifficultySettingUI.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(RoomDifficultyNotSupportKeyTypeGameModeUI, _difficultyText, _bgImage, _button, OnClickGameMode)
DESCRIBE(RoomDifficultyDefaultGameModeUI, _keyText)

void RoomDifficultyNotSupportKeyTypeGameModeUI::SetGameModeInfo(Gamemode gamemode, const Shared<Sprite>& bgSprite,
                                                                const std::string& difficultyText, bool isSelected) {
    _gamemode = gamemode;
    _bgImage->SetSprite(bgSprite);
    _difficultyText->SetText(difficultyText);
    SetSelectGameMode(isSelected);
}

void RoomDifficultyNotSupportKeyTypeGameModeUI::SetSelectGameMode(bool isSelected) {
    // The chosen mode is the one that cannot be pressed.
    _button->SetInteractable(!isSelected);
}

void RoomDifficultyNotSupportKeyTypeGameModeUI::OnClickGameMode() {
    GetComponentInParent<RoomDifficultySettingUI>()->SetSelectGameMode(_gamemode);
}

void RoomDifficultyDefaultGameModeUI::SetGameModeInfo(Gamemode gamemode, const Shared<Sprite>& bgSprite,
                                                      KeyNoteType keys, Color keyColor,
                                                      const std::string& difficultyText, bool isSelected) {
    // The base fills in the shared parts. Its name must be spelled out, since the method here
    // hides it.
    RoomDifficultyNotSupportKeyTypeGameModeUI::SetGameModeInfo(gamemode, bgSprite, difficultyText, isSelected);
    // The number in the text is the numeric value of the enum, so the values of KeyNoteType matter
    // for what is read here.
    _keyText->SetText(LanguageUtility::GetDescriptionFormat("room_mode_keys", static_cast<int>(keys)));
    _keyText->SetColor(keyColor);
}
