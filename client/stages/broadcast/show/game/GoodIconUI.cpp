/*
 * Flies an icon along a curve and bursts it at the end. PlayGoodIconAni resets everything and
 * starts the task Play, which waits out the delay, starts the tweens in Fly, and calls the event
 * at the burst. Task and tweens run side by side on the same duration, so Clear has to stop them
 * all.
 */
#include "client/stages/broadcast/show/game/GoodIconUI.h"

#include "client/base/CommonUtility.h"
#include "engine/animation/ParticleSystem.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"

DESCRIBE(GoodIconFlight, _moveDurationTime, _moveEaseType, _lightEffectTime, _bombEffectTime)
DESCRIBE(GoodIconUI, _icon, _lightEffect, _goodPopParticle, _trailParticleObject)

void GoodIconUI::Clear() {
    // Once the task is stopped, the event of an unfinished flight is never called.
    _sequence.Stop();
    _moveTween.Cancel();
    _lightTween.Cancel();
    _trailParticleObject->SetActive(false);
    _icon->SetActive(false);
    _lightEffect->GetObject().SetActive(false);
    GetObject().SetActive(false);
}

void GoodIconUI::PlayGoodIconAni(Vector2 startPos, Vector2 midPos, Vector2 endPos, float spawnDelayTime,
                                 const GoodIconFlight& flight, Action<void()> directionAfterEvent) {
    Clear();
    GetObject().SetActive(true);
    // The object can stay inactive even after SetActive, for instance under an inactive parent.
    // Then no flight starts and the event isn't called.
    if (GetObject().IsActive())
        _sequence = StartTask(Play({startPos, midPos, endPos}, spawnDelayTime, flight, std::move(directionAfterEvent)));
}

// Takes its arguments by value, because the task outlives the call and a reference to the caller's
// data could dangle.
Task<> GoodIconUI::Play(std::array<Vector2, 3> way, float delay, GoodIconFlight flight, Action<void()> onPop) {
    if (delay > 0) co_await Wait::Seconds(delay);
    _icon->SetActive(true);
    Fly(way, flight);
    // Nothing reports the arrival; this wait just equals the length of the move.
    co_await Wait::Seconds(flight._moveDurationTime);
    // By default the light is done at 0.75 + 0.5 = 1.25 of 1.5 seconds, but a longer light time
    // would run past the burst.
    _lightTween.Cancel();
    _lightEffect->GetObject().SetActive(false);
    _icon->SetActive(false);
    _goodPopParticle->Play();
    onPop();
    // The object stays on until the burst has played, and IsPlaying stays true as long.
    co_await Wait::Seconds(flight._bombEffectTime);
    GetObject().SetActive(false);
}

void GoodIconUI::Fly(std::array<Vector2, 3> way, const GoodIconFlight& flight) {
    // Set at once, so that the trail doesn't start from where the last flight ended.
    GetTransform().SetLocalPosition(way[0]);
    _trailParticleObject->SetActive(true);
    _moveTween = Tween::Value(
        this, {0, 1}, flight._moveDurationTime,
        [this, way](float t) { GetTransform().SetLocalPosition(CommonUtility::BezierCurve(t, way[0], way[1], way[2])); },
        {.ease = flight._moveEaseType, .onEnd = {this, [this] { _trailParticleObject->SetActive(false); }}});
    // The light's object is switched on only when the delay is over, half the flight, so it can't
    // show before its fade begins.
    _lightTween = Tween::Fade(*_lightEffect, {0, 0.9f}, flight._lightEffectTime,
                              {.delay = flight._moveDurationTime / 2,
                               .onStart = {this, [this] { _lightEffect->GetObject().SetActive(true); }}});
}
