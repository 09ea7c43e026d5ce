#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Vector.h"
#include "engine/task/Task.h"
#include "engine/tween/Ease.h"
#include "engine/tween/TweenHandle.h"

class ParticleSystem;

// How a like flies: on a curve that the middle point pulls at.
struct LikeFlight {
    Vector3 StartPos, MidPos, EndPos;
    float Size = 1;
    float MoveDurationTime = 1;
    TweenEaseType MoveEaseType = TweenEaseType::linear;
    float Delay = 0;
    float LightEffectTime = 0.5f, BombEffectTime = 0.5f; // in which it begins to glow; in which it bursts at the end
};

// A like that flies to its counter and bursts there.
class LikeIconUI : public CommonBehaviour {
    COMPONENT(LikeIconUI, CommonBehaviour)
public:
    void PlayGoodIconAni(const LikeFlight& flight, Action<void()> directionAfterEvent, Action<void()> releaseEvent);
    void Clear();
    bool IsPlaying() const { return _flight.IsRunning(); }

private:
    Task<> Fly(LikeFlight flight, Action<void()> directionAfterEvent, Action<void()> releaseEvent);

    Ref<SceneObject> _icon, _lightEffect;
    Ref<ParticleSystem> _goodPopParticle;
    Ref<SceneObject> _trailParticleObject;

    TaskHandle _flight;
    TweenHandle _move, _glow;
};
