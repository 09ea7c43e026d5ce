#pragma once

#include "client/base/DontDestroyOnLoadObject.h"
#include "client/ui/EventDelegateList.h"
#include "engine/core/Vector.h"
#include "engine/tween/TweenHandle.h"

class Image;

// Covers the whole screen and uncovers it, also while the game is paused. Every run begins covered. A scene that is
// being left fades no more: what it asks for then doesn't happen, and neither does what should follow it.
class FadeInOut : public DontDestroyOnLoadObject<FadeInOut> {
    COMPONENT(FadeInOut, DontDestroyOnLoadObject<FadeInOut>)
public:
    void FadeIn(Action<void()> onComplete = {});
    void FadeOut(Action<void()> onComplete = {});
    void Cover(); // at once, for a scene that isn't ready to be seen; like at the start of the run
    float FadeDurationTime() const { return _fadeDurationTime; }

    // Fading, or still under the cover of the start. After a fade-out that has ended all four are false, though the
    // screen stays covered.
    bool IsFade() const { return _isFade; }
    bool IsFading() const { return _isFading; }
    bool IsFadeIn() const { return !_isFade && _isFadeIn; }
    bool IsFadeOut() const { return _isFade && !_isFadeIn; }

    // Called at the start and the end of every fade.
    EventDelegateList _fadeInStart, _fadeInEnd, _fadeOutStart, _fadeOutEnd;

protected:
    void OnAwake() override;

private:
    void Begin(bool isFadeIn, Action<void()> onComplete);
    void End();

    Ref<Image> _fadeImage;
    float _fadeDurationTime = 2;
    Color _defaultColor{0, 0, 0, 1};
    Action<void()> _onFadeEnd;
    TweenHandle _tween;
    bool _isFade = false, _isFading = false, _isFadeIn = false;
};
