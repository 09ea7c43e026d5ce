/*
 * Builds the surfaces of the basic shapes around their own origin. Make looks up the function for
 * the first word of a line; most of them lay out rows of corners and leave the triangles to
 * AddGrid. A corner's rise goes from 0 to 1 and later blends its colour from foot to top. The
 * viewer is given in the shape's own space and matters to cards and bands.
 */
#include "tools/art/stages/Shapes.h"

#include "tools/art/stages/Path.h"

#include <algorithm>
#include <numeric>

namespace {

using Surfaces = std::vector<Surface>;
constexpr Vector3 Up(0, 1, 0);

// From its lower left corner, as it is seen from its front.
Surface Quad(Vector3 origin, Vector3 right, Vector3 up, Vector2 rises = {0, 1}) {
    Surface quad{.size = {right.Length(), up.Length()}, .isFlat = true};
    // Two rows of two, to go with AddGrid(2). With right along x and up along y the normal is -z,
    // towards the viewer.
    for (Vector2 at : {Vector2{0, 0}, Vector2{1, 0}, Vector2{0, 1}, Vector2{1, 1}})
        quad.corners.push_back({origin + right * at.x + up * at.y, Cross(up, right).Normalized(), at * quad.size,
                                Lerp(rises.x, rises.y, at.y)});
    quad.AddGrid(2);
    return quad;
}

Surfaces Box(const RecipeLine& line, Vector3) {
    Vector3 size = line.Vector("size", {1, 1, 1}), x(size.x, 0, 0), y(0, size.y, 0), z(0, 0, size.z);
    Vector3 low = (x + z) * -0.5f;
    // Right and up are chosen so that each side faces outwards. The lid has the top colour all
    // over, and the underside that of the foot.
    return {Quad(low, x, y),      Quad(low + x, z, y),         Quad(low + x + z, -x, y),
            Quad(low + z, -z, y), Quad(low + y, x, z, {1, 1}), Quad(low + z, x, -z, {0, 0})};
}

Surfaces Panel(const RecipeLine& line, Vector3) {
    Vector3 size = line.Vector("size", {1, 1});
    return {Quad({-size.x / 2, 0}, {size.x, 0}, {0, size.y})};
}

Surfaces Floor(const RecipeLine& line, Vector3) {
    Vector3 size = line.Vector("size", {1, 1});
    // Up is z here, so the colour changes from the near edge to the far one.
    return {Quad({-size.x / 2, 0, -size.y / 2}, {size.x, 0}, {0, 0, size.y})};
}

Surfaces Card(const RecipeLine& line, Vector3 viewer) {
    // For a viewer at (0, 0, -7) right is x and up is y. The viewer must not be straight above, as
    // that leaves no right.
    Vector3 size = line.Vector("size", {1, 1}), right = Cross(viewer, Up).Normalized();
    Vector3 up = Cross(right, viewer).Normalized();
    return {Quad((right * size.x + up * size.y) * -0.5f, right * size.x, up * size.y)};
}

Vector3 Outward(float degrees) {
    return {std::sin(degrees * DegreesToRadians), 0, std::cos(degrees * DegreesToRadians)};
}

Surfaces Disc(const RecipeLine& line, Vector3) {
    float radius = line.Number("radius", 1);
    int sides = static_cast<int>(line.Number("sides", 48));
    Surface disc{.size = {2 * radius, 2 * radius}, .isFlat = true};
    // The middle has rise 0 and the rim 1, so the colour changes outwards.
    disc.corners.push_back({{}, Up, {radius, radius}});
    for (int side = 0; side < sides; ++side) {
        Vector3 at = Outward(360.0f * static_cast<float>(side) / static_cast<float>(sides)) * radius;
        disc.corners.push_back({at, Up, {at.x + radius, at.z + radius}, 1});
        // The last of 48 sides is 0, 48, 1: it closes the circle on the first rim corner.
        disc.triangles.push_back({0, side + 1, (side + 1) % sides + 1});
    }
    return {disc};
}

// How an outline is turned: arc has the first and the last angle in degrees, isFlat gives the
// corners of a side one facing, and isSmooth lets the normals follow the bends of the outline.
struct Turning {
    Vector3 arc;
    int sides;
    bool isInside, isFlat, isSmooth;
};

// The points from `first` to `last` of the outline, turned through the sides from `from` to `to`.
Surface Turned(const Path& outline, const Turning& how, size_t first, size_t last, int from, int to) {
    float widest = std::ranges::max(outline.Points(), {}, &Vector3::x).x;
    // Measured where the outline is widest: 2 metres out, a full turn is 2 * 2 * Pi = 12.57 wide.
    // Narrower places squeeze the picture.
    Surface surface{.size = {widest * (how.arc.y - how.arc.x) * DegreesToRadians, outline.Length()}};
    auto angleAt = [&](float side) { return Lerp(how.arc.x, how.arc.y, side / static_cast<float>(how.sides)); };
    for (size_t i = first; i <= last; ++i) {
        Vector3 point = outline.Points()[i];
        Vector3 along = how.isSmooth ? outline.DirectionAt(i) : outline.Points()[last] - outline.Points()[first];
        for (int side = from; side <= to; ++side) {
            Vector3 facing = Outward(angleAt(how.isFlat ? static_cast<float>(from) + 0.5f : static_cast<float>(side)));
            // Counted backwards on the outside, so that the picture runs from left to right
            // whether it is seen from outside or inside.
            float share = static_cast<float>(how.isInside ? side : how.sides - side) / static_cast<float>(how.sides);
            // Where the outline goes straight up, along.x is 0 and the normal is facing itself; so
            // an outline has to run upwards to face out.
            surface.corners.push_back({Outward(angleAt(static_cast<float>(side))) * point.x + Up * point.y,
                                       (facing * along.y - Up * along.x).Normalized() * (how.isInside ? -1 : 1),
                                       {share * surface.size.x, outline.WayTo(i)},
                                       outline.WayTo(i) / outline.Length()});
        }
    }
    surface.AddGrid(to - from + 1);
    return surface;
}

Surfaces Lathe(const RecipeLine& line, Vector3) {
    Path outline(line);
    Turning how{line.Vector("arc", {0, 360}), static_cast<int>(line.Number("sides", 12)), line.Has("inside"),
                line.Has("flat"), line.Has("smooth")};
    // Surfaces of their own share no corners, which keeps the edges between them hard. An outline
    // of 3 points with 12 sides makes 2 surfaces, with "flat" 24, with "smooth" 1.
    size_t pieces = outline.Points().size() - 1, rows = how.isSmooth ? pieces : 1;
    int columns = how.isFlat ? 1 : how.sides;
    Surfaces surfaces;
    for (size_t piece = 0; piece < pieces; piece += rows)
        for (int side = 0; side < how.sides; side += columns)
            surfaces.push_back(Turned(outline, how, piece, piece + rows, side, side + columns));
    return surfaces;
}

Surfaces Ball(const RecipeLine& line, Vector3 viewer) {
    RecipeLine lathe = line;
    // insert leaves a setting that is there, so the line's own sides win.
    lathe.settings.insert({{"sides", "10"}, {"smooth", "1"}});
    float radius = line.Number("radius", 1), rings = std::ceil(lathe.Number("sides") / 2);
    lathe.rows.clear();
    for (float ring = 0; ring <= rings; ++ring) {
        // Half a circle from the lowest point to the highest, as Lathe needs it to face out; abs
        // keeps rounding at the poles from giving less than 0.
        Vector3 at = Outward(180 * ring / rings) * radius;
        lathe.rows.push_back({.words = {std::to_string(std::abs(at.x)), std::to_string(-at.z)}});
    }
    return Lathe(lathe, viewer);
}

// Cuts one corner after the other off an outline that runs against the clock.
std::vector<std::array<int, 3>> Triangulated(const std::vector<Vector3>& points) {
    // Strictly more than 0, so the corners a, b and c themselves don't count as inside.
    auto turnsLeft = [&](int a, int b, int c) { return Cross(points[b] - points[a], points[c] - points[a]).z > 0; };
    std::vector<int> left(points.size());
    std::iota(left.begin(), left.end(), 0);
    std::vector<std::array<int, 3>> triangles;
    for (size_t i = 0; left.size() > 2 && i < left.size();) {
        int a = left[(i + left.size() - 1) % left.size()], b = left[i], c = left[(i + 1) % left.size()];
        auto isInside = [&](int p) { return turnsLeft(a, b, p) && turnsLeft(b, c, p) && turnsLeft(c, a, p); };
        if (!turnsLeft(a, b, c) || std::ranges::any_of(left, isInside)) {
            ++i;
            continue;
        }
        triangles.push_back({a, b, c});
        // Starts over after a cut, since that may free a corner passed over before. A square gives
        // 3, 0, 1 and then 3, 1, 2. When no corner can be cut, the loop ends with what it has.
        left.erase(left.begin() + static_cast<std::ptrdiff_t>(std::exchange(i, 0)));
    }
    return triangles;
}

Surfaces Slab(const RecipeLine& line, Vector3) {
    std::vector<Vector3> points = Path(line).Points();
    if (points.front() == points.back()) points.pop_back();
    auto next = [&](size_t i) { return points[(i + 1) % points.size()]; };
    float area = 0;
    for (size_t i = 0; i < points.size(); ++i) area += Cross(points[i], next(i)).z;
    // The sum is twice the area, and below 0 for an outline that runs with the clock; Triangulated
    // needs the other way.
    if (area < 0) std::ranges::reverse(points);
    auto [left, right] = std::ranges::minmax(points, {}, &Vector3::x);
    auto [bottom, top] = std::ranges::minmax(points, {}, &Vector3::y);
    Vector3 depth(0, 0, line.Number("depth"));
    auto riseOf = [&](Vector3 point) { return (point.y - bottom.y) / (top.y - bottom.y); };

    Surfaces surfaces;
    for (float side : {-1.0f, 1.0f}) {
        Surface face{.triangles = Triangulated(points), .size = {right.x - left.x, top.y - bottom.y}, .isFlat = true};
        for (Vector3 p : points)
            face.corners.push_back({p + depth * (side / 2), {0, 0, side}, {p.x - left.x, p.y - bottom.y}, riseOf(p)});
        surfaces.push_back(face);
        if (depth.z == 0) return surfaces;
    }
    for (size_t i = 0; i < points.size(); ++i)
        surfaces.push_back(
            Quad(points[i] - depth / 2, depth, next(i) - points[i], {riseOf(points[i]), riseOf(next(i))}));
    return surfaces;
}

// One number, or two for its start and its end.
float Tapering(const RecipeLine& line, const char* name, float share) {
    std::vector<std::string> numbers = line.List(name);
    if (numbers.empty()) line.Fail(std::string("this needs a ") + name);
    // One number is both front and back, so it holds all along; 0.1 and 0.3 give 0.2 halfway.
    return Lerp(line.Parse(numbers.front()), line.Parse(numbers.back()), share);
}

Surfaces Tube(const RecipeLine& line, Vector3) {
    Path path(line);
    int sides = static_cast<int>(line.Number("sides", 5));
    Surface tube{.size = {2 * Pi * Tapering(line, "radius", 0), path.Length()}};
    Vector3 across(0.31f, 0.17f, -0.93f); // any direction that no tube begins with
    for (size_t i = 0; i < path.Points().size(); ++i) {
        Vector3 along = path.DirectionAt(i);
        // Carries the direction on from the point before and takes out just the part along the
        // path, so that neighbouring rings don't twist against each other.
        across = (across - along * Dot(across, along)).Normalized();
        float rise = path.WayTo(i) / path.Length();
        // The last corner lies on the first, but has the far edge of the picture; hence sides + 1
        // in a row.
        for (int side = 0; side <= sides; ++side) {
            float share = static_cast<float>(side) / static_cast<float>(sides);
            Vector3 normal = Quaternion::AngleAxis(360 * share + 180, along) * across;
            tube.corners.push_back({path.Points()[i] + normal * Tapering(line, "radius", rise),
                                    normal,
                                    {share * tube.size.x, path.WayTo(i)},
                                    rise});
        }
    }
    tube.AddGrid(sides + 1);
    return {tube};
}

Surfaces Band(const RecipeLine& line, Vector3 viewer) {
    Path path(line);
    float core = line.Number("core");
    // With a core there are five columns, the middle one white; without, just the two edges.
    std::vector<float> columns = core > 0 ? std::vector<float>{-1, -core, 0, core, 1} : std::vector<float>{-1, 1};
    Surface band{.size = {std::max(Tapering(line, "width", 0), Tapering(line, "width", 1)), path.Length()}};
    for (size_t i = 0; i < path.Points().size(); ++i) {
        Vector3 point = path.Points()[i], along = path.DirectionAt(i);
        // At right angles to the path and to the line of sight, so that the band shows its face,
        // unless "across" fixes it.
        Vector3 across = line.Vector("across", Cross(viewer - point, along)).Normalized();
        float rise = path.WayTo(i) / path.Length();
        for (float column : columns)
            band.corners.push_back({point + across * (column * Tapering(line, "width", rise) / 2),
                                    Cross(along, across).Normalized(),
                                    {(column + 1) / 2 * band.size.x, path.WayTo(i)},
                                    rise,
                                    column == 0 ? 1.0f : 0.0f});
    }
    band.AddGrid(static_cast<int>(columns.size()));
    band.isTwoSided = true;
    return {band};
}

struct Kind {
    Surfaces (*make)(const RecipeLine& line, Vector3 viewer);
    bool takesRows = false;
};

// A ball makes its own rows, so rows given to it spread its copies instead.
const std::map<std::string_view, Kind> kinds = {
    {"box", {Box}},   {"panel", {Panel}},       {"floor", {Floor}},     {"card", {Card}},       {"disc", {Disc}},
    {"ball", {Ball}}, {"lathe", {Lathe, true}}, {"slab", {Slab, true}}, {"tube", {Tube, true}}, {"band", {Band, true}}};

} // namespace

bool Shapes::Has(std::string_view name) { return kinds.contains(name); }
bool Shapes::TakesRows(std::string_view name) { return Has(name) && kinds.at(name).takesRows; }

std::vector<Surface> Shapes::Make(const RecipeLine& line, Vector3 viewer) {
    // at throws for an unknown name, so Has comes first.
    return kinds.at(line.words[0]).make(line, viewer);
}
