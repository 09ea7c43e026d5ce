/*
 * Launches likes towards the point where they are counted, each with an icon taken from a pool and
 * given back through a callback. CreatePool has to run before the first flight. Start, middle
 * point, size and duration are drawn at random for each like.
 */
#include "client/minigames/showpuzzle/ShowPuzzleGoodIconUI.h"

#include "engine/core/Random.h"

DESCRIBE(ShowPuzzleGoodIconUI, _startPoints, _midPoints, _endPoint, _moveEaseType, _lightEffectTime, _bombEffectTime,
         _scaleMinValue, _scaleMaxValue, _velocity, _randomRatio, _baseLikeIconObject, _likeIconPoolRootObject)

void ShowPuzzleGoodIconUI::CreatePool() {
    _likeIocnPool.InitializeCreateCount = 30;
    _likeIocnPool.SetOnCreate({this, &ShowPuzzleGoodIconUI::CreateIcon});
}

Ref<LikeIconUI> ShowPuzzleGoodIconUI::CreateIcon() {
    Ref<LikeIconUI> icon = Instantiate(_baseLikeIconObject, &*_likeIconPoolRootObject);
    icon->GetObject().SetActive(false);
    return icon;
}

static Vector3 Flat(Vector3 point) { return {point.x, point.y, 0}; }

void ShowPuzzleGoodIconUI::PlayGoodIconUI(const std::vector<Vector3>& startPositions, int count,
                                          Action<void()> directionAfterEvent, bool isOnce) {
    // With isOnce the action goes to the first like launched, which needn't be the first to land.
    for (int i = 0; i < count; ++i)
        Play(Flat(Random::Pick(startPositions)), isOnce && i > 0 ? Action<void()>() : directionAfterEvent);
}

// The time comes from a start point picked at random, not from where the like really starts: 14
// units at a velocity of 7 make 2 seconds. _maxTime never falls, so it covers every flight.
float ShowPuzzleGoodIconUI::FlightTime() {
    const Vector3 way = Flat(_endPoint->Position()) - Flat(Random::Pick(_startPoints)->Position());
    const float seconds = way.Length() / _velocity;
    _maxTime = std::max(_maxTime, seconds);
    return seconds;
}

void ShowPuzzleGoodIconUI::Play(Vector3 startPos, Action<void()> directionAfterEvent) {
    const float direction = Random::Range(0.0f, 2 * std::numbers::pi_v<float>);
    // The root makes up for the larger outer rings: a value of 0.25 gives half the radius, which
    // encloses a quarter of the area.
    const float distance = _randomRatio * std::sqrt(Random::Value()); // evenly over the disc
    const LikeFlight flight{.StartPos = startPos + Vector3{std::cos(direction), std::sin(direction), 0} * distance,
                            .MidPos = Flat(Random::Pick(_midPoints)->Position()),
                            .EndPos = Flat(_endPoint->Position()),
                            .Size = Random::Range(_scaleMinValue, _scaleMaxValue),
                            .MoveDurationTime = FlightTime(),
                            .MoveEaseType = _moveEaseType,
                            .LightEffectTime = _lightEffectTime,
                            .BombEffectTime = _bombEffectTime};
    const auto icon = _likeIocnPool.Take();
    icon.Value()->PlayGoodIconAni(flight, std::move(directionAfterEvent), {this, [icon] { icon.Release(); }});
}
