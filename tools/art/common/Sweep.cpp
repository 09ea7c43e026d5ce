/*
 * Makes a tube or strip that follows a path, from rows that give a place, a width and perhaps a
 * thickness. The constructor runs a spline through the rows and maps it through a space, which
 * gives the centre and the top of each section. Build then chooses places along the path, sets an
 * ellipse across it at each of them and stores its points row by row.
 */
#include "tools/art/common/Sweep.h"

#include "tools/art/common/Spline.h"

namespace {

constexpr int Samples = 20;
constexpr float Near = 0.02f;

struct Knot {
    Vector3 numbers;
    float wide, thick;
};

Sweep::Space PlainSpace(const RecipeLine& line) {
    // With "round", `top` is a point from which the tops point away; otherwise it is the direction
    // of the top itself.
    return [top = line.Vector("top", {0, 0, 1}), isRound = line.Has("round")](Vector3 point) {
        return SweepSection{point, isRound ? (point - top).Normalized() : top};
    };
}

} // namespace

Sweep::Sweep(const RecipeLine& line, const Space& space) : _carriesTop(!space && !line.Has("round")) {
    // Captured by value, since _path keeps this after the constructor's arguments may be gone.
    auto place = [space = space ? space : PlainSpace(line), at = line.Vector("at"),
                  turn = Quaternion::FromEuler(line.Vector("turn"))](const Knot& knot) {
        SweepSection section = space(knot.numbers);
        return SweepSection{at + turn * section.centre, turn * section.top, knot.wide, knot.thick};
    };
    // The three numbers of the place may swing beyond the rows to make a round path; width and
    // thickness may not.
    Spline<Knot> spline(3);
    for (const RecipeLine& row : line.rows) {
        std::vector<float> n = row.Numbers();
        if (n.size() < 4) row.Fail("a row of a sweep has a place and a width");
        // Without a fifth number the thickness follows the width: width 2 and flat=0.5 give 1.
        Knot knot{{n[0], n[1], n[2]}, n[3], n.size() > 4 ? n[4] : n[3] * line.Number("flat", 1)};
        const Knot& last = spline.Keys().empty() ? knot : spline.Keys().back();
        // Measured after the mapping, as a space's numbers needn't be lengths. The change in width
        // counts too, so that rows at one place can still be apart.
        spline.Add(knot, std::hypot((place(knot).centre - place(last).centre).Length(), knot.wide - last.wide));
    }
    if (spline.Keys().size() < 2) line.Fail("a sweep needs two rows");
    _path = [place, spline](float along) { return place(spline.At(along)); };
}

Vector3 Sweep::DirectionAt(float along) const {
    // The factor leaves the direction as it is and only enlarges a small difference before it is
    // normalized.
    return ((At(along + Near).centre - At(along - Near).centre) * 100).Normalized();
}

float Sweep::Length() const {
    float length = 0;
    for (float i = 0; i < Samples; ++i) length += (At((i + 1) / Samples).centre - At(i / Samples).centre).Length();
    return length;
}

std::vector<float> Sweep::Angles(float tolerance) const {
    float widest = 0;
    for (float i = 0; i <= Samples; ++i) widest = std::max(widest, At(i / Samples).wide);
    float sides = std::clamp(std::round(SidesFor(widest, tolerance)), 4.0f, 12.0f);
    std::vector<float> angles;
    // One angle more than sides: 4 sides give -180, -90, 0, 90 and 180. The first and the last
    // coincide, which closes the tube, as Shape::Triangles doesn't join the ends of a row.
    for (float i = 0; i <= sides; ++i) angles.push_back(360 * i / sides - 180);
    return angles;
}

Shape Sweep::Build(const SweepDetail& detail) const {
    std::vector<float> angles = detail.angles.empty() ? Angles(detail.tolerance) : detail.angles;
    auto lines = [&, length = Length()](float along) {
        SweepSection section = At(along);
        // Width and thickness are drawn as curves over the length, so that a bulge on a straight
        // path gets rows as well. The factor makes errors in width count for less.
        return std::array{section.centre, Vector3(along * length, section.wide * 0.7f),
                          Vector3(along * length, section.thick)};
    };
    Shape shape{.columns = static_cast<int>(angles.size())};
    Vector3 top = At(0).top;
    for (float along : ChoosePlaces(lines, [&](float) { return detail.longestStep; }, detail.tolerance)) {
        SweepSection section = At(along), before = At(along - Near), after = At(along + Near);
        Vector3 direction = DirectionAt(along);
        // A carried top is the previous row's, straightened to the new direction, which bends with
        // the path without twisting around it. This needs the places in order, and a top that
        // isn't parallel to the path.
        top = Across(_carriesTop ? top : section.top, direction);
        Vector3 side = Cross(top, direction);
        // How much the thickness grows for each unit of the path; from 1 to 2 over a length of 4
        // it is 0.25. The normals lean back by this much where the sweep widens.
        float widening = (after.thick - before.thick) / std::max((after.centre - before.centre).Length(), 1e-4f);
        for (float degrees : angles) {
            float x = std::sin(degrees * DegreesToRadians), y = std::cos(degrees * DegreesToRadians);
            // On an ellipse the normal swaps the two radii: with width 2 and thickness 1 it leans
            // towards the top at 45 degrees. The 0.01 leaves a direction where both shrink to 0.
            Vector3 outward = (side * (x * (section.thick + 0.01f)) + top * (y * (section.wide + 0.01f))).Normalized();
            shape.points.push_back({section.centre + side * (x * section.wide) + top * (y * section.thick),
                                    (outward - direction * widening).Normalized(), along, degrees});
        }
    }
    return shape;
}
