/*
 * Runs one endless task while the component is enabled, which waits a random time, shuts the eyes
 * for a moment and begins again. Wake() has to gather the renderer, animator and textures first,
 * since UpdateType() chooses the way to blink from what was found. OnEnabled() starts the task for
 * that way; OnDisabled() stops it.
 */
#include "client/avatar/AvatarFaceAutoBlink.h"

#include "engine/animation/Animator.h"
#include "engine/core/Random.h"
#include "engine/figure/SkinnedMeshRenderer.h"

DESCRIBE(AvatarFaceAutoBlink, _idleMainTexture, _blinkMainTexture, _faceAnimator, _faceSkinnedMeshRenderer,
         _startDelayMin, _startDelayMax, _animatorFaceAnimTime, _textureBlinkTime)

void AvatarFaceAutoBlink::Wake() {
    CommonBehaviour::Wake();
    // A reference or texture that is already set stays; only gaps are filled from the object.
    if (!_faceAnimator) _faceAnimator = GetComponent<Animator>();
    if (!_faceSkinnedMeshRenderer) _faceSkinnedMeshRenderer = GetComponentInChildren<SkinnedMeshRenderer>();
    Shared<Material> face = _faceSkinnedMeshRenderer ? _faceSkinnedMeshRenderer->SharedMaterial() : nullptr;
    if (face && !_idleMainTexture) _idleMainTexture = face->GetTexture("_EyeTex");
    if (face && !_blinkMainTexture) _blinkMainTexture = face->GetTexture("blink");
    // SetFaceTexture() overwrites "joy" during a blink, so its open eyes are kept here to be put
    // back.
    if (face) _joyTexture = face->GetTexture("joy");
}

AvatarFaceAutoBlink::BlinkUpdateType AvatarFaceAutoBlink::UpdateType() const {
    // Without a renderer there is no blinking at all, even with an animator. With both, the
    // animator wins over the textures.
    if (!_faceSkinnedMeshRenderer) return BlinkUpdateType::None;
    if (_faceAnimator) return BlinkUpdateType::Animator;
    return _idleMainTexture && _blinkMainTexture ? BlinkUpdateType::Texture : BlinkUpdateType::None;
}

void AvatarFaceAutoBlink::OnEnabled() {
    CommonBehaviour::OnEnabled();
    if (UpdateType() == BlinkUpdateType::Animator) {
        _faceAnimator->SetEnabled(true);
        _faceAnimator->Play("Idle");
        _autoBlinkCor = StartTask(BlinkByAnimator());
    } else if (UpdateType() == BlinkUpdateType::Texture) {
        _autoBlinkCor = StartTask(BlinkByTexture());
    }
}

void AvatarFaceAutoBlink::OnDisabled() {
    CommonBehaviour::OnDisabled();
    // The task may be stopped within a blink, so the open eyes are set after it.
    _autoBlinkCor.Stop();
    if (UpdateType() == BlinkUpdateType::Texture) SetFaceTexture(_idleMainTexture); // who stands still looks at us
    if (_faceAnimator) _faceAnimator->SetEnabled(false);
}

Wait AvatarFaceAutoBlink::WaitForNextBlink() const {
    return Wait::Seconds(Random::Range(_startDelayMin, _startDelayMax));
}

Task<> AvatarFaceAutoBlink::BlinkByAnimator() {
    while (true) {
        co_await WaitForNextBlink();
        _faceAnimator->Play("Blink");
        // With the defaults, blinks start 3.2 + 0.3333 = 3.5333 to 5.3 + 0.3333 = 5.6333 seconds
        // apart.
        co_await Wait::Seconds(_animatorFaceAnimTime);
    }
}

Task<> AvatarFaceAutoBlink::BlinkByTexture() {
    while (true) {
        SetFaceTexture(_idleMainTexture);
        co_await WaitForNextBlink();
        SetFaceTexture(_blinkMainTexture);
        co_await Wait::Seconds(_textureBlinkTime);
    }
}

// Clips say which mood the face is in, mostly a calm or a joyful one. In any other there is no blinking.
void AvatarFaceAutoBlink::SetFaceTexture(const Shared<Texture>& texture) {
    Material& face = _faceSkinnedMeshRenderer->GetMaterial();
    for (const char* eyes : {"_EyeTex", "calm"}) face.SetTexture(eyes, texture);
    face.SetTexture("joy", texture == _idleMainTexture ? _joyTexture : texture);
}
