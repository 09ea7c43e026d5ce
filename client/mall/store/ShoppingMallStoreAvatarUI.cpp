/*
 * Swaps two outfits between the avatar that is shown and a hidden store. The shown outfit lives in
 * the base class, the other one in _hiddenOutfit, and _isMyAvatar tells which is whose, so all
 * three must change together.
 */
#include "client/mall/store/ShoppingMallStoreAvatarUI.h"

#include "client/avatar/AvatarController.h"
#include "client/avatar/wardrobe/AvatarWindowSlotGroup.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"

DESCRIBE(ShoppingMallStoreAvatarUI)

using CostumeUtility::CostumeType;

static const PlayerInfo& Player() { return NetDataManager::PlayerData(); }

EquipAvatarInfo ShoppingMallStoreAvatarUI::OtherOutfit() {
    EquipAvatarInfo outfit(Player().Gender == GenderType::F ? GenderType::M : GenderType::F);
    if (const auto& partner = Player().Couple.OtherUserInfo())
        outfit.SetEquipAvatarInfo(partner->CurrentAvatarInfo);
    else
        outfit.SetSkinOf(Player().EquipAvatar);
    return outfit;
}

void ShoppingMallStoreAvatarUI::Initialize() {
    _isMyAvatar = true;
    _hiddenOutfit = OtherOutfit();
    Open(Player().EquipAvatar);
    Avatar().MyMotion();
}

void ShoppingMallStoreAvatarUI::SetAvatar(bool my) {
    // A swap for the avatar already shown would dress it in the other one's outfit.
    if (my == _isMyAvatar) return;
    _isMyAvatar = my;
    // Stores the shown outfit and takes out the hidden one, before Open replaces what is shown.
    const EquipAvatarInfo next = std::exchange(_hiddenOutfit, MyAvatarEquipInfo());
    Open(next);
    Slots().GetObject().SetActive(my);
    Avatar().MyMotion();
}

void ShoppingMallStoreAvatarUI::SetPlayersOutfit(EquipAvatarInfo outfit) {
    // Read before either branch below overwrites the outfit that holds it.
    outfit.EquipMotion = PlayersOutfit().EquipMotion;
    if (_isMyAvatar)
        SetMyAvatarEquipInfo(outfit);
    else
        _hiddenOutfit = outfit;
}

void ShoppingMallStoreAvatarUI::OnSelectCostumeItem(const CostumeCSVData& costume) {
    // A second touch takes it off, and then neither motion nor emoticon is played.
    if (ContainsCostume(costume.Index)) return RemoveCostume(costume.Index);
    EquipCostume(costume.Index);
    if (costume.CostumeType == CostumeType::Motion) Avatar().MyMotion();
    if (costume.CostumeType == CostumeType::Emoticon) Avatar().ShowEmoticon(costume.Index);
}

void ShoppingMallStoreAvatarUI::ResetParts() {
    EquipAvatarInfo mine = Player().EquipAvatar, other = OtherOutfit();
    _hiddenOutfit = _isMyAvatar ? other : mine;
    SetMyAvatarEquipInfo(_isMyAvatar ? mine : other);
}
