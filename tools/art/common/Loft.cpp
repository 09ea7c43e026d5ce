/*
 * Turns the rows of a recipe line into rings on a spline, then samples that spline into a grid of
 * points. The constructor reads the rows from top to bottom and hands each ring to Add, which also
 * settles how the ends are shaped. Build lets ChoosePlaces pick the heights and appends rows of
 * equal length, with the lids before and after them. The rows, their normals and the choice of
 * heights all rest on PointOn.
 */
#include "tools/art/common/Loft.h"

namespace {

constexpr size_t HeightField = 0;
constexpr float Closed = 0.01f; // a radius below this is a point

// These carry over from row to row and are added to what the reader gave, so they don't replace
// its own values.
constexpr std::pair<const char*, float Ring::*> HeldFields[] = {
    {"x", &Ring::x},         {"z", &Ring::z},       {"square", &Ring::square},
    {"point", &Ring::point}, {"wave", &Ring::wave}, {"dip", &Ring::dip},
    {"tilt", &Ring::tilt},   {"open", &Ring::open}, {"shade", &Ring::shade}};
constexpr std::pair<const char*, float Ring::*> AddedFields[] = {
    {"w", &Ring::wide}, {"f", &Ring::front}, {"b", &Ring::back}, {"nose", &Ring::nose}};

Ring Scaled(Ring ring, float factor) {
    ring.wide *= factor;
    ring.front *= factor;
    ring.back *= factor;
    return ring;
}

} // namespace

void Ring::Grow(float by) {
    wide += by;
    front += by;
    back += by;
}

Loft::Loft(const RecipeLine& line, const RowReader& readRow)
    : _folds(static_cast<int>(line.Number("pleats", line.Number("folds")))),
      _sides(static_cast<int>(line.Number("sides"))),
      _isPleated(line.Has("pleats")),
      _hasSpikes(line.Has("spikes")) {
    Ring held;
    for (const RecipeLine& row : line.rows) {
        std::vector<float> numbers = row.Numbers();
        if (numbers.empty()) row.Fail("a row begins with its height");
        Ring ring = readRow(numbers);
        for (auto [name, field] : HeldFields) {
            held.*field = row.Number(name, held.*field);
            ring.*field += held.*field;
        }
        for (auto [name, field] : AddedFields) ring.*field += row.Number(name);
        // The caps lie higher than the row itself, so they have to go in before it.
        if (row.Has("dome")) AddDome(ring);
        Add(row.Has("shut") ? Scaled(ring, 0) : ring);
    }
    if (Rings().size() < 2) line.Fail("a loft needs two rows");
}

// Needs at least the height, which the constructor checks. "10 4 3" gives the radii 4, 3 and 3.
Ring Loft::PlainRing(const std::vector<float>& numbers) {
    if (numbers.size() < 2) return {.y = numbers[0]};
    return {.y = numbers[0], .wide = numbers[1], .front = numbers[numbers.size() > 2 ? 2 : 1], .back = numbers.back()};
}

void Loft::Add(const Ring& ring) {
    if (Rings().empty() && ring.wide < Closed) _spline.FlattenStart(HeightField);
    // Called for each ring, as any of them may turn out to be the last.
    _spline.FlattenEnd(ring.wide < Closed ? HeightField : ~size_t());
    const Ring& last = Rings().empty() ? ring : Rings().back();
    // The spacing is how far the edge at +x moves: 4 down while the radius shrinks from 3 to 0
    // counts as 5.
    _spline.Add(ring, std::hypot(ring.y - last.y, ring.wide + ring.x - last.wide - last.x));
}

void Loft::AddDome(const Ring& ring) {
    // A radius of 4 at height 10 gets caps at about 13.6, 13.05 and 11.7. The cosine of 90 degrees
    // can round to just below zero, hence the max.
    for (float degrees : {90.0f, 58.0f, 28.0f}) {
        Ring cap = Scaled(ring, std::max(std::cos(degrees * DegreesToRadians), 0.0f));
        cap.y += std::sin(degrees * DegreesToRadians) * ring.wide * 0.9f;
        Add(cap);
    }
}

// Halves the range 14 times, which relies on heights falling along the loft. A height beyond the
// ends gives nearly 0 or 1.
float Loft::AlongAt(float y) const {
    float above = 0, below = 1;
    for (int i = 0; i < 14; ++i) {
        float middle = (above + below) / 2;
        (RingAt(middle).y > y ? above : below) = middle;
    }
    return (above + below) / 2;
}

Vector3 Loft::PointOn(const Ring& ring, float degrees) const {
    float radians = degrees * DegreesToRadians, side = std::sin(radians), ahead = std::cos(radians);
    float front = std::max(ahead, 0.0f), power = 2 + ring.square;
    // The distance to a superellipse of radius 1. At 45 degrees a square of 0 gives 1, and one of
    // 8 gives about 1.32, which pushes the corner out.
    float reach = std::pow(std::pow(std::abs(side), power) + std::pow(std::abs(ahead), power), -1 / power);
    float wave = ring.wave * std::cos(radians * static_cast<float>(_folds));
    float lift = _hasSpikes ? wave : _isPleated ? 0 : wave * -0.25f;
    if (_hasSpikes) wave *= 0.2f;
    // Front and back radii meet without a step, as their term vanishes at the sides. The nose
    // needs the factor front, or the back, where side is zero too, would get a ridge.
    return {ring.x + (ring.wide * reach + wave) * side * (1 - ring.point * front * front),
            ring.y - ring.dip * front * front * front - ring.tilt * ahead + lift,
            ring.z + ((ahead > 0 ? ring.front : ring.back) * reach + wave) * ahead +
                ring.nose * front * std::exp(-side * side * 90)};
}

Vector3 Loft::NormalAt(float along, float degrees) const {
    // Staying off the ends avoids a point, where nothing leads around. With 12 pleats the step is
    // 15 degrees: both samples lie at the same depth of a wave, so the pleats don't turn the
    // normal.
    float inner = std::clamp(along, 0.004f, 0.996f), step = _isPleated ? 180.0f / static_cast<float>(_folds) : 2;
    Vector3 down = PointOn(RingAt(inner + 0.01f), degrees) - PointOn(RingAt(inner - 0.01f), degrees);
    Vector3 around = PointOn(RingAt(inner), degrees + step) - PointOn(RingAt(inner), degrees - step);
    return Cross(down * 100, around * 100).Normalized();
}

float Loft::Radius() const {
    float radius = 0;
    for (const Ring& ring : Rings()) radius = std::max(radius, (2 * ring.wide + ring.front + ring.back) / 4);
    return radius;
}

bool Loft::IsOpen() const {
    return std::ranges::any_of(Rings(), [](const Ring& ring) { return ring.open > 0; });
}

int Loft::Sides(float tolerance) const {
    if (_sides > 0) return _sides;
    int sides = 2 * std::max(3, static_cast<int>(std::round(SidesFor(Radius(), tolerance) / 2)));
    if (_folds == 0) return sides;
    bool isAngular = _isPleated || _hasSpikes || tolerance > 0.15f;
    // A whole, even number for each wave, so that crests and troughs both get a column: 30 sides
    // with 7 smooth folds become 28.
    return _folds * std::max(isAngular ? 2 : 4, sides / _folds / 2 * 2);
}

Shape Loft::Build(const LoftDetail& detail) const {
    std::vector<float> musts;
    for (float y : detail.cuts) musts.push_back(AlongAt(y));
    auto lines = [&](float along) {
        Ring ring = RingAt(along);
        return std::array{PointOn(ring, 90), PointOn(ring, 0), PointOn(ring, 180)};
    };
    auto longestStep = [&](float along) { return detail.longestStep ? detail.longestStep(RingAt(along).y) : 1e9f; };
    int sides = detail.sides > 0 ? detail.sides : Sides(detail.tolerance);
    // The first and last columns of a closed loft share one place, hence one more than the sides;
    // an open one adds two lips.
    Shape shape{.columns = sides + (IsOpen() ? 3 : 1)};
    AddLid(0, -detail.lidDepth - Rings().front().dip, sides, detail, shape);
    for (float along : ChoosePlaces(lines, longestStep, detail.tolerance * 0.8f, musts))
        AddRow(along, sides, detail, shape);
    AddLid(1, detail.lidDepth, sides, detail, shape);
    return shape;
}

void Loft::AddRow(float along, int sides, const LoftDetail& detail, Shape& shape) const {
    Ring ring = RingAt(along);
    int lips = IsOpen() ? 1 : 0;
    for (int column = -lips; column <= sides + lips; ++column) {
        float around = static_cast<float>(std::clamp(column, 0, sides)) / static_cast<float>(sides);
        // An open of 30 runs from 30 to 330 degrees, around the back.
        float degrees = lips ? Lerp(ring.open, 360 - ring.open, around) : around * 360 - 180;
        if (detail.crowd) degrees = detail.crowd(degrees);
        ShapePoint point{PointOn(ring, degrees), NormalAt(along, degrees), along, degrees};
        point.isLip = column < 0 || column > sides;
        if (point.isLip) point.position = Lerp(point.position, Vector3(ring.x, point.position.y, ring.z), 0.3f);
        shape.points.push_back(point);
    }
}

void Loft::AddLid(float along, float rise, int sides, const LoftDetail& detail, Shape& shape) const {
    Ring ring = RingAt(along);
    if (ring.wide < Closed) return;
    size_t first = shape.points.size();
    // A lid is a whole row drawn together into one point, which keeps the columns of the grid
    // equal.
    AddRow(along, sides, detail, shape);
    for (size_t i = first; i < shape.points.size(); ++i) {
        shape.points[i].position = {ring.x, ring.y + rise, ring.z};
        shape.points[i].isLid = true;
    }
}
