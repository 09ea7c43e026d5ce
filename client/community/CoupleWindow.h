#pragma once

#include "client/avatar/EquipAvatarInfo.h"
#include "client/base/CommonBehaviour.h"

class AvatarController;
class AvatarCoupleObjectController;
class AvatarWindow;
struct Couple_PoseMotionCSVData;
namespace Messages {
struct UserCoupleInfo;
}

// Both partners of a couple, side by side or in a pose:
//
//     <Rect name="Couple" style="couple-window" anchor="tall" size="560 0"/>     // Ref<CoupleWindow> _couple
//
//     _couple->Show(CoupleWindow::OutfitOf(male), CoupleWindow::OutfitOf(female));
//     _couple->SetCoupleMotion(pose->Index); // a couple costume; with 0 they pass the time together
class CoupleWindow : public CommonBehaviour {
    COMPONENT(CoupleWindow, CommonBehaviour)
public:
    void Show(const EquipAvatarInfo& male, const EquipAvatarInfo& female);
    static EquipAvatarInfo OutfitOf(const Messages::UserCoupleInfo& member); // the partner as the servers last told
    void Hide();
    void SetCoupleMotion(int64_t coupleCostumeIndex);

    Ref<AvatarController> Male() const; // none while the window is empty or disabled, like the next one
    Ref<AvatarController> Female() const;

protected:
    void OnEnabled() override;

private:
    Task<> PoseAgain();
    void Pose();
    void PutObject(const Couple_PoseMotionCSVData& pose);
    void ClearCoupleObject();

    Ref<AvatarWindow> _male, _female;
    Ref<SceneObject> _place; // on which both stand
    Ref<AvatarCoupleObjectController> _coupleObjectController;
    std::optional<int64_t> _pose; // none while nobody is shown
};
