#pragma once

#include "client/avatar/wardrobe/OutfitAvatarUI.h"

// Who tries things on in the costume mall: the player's own avatar or, in its place, one of the other gender, dressed
// like the player's partner. Each keeps its outfit while the other one is shown. What the own one wears is seen in the
// windows beside it.
class ShoppingMallStoreAvatarUI : public OutfitAvatarUI {
    COMPONENT(ShoppingMallStoreAvatarUI, OutfitAvatarUI)
public:
    void Initialize();
    void SetAvatar(bool my);
    const EquipAvatarInfo& GetAvatarEquipInfo() const { return MyAvatarEquipInfo(); } // of the one that is shown
    const EquipAvatarInfo& PlayersOutfit() const { return _isMyAvatar ? MyAvatarEquipInfo() : _hiddenOutfit; }
    void SetPlayersOutfit(EquipAvatarInfo outfit); // but for the motion: the one that he tries stays

    void OnSelectCostumeItem(const CostumeCSVData& costume); // puts it on or takes it off
    void ResetParts();                                       // both as they came

private:
    static EquipAvatarInfo OtherOutfit();

    EquipAvatarInfo _hiddenOutfit;
    bool _isMyAvatar = true;
};
