/*
 * Shows the avatars of a couple and puts them into a shared pose. Show fills both windows,
 * SetCoupleMotion stores the index of the pose, and Pose applies it: it clears the old object,
 * puts up a new one if there is any and gives both avatars their motion. While an object stands,
 * the avatars hang below it, so it has to be removed through ClearCoupleObject, which first brings
 * them back to _place.
 */
#include "client/community/CoupleWindow.h"

#include "client/avatar/AvatarController.h"
#include "client/avatar/AvatarWindow.h"
#include "client/base/CommonUtility.h"
#include "client/community/AvatarCoupleObjectController.h"
#include "client/community/CoupleStoreUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "engine/core/Random.h"
#include "engine/render/Renderer.h"
#include "engine/scene/ObjectTemplate.h"
#include "engine/ui/Canvas.h"

DESCRIBE(CoupleWindow, _male, _female, _place)

Ref<AvatarController> CoupleWindow::Male() const { return _male->Avatar(); }
Ref<AvatarController> CoupleWindow::Female() const { return _female->Avatar(); }

void CoupleWindow::Show(const EquipAvatarInfo& male, const EquipAvatarInfo& female) {
    _male->Show(male);
    _female->Show(female);
    // Only for a window without a pose, so new outfits don't undo one already chosen. A stored 0
    // counts as a pose here.
    if (!_pose) SetCoupleMotion(0);
}

EquipAvatarInfo CoupleWindow::OutfitOf(const Messages::UserCoupleInfo& member) {
    const PlayerInfo& player = NetDataManager::PlayerData();
    // The player's own outfit comes from the data held by the game; the one in the message serves
    // for anybody else.
    if (member.UserInfo.UserSeq == player.UserSeq) return player.EquipAvatar;
    EquipAvatarInfo outfit(member.UserInfo.AvatarGender);
    outfit.SetEquipAvatarInfo(member.CurrentAvatarInfo);
    return outfit;
}

void CoupleWindow::Hide() {
    // Must come before the windows are hidden, while both avatars can still be reached and taken
    // off the object.
    ClearCoupleObject();
    _male->Hide();
    _female->Hide();
    _pose.reset();
}

void CoupleWindow::SetCoupleMotion(int64_t coupleCostumeIndex) {
    _pose = coupleCostumeIndex;
    Pose();
}

// After a pause others stand there, who know of no pose.
void CoupleWindow::OnEnabled() {
    CommonBehaviour::OnEnabled();
    if (_pose) StartTask(PoseAgain());
}

Task<> CoupleWindow::PoseAgain() {
    co_await Wait::NextFrame();
    // Hide may have run during the wait and emptied _pose, which Pose reads without asking.
    if (_pose) Pose();
}

void CoupleWindow::Pose() {
    ClearCoupleObject();
    // _pose keeps its value, so a later Pose can still apply it once both avatars are there.
    if (!Male() || !Female()) return;
    TableRow<Couple_PoseMotionCSVData> pose;
    // The default pose and an index without a pose of its own leave `pose` null. Both avatars then
    // get false and an empty motion, and no object is put up.
    if (*_pose != CoupleStoreUtility::DEFAULT_COUPLECOSTUME_POSEMOTION)
        pose = CoupleStoreUtility::GetCouplePoseMotionTableData(*_pose);
    if (pose) PutObject(*pose);
    // Drawn once and handed to both, so that the partners work from the same number.
    const int seed = Random::Range(std::numeric_limits<int>::min(), std::numeric_limits<int>::max());
    Male()->SetCoupleMotion(seed, bool(pose), /*isMale=*/true, pose ? pose->Couple_Motion_M : "");
    Female()->SetCoupleMotion(seed, bool(pose), /*isMale=*/false, pose ? pose->Couple_Motion_F : "");
}

void CoupleWindow::PutObject(const Couple_PoseMotionCSVData& pose) {
    Shared<ObjectTemplate> object = CoupleStoreUtility::GetAvatarCoupleObject(pose);
    if (!object) return;
    SceneObject& copy = Instantiate(*object, &*_place);
    _coupleObjectController = copy.GetComponent<AvatarCoupleObjectController>();
    // Without the controller the partners' places are unknown, and ClearCoupleObject couldn't find
    // the copy again to remove it.
    if (!_coupleObjectController) return DestroyNow(copy);
    // Layer and sorting are set before the avatars are attached, so they reach only the object's
    // own parts.
    CommonUtility::SetLayer(copy, _place->Layer(), /*child=*/true);
    if (Ref<Canvas> canvas = Canvas::Of(GetObject()))
        for (const Ref<Renderer>& part : copy.GetComponentsInChildren<Renderer>(/*withInactive=*/true)) {
            part->SetSortingLayerId(canvas->SortingLayerId());
            part->SetSortingOrder(canvas->SortingOrder());
        }
    // Without keepWorld the avatar keeps its local placement and so moves along to the new parent.
    Male()->GetObject().SetParent(&_coupleObjectController->MaleTransform()->GetObject(), /*keepWorld=*/false);
    Female()->GetObject().SetParent(&_coupleObjectController->FemaleTransform()->GetObject(), /*keepWorld=*/false);
}

void CoupleWindow::ClearCoupleObject() {
    if (!_coupleObjectController) return;
    // The avatars have to leave the object first, or they would be destroyed along with it.
    for (const Ref<AvatarController>& avatar : {Male(), Female()})
        if (avatar) avatar->GetObject().SetParent(&*_place, /*keepWorld=*/false);
    Destroy(&_coupleObjectController->GetObject());
    _coupleObjectController = nullptr;
}
