/*
 * Declares the two kinds of entry for a mode. The one with keys builds on the one without and
 * inherits its mode, its click and its marking, so the panel handles both alike once they are
 * filled.
 */
#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Asset.h"
#include "engine/core/Vector.h"
#include "protocol/Enums.h"

class Button;
class Image;
class Sprite;
class TextLabel;

// A mode to choose that is played without arrow keys.
class RoomDifficultyNotSupportKeyTypeGameModeUI : public CommonBehaviour {
    COMPONENT(RoomDifficultyNotSupportKeyTypeGameModeUI, CommonBehaviour)
public:
    void SetGameModeInfo(Gamemode gamemode, const Shared<Sprite>& bgSprite, const std::string& difficultyText,
                         bool isSelected);
    void SetSelectGameMode(bool isSelected);
    Gamemode CurrentGameMode() const { return _gamemode; }

private:
    void OnClickGameMode();

    Ref<TextLabel> _difficultyText;
    Ref<Image> _bgImage;
    Ref<Button> _button;
    Gamemode _gamemode{};
};

// One with arrow keys.
class RoomDifficultyDefaultGameModeUI : public RoomDifficultyNotSupportKeyTypeGameModeUI {
    COMPONENT(RoomDifficultyDefaultGameModeUI, RoomDifficultyNotSupportKeyTypeGameModeUI)
public:
    // Hides the base's method of the same name and does not override it: which of them runs
    // depends on the type through which it is called.
    void SetGameModeInfo(Gamemode gamemode, const Shared<Sprite>& bgSprite, KeyNoteType keys, Color keyColor,
                         const std::string& difficultyText, bool isSelected);

private:
    Ref<TextLabel> _keyText;
};
