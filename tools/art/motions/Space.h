#pragma once

#include "tools/art/common/Shape.h"
#include "tools/art/common/Skeleton.h"

// Centimetres, degrees and beats, in the space of the skeleton. Limbs are worked out on the left side, and mirrored.
inline constexpr Vector3 Outward = {1, 0, 0}, Up = {0, 1, 0}, Forward = {0, 0, 1};

constexpr Vector3 OnSide(Vector3 v, Side side) { return side == Side::Left ? v : Vector3(-v.x, v.y, v.z); }
constexpr Quaternion OnSide(Quaternion q, Side side) {
    return side == Side::Left ? q : Quaternion{q.x, -q.y, -q.z, q.w};
}

// The smaller of the two, with the corner between them rounded over about `width`.
float SoftMin(float a, float b, float width);

Quaternion ShortestTurn(Vector3 from, Vector3 to); // of directions
float AngleAbout(Vector3 axis, Vector3 from, Vector3 to);
float AngleBetween(const Quaternion& a, const Quaternion& b);

// Where something is, and how it is turned.
struct Placement {
    Vector3 place;
    Quaternion turn;

    Vector3 Point(Vector3 local) const { return place + turn * local; }
    Vector3 Local(Vector3 point) const { return turn.Inverse() * (point - place); }
};
