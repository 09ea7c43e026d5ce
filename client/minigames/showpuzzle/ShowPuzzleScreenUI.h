#pragma once

#include "client/avatar/AvatarManager.h"

class Camera;
class RawImage;
class Transform;

// The picture that goes out: the player's avatar, filmed by a camera of its own.
class ShowPuzzleScreenUI : public CommonBehaviour {
    COMPONENT(ShowPuzzleScreenUI, CommonBehaviour)
public:
    void ShowPlayer();
    void SetPlay(bool isPlay);

protected:
    void Start() override;
    void OnDestroyed() override;

private:
    Task<> SetRenderTexture();

    Ref<RawImage> _renderImg;
    Ref<Camera> _renderTextureTargetCamera;
    Ref<Transform> _avatarparent;
    AvatarManager::Loan _avatarPool;
};
