/*
 * Turns the roulette board to a chosen sector and makes the arrow kick as pegs go by. Spin runs
 * two turns in sequence, one to gain speed and one to run out into the sector, and each waits for
 * its tween to end. During a turn the tween feeds SetAngle, which moves the arrow first and then
 * the board, and keeps the board's angle for the next call.
 */
#include "client/events/roulette/RouletteWheel.h"

#include "engine/core/Random.h"
#include "engine/scene/Transform.h"
#include "engine/tween/Tween.h"

DESCRIBE(RouletteWheel, _rouletteBoardTransform, _rouletteArrowTransform, _firstRotateCount, _firstRotateDuration,
         _firstRotateTweenType, _secondRotateCount, _secondRotateDuration, _secondRotateTweenType, _arrowBaseTime,
         _arrowPower, _arrowMax)

static constexpr float FullTurn = 360, SectorAngle = FullTurn / RouletteWheel::Sectors;

// It gains speed, and then runs out into the sector, at some place that isn't too close to a peg.
Task<> RouletteWheel::Spin(int sector) {
    // Sectors are 45 degrees wide with a peg 22.5 from the middle, so a limit of 18.9 to either
    // side leaves at least 3.6 degrees to the peg.
    constexpr float Inside = SectorAngle * 0.42f;
    co_await Turn(_angle, -FullTurn * _firstRotateCount, _firstRotateDuration, _firstRotateTweenType);
    const float stop = static_cast<float>(sector) * SectorAngle + Random::Range(-Inside, Inside);
    // Starting from 0 fits only because the first turn ends on full turns; a fraction in
    // _firstRotateCount would make the board jump here. The extra turn keeps the target negative:
    // sector 2 with no offset gives 90 - 1440 = -1350, which rests at -270, the same place as 90.
    co_await Turn(0, stop - FullTurn * (_secondRotateCount + 1), _secondRotateDuration, _secondRotateTweenType);
}

Task<> RouletteWheel::Turn(float from, float to, float seconds, TweenEaseType ease) {
    _rotationTween.Cancel();
    _rotationTween = Tween::Value(this, {from, to}, seconds, &RouletteWheel::SetAngle, {.ease = ease});
    // The wait holds its own handle, so it follows this tween even if the member is given another
    // one.
    const TweenHandle turning = _rotationTween;
    co_await Wait::Until([turning] { return !turning.IsRunning(); });
}

void RouletteWheel::Stop() {
    _rotationTween.Cancel();
    _arrowTween.Cancel();
    // A cancelled kick would leave the arrow tilted. The board stays where it is, and the next
    // Spin starts from that angle.
    _rouletteArrowTransform->SetLocalEulerAngles({});
}

void RouletteWheel::SetAngle(float degrees) {
    // This has to come before _angle is overwritten, as it compares the old angle with the new
    // one.
    ArrowAction(_angle, degrees);
    _angle = std::fmod(degrees, FullTurn);
    _rouletteBoardTransform->SetLocalEulerAngles({0, 0, _angle});
}

// A peg lies half a sector beside the middle of each.
void RouletteWheel::ArrowAction(float before, float now) {
    // Adding a half puts the borders on the pegs: 22 degrees still gives sector 0, and 23 gives
    // sector 1.
    auto sectorAt = [](float angle) { return std::floor(angle / SectorAngle + 0.5f); };
    const float way = now - before;
    if (sectorAt(before) == sectorAt(now) || way == 0) return;
    const float swing = std::clamp(-way * _arrowPower, -_arrowMax, _arrowMax);
    _arrowTween.Cancel();
    _arrowTween = Tween::Value(this, {0, swing}, _arrowBaseTime,
                               [this](float angle) { _rouletteArrowTransform->SetLocalEulerAngles({0, 0, angle}); },
                               {.ease = TweenEaseType::punch});
}
