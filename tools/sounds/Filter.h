/*
 * Filters a sound frame by frame, with two state frames that carry over from one call to the next.
 */
#pragma once

#include "tools/sounds/Sound.h"

#include <algorithm>

// A state variable filter, which stays calm while its frequency moves.
class Filter {
public:
    // May be called between frames, as only the coefficients change. The tangent would grow
    // without bound towards half the rate, hence the upper limit.
    void Set(float hz, float resonance) { // resonance from 0 to 1
        float g = std::tan(std::numbers::pi_v<float> * std::clamp(hz, 10.f, Rate * 0.45f) / Rate);
        _k = 1.41f - 1.35f * std::clamp(resonance, 0.f, 1.f);
        _a1 = 1 / (1 + g * (g + _k));
        _a2 = g * _a1;
        _a3 = g * _a2;
    }
    // Each output advances the state, so ask for just one per frame.
    Frame Low(Frame in) {
        Step(in);
        return _low;
    }
    Frame Band(Frame in) {
        Step(in);
        return _band * _k;
    }
    Frame High(Frame in) {
        Step(in);
        return in - _band * _k - _low;
    }

private:
    void Step(Frame in) {
        Frame v3 = in - _s2;
        _band = _s1 * _a1 + v3 * _a2;
        _low = _s2 + _s1 * _a2 + v3 * _a3;
        _s1 = _band * 2 - _s1;
        _s2 = _low * 2 - _s2;
    }

    float _k = 1, _a1 = 1, _a2 = 0, _a3 = 0;
    Frame _s1, _s2, _low, _band;
};
