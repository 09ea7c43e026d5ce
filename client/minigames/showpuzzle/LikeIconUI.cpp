/*
 * Flies one icon along a Bezier curve, lets it glow on the way, bursts it at the end and then
 * hides it. PlayGoodIconAni resets and places the icon, and Fly runs the timed steps and calls
 * back twice: at the burst, and when the icon is free again.
 */
#include "client/minigames/showpuzzle/LikeIconUI.h"

#include "client/base/CommonUtility.h"
#include "engine/animation/ParticleSystem.h"
#include "engine/tween/Tween.h"

DESCRIBE(LikeIconUI, _icon, _lightEffect, _goodPopParticle, _trailParticleObject)

void LikeIconUI::PlayGoodIconAni(const LikeFlight& flight, Action<void()> directionAfterEvent,
                                 Action<void()> releaseEvent) {
    Clear();
    GetTransform().SetLocalScale({flight.Size, flight.Size, 1});
    GetTransform().SetPosition(flight.StartPos);
    GetObject().SetActive(true);
    _flight = StartTask(Fly(flight, std::move(directionAfterEvent), std::move(releaseEvent)));
}

// The flight is taken by value because the task outlives the call that started it.
Task<> LikeIconUI::Fly(LikeFlight flight, Action<void()> directionAfterEvent, Action<void()> releaseEvent) {
    constexpr float BrightestGlow = 0.9f;
    if (flight.Delay > 0) co_await Wait::Seconds(flight.Delay);
    _icon->SetActive(true);
    _trailParticleObject->SetActive(true);
    auto place = [this, flight](float way) {
        GetTransform().SetPosition(CommonUtility::BezierCurve(way, flight.StartPos, flight.MidPos, flight.EndPos));
    };
    _move = Tween::Value(this, {0, 1}, flight.MoveDurationTime, place, {.ease = flight.MoveEaseType});
    auto startGlow = [this] { _lightEffect->SetActive(true); };
    // The glow begins halfway. With the defaults it starts at 0.5 s, peaks as the icon arrives at
    // 1 s, and the burst is over at 1.5 s.
    _glow = Tween::Fade(*_lightEffect, {0, BrightestGlow}, flight.LightEffectTime,
                        {.delay = flight.MoveDurationTime / 2, .onStart = {this, startGlow}});
    co_await Wait::Seconds(flight.MoveDurationTime);
    _glow.Cancel();
    _lightEffect->SetActive(false);
    _icon->SetActive(false);
    _trailParticleObject->SetActive(false);
    _goodPopParticle->Play();
    directionAfterEvent();
    co_await Wait::Seconds(flight.BombEffectTime);
    // Clear comes before releaseEvent, so that it can't wipe what the receiver starts on this
    // icon.
    Clear();
    releaseEvent();
}

void LikeIconUI::Clear() {
    _move.Cancel();
    _glow.Cancel();
    _icon->SetActive(false);
    _lightEffect->SetActive(false);
    _trailParticleObject->SetActive(false);
    GetObject().SetActive(false);
}
