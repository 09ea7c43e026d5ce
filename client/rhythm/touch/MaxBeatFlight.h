#pragma once

#include "client/rhythm/touch/SplinePath.h"

// The flight of a note along its lane, by the time of the song: at an even speed from the far end over the mark, which
// it passes on its beat, and on to the end of the lane. Until it can be hit it grows.
struct MaxBeatFlight {
    Ref<SplinePath> path;
    float hitTime = 0;       // when it passes the mark
    float prevTime = 2;      // seconds from its appearance until then
    float judgementTime = 0; // seconds in which it can be hit, half of them before the mark
    Vector2 startScale{1, 1}, endScale{1, 1};

    float StartTime() const { return hitTime - prevTime; }
    float MarkDistance() const { return path->FromPathNativeUnits(1); }
    float Distance(float time) const { return std::max(0.0f, MarkDistance() * (time - StartTime()) / prevTime); }
    Vector3 Position(float time) const { return path->EvaluatePositionAtUnit(Distance(time)); }
    float Growth(float time) const { return Clamp01((time - StartTime()) / (prevTime - judgementTime / 2)); }
    Vector2 Scale(float time) const { return Lerp(startScale, endScale, Growth(time)); }
    float JudgementRate(float time) const {
        return (time - hitTime) / judgementTime + 0.5f;
    } // 0 to 1 while it can be hit
    bool IsOver(float time) const { return Distance(time) >= path->TotalDistance(); }
};
