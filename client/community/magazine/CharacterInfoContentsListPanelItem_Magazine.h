/*
 * Decides from TopMagazineType alone whether the item is active in a user's profile: None turns it
 * off, and any other value turns it on.
 */
#pragma once

#include "client/player/profile/CharacterInfoContentsListPanelItem_Base.h"

// Tells that the user is in today's magazine.
class CharacterInfoContentsListPanelItem_Magazine : public CharacterInfoContentsListPanelItem_Base {
    COMPONENT(CharacterInfoContentsListPanelItem_Magazine, CharacterInfoContentsListPanelItem_Base)
public:
    bool CheckActiveItem(const Messages::GetTargetUserDataRes& user) override {
        return user.TopMagazineType != MagazineType::None;
    }
};
