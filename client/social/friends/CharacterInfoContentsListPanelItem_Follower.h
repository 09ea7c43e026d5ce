/*
 * Declares a panel item that overrides SetData to show the follower count of _curUserInfo as an
 * icon and a text.
 */
#pragma once

#include "client/player/profile/CharacterInfoContentsListPanelItem_Base.h"

class Image;
class TextLabel;

// How many follow the user.
class CharacterInfoContentsListPanelItem_Follower : public CharacterInfoContentsListPanelItem_Base {
    COMPONENT(CharacterInfoContentsListPanelItem_Follower, CharacterInfoContentsListPanelItem_Base)
protected:
    void SetData() override;

private:
    Ref<Image> _followerGradeImage;
    Ref<TextLabel> _followerCountText;
};
