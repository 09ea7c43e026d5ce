#pragma once

#include "client/rhythm/touch/MaxBeatInputActionBase.h"
#include "engine/core/Vector.h"
#include "engine/tween/Ease.h"
#include "engine/tween/TweenHandle.h"

class SpriteRenderer;
enum class BGMState : int;

// Before the finish a button swells, and flies to the place where the finish note arrives; afterwards it comes back.
class MaxBeatFinishActionInputButton : public MaxBeatInputActionBase {
    COMPONENT(MaxBeatFinishActionInputButton, MaxBeatInputActionBase)
public:
    void StartAction(Action<void()> doneCallback, MaxBeatSlideType slideType) override;
    void StopAction() override;
    BGMState MusicState{}; // after the end of the song the lane stays away

protected:
    void Wake() override;

private:
    void FlyTogether(Action<void()> doneCallback);
    void SetLane(float width);

    Ref<SpriteRenderer> _buttonSpriteRenderer;
    Vector2 _normalKeyStartScale{1, 1}, _normalKeyEndScale{1, 1};
    float _normalKeyStartAlpha = 1, _normalKeyEndAlpha = 1, _normalKeyDurationTime = 0.3f;
    TweenEaseType _normalKeyTweenType = TweenEaseType::linear;

    Ref<Transform> _lineTransform; // the lane; may be none
    Ref<Transform> _finishNoteTransform;
    Vector2 _moveEndScale{1, 1};
    float _moveDurationTime = 0.3f;
    TweenEaseType _moveTweenType = TweenEaseType::linear;

    std::vector<Ref<SceneObject>> _activeObjects; // hidden meanwhile
    Vector3 _originalPosition;
    TweenHandle _scaling, _fading, _flying;
};
