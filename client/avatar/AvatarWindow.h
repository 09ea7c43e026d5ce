#pragma once

#include "client/avatar/AvatarManager.h"
#include "client/avatar/EquipAvatarInfo.h"

class AvatarController;

// A living avatar in a screen of the 2D interface:
//
//     <Rect name="Dancer" style="avatar-window" anchor="tall left" size="420 0"/>     // Ref<AvatarWindow> _dancer
//
//     _dancer->Show(player.EquipAvatar);            // dressed like that, at once
//     _dancer->Avatar()->EquipCostume(costume);     // and whatever else an avatar can do
//
// The avatar stands on the lower edge and is as large as the rectangle is high. A finger turns it. It is drawn right
// after the canvas around it: what shall lie over it is a canvas of its own with a higher order. While the window is
// disabled the avatar belongs to its pool; enabled again, the window shows the same as before.
class AvatarWindow : public CommonBehaviour {
    COMPONENT(AvatarWindow, CommonBehaviour)
public:
    void Show(const EquipAvatarInfo& outfit); // of its gender; an avatar of the other one takes its place
    void Show(GenderType gender) { Show(EquipAvatarInfo(gender)); }
    void Hide(); // nobody

    // None while the window is empty or disabled. Ask each time: it is another one after a pause.
    Ref<AvatarController> Avatar() const { return _avatar.Value(); }

protected:
    void OnEnabled() override;
    void OnDisabled() override;
    void LateUpdate() override;

private:
    void Dress();
    void GiveBack();
    void ClearStand();
    void Follow();

    Ref<RectTransform> _stand; // has metres for units
    Ref<Transform> _place;     // on it; turns with the finger
    float _metres = 1.75f;     // that fit in above the stand
    bool _changesIdle = true;

    struct Layers {
        int object = 0, sorting = 0, order = 0;
        friend bool operator==(const Layers&, const Layers&) = default;
    };

    std::optional<EquipAvatarInfo> _outfit; // for the next avatar
    AvatarManager::Loan _avatar;
    std::optional<Layers> _layers; // that the avatar has
};
