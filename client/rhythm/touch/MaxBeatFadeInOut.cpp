#include "client/rhythm/touch/MaxBeatFadeInOut.h"

#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"

DESCRIBE(MaxBeatFadeInOut, _fadeImage, _fadeInValue, _fadeDurationTime)

void MaxBeatFadeInOut::Wake() {
    CommonBehaviour::Wake();
    _fadeImage->SetAlpha(0);
}

void MaxBeatFadeInOut::FadeIn() { SetFadeInOut(_fadeInValue); }
void MaxBeatFadeInOut::FadeOut() { SetFadeInOut(0); }

// From what it shows: when one fade follows another soon, nothing jumps.
void MaxBeatFadeInOut::SetFadeInOut(float alpha) {
    _fading.Cancel();
    _fading = Tween::Fade(*_fadeImage, alpha, _fadeDurationTime);
}
