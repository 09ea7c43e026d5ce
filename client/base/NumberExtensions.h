#pragma once

#include <cmath>
#include <concepts>
#include <limits>

namespace NumberExtensions {

// For numbers from the servers, whatever they are: a sum that has no room is the largest or the smallest number.
template <std::signed_integral T> constexpr T Sum(T a, T b) {
    T sum = 0;
    if (!__builtin_add_overflow(a, b, &sum)) return sum;
    return a < 0 ? std::numeric_limits<T>::min() : std::numeric_limits<T>::max();
}
template <std::signed_integral T> constexpr T Difference(T a, T b) {
    T difference = 0;
    if (!__builtin_sub_overflow(a, b, &difference)) return difference;
    return a < 0 ? std::numeric_limits<T>::min() : std::numeric_limits<T>::max();
}

// The angle `to`, a whole turn on or back where that is nearer to `from`: from 350 degrees to 10 leads to 370.
inline float closestRot(float from, float to) {
    float straight = std::abs(to - from), back = std::abs(to - 360 - from), on = std::abs(to + 360 - from);
    if (straight < back && straight < on) return to;
    return back < on ? to - 360 : to + 360;
}

} // namespace NumberExtensions
