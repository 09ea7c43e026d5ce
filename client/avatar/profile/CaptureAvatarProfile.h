#pragma once

#include "client/avatar/AvatarManager.h"
#include "client/base/CommonBehaviour.h"
#include "engine/task/Task.h"

class Camera;
class Texture;

// Takes a picture of the player's avatar for his profile, dressed as he is now:
//
//     CaptureAvatarProfile::Instance()->DoCaptureAvatarProfile({this, &ProfileChange_Character::OnCaptured});
//
// There is one at a time, for one picture.
class CaptureAvatarProfile : public CommonBehaviour {
    COMPONENT(CaptureAvatarProfile, CommonBehaviour)
public:
    static constexpr int PictureSize = 128; // pixels, each way
    using Done = Action<void(bool isSuccess, Shared<Texture> texture)>;

    static Ref<CaptureAvatarProfile> Instance(); // made when it is asked for
    void DoCaptureAvatarProfile(Done callback);

protected:
    void OnDestroyed() override;

private:
    Task<> Capture(Done callback);
    void PlaceAvatar();
    Shared<Texture> TakePicture() const;

    Ref<Camera> _renderCamera;
    Ref<Transform> _avatarParent;
    float _maleAvatarYPos = 0, _maleAvatarScale = 1, _femaleAvatarYPos = 0, _femaleAvatarScale = 1;
    AvatarManager::Loan _avatar;
};
