/*
 * Declares the entry for a group of modes, which is filled by its panel and known to it by index.
 * The panel compares CurrentGameModeGroupIndex with the chosen index to decide which entry is
 * marked.
 */
#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Asset.h"

class Button;
class Image;
class Sprite;
class TextLabel;

// A group of modes to choose.
class RoomDifficultyGameModeGroupUI : public CommonBehaviour {
    COMPONENT(RoomDifficultyGameModeGroupUI, CommonBehaviour)
public:
    void SetGameModeGroupInfo(int groupIndex, const std::string& gameModeGroupDescriptionText,
                              const Shared<Sprite>& gameModeGroupSprite, bool isSelected);
    void SetSelected(bool isSelected);
    int CurrentGameModeGroupIndex() const { return _gameModeGroupIndex; }

private:
    void OnClickGameModeGroupUI();

    Ref<TextLabel> _gameModeGroupDescriptionText;
    Ref<Image> _gameModeGroupImage;
    Ref<Button> _button;
    // Position in the category's GameGroupList.
    int _gameModeGroupIndex = 0;
};
