#pragma once

#include "client/player/profile/CharacterInfoContentsListPanelItem_Base.h"

class TextLabel;

// How many stages the user has cleared on air.
class CharacterInfoContentsListPanelItem_ShowDancer : public CharacterInfoContentsListPanelItem_Base {
    COMPONENT(CharacterInfoContentsListPanelItem_ShowDancer, CharacterInfoContentsListPanelItem_Base)
protected:
    void SetData() override;

private:
    Ref<TextLabel> _showDancerNumText;
};
