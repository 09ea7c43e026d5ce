#pragma once

#include "client/avatar/EquipAvatarInfo.h"
#include "client/base/CommonBehaviour.h"
#include "engine/tween/TweenHandle.h"

class AvatarController;
class AvatarWindow;
class AvatarWindowSlotGroup;

// The avatar that the player is dressing, with the windows that show what it wears. It keeps both in step with the
// outfit, which is a copy: nothing of it is worn before the servers agree.
class OutfitAvatarUI : public CommonBehaviour {
    COMPONENT(OutfitAvatarUI, CommonBehaviour)
public:
    void Open(const EquipAvatarInfo& outfit);
    void Close();

    const EquipAvatarInfo& MyAvatarEquipInfo() const { return _myAvatarInfo; }
    void SetMyAvatarEquipInfo(const EquipAvatarInfo& outfit);
    bool ContainsCostume(int64_t costumeIndex) const { return _myAvatarInfo.ContainsCostume(costumeIndex); }
    AvatarController& Avatar() const;
    AvatarWindowSlotGroup& Slots() const { return *_slotGroupUI; }

    void EquipCostume(int64_t costumeIndex); // with the decoration that is on the player's own one
    void RemoveCostume(int64_t costumeIndex);
    void RemoveAllCostume();
    void RefreshUI();           // after decorations or belongings have changed
    void StepBack(bool isBack); // so that there is room over its head for an emoticon, which goes when it steps forward

private:
    Ref<AvatarWindow> _avatarWindow;
    Ref<AvatarWindowSlotGroup> _slotGroupUI;
    EquipAvatarInfo _myAvatarInfo;
    std::optional<float> _top; // of the window, while it stands in front
    TweenHandle _stepping;
};
