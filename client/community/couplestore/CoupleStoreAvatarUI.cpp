/*
 * Dresses the pair in the couple store and lets costumes be tried on. The tried outfit is a copy
 * of the worn one; ToggleCostume changes the copy, and ShowKind then brings the slots and the
 * matching part of the picture into line with it. Initialize has to come first, because it shows
 * the two figures whose pose is set afterwards.
 */
#include "client/community/couplestore/CoupleStoreAvatarUI.h"

#include "client/community/CoupleNameTag.h"
#include "client/community/CoupleWindow.h"
#include "client/community/couplestore/CoupleStoreAvatarWindowSlotUI.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(CoupleStoreAvatarUI, _couple, _slots, _nameTag, _coupleNameText, _wallpaperImage)

static const PlayerInfo& Player() { return NetDataManager::PlayerData(); }

// Who stands in the man's place, and in the woman's.
static EquipAvatarInfo OutfitAt(GenderType place) {
    // The player's own outfit comes from his live data, the other place from what is known of the
    // partner. If that is missing, a plain outfit for the gender fills the place.
    if (Player().Gender == place) return Player().EquipAvatar;
    const auto& partner = Player().Couple.OtherUserInfo();
    return partner ? CoupleWindow::OutfitOf(*partner) : EquipAvatarInfo(place);
}

void CoupleStoreAvatarUI::Initialize() {
    _couple->Show(OutfitAt(GenderType::M), OutfitAt(GenderType::F));
    // Without common couple data the label keeps its text.
    if (const auto& couple = Player().Couple.CommonCoupleInfo()) _coupleNameText->SetText(couple->NickName);
    ResetCostume();
}

void CoupleStoreAvatarUI::ClearAvatar() { _couple->Hide(); }

void CoupleStoreAvatarUI::ResetCostume() {
    // Overwrites whatever was tried on.
    _equipCoupleAvatarInfo = Player().EquipCoupleAvatar;
    // Goes by the kinds that the slots have, so a kind without a slot isn't shown anew here.
    for (const Ref<CoupleStoreAvatarWindowSlotUI>& slot : _slots) ShowKind(slot->SlotType());
}

void CoupleStoreAvatarUI::UpdateSlots() {
    for (const Ref<CoupleStoreAvatarWindowSlotUI>& slot : _slots)
        slot->SetSlotData(_equipCoupleAvatarInfo.GetEquipCostumeInfo(slot->SlotType()));
}

bool CoupleStoreAvatarUI::ToggleCostume(const CoupleStoreUtility::CostumeRow& costume) {
    // Read before the outfit changes, as it picks the direction and is also the answer. The
    // costume must not be empty, since it is dereferenced at once.
    const bool isOn = !_equipCoupleAvatarInfo.ContainsCostume(costume->Index);
    if (isOn)
        _equipCoupleAvatarInfo.EquipCostume(costume->Index);
    else
        _equipCoupleAvatarInfo.RemoveCostume(costume->Index);
    // Must follow the change, because ShowKind reads the outfit again.
    ShowKind(costume->CoupleCostumeSlotType);
    return isOn;
}

void CoupleStoreAvatarUI::ShowKind(CoupleCostumeSlotType kind) {
    UpdateSlots();
    const CoupleStoreUtility::CostumeRow costume = _equipCoupleAvatarInfo.GetEquipCostumeInfo(kind);
    // 0 stands for nothing of this kind. After a ring is taken off, for example, the name tag is
    // shown with 0.
    const int64_t index = costume ? costume->Index : 0;
    if (kind == CoupleCostumeSlotType::Ring) _nameTag->Show(index);
    if (kind == CoupleCostumeSlotType::Wallpaper) SetCoupleWallpaper(index);
    if (kind == CoupleCostumeSlotType::PoseMotion) _couple->SetCoupleMotion(index);
}

void CoupleStoreAvatarUI::SetCoupleWallpaper(int64_t wallpaper) {
    // Taking the wallpaper off gives 0, which becomes the default one, so the old picture doesn't
    // stay behind.
    if (!wallpaper) wallpaper = CoupleStoreUtility::DEFAULT_COUPLECOSTUME_WALLPAPER;
    if (Shared<Sprite> sprite = CoupleStoreUtility::GetCoupleWallpaperSprite(wallpaper))
        _wallpaperImage->SetSprite(sprite);
}
