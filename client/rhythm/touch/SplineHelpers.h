#pragma once

#include "engine/core/Vector.h"

#include <vector>

namespace SplineHelpers {

Vector3 Bezier3(float t, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3);

// The two inner points of each piece of a curve through the knots that bends evenly everywhere and not at its ends.
void ComputeSmoothControlPoints(const std::vector<Vector3>& knot, std::vector<Vector3>& ctrl1,
                                std::vector<Vector3>& ctrl2);

} // namespace SplineHelpers
