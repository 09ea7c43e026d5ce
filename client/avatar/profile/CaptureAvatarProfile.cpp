/*
 * Draws the player's avatar once into a small texture and hands it to a callback. Instance loads
 * the object from its template, PlaceAvatar borrows an avatar and dresses it from the player's
 * data, and Capture draws it at the end of the frame. The object then gives the avatar back and
 * destroys itself, so each picture needs a new call of Instance.
 */
#include "client/avatar/profile/CaptureAvatarProfile.h"

#include "client/avatar/AvatarController.h"
#include "client/avatar/AvatarPartsController.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/storage/packages/ResourceLoad.h"
#include "engine/render/Camera.h"
#include "engine/scene/ObjectTemplate.h"

DESCRIBE(CaptureAvatarProfile, _renderCamera, _avatarParent, _maleAvatarYPos, _maleAvatarScale, _femaleAvatarYPos,
         _femaleAvatarScale)

constexpr int AvatarOrder = 1; // above the background

Ref<CaptureAvatarProfile> CaptureAvatarProfile::Instance() {
    static Ref<CaptureAvatarProfile> instance;
    // Also true after a capture has destroyed the last object. If the template does not load, the
    // result is empty.
    if (!instance)
        if (auto form = ResourceLoad::Load<ObjectTemplate>("Profile/CaptureAvatarProfile"))
            instance = Instantiate<CaptureAvatarProfile>(*form);
    return instance;
}

void CaptureAvatarProfile::DoCaptureAvatarProfile(Done callback) {
    if (!_avatar) PlaceAvatar();
    StartTask(Capture(std::move(callback)));
}

void CaptureAvatarProfile::OnDestroyed() {
    // Gives the avatar back when the object goes before its capture has run.
    _avatar.Release();
    Base::OnDestroyed();
}

void CaptureAvatarProfile::PlaceAvatar() {
    const PlayerInfo& player = NetDataManager::PlayerData();
    const bool isMale = player.Gender == GenderType::M;
    const float scale = isMale ? _maleAvatarScale : _femaleAvatarScale;
    _avatarParent->SetLocalScale({scale, scale, scale});
    _avatarParent->SetLocalPosition({0, isMale ? _maleAvatarYPos : _femaleAvatarYPos, 0});
    _renderCamera->SetTarget(std::make_shared<RenderTexture>(PictureSize, PictureSize));
    if (const auto& manager = AvatarManager::Instance())
        _avatar = manager->Take(player.Gender, &_avatarParent->GetObject(), 0, AvatarOrder);
    // Without an avatar the capture still runs, and reports failure through the callback.
    if (!_avatar) return;
    _avatar.Value()->SetAvatarEquipInfo(player.EquipAvatar);
    _avatar.Value()->PartsController()->ResetAvatarHeight();
    _avatar.Value()->SetIsActiveCostumeDeco(false);
}

Task<> CaptureAvatarProfile::Capture(Done callback) {
    co_await Wait::EndOfFrame();
    Shared<Texture> picture = _avatar ? TakePicture() : nullptr;
    // The avatar hangs under _avatarParent, so it has to be returned before this object is
    // destroyed with its children.
    _avatar.Release();
    Destroy(GetObject());
    callback(picture != nullptr, picture);
}

Shared<Texture> CaptureAvatarProfile::TakePicture() const {
    // The target must hold a finished drawing before its pixels are read in the next line.
    _renderCamera->DrawNow();
    return std::make_shared<Texture>(_renderCamera->Target()->Pixels());
}
