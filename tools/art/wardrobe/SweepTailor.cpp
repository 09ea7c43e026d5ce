/*
 * Turns one recipe line into tubes of triangles on the scalp, on cloth or at a place of the body.
 * For each copy, Make first adds a spring chain if one is due, then the sweep and its bunch, and
 * for locks the outline before the face. The path's numbers become points through the On…
 * functions, Add turns the points into vertices with paint, light and weights, and the workbench
 * puts them into the cut. The chain has to come first, because the vertices are weighted by the
 * joints that it left in the fields.
 */
#include "tools/art/wardrobe/SweepTailor.h"

#include "tools/art/wardrobe/LockPaint.h"

namespace {

constexpr Vector3 ScalpRadii = {13.6f, 14.4f, 13.6f};
constexpr float HalfCell = 2, Underside = 270;

// Around, up and lift. Below the equator it hangs straight down, a centimetre for four degrees.
SweepSection OnScalp(Vector3 numbers) {
    // Up is held at 0 below the equator, so the direction stays level while the height still
    // sinks. Around 90, up -40 and lift 1 give x = 13.6 + 1 and y = -40 / 4 = -10.
    float around = numbers.x * DegreesToRadians, up = std::max(numbers.y, 0.0f) * DegreesToRadians;
    Vector3 top(std::sin(around) * std::cos(up), std::sin(up), std::cos(around) * std::cos(up));
    return {top * ScalpRadii + Vector3(0, std::min(numbers.y, 0.0f) / 4, -0.5f) + top * numbers.z, top};
}

// Around, height and lift.
SweepSection OnCloth(const Loft& cloth, Vector3 numbers) {
    auto near = [&](float turn, float up) {
        return cloth.PointOn(cloth.RingAtHeight(numbers.y + up), numbers.x + turn);
    };
    // The normal comes from neighbours below and above and at both sides. The order of the cross
    // product decides which way it points, and the lift follows it.
    Vector3 top = Cross(near(0, -1) - near(0, 1), near(5, 0) - near(-5, 0)).Normalized();
    return {near(0, 0) + top * numbers.z, top};
}

// Degrees from the top, radius and depth.
SweepSection OnCircle(Vector3 numbers) {
    float radians = numbers.x * DegreesToRadians;
    return {{std::sin(radians) * numbers.y, std::cos(radians) * numbers.y, numbers.z}, {0, 0, 1}};
}

// A lock lies around the head, and its light leans towards that of a ball.
void LayOnHead(const Sweep& lock, const ShapePoint& point, CutVertex& vertex) {
    SweepSection section = lock.At(point.along);
    // 270 degrees has the same sine as -90, so the underside's last point drops just as far as the
    // edge it meets.
    float aside = std::sin(point.degrees * DegreesToRadians) * section.wide;
    // This is the sag of a circle of radius 15, slightly more than the scalp's: 3 cm from the
    // middle, a lock drops by 9 / 30 = 0.3 cm.
    vertex.local -= section.top * (aside * aside / 30);
    // The ball's centre sinks with points below the origin, so their direction keeps an upward
    // part of 2 before it is normalized, and long hair isn't lit as if it faced the ground.
    Vector3 ball = (vertex.local - Vector3(0, std::min(vertex.local.y, 0.0f) - 2, 0)).Normalized();
    vertex.normal = Lerp(vertex.normal, ball, 0.55f).Normalized();
    // The exact comparison works because Detail hands over this same constant as an angle.
    if (point.degrees == Underside) vertex.toon.shade = 2;
}

} // namespace

// Members are initialised in the order of the class: _place reads _space, and _isLock reads both
// _space and _isHair, so these have to stay declared in that order. For "cloth", the bench must
// already hold the loft on which the sweep lies.
SweepTailor::SweepTailor(Workbench& bench, const RecipeLine& line)
    : _bench(bench),
      _line(line),
      _space(line.Word(1, "the place")),
      _place(_space == "scalp"   ? Place::Head
             : _space == "cloth" ? bench.cloth.place
                                 : ReadPlace(line, _space)),
      _isHair(line.Has("hair")),
      _isLock(_isHair && _space == "scalp") {}

void SweepTailor::Make() {
    std::vector<RecipeLine> copies = _line.Copies();
    float chains = _line.Number("chains", 1), lastChain = -1;
    for (size_t i = 0; i < copies.size(); ++i) {
        // Copies share chains in runs: with 6 copies and 2 chains, the first three get chain 0 and
        // the others chain 1, whose middles are at shares 0.25 and 0.75.
        float chain = std::floor(static_cast<float>(i) * chains / static_cast<float>(copies.size()));
        if (_line.Has("swing") && chain != lastChain) AddChain((chain + 0.5f) / chains);
        lastChain = chain;
        Sweep sweep = Read(copies[i]);
        Add(copies[i], sweep);
        AddBunch(copies[i], sweep);
        if (_isLock) NoteFringe(sweep);
    }
}

Sweep SweepTailor::Read(const RecipeLine& copy) const {
    if (_space == "scalp") return Sweep(copy, OnScalp);
    // The loft is copied into the function, so the sweep doesn't depend on what the bench holds
    // later.
    if (_space == "cloth") return Sweep(copy, [cloth = _bench.cloth.loft](Vector3 at) { return OnCloth(cloth, at); });
    return copy.Has("circle") ? Sweep(copy, OnCircle) : Sweep(copy);
}

void SweepTailor::AddChain(float share) {
    Sweep middle = Read(_line.CopyAt(share, 0));
    bool isHigh = middle.At(0).centre.y > _bench.body.Bones().Place(Bone::Chest).y;
    SpringChain chain{_isHair ? SpringChain::Kind::Hair : SpringChain::Kind::Trinket,
                      _place == Place::Head ? Bone::Head
                      : isHigh              ? Bone::Chest
                                            : Bone::Hips,
                      _line.Number("swing")};
    _jointCount = static_cast<int>(_line.Number("bones", 2));
    for (int i = 0; i <= _jointCount; ++i) {
        // Two bones need three joints, the last of which only marks the end: from 0.4, they lie at
        // 0.4, 0.7 and 1.
        float along = Lerp(_line.Number("from"), 1.0f, static_cast<float>(i) / static_cast<float>(_jointCount));
        chain.joints.push_back(_bench.body.PointOf(_place, middle.At(along).centre));
    }
    _firstJoint = _bench.cut.AddChain(chain);
}

// Thinner locks that wind around it and part at their ends.
void SweepTailor::AddBunch(const RecipeLine& copy, const Sweep& core) {
    // Add has already counted the core, so the seed differs from copy to copy.
    Luck luck(_sweepCount);
    float count = copy.Number("bunch"), twist = copy.Number("twist", 50);
    for (float i = 0; i < count; ++i) {
        float end = 0.84f + 0.14f * luck.Next(), parting = 2.6f + 1.2f * luck.Next();
        // The function holds locals by reference, so this sweep must not outlive the call of Add.
        Add(copy, Sweep([&](float along) {
                along = Clamp01(along);
                SweepSection middle = core.At(along * end);
                Vector3 direction = core.DirectionAt(along * end);
                // Three locks start 120 degrees apart, and each has turned by the whole twist when
                // it reaches its end.
                Vector3 out =
                    Quaternion::AngleAxis(360 * i / count + twist * along, direction) * Across(middle.top, direction);
                // The width is full up to 0.62 and then closes to nothing; the root keeps it
                // fuller on the way: at 0.81 it is still 0.71 of the full width.
                float wide = middle.wide * 0.66f * std::sqrt(SmoothStep(1, 0.62f, along));
                // The fifth power holds the locks together for long: halfway, only 1/32 of the
                // parting is there.
                float away = middle.wide * 0.66f + parting * std::pow(along, 5.0f);
                return SweepSection{middle.centre + out * away, out, wide, wide * 0.7f};
            }));
    }
}

void SweepTailor::Add(const RecipeLine& copy, const Sweep& sweep) {
    Swatches::Swatch swatch = TakeSwatch(copy, sweep);
    Shape shape = sweep.Build(Detail(copy));
    std::vector<CutVertex> vertices;
    for (const ShapePoint& point : shape.points) {
        CutVertex vertex{.place = _place, .local = point.position, .normal = point.normal, .cell = swatch.cell};
        // The paint stays 5% inside the sides of a sweep's own cell, at 1.9 of 2 cm. Its length is
        // that of the swatch, not of this sweep, since the cell may come from an earlier cut whose
        // length differs a little.
        vertex.paint = {std::sin(point.degrees * DegreesToRadians) * HalfCell * 0.95f,
                        -point.along * swatch.area.height};
        if (_isLock) LayOnHead(sweep, point, vertex);
        // The outline is faint at the root, where locks meet, full from 0.4 to 0.85, and half as
        // thick at the tip.
        if (_isHair)
            vertex.toon.line = Lerp(0.3f, 1.0f, SmoothStep(0.05f, 0.4f, point.along)) *
                               Lerp(1.0f, 0.5f, SmoothStep(0.85f, 1, point.along));
        if (_jointCount > 0) HangOnChain(point.along, vertex);
        vertices.push_back(std::move(vertex));
    }
    _bench.Add(copy, std::move(vertices), shape.Triangles());
}

SweepDetail SweepTailor::Detail(const RecipeLine& copy) const {
    SweepDetail detail{.tolerance = _bench.ToleranceFor(copy)};
    // This depends on the order of the places in their enum. Those after the arm get short steps,
    // 2.4 for a tolerance of 0.2, and the others get 10.
    detail.longestStep = _place > Place::Arm ? 1.4f + detail.tolerance * 5 : 10;
    if (_isLock && _bench.cut.isFine) detail.angles = {-90, -35, 35, 90, Underside};
    if (_isLock && !_bench.cut.isFine) detail.angles = {-90, 0, 90, Underside};
    return detail;
}

Swatches::Swatch SweepTailor::TakeSwatch(const RecipeLine& copy, const Sweep& sweep) {
    ++_sweepCount;
    if (!_isHair && copy.paint.empty()) return _bench.swatches.TakePlain(copy.Text("colour"));
    Swatches::Paint paint;
    // The count sets the copies of a shape apart, and the factor of 100 sets shapes apart as long
    // as none has more than 100 sweeps.
    if (_isHair) paint.push_back(PaintLock(copy, sweep, _bench.shape * 100 + _sweepCount));
    if (copy.Has("colour")) paint.push_back(Swatches::Fill(copy.Text("colour")));
    // SVG paints later lines over earlier ones, so the recipe's own lines lie on top.
    paint.insert(paint.end(), copy.paint.begin(), copy.paint.end());
    float length = sweep.Length();
    return _bench.swatches.Take({-HalfCell, -length, 2 * HalfCell, length},
                                Vector2(1, _isHair ? 0.6f : 1) * Workbench::Density, paint);
}

void SweepTailor::HangOnChain(float along, CutVertex& vertex) const {
    // Rescales the path so that "from" becomes 0 and the tip the number of bones; "from" has to be
    // less than 1.
    float from = _line.Number("from"), joints = (along - from) / (1 - from) * static_cast<float>(_jointCount);
    // The chain is blended over the weights of the body, which therefore have to be set here,
    // before the workbench would fill them in.
    vertex.weights = _bench.body.Weigh(_place, vertex.local);
    for (int i = 0; i < _jointCount; ++i) {
        auto start = static_cast<float>(i);
        // Neighbouring joints overlap by half a bone to either side. With two bones, the middle of
        // the swinging stretch has joints = 1: the first joint's share is 1 and the second's is
        // 0.5.
        vertex.weights.Blend(_firstJoint + i, SmoothStep(start - (i > 0 ? 0.5f : 0.1f), start + 0.5f, joints));
    }
}

void SweepTailor::NoteFringe(const Sweep& lock) {
    constexpr float Steps = 24, Temples = 5;
    std::string left, right;
    for (float i = 0; i <= Steps; ++i) {
        SweepSection section = lock.At(i / Steps);
        if (section.centre.z < Temples) continue;
        Vector3 side = Cross(section.top, lock.DirectionAt(i / Steps)).Normalized() * section.wide;
        left += Filled("{} {} ", section.centre.x + side.x, section.centre.y + side.y);
        // The right side is put together backwards, so that the outline runs down one side and up
        // the other without crossing itself.
        right = Filled("{} {} ", section.centre.x - side.x, section.centre.y - side.y) + right;
    }
    if (left.empty()) return;
    _bench.fringe += PaintOf(Filled("{} <polygon points='{}{}'/>", _line.Has("pair") ? "both" : "", left, right));
}
