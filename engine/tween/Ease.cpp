/*
 * Computes how far a tween has come for a given part of its time. Most families are defined by a
 * single accelerating shape, from which Out and InOut derive the other two kinds by reflection.
 * Ease picks the combination for the requested type and builds the back and elastic shapes from
 * their parameters on each call.
 */
#include "engine/tween/Ease.h"

#include "engine/core/Vector.h"

DESCRIBE_ENUM(TweenEaseType, notUsed, linear, easeOutQuad, easeInQuad, easeInOutQuad, easeInCubic, easeOutCubic,
              easeInOutCubic, easeInQuart, easeOutQuart, easeInOutQuart, easeInQuint, easeOutQuint, easeInOutQuint,
              easeInSine, easeOutSine, easeInOutSine, easeInExpo, easeOutExpo, easeInOutExpo, easeInCirc, easeOutCirc,
              easeInOutCirc, easeInBounce, easeOutBounce, easeInOutBounce, easeInBack, easeOutBack, easeInOutBack,
              easeInElastic, easeOutElastic, easeInOutElastic, easeSpring, easeShake, punch, once, clamp, pingPong,
              animationCurve)

namespace {

float Quad(float t) { return t * t; }
float Cubic(float t) { return t * t * t; }
float Quart(float t) { return t * t * t * t; }
float Quint(float t) { return t * t * t * t * t; }
float Sine(float t) { return 1 - std::cos(t * Pi / 2); }
// Gives 2^-10, about 0.001, at 0 instead of exactly 0.
float Expo(float t) { return std::exp2(10 * (t - 1)); }
// The max keeps the root real when t lies outside -1 to 1.
float Circ(float t) { return 1 - std::sqrt(std::max(0.0f, 1 - t * t)); }

float Bounce(float t) {
    // The arcs describe a ball that lands at the end; reversing both time and result makes it the
    // accelerating shape.
    t = 1 - t;
    // 7.5625 is 2.75 squared, so the first arc reaches the ground at 1 / 2.75. The second lies
    // half as far from its middle at its edges: 0.25 + 0.75 is 1 again, so the arcs join.
    auto arc = [t](float middle, float height) { return 1 - (7.5625f * (t - middle) * (t - middle) + height); };
    if (t < 1 / 2.75f) return arc(0, 0);
    if (t < 2 / 2.75f) return arc(1.5f / 2.75f, 0.75f);
    if (t < 2.5f / 2.75f) return arc(2.25f / 2.75f, 0.9375f);
    return arc(2.625f / 2.75f, 0.984375f);
}

// Each kind is one shape: as it is, turned round, or both in half the time each.
template <class F> float Out(F shape, float t) { return 1 - shape(1 - t); }
// Quad at 0.25 gives 0.125 and at 0.75 gives 0.875. The halves meet at 0.5 because a shape is 1 at
// 1.
template <class F> float InOut(F shape, float t) { return t < 0.5f ? shape(2 * t) / 2 : 1 - shape(2 - 2 * t) / 2; }

auto Back(float overshoot) {
    // With overshoot 1 the curve dips to about -0.1 before it rises; with 0 it is a plain cube.
    return [s = 1.70158f * overshoot](float t) { return t * t * ((s + 1) * t - s); };
}

// The overshoot fades near the quiet end of the curve.
auto Elastic(float overshoot, float period) {
    return [=](float t) {
        // The formula leaves a small remainder at 0, so the ends are given outright.
        if (t <= 0 || t >= 1) return t <= 0 ? 0.0f : 1.0f;
        // With overshoot 2 the strength is 2 up to 0.6, 1.5 at 0.8 and 1 at the end.
        float strength = overshoot > 1 && t > 0.6f ? 1 + (1 - t) / 0.4f * (overshoot - 1) : overshoot;
        return -strength * std::exp2(10 * (t - 1)) * std::sin((t - 1 - period / 4) * 2 * Pi / period);
    };
}

float ElasticBothWays(float t, float overshoot, float period) {
    if (t <= 0 || t >= 1) return t <= 0 ? 0 : 1;
    // From here on t runs from 0 to 2, with the middle of the way at 1.
    t *= 2;
    if (overshoot > 1 && t < 0.2f)
        overshoot = 1 + t / 0.2f * (overshoot - 1);
    else if (overshoot > 1 && t > 0.8f)
        overshoot = 1 + (1 - t) / 0.2f * (overshoot - 1);
    float wave = overshoot * std::sin((t - 1 - period / 4) * 2 * Pi / period) / 2;
    // The swing grows towards the middle and dies away after it. With overshoot 1 the wave is -0.5
    // at t = 1, so both branches give 0.5 there.
    return t < 1 ? -wave * std::exp2(10 * (t - 1)) : 1 + wave * std::exp2(-10 * (t - 1));
}

float Spring(float t) {
    // Beyond 1 the power below would have a negative base with a fractional exponent, which is not
    // a number.
    t = Clamp01(t);
    return (std::sin(t * Pi * (0.2f + 2.5f * t * t * t)) * std::pow(1 - t, 2.2f) + t) * (1 + 1.2f * (1 - t));
}

// Four full swings whose width shrinks evenly to 0.
float Shake(float t) { return (1 - t) * std::sin(t * 8 * Pi); }
float Punch(float t) { return 1.7f * std::exp(-6 * t) * std::sin(t * 5 * Pi); } // its first swing reaches 1

} // namespace

float Ease(TweenEaseType type, float t, float overshoot, float period) {
    using enum TweenEaseType;
    switch (type) {
    case easeInQuad: return Quad(t);
    case easeOutQuad: return Out(Quad, t);
    case easeInOutQuad: return InOut(Quad, t);
    case easeInCubic: return Cubic(t);
    case easeOutCubic: return Out(Cubic, t);
    case easeInOutCubic: return InOut(Cubic, t);
    case easeInQuart: return Quart(t);
    case easeOutQuart: return Out(Quart, t);
    case easeInOutQuart: return InOut(Quart, t);
    case easeInQuint: return Quint(t);
    case easeOutQuint: return Out(Quint, t);
    case easeInOutQuint: return InOut(Quint, t);
    case easeInSine: return Sine(t);
    case easeOutSine: return Out(Sine, t);
    case easeInOutSine: return InOut(Sine, t);
    case easeInExpo: return Expo(t);
    case easeOutExpo: return Out(Expo, t);
    case easeInOutExpo: return InOut(Expo, t);
    case easeInCirc: return Circ(t);
    case easeOutCirc: return Out(Circ, t);
    case easeInOutCirc: return InOut(Circ, t);
    case easeInBounce: return Bounce(t);
    case easeOutBounce: return Out(Bounce, t);
    case easeInOutBounce: return InOut(Bounce, t);
    case easeInBack: return Back(overshoot)(t);
    case easeOutBack: return Out(Back(overshoot), t);
    // InOut halves the shape, so it needs a deeper one: at overshoot 1 this dips to about -0.2,
    // which halves to the -0.1 of easeInBack.
    case easeInOutBack: return InOut(Back(1.525f * overshoot * overshoot), t);
    case easeInElastic: return Elastic(overshoot, period)(t);
    case easeOutElastic: return Out(Elastic(overshoot, period), t);
    case easeInOutElastic: return ElasticBothWays(t, overshoot, period);
    case easeSpring: return Spring(t);
    case easeShake: return Shake(t);
    case punch: return Punch(t);
    // Takes linear, notUsed, the kinds of repetition and animationCurve. Unlike this branch, kinds
    // such as easeInQuad do not limit t: 2 gives 4.
    default: return Clamp01(t);
    }
}
