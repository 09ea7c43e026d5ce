/*
 * Declares the flash as two separate halves, so that work can be done between them.
 */
#pragma once

#include "client/base/DontDestroyOnLoadObject.h"
#include "engine/tween/TweenHandle.h"

class Image;

// The flash of a camera, over everything.
class CaptureAlphaAniUI : public DontDestroyOnLoadObject<CaptureAlphaAniUI> {
    COMPONENT(CaptureAlphaAniUI, DontDestroyOnLoadObject<CaptureAlphaAniUI>)
public:
    enum class Flash { Begins, Ends };
    void CaptureAni(Flash flash, Action<void()> doneCallback = {});

private:
    Ref<Image> _captureAlphaImage;
    // The length of each half, not of both together.
    float _caprtureAniTime = 0.15f;
    TweenHandle _fading;
};
