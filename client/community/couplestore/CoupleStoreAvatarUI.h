#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/community/CoupleStoreUtility.h"
#include "client/community/EquipCoupleAvatarInfo.h"

class CoupleNameTag;
class CoupleStoreAvatarWindowSlotUI;
class CoupleWindow;
class Image;
class TextLabel;

// The couple, trying things on: before its wallpaper, below the name tag of its ring, in its pose. The outfit is a
// copy: nothing of it is worn before the servers agree.
class CoupleStoreAvatarUI : public CommonBehaviour {
    COMPONENT(CoupleStoreAvatarUI, CommonBehaviour)
public:
    void Initialize(); // with what the couple wears
    void ClearAvatar();
    void ResetCostume(); // back to that
    void UpdateSlots();  // after its belongings have changed

    const EquipCoupleAvatarInfo& TriedOutfit() const { return _equipCoupleAvatarInfo; }
    // Puts it on or takes it off; gives whether it is on now.
    bool ToggleCostume(const CoupleStoreUtility::CostumeRow& costume);

private:
    void ShowKind(CoupleCostumeSlotType kind);
    void SetCoupleWallpaper(int64_t wallpaper);

    Ref<CoupleWindow> _couple;
    std::vector<Ref<CoupleStoreAvatarWindowSlotUI>> _slots;
    Ref<CoupleNameTag> _nameTag;
    Ref<TextLabel> _coupleNameText;
    Ref<Image> _wallpaperImage;
    EquipCoupleAvatarInfo _equipCoupleAvatarInfo;
};
