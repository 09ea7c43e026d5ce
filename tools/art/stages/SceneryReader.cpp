/*
 * Follows a recipe down to surfaces, lamps and effects in the world. AddLine makes the copies of a
 * line and their mirror twins, and AddCopy sends each to AddShape, AddLamp or the effects, or goes
 * back to AddLine with the lines of a prop. A Context goes down with the place, seed, mirroring
 * and part so far. What comes out is gathered in _scenery, which Read starts afresh and moves out
 * at the end.
 */
#include "tools/art/stages/SceneryReader.h"

#include "tools/art/stages/Path.h"
#include "tools/art/stages/Shapes.h"

namespace {

constexpr int DeepestProp = 16;
constexpr Vector3 Unscaled(1, 1, 1);

Matrix4 Moved(Vector3 by) { return Matrix4::Transform(by, {}, Unscaled); }
Matrix4 Turned(Vector3 degrees) { return Matrix4::Transform({}, Quaternion::FromEuler(degrees), Unscaled); }

// "round" puts it on a circle around the upright axis, facing the middle; "fan" on one that stands.
Matrix4 PlaceOf(const RecipeLine& line) {
    Vector3 round = line.Vector("round"), fan = line.Vector("fan");
    Vector3 turn = line.List("turn").size() == 1 ? Vector3(0, line.Number("turn")) : line.Vector("turn");
    Vector3 scale = line.List("scale").size() == 1 ? Unscaled * line.Number("scale") : line.Vector("scale", Unscaled);
    // Works from right to left: scale and turn at its own origin, then out along the fan and the
    // circle, and last to "at". A round of 90 and 3 moves it 3 along z before turning that by 90
    // degrees.
    return Moved(line.Vector("at")) * Turned({0, round.x}) * Moved({0, 0, round.y}) * Turned({0, 0, -fan.x}) *
           Matrix4::Transform({0, fan.y}, Quaternion::FromEuler(turn), scale);
}

Vector2 UvOf(const Corner& corner, const Surface& surface, const RecipeLine& line) {
    if (line.Has("tile")) {
        Vector3 tile = line.Vector("tile");
        // A tile is in metres: 3 along a tile of 2 is 1.5 pictures.
        return {corner.place.x / tile.x, -corner.place.y / tile.y};
    }
    Vector3 repeat = line.Vector("repeat", {1, 1});
    return {corner.place.x / surface.size.x * repeat.x, (1 - corner.place.y / surface.size.y) * repeat.y};
}

// Large flat surfaces near the dancers get a light map by themselves: their corners are too far apart to hold light.
float MapDensity(const Surface& surface, const RecipeLine& line, const Part& part) {
    constexpr float SmallestArea = 2.5f, Farthest = 22, Usual = 7;
    // For these even a "map" setting counts for nothing.
    if (surface.finish != Finish::Lit || surface.IsSeeThrough() || part.pivot || !part.IsAlwaysThere()) return 0;
    const Corner& corner = surface.corners[0];
    // The first corner stands for the whole surface: it must face a point above the front of the
    // stage and lie within 22 metres of the middle.
    bool isSeen = Dot(corner.normal, Vector3(0, 3, -3) - corner.position) > 0 && corner.position.Length() < Farthest;
    return line.Number("map", surface.isFlat && isSeen && surface.size.x * surface.size.y > SmallestArea ? Usual : 0);
}

} // namespace

Scenery SceneryReader::Read(const std::string& name) {
    Recipe recipe = _book.Get(name);
    _scenery = {recipe.head, _palette.Read(recipe.head, recipe.head.Text("sky", "text")),
                _palette.Read(recipe.head, recipe.head.Text("ground", "text*.6"))};
    for (const RecipeLine& line : recipe.lines) AddLine(line, {});
    return std::move(_scenery);
}

void SceneryReader::AddLine(RecipeLine line, const Context& outer) {
    if (line.Has("path")) {
        if (!_book.Has(line.Text("path"))) line.Fail("there is no path \"" + line.Text("path") + "\"");
        line.rows = _book.Get(line.Text("path")).head.rows;
    }
    unsigned seed = SeedOf(line, outer.seed);
    std::vector<RecipeLine> copies = CopiesOf(line, seed);
    // For shapes such as a lathe or a tube the rows are the outline or the course; for anything
    // else they are a path to spread the copies along.
    bool liesAlongRows = !line.rows.empty() && !Shapes::TakesRows(line.words[0]);
    for (int i = 0; i < std::ssize(copies); ++i) {
        RecipeLine& copy = copies[i];
        if (std::vector<std::string> colors = copy.List("color"); !colors.empty())
            copy.settings["color"] = colors[i % colors.size()];
        Matrix4 place = PlaceOf(copy);
        // Each copy sits in the middle of its share, 4 of them at 1/8, 3/8, 5/8 and 7/8, so that
        // on a closed path no two meet where it joins.
        if (liesAlongRows)
            place = Moved(Path(copy).At((static_cast<float>(i) + 0.5f) / static_cast<float>(copies.size()))) * place;
        AddCopy(copy, i, {outer.place * place, outer.isMirrored, seed * 31 + i, outer.depth + 1, outer.part});
        if (!line.Has("mirror")) continue;
        // Mirrored within the outer prop: an x of 2 becomes -2. A mirror in a mirror swaps the
        // lamps' colours back, and the other seed gives the twin its own luck inside a prop.
        Matrix4 mirrored = outer.place * Matrix4::Transform({}, {}, {-1, 1, 1}) * place;
        AddCopy(copy, i, {mirrored, !outer.isMirrored, seed * 37 + i + 1, outer.depth + 1, outer.part});
    }
}

void SceneryReader::AddCopy(const RecipeLine& line, int copy, Context context) {
    const std::string& name = line.words[0];
    Vector3 origin = context.place.Point({});
    // The context is a copy, so what is set here reaches the lines inside a prop but not its
    // neighbours. Decor stays once set, while an inner "when" replaces the outer one.
    context.part.isDecoration |= line.Has("decor");
    if (line.Has("when")) context.part.when = line.List("when");
    // Something that moves by itself within a moving prop turns around its own origin instead of
    // the prop's.
    if (context.part.motion.Read(line, copy, context.isMirrored)) context.part.pivot = origin;

    if (Shapes::Has(name)) return AddShape(line, context);
    if (name == "lamp") return AddLamp(line, context);
    if (name == "effect")
        return _scenery.effects.push_back(
            {line.Word(1, "its name"), origin, context.isMirrored, context.part.when, line.List("burst")});
    if (!_book.Has(name)) line.Fail("there is no shape or prop \"" + name + "\"");
    // Stops a prop that names itself, straight or through others, from going on without end.
    if (context.depth > DeepestProp) line.Fail("this prop holds itself");
    for (const RecipeLine& inner : _book.Get(name, line.settings).lines) AddLine(inner, context);
}

void SceneryReader::AddShape(const RecipeLine& line, Context context) {
    for (const std::string& change : line.List("change")) {
        std::vector<std::string> pair = Split(change, ':');
        if (pair.size() != 2) line.Fail("a change is a direction and a picture: Finish:stars");
        context.part.changes.emplace_back(pair[0], &_paints.Get(line, pair[1]));
    }
    // Shapes are made around their own origin, so the viewer has to be brought there too.
    for (Surface& surface : Shapes::Make(line, context.place.Inverse().Point(Viewer))) {
        surface.Transform(context.place);
        // Undersides lower than 0.6 metres are dropped. This looks at corners in the world, so it
        // has to follow Transform.
        auto liesOnGround = [](const Corner& corner) { return corner.normal.y < -0.99f && corner.position.y < 0.6f; };
        if (surface.triangles.empty() || std::ranges::all_of(surface.corners, liesOnGround)) continue;
        Dress(surface, line, context.isMirrored);
        // Needs the finish from Dress. FindPart comes after isMapped, because that tells parts
        // apart: a box may have its wide front in one part and its narrow sides in another.
        surface.mapDensity = MapDensity(surface, line, context.part);
        context.part.isMapped = surface.mapDensity > 0;
        surface.part = FindPart(context.part);
        _scenery.surfaces.push_back(std::move(surface));
    }
}

void SceneryReader::Dress(Surface& surface, const RecipeLine& line, bool isMirrored) {
    if (line.Has("paint")) surface.paint = &_paints.Get(line, line.Text("paint"));
    surface.finish = line.Has("glow") ? Finish::Glow : line.Has("bright") ? Finish::Bright : Finish::Lit;
    // Adds to what the shape set itself: a band is two-sided without "both".
    surface.isTwoSided |= line.Has("both") || surface.IsSeeThrough();
    surface.gloss = line.Number("gloss");
    std::string color = line.Text("color", "#FFFFFF");
    Color foot = _palette.Read(line, color, isMirrored), top = _palette.Read(line, line.Text("top", color), isMirrored);
    float strength = line.Number("strength", 1);
    for (Corner& corner : surface.corners) {
        // In a band with a core the middle column has white at 1, which leaves nothing of its own
        // colour there.
        Color own = Lerp(Lerp(foot, top, corner.rise), Color(), corner.white);
        corner.color = (own * strength).WithAlpha(own.a);
        corner.uv = UvOf(corner, surface, line);
    }
}

void SceneryReader::AddLamp(const RecipeLine& line, const Context& context) {
    if (!context.part.IsAlwaysThere()) return; // its light would stay when it is switched off
    Lamp lamp{.position = context.place.Point({}),
              .color = _palette.Read(line, line.Text("color", "#FFFFFF"), context.isMirrored) * line.Number("power", 1),
              .reach = line.Number("reach", 5),
              .cone = line.Number("cone", 30),
              .radius = line.Number("soft")};
    if (line.Has("aim")) lamp.direction = context.place.Direction(line.Vector("aim")).Normalized();
    _scenery.lamps.push_back(lamp);
}

int SceneryReader::FindPart(const Part& part) {
    std::vector<Part>& parts = _scenery.parts;
    // Parts are compared in full, motion and pivot included, so surfaces share an object when they
    // are switched and moved alike. New ones go to the end, which keeps earlier indices good.
    auto index = static_cast<int>(std::ranges::find(parts, part) - parts.begin());
    if (index == std::ssize(parts)) parts.push_back(part);
    return index;
}
