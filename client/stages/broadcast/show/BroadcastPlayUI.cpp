/*
 * Keeps one play flag and passes it on. A click flips the flag, Refresh brings the button picture,
 * the particle systems and the listeners of OnChangePlay into line with it, and Flash lets a sign
 * grow and fade over the picture. Refresh can also be called alone to announce the present state,
 * and then nothing flashes.
 */
#include "client/stages/broadcast/show/BroadcastPlayUI.h"

#include "engine/animation/ParticleSystem.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"

DESCRIBE(BroadcastPlayUI, _isAniPlay, _playImage, _ytPlayImage, _ytPauseImage, _particles, _playAndStopImage,
         _playSprite, _stopSprite, _playAndStopStartAlpha, _playAndStopEndAlpha, _playAndStopStartScale,
         _playAndStopEndScale, _playAndStopAnimationTime, _playAndStopTweenType, OnClickPlayAni)

void BroadcastPlayUI::Wake() {
    Base::Wake();
    _playAndStopImage->GetObject().SetActive(false);
}

void BroadcastPlayUI::Refresh() {
    _playImage->SetSprite(_isAniPlay ? _ytPauseImage : _ytPlayImage);
    for (const Ref<ParticleSystem>& particles : _particles) _isAniPlay ? particles->Play() : particles->Pause();
    OnChangePlay(_isAniPlay);
}

void BroadcastPlayUI::OnClickPlayAni() {
    _isAniPlay = !_isAniPlay;
    Refresh();
    Flash();
}

void BroadcastPlayUI::Flash() {
    // On a quick second click the older fade would otherwise still be running, and its end would
    // hide the sign in the middle of the new flash.
    _scaleTween.Cancel();
    _fadeTween.Cancel();
    _playAndStopImage->SetSprite(_isAniPlay ? _playSprite : _stopSprite);
    _playAndStopImage->GetObject().SetActive(true);
    _scaleTween = Tween::Scale(_playAndStopImage->GetTransform(), {_playAndStopStartScale, _playAndStopEndScale},
                               _playAndStopAnimationTime, {.ease = _playAndStopTweenType});
    auto hide = [this] { _playAndStopImage->GetObject().SetActive(false); };
    _fadeTween = Tween::Fade(*_playAndStopImage, {_playAndStopStartAlpha, _playAndStopEndAlpha},
                             _playAndStopAnimationTime, {.ease = _playAndStopTweenType, .onEnd = {this, hide}});
}
