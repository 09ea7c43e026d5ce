/*
 * Turns a smooth shape into few points and triangles. ChoosePlaces cuts the way from 0 to 1 at the
 * places that must be kept and lets AddPlaces fill each stretch with as long steps as the
 * tolerance allows; SidesFor answers the same question around a circle. Triangles joins finished
 * rows of points into a mesh. Nothing is remembered between calls.
 */
#include "tools/art/common/Shape.h"

#include <algorithm>

namespace {

constexpr int Samples = 160;

void AddPlaces(const std::function<std::array<Vector3, 3>(float)>& lines,
               const std::function<float(float)>& longestStep, float tolerance, float from, float to,
               std::vector<float>& places) {
    int count = std::max(2, static_cast<int>((to - from) * Samples));
    auto placeOf = [&](int sample) { return Lerp(from, to, static_cast<float>(sample) / static_cast<float>(count)); };
    std::vector<std::array<Vector3, 3>> points;
    std::vector<float> longest;
    for (int i = 0; i <= count; ++i) {
        points.push_back(lines(placeOf(i)));
        longest.push_back(longestStep(placeOf(i)));
    }
    // Measures how far the samples between lie from the straight line that would replace them; the
    // step's length is that of the first line alone. Neighbouring samples have nothing between
    // them and are accepted unasked, so the search moves on even where the tolerance can't be
    // kept.
    auto fits = [&](int first, int last) {
        for (int i = first + 1; i < last; ++i) {
            if ((points[last][0] - points[first][0]).Length() > longest[i]) return false;
            for (size_t line = 0; line < 3; ++line) {
                Vector3 chord = (points[last][line] - points[first][line]).Normalized();
                if (Cross(points[i][line] - points[first][line], chord).Length() > tolerance) return false;
            }
        }
        return true;
    };
    for (int first = 0; first < count;) {
        int last = first + 1;
        while (last < count && fits(first, last + 1)) ++last;
        // `from` isn't added, as the caller has it already; the last place added is `to`.
        places.push_back(placeOf(last));
        first = last;
    }
}

} // namespace

std::vector<std::array<int, 3>> Shape::Triangles() const {
    std::vector<std::array<int, 3>> triangles;
    auto add = [&](int a, int b, int c) {
        Vector3 corner = points[a].position;
        if (Cross(points[b].position - corner, points[c].position - corner).Length() > 1e-4f)
            triangles.push_back({a, b, c});
    };
    // The last column isn't joined to the first, so a closed shape must repeat its first column.
    // With 3 columns and 6 points, point 0 gives 0 3 4 and 0 4 1, and point 2 ends its row and
    // gives nothing.
    for (int i = 0; i + columns < static_cast<int>(points.size()); ++i) {
        if (i % columns + 1 == columns) continue;
        add(i, i + columns, i + columns + 1);
        add(i, i + columns + 1, i + 1);
    }
    return triangles;
}

std::vector<float> ChoosePlaces(const std::function<std::array<Vector3, 3>(float)>& lines,
                                const std::function<float(float)>& longestStep, float tolerance,
                                std::vector<float> musts) {
    // Musts this close to an end would make slivers beside 0 or 1, which are places anyway.
    std::erase_if(musts, [](float place) { return place < 0.01f || place > 0.99f; });
    musts.push_back(1);
    std::ranges::sort(musts);
    std::vector<float> places{0};
    for (float must : musts)
        if (must > places.back() + 0.001f) AddPlaces(lines, longestStep, tolerance, places.back(), must, places);
    return places;
}

// The middle of a side lies radius * (1 - cos(Pi / sides)) inside the circle. Radius 1 and
// tolerance 0.5 give 3; a tolerance above the radius gives 2.
float SidesFor(float radius, float tolerance) { return Pi / std::acos(1 - std::min(tolerance / radius, 1.0f)); }
