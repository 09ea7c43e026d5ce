/*
 * Reads axes, place, rotation and scale out of a matrix that stores its axes one after another,
 * and has helpers for directions, quaternions and smooth steps.
 */
#pragma once

#include "engine/core/Vector.h"

inline Vector3 Axis(const Matrix4& matrix, int index) {
    return {matrix.m[4 * index], matrix.m[4 * index + 1], matrix.m[4 * index + 2]};
}
inline Vector3 Translation(const Matrix4& matrix) { return Axis(matrix, 3); }
inline float Determinant(const Matrix4& matrix) {
    return Dot(Cross(Axis(matrix, 0), Axis(matrix, 1)), Axis(matrix, 2));
}
// A scale of (-1, 1, 1) gives -1 and mirrors; (-1, -1, 1) gives 1 and is only a turn.
inline bool IsMirroring(const Matrix4& matrix) { return Determinant(matrix) < 0; }
inline float LargestScale(const Matrix4& matrix) {
    return std::fmax(Axis(matrix, 0).Length(), std::fmax(Axis(matrix, 1).Length(), Axis(matrix, 2).Length()));
}

// Of length 1 however short it was; Normalized gives up on those that a small scale leaves.
inline Vector3 Unit(Vector3 v) {
    float length = v.Length();
    return length > 0 ? v / length : v;
}

inline Quaternion Unit(const Quaternion& q) {
    float length = std::sqrt(q.x * q.x + q.y * q.y + q.z * q.z + q.w * q.w);
    return length > 0 ? Quaternion{q.x / length, q.y / length, q.z / length, q.w / length} : Quaternion();
}
inline float Dot(const Quaternion& a, const Quaternion& b) { return a.x * b.x + a.y * b.y + a.z * b.z + a.w * b.w; }
inline Quaternion Negated(const Quaternion& q) {
    return {-q.x, -q.y, -q.z, -q.w};
} // the same turn, the other way round

inline Quaternion RotationOf(const Matrix4& matrix) {
    // The x axis isn't consulted, so mirroring along it is lost.
    return Quaternion::LookRotation(Unit(Axis(matrix, 2)), Unit(Axis(matrix, 1)));
}

// The shortest turn from one direction to another.
inline Quaternion TurnBetween(Vector3 from, Vector3 to) {
    Vector3 axis = Cross(Unit(from), Unit(to));
    // The normalised sum holds half the angle: for 90 degrees the axis and w are both 1, and
    // become 0.71.
    return Unit(Quaternion{axis.x, axis.y, axis.z, 1 + Dot(Unit(from), Unit(to))});
}

inline float SmoothStep(float from, float to, float value) {
    // The two ends must differ. From 2 to 4, the value 2.5 has t = 0.25 and gives about 0.16.
    float t = Clamp01((value - from) / (to - from));
    return t * t * (3 - 2 * t);
}
