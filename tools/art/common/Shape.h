#pragma once

#include "engine/core/Vector.h"

#include <array>
#include <functional>
#include <vector>

struct ShapePoint {
    Vector3 position, normal;
    float along = 0;    // from 0 at the shape's start to 1 at its end
    float degrees = 0;  // around it; 0 is a loft's front (+z) and a sweep's top
    bool isLid = false; // the middle of what closes an end of a loft
    bool isLip = false; // where the edge of an open loft turns inward
};

// What lofts and sweeps become: rows of points, all equally long.
struct Shape {
    std::vector<ShapePoint> points;
    int columns = 0;

    // Cross(b - a, c - a) points outward. Those without an area are left out.
    std::vector<std::array<int, 3>> Triangles() const;
};

// The fewest places from 0 to 1 along a shape that keep three lines on it within the tolerance, and no step longer
// than `longestStep` allows there: this is all the level of detail. The places in `musts` are among them.
std::vector<float> ChoosePlaces(const std::function<std::array<Vector3, 3>(float)>& lines,
                                const std::function<float(float)>& longestStep, float tolerance,
                                std::vector<float> musts = {});
// How many sides a circle needs to stay within the tolerance.
float SidesFor(float radius, float tolerance);

// 0 up to `from`, 1 from `to` on, and soft between. `from` may be the greater one.
inline float SmoothStep(float from, float to, float x) {
    float t = Clamp01((x - from) / (to - from));
    return t * t * (3 - 2 * t);
}
// The direction of `vector` at right angles to the unit vector `axis`.
inline Vector3 Across(Vector3 vector, Vector3 axis) { return (vector - axis * Dot(vector, axis)).Normalized(); }
