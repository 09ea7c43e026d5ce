#pragma once

#include <cmath>

namespace NumberExtensions {

// The angle `to`, a whole turn on or back where that is nearer to `from`: from 350 degrees to 10 leads to 370.
inline float closestRot(float from, float to) {
    float straight = std::abs(to - from), back = std::abs(to - 360 - from), on = std::abs(to + 360 - from);
    if (straight < back && straight < on) return to;
    return back < on ? to - 360 : to + 360;
}

} // namespace NumberExtensions
