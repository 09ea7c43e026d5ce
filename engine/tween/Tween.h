#pragma once

#include "engine/core/Vector.h"
#include "engine/tween/AnimationCurve.h"
#include "engine/tween/Ease.h"
#include "engine/tween/TweenHandle.h"

class CanvasGroup;
class Graphic;
class RectTransform;
class Renderer;
class SceneObject;
class Transform;

enum class TweenAxis { X, Y, Z };

struct TweenOptions {
    TweenEaseType ease = TweenEaseType::linear;
    AnimationCurve curve; // the way by time, from 0 to 1, for the ease animationCurve
    float delay = 0;
    int repeats = 1; // passes: 0 and 1 play once, -1 never ends; with pingPong a way back is a pass of its own
    TweenEaseType loop = TweenEaseType::clamp; // or once, pingPong
    bool isRealTime = false;                   // goes on while the game's time stands still
    Action<void()> onStart;                    // when the delay has passed
    Action<void()> onEnd;
    bool endsEveryPass = false;   // onEnd is called after each pass
    AnimationCurve additiveCurve; // is added to the way
};

// Values that change over time, and calls that come later. All of them go on while their object is inactive, and end
// without a word when it is destroyed.
//
//     Tween::LocalMove(_panel->GetTransform(), {hidden, home}, 0.2f, {.ease = TweenEaseType::easeOutCubic});
//     Tween::Fade(*_image, 0, 0.3f, {.delay = 1, .onEnd = {this, &PopMail::Close}});
//     Tween::Value(this, {0, 1}, 0.5f, [this](float v) { SetGauge(v); });
//     Tween::DelayedCall(this, 2, &PopMail::Close);
//
// The first value shows in the frame in which the tween begins, which adds no time to it. With a length of 0 the last
// one is set inside the call; the callbacks follow in the next tween phase.
namespace Tween {

// What all of them are made of.
TweenHandle Begin(std::unique_ptr<TweenPath> path, float seconds, TweenOptions options);
template <class T>
TweenHandle Start(TweenRange<T> range, float seconds, Action<void(T)> write, Action<T()> read, TweenOptions options) {
    auto path = std::make_unique<TypedTweenPath<T>>(std::move(range), std::move(write), std::move(read));
    return Begin(std::move(path), seconds, std::move(options));
}

// Hands every value to the step, which belongs to the owner.
template <class Owner, class F>
TweenHandle Value(Owner* owner, TweenRange<float> range, float seconds, F step, TweenOptions options = {}) {
    return Start<float>(std::move(range), seconds, {owner, std::move(step)}, {}, std::move(options));
}
template <class Owner, class F>
TweenHandle Value(Owner* owner, TweenRange<Vector3> range, float seconds, F step, TweenOptions options = {}) {
    return Start<Vector3>(std::move(range), seconds, {owner, std::move(step)}, {}, std::move(options));
}
template <class Owner, class F>
TweenHandle Value(Owner* owner, TweenRange<Color> range, float seconds, F step, TweenOptions options = {}) {
    return Start<Color>(std::move(range), seconds, {owner, std::move(step)}, {}, std::move(options));
}

template <class Owner, class F> TweenHandle DelayedCall(Owner* owner, float seconds, F call, bool isRealTime = false) {
    return Value(owner, 0, seconds, [](float) {}, {.isRealTime = isRealTime, .onEnd = {owner, std::move(call)}});
}

// One end value alone starts from what the target shows when the delay has passed.
TweenHandle Move(Transform& target, TweenRange<Vector3> range, float seconds, TweenOptions options = {});
TweenHandle Move(Transform& target, TweenAxis axis, TweenRange<float> range, float seconds, TweenOptions options = {});
TweenHandle LocalMove(Transform& target, TweenRange<Vector3> range, float seconds, TweenOptions options = {});
TweenHandle LocalMove(Transform& target, TweenAxis axis, TweenRange<float> range, float seconds,
                      TweenOptions options = {});
TweenHandle AnchoredMove(RectTransform& target, TweenRange<Vector2> range, float seconds, TweenOptions options = {});
TweenHandle AnchoredMove(RectTransform& target, TweenAxis axis, TweenRange<float> range, float seconds,
                         TweenOptions options = {});
TweenHandle Scale(Transform& target, TweenRange<Vector3> range, float seconds, TweenOptions options = {});
TweenHandle Scale(Transform& target, TweenAxis axis, TweenRange<float> range, float seconds, TweenOptions options = {});
// By so many degrees around an axis of its own.
TweenHandle Rotate(Transform& target, Vector3 axis, float degrees, float seconds, TweenOptions options = {});

TweenHandle Tint(Graphic& target, TweenRange<Color> range, float seconds, TweenOptions options = {});
// A sprite's own colour, otherwise that of the material.
TweenHandle Tint(Renderer& target, TweenRange<Color> range, float seconds, TweenOptions options = {});
// Whatever is seen of the object itself; there is no tween when nothing is.
TweenHandle Tint(SceneObject& target, TweenRange<Color> range, float seconds, TweenOptions options = {});
TweenHandle Fade(SceneObject& target, TweenRange<float> range, float seconds, TweenOptions options = {});
TweenHandle Fade(Graphic& target, TweenRange<float> range, float seconds, TweenOptions options = {});
TweenHandle Fade(Renderer& target, TweenRange<float> range, float seconds, TweenOptions options = {});
TweenHandle Fade(CanvasGroup& target, TweenRange<float> range, float seconds, TweenOptions options = {});

} // namespace Tween
