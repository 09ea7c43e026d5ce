/*
 * Turns one loft or shell line of a recipe into painted, weighted vertices and triangles on the
 * workbench. The constructor reads the loft; Make then takes a swatch, builds the shape, turns its
 * points into vertices, softens seams, filters triangles and hands the result over. Vertices keep
 * the numbers of the shape's points until AddLining puts more at the end. Skirts need their
 * springs first, since the vertices are hung on them. _bench carries cloth, layers and spring
 * chains from one line to the next.
 */
#include "tools/art/wardrobe/LoftTailor.h"

#include "tools/art/wardrobe/Fittings.h"

namespace {

constexpr int SkirtPanels = 16;
constexpr float SkirtSpringHeight = 88, Crotch = 72.5f, Elbow = -20.5f, Knee = 45, HipJoint = 76;
constexpr Rect FaceArea = {-12, -16, 24, 18};
constexpr Vector2 FaceDensity = {14, 14};

// A shell that hugs the body has a row wherever the body has one.
std::vector<RecipeLine> FittingRows(const RecipeLine& line, const Loft& section) {
    Vector3 fit = line.Vector("fit");
    float top = fit.x, bottom = fit.y, ease = fit.z;
    std::vector<RecipeLine> rows;
    auto add = [&](float y) { rows.push_back({.words = {std::to_string(y), std::to_string(ease)}}); };
    add(top);
    for (const Ring& ring : section.Rings())
        if (ring.y < top - 0.5f && ring.y > bottom + 0.5f) add(ring.y);
    add(bottom);
    return rows;
}

// How far apart rings may be. They are close where the body bends, and where a forearm twists: between few rings it
// would be wrung thin.
float StepsAt(Place place, float y) {
    constexpr float Close = 1, Usual = 2, Far = 3.2f;
    if (place == Place::Arm) return y < Elbow + 5 ? Close : Usual;
    if (place == Place::Leg) return std::abs(y - Knee) < 6 || std::abs(y - HipJoint) < 7 ? Close : Far;
    return place == Place::Skirt || (place == Place::Torso && y < SkirtSpringHeight) ? Usual : Far;
}

int SidesAround(Place place, bool isFine) {
    if (place == Place::Arm) return isFine ? 14 : 8;
    if (place == Place::Leg) return isFine ? 18 : 10;
    return isFine ? 26 : 14;
}

// Each leg goes on up to the waist as one half of the hips.
void HalveHips(CutVertex& vertex) {
    Vector3& point = vertex.local;
    // Above the crotch nothing passes x = 0, which makes a flat inner wall; below it the bound
    // gives way, to -7 at y = 62.5.
    point.x = std::max(point.x, std::min(0.0f, (point.y - Crotch) * 0.7f));
    // On the wall the normals lose their x, so that both halves are lit alike where they meet.
    vertex.normal.x *= 1 - SmoothStep(71, 76, point.y) * SmoothStep(3.5f, 0.5f, point.x);
    vertex.normal = vertex.normal.Normalized();
    vertex.toon.rim = 1 - SmoothStep(50, 64, point.y) * SmoothStep(5, 2, point.x);
    vertex.toon.line = 1 - SmoothStep(71, 75, point.y) * SmoothStep(4, 1, point.x);
}

// Arm and trunk only pierce each other. Where they meet, light and line pretend that they are one.
void HideShoulderSeam(CutVertex& vertex) {
    bool isArm = vertex.place == Place::Arm;
    // The arm's measures are those of a hanging arm, so the figure's sideways is turned back into
    // them before it is compared with the normal.
    Vector3 sideways =
        isArm ? Quaternion::AngleAxis(-Skeleton::ArmAtRestDegrees, {0, 0, 1}) * Vector3(1, 0, 0) : Vector3(1, 0, 0);
    float outward = Dot(vertex.normal, sideways);
    float seam = isArm ? SmoothStep(-9, -2, vertex.local.y) * SmoothStep(0.1f, -0.3f, outward)
                       : SmoothStep(103, 109, vertex.local.y) * SmoothStep(5, 8, std::abs(vertex.local.x));
    vertex.normal = (vertex.normal - sideways * (outward * seam * 0.85f)).Normalized();
    vertex.toon.line *= 1 - seam * (isArm ? 0.7f : 0.2f);
    vertex.toon.rim *= 1 - seam;
}

// What closes a skirt from below gets corners of its own at the hem: the light of the outside would shine in.
void AddLining(const Shape& shape, std::vector<CutVertex>& vertices, std::vector<std::array<int, 3>>& triangles) {
    // Counts on the last row of points being the lid and the row before it the hem.
    int lid = static_cast<int>(shape.points.size()) - shape.columns, hem = lid - shape.columns;
    int lining = static_cast<int>(vertices.size());
    for (int i = hem; i < lid; ++i) {
        CutVertex vertex = vertices[i];
        vertex.toon.shade = 2;
        vertex.toon.rim = 0;
        vertices.push_back(vertex);
    }
    for (std::array<int, 3>& corners : triangles) {
        if (std::ranges::max(corners) < lid) continue;
        // With 27 columns and 270 points, hem is 216 and lining 270, so corner 220 becomes 274;
        // corners of the lid stay.
        for (int& corner : corners) corner += corner < lid ? lining - hem : 0;
    }
}

} // namespace

// Members are set in the order of their declaration: _bench, _line and _place must come before
// _loft, which ReadLoft makes from them, and _isFace before _isFlat.
LoftTailor::LoftTailor(Workbench& bench, const RecipeLine& line)
    : _bench(bench),
      _line(line),
      _place(ReadPlace(line, line.Word(1, "the place"))),
      _loft(ReadLoft()),
      _isFace(line.words[0] == "shell" && _place == Place::Head),
      _isFlat(_isFace || line.Has("flat")) {}

Loft LoftTailor::ReadLoft() const {
    if (_line.words[0] == "loft") return Loft(_line);
    const Body& body = _bench.body;
    if (_line.Has("whole")) {
        Loft grown;
        for (Ring ring : body.Section(_place).Rings()) {
            // A ring of no width closes an end and must stay a point.
            if (ring.wide > 0) ring.Grow(_line.Number("whole"));
            grown.Add(ring);
        }
        return grown;
    }
    RecipeLine shell = _line;
    if (shell.Has("fit")) shell.rows = FittingRows(shell, body.Section(_place));
    return Loft(shell, [&](const std::vector<float>& numbers) {
        // A row holds the height, the ease and maybe another height to take the body's ring from:
        // 80 1.5 90 puts the ring of 90, grown by 1.5, at 80.
        Ring ring = body.RingAround(_place, numbers[numbers.size() > 2 ? 2 : 0], numbers.size() > 1 ? numbers[1] : 0);
        ring.y = numbers[0];
        return ring;
    });
}

void LoftTailor::Make() {
    bool isMoved = _line.Has("at") || _line.Has("turn");
    if (!isMoved) _bench.cloth = {_loft, _place, _bench.shape};
    // A ghost leaves its loft as cloth but draws nothing.
    if (_line.Has("ghost")) return;
    if (_place == Place::Skirt) AddSkirtSprings();
    Swatches::Swatch swatch = TakeSwatch();
    Shape shape = _loft.Build(Detail());
    Vector3 at = _line.Vector("at");
    Quaternion turn = Quaternion::FromEuler(_line.Vector("turn"));
    std::vector<CutVertex> vertices;
    for (const ShapePoint& point : shape.points) {
        CutVertex& vertex = vertices.emplace_back(VertexOf(point, swatch));
        // Both helpers work with heights of the body, so they are only right for a piece in its
        // own place.
        if (!isMoved && _place == Place::Leg) HalveHips(vertex);
        if (!isMoved && (_place == Place::Arm || _place == Place::Torso)) HideShoulderSeam(vertex);
        vertex.local = at + turn * vertex.local;
        vertex.normal = turn * vertex.normal;
        if (_place == Place::Skirt && !point.isLid) HangOnSkirtSprings(point, vertex);
    }
    // Must come before AddLining: the filter looks up the shape's points by vertex number, and the
    // lining has none there.
    std::vector<std::array<int, 3>> triangles = Triangles(shape, vertices);
    if (_place == Place::Skirt) AddLining(shape, vertices, triangles);
    _bench.Add(_line, vertices, triangles);
    bool isAlwaysSolid = !_line.Has("shadow") && !_line.Has("if") && !_line.Has("unless");
    if (!isMoved && isAlwaysSolid && _place != Place::Head) _bench.layers.push_back(_bench.cloth);
}

LoftDetail LoftTailor::Detail() const {
    LoftDetail detail{.tolerance = _bench.ToleranceFor(_line), .lidDepth = _place == Place::Foot ? 0.0f : 1.0f};
    // Holds its values by copy, since it is called after this method has returned. A tolerance of
    // 0.1 gives a unit of 2.2, so steps of 2.2 at the knee and about 7 halfway up the thigh.
    detail.longestStep = [place = _place, unit = 1.1f + detail.tolerance * 11](float y) {
        return unit * StepsAt(place, y);
    };
    // Draws angles toward the front: 90 becomes 52, while 0 and 180 stay. With 38 the slope at 0
    // is still 0.34; from about 57.3 on, angles would no longer keep their order.
    if (_isFace) detail.crowd = [](float degrees) { return degrees - 38 * std::sin(degrees * DegreesToRadians); };
    if (_place == Place::Leg && !_line.Has("under")) detail.cuts = Fittings::BootTops();
    // Skin and what lies close on it have their corners at the same angles, so that none pierces the other.
    bool isPlainShell = _line.words[0] == "shell" && _loft.Folds() == 0 && !_loft.IsOpen() && !_isFace;
    if (isPlainShell) detail.sides = SidesAround(_place, _bench.cut.isFine);
    return detail;
}

// Stripes of a small thing also count how far out they lie, or those on a flat top would have no height.
float LoftTailor::PaintHeight(const Ring& ring) const {
    // Stripes, the swatch's area and the vertices all use this height and have to agree. Two rings
    // at y = 5 with widths 1 and 3 get 4 and 2.
    bool isOnlyStriped = _line.paint.empty() && _line.words[0] == "loft";
    return isOnlyStriped ? ring.y - ring.wide : ring.y;
}

Swatches::Paint LoftTailor::Stripes() const {
    Swatches::Paint paint;
    if (_line.Has("colour")) paint.push_back(Swatches::Fill(_line.Text("colour")));
    for (const RecipeLine& row : _line.rows)
        for (const std::string& word : row.words)
            if (word.starts_with('#'))
                paint.push_back(
                    Swatches::Fill(word, paint.empty() ? 999 : PaintHeight(Loft::PlainRing(row.Numbers()))));
    return paint;
}

// The shade in pleats, folds and ribs.
Swatches::Paint LoftTailor::Creases(float half) const {
    float top = _loft.Rings().front().y, hem = _loft.Rings().back().y;
    float folds = static_cast<float>(_loft.Folds()), ribs = _line.Number("ribs");
    Swatches::Paint paint;
    Luck luck(_bench.shape);
    // The shade fills half of each pleat: with 4 folds and half = 8 it starts at -8, -4, 0 and 4
    // and is 2 wide.
    for (float i = 0; _line.Has("pleats") && _place == Place::Skirt && i < folds; ++i)
        paint.push_back(Filled("<path class='fold' d='M{} {}V{}h{}z'/>", half * (2 * i / folds - 1), top - 2, hem - 1,
                               half / folds));
    for (float i = 0; _line.Has("folds") && _place == Place::Skirt && i <= folds; ++i) {
        // An odd number has a valley on the seam, drawn at both -half and half, which is why i
        // goes up to folds: with 3 they lie at -half, a third of half to each side, and half.
        float valley = half * (2 * i + 1 - std::fmod(folds, 2.0f)) / folds - half, width = half / folds * 0.35f;
        paint.push_back(Filled("<path class='fold' d='M{} {}L{} {}h{}z'/>", valley,
                               Lerp(top, hem, 0.2f + 0.12f * luck.Next()), valley - width, hem - 1, 2 * width));
    }
    // Goes up to 1.5 times the ribs, for the paint of an open loft runs on to 2 * half.
    for (float i = 0; ribs > 0 && i <= 1.5f * ribs; ++i)
        paint.push_back(Filled("<path class='rib' d='M{} {}V{}'/>", half * (2 * i / ribs - 1), top + 1, hem - 1));
    return paint;
}

Swatches::Swatch LoftTailor::TakeSwatch() const {
    Swatches& swatches = _bench.swatches;
    std::vector<float> heights;
    for (const Ring& ring : _loft.Rings()) heights.push_back(PaintHeight(ring));
    auto [hem, top] = std::ranges::minmax(heights);
    float half = _line.Number("wrap", (_isFlat ? 2.4f : 2 * Pi) * _loft.Radius()) / 2;
    Swatches::Paint paint = Stripes(), creases = Creases(half);
    bool isStriped = _line.paint.empty() && creases.empty();
    if (isStriped && paint.size() == _line.Has("colour")) return swatches.TakePlain(_line.Text("colour"));
    paint.insert(paint.end(), _line.paint.begin(), _line.paint.end());
    if (_loft.IsOpen()) { // its paint goes from the front around the back, so that of the right side is needed again
        std::string again;
        for (const std::string& line : _line.paint) again += PaintOf(line);
        // With half = 10, what is painted at -3 shows again at 17. The clip keeps what lies beyond
        // the seam from being copied too.
        paint.push_back(Filled("<clipPath id='right{}'><path d='M{} 199H9V-199H{}z'/></clipPath>"
                               "<g transform='translate({})' clip-path='url(#right{})'>{}</g>",
                               _bench.shape, -half, -half, 2 * half, _bench.shape, again));
    }
    paint.insert(paint.end(), creases.begin(), creases.end());
    float density = Workbench::Density * _line.Number("density", 1);
    if (_isFace) {
        Vector3 heights = _line.Vector("within", {FaceArea.YMax(), FaceArea.y});
        Rect area{FaceArea.x, heights.y, FaceArea.width, heights.x - heights.y};
        return swatches.Take(area, FaceDensity * _line.Number("density", 1), paint);
    }
    // At least 0.1 high, since rings at one height would leave an empty area.
    Rect area{_loft.IsOpen() ? 0 : -half, hem, 2 * half, std::max(top - hem, 0.1f)};
    // Stripes don't change sideways, so hardly any width is needed.
    return swatches.Take(area, {isStriped ? 0.01f : density, density}, paint);
}

CutVertex LoftTailor::VertexOf(const ShapePoint& point, const Swatches::Swatch& swatch) const {
    Ring ring = _loft.RingAt(point.along);
    CutVertex vertex{.place = _place, .local = point.position, .normal = point.normal, .cell = swatch.cell};
    // Must match the area of TakeSwatch: angles from -180 to 180 give -half to half, those of an
    // open loft 0 to 2 * half.
    vertex.paint = {_isFlat ? point.position.x : point.degrees / 360 * swatch.area.width, PaintHeight(ring)};
    vertex.toon.shade = point.isLid ? 3 : point.isLip ? 1 : ring.shade;
    if (point.isLid && _place == Place::Skirt) vertex.local.y = std::max(vertex.local.y, 84.0f);
    if (_place == Place::Skirt) vertex.toon.rim = _line.Has("pleats") ? 0 : 0.5f; // it would fill whole folds
    if (_isFace) LightAsFace(point, vertex);
    return vertex;
}

// Flat and without a rim: the edge of the light would cut the nose, and the rim wash out an eye.
void LoftTailor::LightAsFace(const ShapePoint& point, CutVertex& vertex) const {
    float aside = std::abs(point.degrees);
    if (aside > 80) vertex.paint.x = std::copysign(FaceArea.width, point.degrees);
    Vector3 ball = (point.position - Vector3(0, -8, 0)).Normalized();
    vertex.normal = Vector3(ball.x, ball.y * 0.35f, ball.z).Normalized();
    vertex.toon.rim = 0;
    vertex.toon.shade = Lerp(-1.1f, 0.1f, SmoothStep(38, 100, aside)) + 2 * SmoothStep(85, 125, aside);
    vertex.toon.line = 1 - 0.9f * SmoothStep(30, 10, aside) * SmoothStep(-15.5f, -13.5f, point.position.y);
}

// A skirt without "swing" hangs on the springs of the one before it. They reach to the lowest hem.
void LoftTailor::AddSkirtSprings() {
    auto degreesOf = [](int panel) { return static_cast<float>(panel) * 360 / SkirtPanels; };
    for (int panel = 0; _line.Has("swing") && panel < SkirtPanels; ++panel) {
        Vector3 root = _loft.PointOn(_bench.body.RingAround(_place, SkirtSpringHeight, 0), degreesOf(panel));
        _bench.cut.AddChain({SpringChain::Kind::Skirt, Bone::Hips, _line.Number("swing"), {root, root}});
    }
    int joint = Skeleton::BoneCount, panel = 0;
    for (SpringChain& chain : _bench.cut.chains) {
        joint += static_cast<int>(chain.joints.size()) - 1;
        if (chain.kind != SpringChain::Kind::Skirt) continue;
        // Ends as the first joint of the last 16 skirt springs. That holds while a skirt chain has
        // one joint and the chains of a skirt follow each other without a gap.
        _firstSkirtJoint = joint - SkirtPanels;
        for (const Ring& ring : _loft.Rings()) chain.cloth.push_back(_loft.PointOn(ring, degreesOf(panel)));
        // The tip starts at the root and moves to the lowest of the cloth's points, so each
        // further tier can lengthen the spring.
        chain.joints.back() = std::ranges::min(chain.cloth, {}, &Vector3::y);
        ++panel;
    }
    if (_firstSkirtJoint == 0) _line.Fail("the first skirt says how it swings");
}

// The springs take the share that the hips would have.
void LoftTailor::HangOnSkirtSprings(const ShapePoint& point, CutVertex& vertex) const {
    // Adding 360 keeps it positive. At 100 degrees it is 20.44, so springs 4 and 5 get 0.56 and
    // 0.44 of the share.
    float panel = (point.degrees + 360) / 360 * SkirtPanels, toNext = std::fmod(panel, 1.0f);
    vertex.weights = _bench.body.Weigh(_place, vertex.local);
    float& hips = vertex.weights[Skeleton::IndexOf(Bone::Hips)];
    // None at 89, all at 79. The hips lose just what the two springs get, so the sum stays.
    float share = hips * SmoothStep(SkirtSpringHeight + 1, SkirtSpringHeight - 9, vertex.local.y);
    hips -= share;
    vertex.weights[_firstSkirtJoint + static_cast<int>(panel) % SkirtPanels] = share * (1 - toNext);
    vertex.weights[_firstSkirtJoint + static_cast<int>(panel + 1) % SkirtPanels] = share * toNext;
}

std::vector<std::array<int, 3>> LoftTailor::Triangles(const Shape& shape,
                                                      const std::vector<CutVertex>& vertices) const {
    float front = _line.Number("front", 999);
    Vector3 heights = _line.Vector("within", {999, -999});
    bool isShadow = _line.Has("shadow");
    std::vector<std::array<int, 3>> triangles = shape.Triangles();
    std::erase_if(triangles, [&](const std::array<int, 3>& corners) {
        auto all = [&](auto holds) { return std::ranges::all_of(corners, holds); };
        // HalveHips put these corners at exactly 0; the wall between the halves lies inside the
        // hips.
        bool isBetweenLegs = _place == Place::Leg && all([&](int i) { return vertices[i].local.x == 0; });
        // Outside only when all three corners are past the same end, so a triangle across the
        // bound stays. The front angle is stricter: one corner beyond it is enough to drop the
        // triangle.
        bool isOutside = all([&](int i) { return vertices[i].local.y > heights.x; }) ||
                         all([&](int i) { return vertices[i].local.y < heights.y; });
        bool isWanted = all(
            [&](int i) { return std::abs(shape.points[i].degrees) <= front && !(isShadow && shape.points[i].isLid); });
        return isBetweenLegs || isOutside || !isWanted;
    });
    return triangles;
}
