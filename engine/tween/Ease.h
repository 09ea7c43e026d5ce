#pragma once

#include "engine/core/Describe.h"

// How a tween gets from its start to its end, and what it does when it repeats. The numbers are stored in templates and
// records.
enum class TweenEaseType {
    notUsed, // as linear
    linear,
    easeOutQuad,
    easeInQuad,
    easeInOutQuad,
    easeInCubic,
    easeOutCubic,
    easeInOutCubic,
    easeInQuart,
    easeOutQuart,
    easeInOutQuart,
    easeInQuint,
    easeOutQuint,
    easeInOutQuint,
    easeInSine,
    easeOutSine,
    easeInOutSine,
    easeInExpo,
    easeOutExpo,
    easeInOutExpo,
    easeInCirc,
    easeOutCirc,
    easeInOutCirc,
    easeInBounce,
    easeOutBounce,
    easeInOutBounce,
    easeInBack,
    easeOutBack,
    easeInOutBack,
    easeInElastic,
    easeOutElastic,
    easeInOutElastic,
    easeSpring,
    easeShake, // trembles around the start and comes to rest there
    punch,     // out to the end and back to the start, swinging
    // Kinds of repetition.
    once,
    clamp,    // each pass from the start
    pingPong, // every other pass goes back
    animationCurve,
};
DESCRIBED_ENUM(TweenEaseType)

// How far the way is after a part of the time: 0 at the start, 1 at the end. Back and elastic kinds go beyond by the
// overshoot; the period is that of elastic ones. Kinds of repetition and curves are linear here.
float Ease(TweenEaseType type, float ratio, float overshoot = 1, float period = 0.3f);
