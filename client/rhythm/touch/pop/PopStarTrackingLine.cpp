/*
 * Animates a line between two points by moving both of its ends. Begin resets it and gives it two
 * points, which SetPart needs; after StartTrackingLine, Update moves the ends until the erasing is
 * over and then clears the line. ShowWhole leaves _isMoving false, so Update doesn't touch it.
 */
#include "client/rhythm/touch/pop/PopStarTrackingLine.h"

#include "engine/core/Clock.h"
#include "engine/render/LineRenderer.h"

DESCRIBE(PopStarTrackingLine, _trackingNote, _lines)

void PopStarTrackingLine::Clear() {
    _isMoving = false;
    for (const Ref<LineRenderer>& line : _lines) line->SetPointCount(0);
    _trackingNote->SetActive(false);
}

void PopStarTrackingLine::Begin(Vector2 startPosition, Vector2 endPosition) {
    Clear();
    _start = startPosition;
    _end = endPosition;
    for (const Ref<LineRenderer>& line : _lines) line->SetPointCount(2);
    _trackingNote->GetTransform().SetPosition(Vector3(endPosition));
    SetPart(0, 0);
}

void PopStarTrackingLine::ShowWhole(Vector2 startPosition, Vector2 endPosition) {
    Begin(startPosition, endPosition);
    SetPart(0, 1);
    _trackingNote->SetActive(true);
}

void PopStarTrackingLine::StartTrackingLine(Vector2 startPosition, Vector2 endPosition, float delayTime,
                                            float durationTime, float deleteDelayTime) {
    Begin(startPosition, endPosition);
    _startTime = Clock::Time() + delayTime;
    _durationTime = durationTime;
    _deleteDelayTime = deleteDelayTime;
    _isMoving = true;
}

void PopStarTrackingLine::SetPart(float from, float to) {
    for (const Ref<LineRenderer>& line : _lines) {
        line->SetPoint(0, Vector3(Lerp(_start, _end, from)));
        line->SetPoint(1, Vector3(Lerp(_start, _end, to)));
    }
}

void PopStarTrackingLine::Update() {
    CommonBehaviour::Update();
    if (!_isMoving) return;
    // Subtracted as double and narrowed afterwards, so that a long running clock costs no
    // precision.
    auto time = static_cast<float>(Clock::Time() - _startTime);
    auto partOf = [&](float passed) {
        // Without a duration the part jumps from 0 to 1 instead of dividing by zero.
        return _durationTime > 0 ? std::clamp(passed / _durationTime, 0.0f, 1.0f) : static_cast<float>(passed >= 0);
    };
    // With a duration of 0.5 s and a delay of 2 s, half is drawn at 0.25 s, half is erased at 2.25
    // s, and at 2.5 s it is cleared.
    float drawn = partOf(time), erased = partOf(time - _deleteDelayTime);
    SetPart(erased, drawn);
    _trackingNote->SetActive(drawn >= 1 && erased < 1);
    if (erased >= 1) Clear();
}
