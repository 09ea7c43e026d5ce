#pragma once

#include "client/player/profile/CharacterInfoContentsListPanelItem_Base.h"

class Image;
class TextLabel;

// The user's VIP grade. On the player's own profile it leads to all that belongs to it.
class CharacterInfoContentsListPanelItem_Vip : public CharacterInfoContentsListPanelItem_Base {
    COMPONENT(CharacterInfoContentsListPanelItem_Vip, CharacterInfoContentsListPanelItem_Base)
protected:
    void SetData() override;
    void OnSearchMore() override;

private:
    Ref<Image> _vip_Image;
    Ref<TextLabel> _vipGradeText;
};
