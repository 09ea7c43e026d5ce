#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/tween/TweenHandle.h"

class Image;

// Darkens the stage while notes fly over it.
class MaxBeatFadeInOut : public CommonBehaviour {
    COMPONENT(MaxBeatFadeInOut, CommonBehaviour)
public:
    void FadeIn();
    void FadeOut();

protected:
    void Wake() override;

private:
    void SetFadeInOut(float alpha);

    Ref<Image> _fadeImage;
    float _fadeInValue = 0.5f; // how dark it becomes
    float _fadeDurationTime = 2;
    TweenHandle _fading;
};
