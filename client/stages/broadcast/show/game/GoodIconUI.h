#pragma once

#include "engine/core/Vector.h"
#include "engine/scene/SceneObject.h"
#include "engine/tween/Ease.h"
#include "engine/tween/TweenHandle.h"

class Image;
class ParticleSystem;

// How the icons of a burst fly.
struct GoodIconFlight {
    RECORD(GoodIconFlight)
    float _moveDurationTime = 1.5f; // seconds
    TweenEaseType _moveEaseType = TweenEaseType::linear;
    float _lightEffectTime = 0.5f; // in which its light appears, from half the way on
    float _bombEffectTime = 0.5f;  // for which it pops
};

// A viewer's "good": flies to the score in a curve, and pops there.
class GoodIconUI : public Component {
    COMPONENT(GoodIconUI, Component)
public:
    void PlayGoodIconAni(Vector2 startPos, Vector2 midPos, Vector2 endPos, float spawnDelayTime,
                         const GoodIconFlight& flight, Action<void()> directionAfterEvent); // called when it pops
    void Clear();
    bool IsPlaying() const { return _sequence.IsRunning(); }

private:
    Task<> Play(std::array<Vector2, 3> way, float delay, GoodIconFlight flight, Action<void()> onPop);
    void Fly(std::array<Vector2, 3> way, const GoodIconFlight& flight);

    Ref<SceneObject> _icon;
    Ref<Image> _lightEffect;
    Ref<ParticleSystem> _goodPopParticle;
    Ref<SceneObject> _trailParticleObject;

    TaskHandle _sequence;
    TweenHandle _moveTween, _lightTween;
};
