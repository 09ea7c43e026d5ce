/*
 * Keeps a pool of avatars for each of two genders and hands them out as loans. Initialize() has to
 * run before the first Take(), as it gives the pools their counts and callbacks. A taken avatar is
 * shown, moved to its parent and then made as new; OnRelease() clears, stops and hides it before
 * it goes back under the root of the pool.
 */
#include "client/avatar/AvatarManager.h"

#include "client/app/screen/CameraManager.h"
#include "client/avatar/AvatarCanvas.h"
#include "client/avatar/AvatarController.h"
#include "client/ui/motion/CommonAnimation.h"
#include "engine/render/Camera.h"
#include "engine/scene/ObjectTemplate.h"

DESCRIBE(AvatarManager, _maleAvatar, _femaleAvatar, _avatarPoolRootObject, _useAvatarRootObject, _avatarCount)

void AvatarManager::Initialize() {
    CreatePool(_maleAvatarPool, _maleAvatar);
    CreatePool(_femaleAvatarPool, _femaleAvatar);
}

void AvatarManager::CreatePool(Pool& pool, const Shared<ObjectTemplate>& avatar) {
    pool.InitializeCreateCount = _avatarCount;
    pool.ExpandCreateCount = 1;
    pool.OnTake = {this, &AvatarManager::OnTake};
    pool.OnRelease = {this, &AvatarManager::OnRelease};
    // The lambda holds its own share of the template, as it can be called long after this function
    // has returned.
    pool.SetOnCreate({this, [this, avatar] { return Create(*avatar); }});
}

Ref<AvatarController> AvatarManager::Create(const ObjectTemplate& avatar) {
    return Instantiate<AvatarController>(avatar, _avatarPoolRootObject.Get());
}

void AvatarManager::OnTake(Ref<AvatarController> avatar) {
    avatar->GetObject().SetParent(_useAvatarRootObject.Get(), /*keepWorld=*/false);
    avatar->Show();
}

void AvatarManager::OnRelease(Ref<AvatarController> avatar) {
    if (!avatar) return; // its screen has destroyed it
    avatar->Clear();
    avatar->AvatarAnimator()->Stop();
    avatar->AvatarAnimator()->InitializeBaseAnimator();
    avatar->Hide();
    avatar->GetObject().SetParent(_avatarPoolRootObject.Get(), /*keepWorld=*/false);
}

AvatarManager::Loan AvatarManager::TakeFromPool(GenderType gender) {
    if (gender == GenderType::M) return _maleAvatarPool.Take();
    if (gender == GenderType::F) return _femaleAvatarPool.Take();
    // Both Take() functions test for this empty loan before they touch the avatar.
    return nullptr;
}

AvatarManager::Loan AvatarManager::Take(GenderType gender, SceneObject* parent, int canvasSortingLayer,
                                        int canvasSortingOrder) {
    Loan avatar = TakeFromPool(gender);
    if (!avatar) return avatar;
    avatar.Value()->SetAvatarParent(parent, canvasSortingLayer, canvasSortingOrder);
    avatar.Value()->Initialized();
    avatar.Value()->AvatarCanvas()->SetTargetCamera(nullptr);
    return avatar;
}

AvatarManager::Loan AvatarManager::Take(GenderType gender) {
    // The other overload sets the target camera to null, so the object camera is set only after it
    // returns. Without a CameraManager the avatar is still lent, with no target.
    Loan avatar = Take(gender, nullptr);
    if (const auto& cameras = CameraManager::Instance(); avatar && cameras)
        avatar.Value()->AvatarCanvas()->SetTargetCamera(&cameras->ObjectCamera()->GetTransform());
    return avatar;
}
