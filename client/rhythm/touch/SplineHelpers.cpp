/*
 * Evaluates cubic curves and finds the inner points that join them smoothly.
 * ComputeSmoothControlPoints solves one chain of equations for all first inner points, forwards
 * and then backwards, and derives the second ones from them.
 */
#include "client/rhythm/touch/SplineHelpers.h"

Vector3 SplineHelpers::Bezier3(float t, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3) {
    t = Clamp01(t);
    float rest = 1 - t;
    return rest * rest * rest * p0 + 3 * t * rest * rest * p1 + 3 * t * t * rest * p2 + t * t * t * p3;
}

void SplineHelpers::ComputeSmoothControlPoints(const std::vector<Vector3>& knot, std::vector<Vector3>& ctrl1,
                                               std::vector<Vector3>& ctrl2) {
    size_t count = knot.empty() ? 0 : knot.size() - 1;
    // No knots give empty lists, and a single knot is its own inner point. Two knots give a
    // straight piece: from 0 to 3 the inner points lie at about 1 and 2.
    if (count <= 1) {
        ctrl1 = ctrl2 = knot.empty() ? std::vector<Vector3>() : std::vector<Vector3>{knot[0]};
        if (count == 0) return;
        ctrl1[0] = knot[0] + (knot[1] - knot[0]) * 0.33333f;
        ctrl2[0] = knot[0] + (knot[1] - knot[0]) * 0.66666f;
        return;
    }
    // One equation for each piece: below · last + middle · this + 1 · next = sum.
    ctrl1.resize(count);
    ctrl2.resize(count);
    std::vector<float> middle(count);
    for (size_t i = 0; i < count; ++i) {
        bool isFirst = i == 0, isLast = i + 1 == count;
        float below = isFirst ? 0.f : isLast ? 2.f : 1.f;
        Vector3 sum = isFirst  ? knot[0] + 2 * knot[1]
                      : isLast ? 8 * knot[i] + knot[i + 1]
                               : 4 * knot[i] + 2 * knot[i + 1];
        middle[i] = isFirst ? 2.f : isLast ? 7.f : 4.f;
        // Removes the previous unknown from this equation, so each row keeps only its own and the
        // next. For knots 0, 1, 2 the last row starts as 7 and 10 and becomes 6 and 8.
        if (!isFirst) {
            float share = below / middle[i - 1];
            middle[i] -= share;
            sum -= share * ctrl1[i - 1];
        }
        ctrl1[i] = sum;
    }
    ctrl1[count - 1] = ctrl1[count - 1] / middle[count - 1];
    // Backwards, because each point needs the finished one after it. In that example 8 / 6 = 1.33
    // comes first, then (2 - 1.33) / 2 = 0.33.
    for (size_t i = count - 1; i-- > 0;) ctrl1[i] = (ctrl1[i] - ctrl1[i + 1]) / middle[i];
    // Mirrors the next piece's first inner point at the shared knot, so the direction does not
    // break there.
    for (size_t i = 0; i + 1 < count; ++i) ctrl2[i] = 2 * knot[i + 1] - ctrl1[i + 1];
    ctrl2[count - 1] = (knot[count] + ctrl1[count - 1]) / 2;
}
