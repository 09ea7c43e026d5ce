#pragma once

#include "client/stages/story/episode/LordOfStarSupportData.h"
#include "client/ui/lists/TableViewCell.h"

class Image;
class TextLabel;
class UserProfileUI;

// Somebody who can dance in the player's team. A touch takes him in, or sends him away.
class LordOfStarSupportScrollItem : public TableViewCell<LordOfStarSupportData> {
    COMPONENT(LordOfStarSupportScrollItem, TableViewCell<LordOfStarSupportData>)
public:
    void UpdateContent(const LordOfStarSupportData& supporter) override;

private:
    void ShowFriend();
    void ShowNpc();
    void UpdateSelect();
    void OnClickSelectSupporter();

    Ref<UserProfileUI> _userProfileUI;
    Ref<TextLabel> _nickNameText, _supportTypeText;
    Ref<Image> _gradeImage, _bgImage;
    Ref<SceneObject> _selectObject;

    LordOfStarSupportData _currentData;
};
