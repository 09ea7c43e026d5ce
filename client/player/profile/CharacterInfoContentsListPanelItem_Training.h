/*
 * Declares a profile panel that passes the training data to its slots. It overrides only SetData,
 * so it shows for every user.
 */
#pragma once

#include "client/player/profile/CharacterInfoContentsListPanelItem_Base.h"

class CharacterInfoTrainingSlotUI;

// How far the user has trained each skill.
class CharacterInfoContentsListPanelItem_Training : public CharacterInfoContentsListPanelItem_Base {
    COMPONENT(CharacterInfoContentsListPanelItem_Training, CharacterInfoContentsListPanelItem_Base)
protected:
    void SetData() override;

private:
    std::vector<Ref<CharacterInfoTrainingSlotUI>> _slotList;
};
