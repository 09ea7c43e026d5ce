/*
 * Answers for a beat what no single track holds: the dancer's frame, the sum of the swings, and
 * how a jump lifts, sinks and stretches the figure. Swings or jumps that overlap add up.
 */
#include "tools/art/motions/Choreography.h"

#include <algorithm>

namespace {

constexpr Vector3 TurningAxis = {0, 0, 5}; // a dancer turns over the balls of her feet
constexpr float LongestSwell = 0.4f;       // beats in which a swing comes and goes

} // namespace

Placement Choreography::FrameAt(float beat) const {
    Quaternion facing = Quaternion::AngleAxis(turn.At(beat), Up);
    // Keeps the axis on its spot: half a turn moves the origin by 10 along z, and the balls of the
    // feet stay at 5.
    return {place.At(beat) + TurningAxis - facing * TurningAxis, facing};
}

Vector3 Choreography::SwingAt(float beat, Swing::Part part, Side side) const {
    Vector3 sum;
    for (const Swing& swing : swings) {
        auto amplitude = swing.amplitudes.find({part, side});
        if (amplitude == swing.amplitudes.end()) continue;
        float swell = std::min(std::max(LongestSwell, swing.every / 4), (swing.to - swing.from) / 3);
        // Is 0 at both ends and beyond them, so the span needs no check of its own.
        float strength = SmoothStep(0, swell, beat - swing.from) * SmoothStep(0, swell, swing.to - beat);
        sum += amplitude->second * (strength * std::sin(2 * Pi * ((beat - swing.from) / swing.every + swing.phase)));
    }
    return sum;
}

float Choreography::FlightAt(float beat) const {
    float height = 0;
    for (const Jump& jump : jumps) {
        float t = Clamp01((beat - jump.takeOff) / (jump.landing - jump.takeOff));
        height += 4 * jump.height * t * (1 - t);
    }
    return height;
}

// The hips pass from the crouch into the flight and back at one speed.
float Choreography::CrouchAt(float beat) const {
    float depth = 0;
    for (const Jump& jump : jumps) {
        float flight = jump.landing - jump.takeOff, speed = 4 * jump.height / flight, span = 0.2f + 0.6f * flight;
        float away = std::clamp(std::max(jump.takeOff - beat, beat - jump.landing), 0.0f, span);
        // The slope at take-off is the flight's first speed, 4 * height / flight. A flight of 0.8
        // that rises 19.6 gives 98, and a crouch of at most about 9.9.
        depth += speed * away * (1 - away / span) * (1 - away / span);
    }
    return depth;
}

float Choreography::StretchAt(float beat) const {
    float stretch = 0;
    for (const Jump& jump : jumps)
        stretch += SmoothStep(-0.3f, 0.1f, beat - jump.takeOff) * SmoothStep(-0.25f, 0.2f, jump.landing - beat) *
                   SmoothStep(-10, 20, jump.height);
    return std::min(stretch, 1.0f);
}
