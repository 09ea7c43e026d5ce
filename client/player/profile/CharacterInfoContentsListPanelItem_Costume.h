#pragma once

#include "client/player/profile/CharacterInfoContentsListPanelItem_Base.h"

class CharacterInfoCostumeSlotUI;

// What the user wears, slot by slot; the player can buy the same.
class CharacterInfoContentsListPanelItem_Costume : public CharacterInfoContentsListPanelItem_Base {
    COMPONENT(CharacterInfoContentsListPanelItem_Costume, CharacterInfoContentsListPanelItem_Base)
protected:
    void SetData() override;
    void OnSearchMore() override;

private:
    std::vector<Ref<CharacterInfoCostumeSlotUI>> _slotList;
};
