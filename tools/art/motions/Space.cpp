/*
 * Small helpers for blending and for angles in degrees.
 */
#include "tools/art/motions/Space.h"

// Stays below both values: 10 and 10 with width 2 give 9.
float SoftMin(float a, float b, float width) { return (a + b - std::hypot(a - b, width)) / 2; }

Quaternion ShortestTurn(Vector3 from, Vector3 to) {
    Vector3 half = (from + to).Normalized(), axis = Cross(from, half);
    return {axis.x, axis.y, axis.z, Dot(from, half)};
}

float AngleAbout(Vector3 axis, Vector3 from, Vector3 to) {
    Vector3 a = Across(from, axis), b = Across(to, axis);
    return std::atan2(Dot(Cross(a, b), axis), Dot(a, b)) * RadiansToDegrees;
}

float AngleBetween(const Quaternion& a, const Quaternion& b) {
    Quaternion way = a.Inverse() * b;
    // The absolute w makes q and -q count as the same turn.
    return 2 * std::atan2(Vector3(way.x, way.y, way.z).Length(), std::abs(way.w)) * RadiansToDegrees;
}
