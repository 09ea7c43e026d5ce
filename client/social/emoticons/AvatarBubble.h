#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/tween/Tween.h"

class CanvasGroup;
class EmoticonView;

// What appears above the head of an avatar for a while.
class AvatarBubble : public CommonBehaviour {
    COMPONENT(AvatarBubble, CommonBehaviour)
public:
    virtual void Hide();

protected:
    void ShowFor(float seconds); // from now on, whatever was shown before

    static constexpr float ShowTime = 9; // seconds
    Ref<EmoticonView> _emoticon;

private:
    void SetAppearance(float value); // 0 to 1
    void Stop();

    Ref<SceneObject> _scaleObject;
    Ref<CanvasGroup> _alphaCanvasGroup;
    float _appearAnimationTime = 0.2f, _disAppearAnimationTime = 0.2f;
    TweenEaseType _appearTweenType = TweenEaseType::linear, _disAppearTweenType = TweenEaseType::linear;
    TweenHandle _hiding, _appearing, _disappearing;
};
