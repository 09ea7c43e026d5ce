#pragma once

#include "client/base/CommonBehaviour.h"

class Animator;
class SkinnedMeshRenderer;
class Texture;

// Lets the face on its object blink now and then: by the state "Blink" of its own animator, or by closed eyes that the
// face has as a texture. A face without either stays as it is.
class AvatarFaceAutoBlink : public CommonBehaviour {
    COMPONENT(AvatarFaceAutoBlink, CommonBehaviour)
public:
    enum class BlinkUpdateType { None, Animator, Texture };
    BlinkUpdateType UpdateType() const;

protected:
    void Wake() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    Task<> BlinkByAnimator();
    Task<> BlinkByTexture();
    Wait WaitForNextBlink() const;
    void SetFaceTexture(const Shared<Texture>& texture);

    Shared<Texture> _idleMainTexture, _blinkMainTexture; // by default those of the face
    Shared<Texture> _joyTexture;
    Ref<Animator> _faceAnimator;
    Ref<SkinnedMeshRenderer> _faceSkinnedMeshRenderer;
    float _startDelayMin = 3.2f, _startDelayMax = 5.3f; // seconds from one blink to the next
    float _animatorFaceAnimTime = 0.3333f, _textureBlinkTime = 0.125f;
    TaskHandle _autoBlinkCor;
};
