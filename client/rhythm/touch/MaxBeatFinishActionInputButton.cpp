/*
 * Plays a chain of tweens on a button's sprite: StartAction hides the extra objects, scales and
 * fades the sprite, and then FlyTogether carries it to the finish note's place, where it vanishes
 * and doneCallback is called. StopAction may come at any stage, cancels what runs and puts the
 * button back. MusicState has to be set before that call, since it decides whether the extra
 * objects return.
 */
#include "client/rhythm/touch/MaxBeatFinishActionInputButton.h"

#include "client/rhythm/GameSongBase.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/tween/Tween.h"

DESCRIBE(MaxBeatFinishActionInputButton, _buttonSpriteRenderer, _normalKeyStartScale, _normalKeyEndScale,
         _normalKeyStartAlpha, _normalKeyEndAlpha, _normalKeyDurationTime, _normalKeyTweenType, _lineTransform,
         _finishNoteTransform, _moveEndScale, _moveDurationTime, _moveTweenType, _activeObjects)

static constexpr float ReturnTime = 0.5f;
static Vector3 Flat(Vector2 scale) { return {scale.x, scale.y, 1}; }

void MaxBeatFinishActionInputButton::Wake() {
    MaxBeatInputActionBase::Wake();
    // Taken before the first flight, which overwrites the position; StopAction puts the button
    // back here.
    _originalPosition = _buttonSpriteRenderer->GetTransform().LocalPosition();
}

void MaxBeatFinishActionInputButton::StartAction(Action<void()> doneCallback, MaxBeatSlideType) {
    for (const Ref<SceneObject>& object : _activeObjects) object->SetActive(false);
    _fading = Tween::Fade(*_buttonSpriteRenderer, {_normalKeyStartAlpha, _normalKeyEndAlpha}, _normalKeyDurationTime,
                          {.ease = _normalKeyTweenType});
    _scaling = Tween::Scale(
        _buttonSpriteRenderer->GetTransform(), {Flat(_normalKeyStartScale), Flat(_normalKeyEndScale)},
        _normalKeyDurationTime,
        {.ease = _normalKeyTweenType, .onEnd = {this, [this, doneCallback] { FlyTogether(doneCallback); }}});
}

void MaxBeatFinishActionInputButton::FlyTogether(Action<void()> doneCallback) {
    Transform& button = _buttonSpriteRenderer->GetTransform();
    // Both ends are read once, when the flight begins, so the way stays straight even if the
    // target moves meanwhile.
    Vector3 from = button.Position(), to = _finishNoteTransform->Position();
    _flying = Tween::Value(this, {0, 1}, _moveDurationTime,
                           [this, &button, from, to](float part) {
                               button.SetPosition(Lerp(from, to, part));
                               button.SetLocalScale(Flat(Lerp(_normalKeyEndScale, _moveEndScale, part)));
                               // The lane narrows as the button nears its goal: a quarter of the
                               // way leaves a width of 0.75, the end 0.
                               SetLane(1 - part);
                           },
                           {.ease = _moveTweenType, .onEnd = {this, [this, doneCallback] {
                                                                  _buttonSpriteRenderer->SetEnabled(false);
                                                                  doneCallback();
                                                              }}});
}

void MaxBeatFinishActionInputButton::SetLane(float width) {
    if (_lineTransform) _lineTransform->SetLocalScale({width, 1, 1});
}

void MaxBeatFinishActionInputButton::StopAction() {
    for (TweenHandle* tween : {&_scaling, &_fading, &_flying}) tween->Cancel();
    if (MusicState != BGMState::State_End)
        for (const Ref<SceneObject>& object : _activeObjects) object->SetActive(true);
    SetLane(1);
    _buttonSpriteRenderer->SetEnabled(true);
    _buttonSpriteRenderer->GetTransform().SetLocalScale({1, 1, 1});
    _buttonSpriteRenderer->GetTransform().SetLocalPosition(_originalPosition);
    // Size and place jump back at once, but unseen, because the sprite starts again from alpha 0.
    _fading = Tween::Fade(*_buttonSpriteRenderer, {0, 1}, ReturnTime);
}
