/*
 * Keeps a chain of tweens going: Next starts a Step of random length and ease, whose end calls
 * Next again. OnEnabled begins the chain, and OnDisabled breaks it by cancelling the running
 * tween.
 */
#include "client/ui/motion/RandomMotion.h"

#include "engine/core/Random.h"

DESCRIBE(RandomMotion, _minAniTime, _maxAniTime, _tweenTypeList)

void RandomMotion::OnEnabled() {
    CommonBehaviour::OnEnabled();
    Next();
}

void RandomMotion::OnDisabled() {
    CommonBehaviour::OnDisabled();
    _tween.Cancel();
}

void RandomMotion::Next() {
    TweenEaseType ease = _tweenTypeList.empty() ? TweenEaseType::linear : Random::Pick(_tweenTypeList);
    _tween = Step(Random::Range(_minAniTime, _maxAniTime), {.ease = ease, .onEnd = {this, &RandomMotion::Next}});
}

Vector3 RandomMotion::PickBetween(Vector3 min, Vector3 max) {
    return {Random::Range(min.x, max.x), Random::Range(min.y, max.y), Random::Range(min.z, max.z)};
}
