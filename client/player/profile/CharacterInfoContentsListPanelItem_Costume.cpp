/*
 * Offers each worn costume to each slot, which takes those that cover its type, and opens the
 * buying popup with the same outfit.
 */
#include "client/player/profile/CharacterInfoContentsListPanelItem_Costume.h"

#include "client/avatar/EquipAvatarInfo.h"
#include "client/mall/buy/PopCostumeBuyCart.h"
#include "client/player/profile/CharacterInfoCostumeSlotUI.h"

DESCRIBE(CharacterInfoContentsListPanelItem_Costume, _slotList)

void CharacterInfoContentsListPanelItem_Costume::SetData() {
    const EquipAvatarInfo outfit(_curUserInfo.AvatarInfo);
    for (const Ref<CharacterInfoCostumeSlotUI>& slot : _slotList) {
        // SetData leaves a slot alone if the costume doesn't fit, so an earlier user's would
        // otherwise stay.
        slot->SetEmpty();
        for (const Shared<EquipCostumeInfo>& worn : outfit.EquipParts) slot->SetData(*worn);
    }
}

void CharacterInfoContentsListPanelItem_Costume::OnSearchMore() {
    PopCostumeBuyCart::CreatePopup()->Open(EquipAvatarInfo(_curUserInfo.AvatarInfo),
                                           PopCostumeBuyCart::SubTabType::EquipCostumeTab);
}
