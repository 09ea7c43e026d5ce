/*
 * Draws the fine cuts of parts that are worn together as one posed figure, without a graphics
 * card. Each triangle is posed, laid onto a grid of dots finer than the picture, and filled in
 * where it is nearer than what the dot already holds. Solid triangles leave colour, ink, depth and
 * line width in the dots; shadows then tint them. At the end the outlines are found from the jumps
 * in depth, and the dots of each pixel are averaged. Around measures with the same pose, so its
 * result can serve as the frame.
 */
#include "tools/art/wardrobe/Portrait.h"

namespace {

constexpr int DotsPerPixel = 3;
constexpr float TopOfLegs = 72;
constexpr Vector3 Lamp = {-0.56f, 0.5f, 0.66f}, Glint = {-0.33f, 0.36f, 0.873f};
constexpr Color WarmRim = {1, 0.42f, 0.6f}, CoolRim = {0.25f, 0.75f, 1}, SkinShade = {0.92f, 0.73f, 0.76f};

// A step with a soft edge, 1/30 wide and centred on the threshold: Edge(0.33f, 0.34f) gives 0.8.
float Edge(float at, float value) { return Clamp01((value - at) * 30 + 0.5f); }

float ShareOfArm(const JointWeights& weights) {
    float share = 0;
    for (auto [joint, weight] : weights) {
        if (joint < Skeleton::TrunkBones || joint >= Skeleton::BoneCount) continue;
        // Both sides have their bones in the same order, so the remainder turns a bone of the
        // second side into its twin on the first. Trunk bones and spring joints have been skipped
        // before.
        auto bone = static_cast<Bone>(Skeleton::TrunkBones + (joint - Skeleton::TrunkBones) % Skeleton::BonesOfSide);
        if ((bone >= Bone::Shoulder && bone <= Bone::Hand) || bone >= Bone::Thumb1) share += weight;
    }
    return share;
}

} // namespace

// Only pointers to the parts are kept, so the parts must outlive the portrait.
Portrait::Portrait(Figure figure, const View& view, const std::vector<const Part*>& parts)
    : _figure(figure), _view(view), _skeleton(figure), _parts(parts) {}

Portrait::Corner Portrait::See(const Part& part, const CutVertex& vertex) const {
    bool isLeft = vertex.position.x > 0;
    Vector3 shoulder = _skeleton.Place(Bone::Shoulder, isLeft ? Side::Left : Side::Right);
    // The angle grows with the arm's share in the weights, so the cloth at the shoulder bends
    // gradually: a share of 0.5 turns by half the drop. The opposite axes let both arms go the
    // same way up or down.
    Quaternion drop = Quaternion::AngleAxis(_view.armDrop * ShareOfArm(vertex.weights), {0, 0, isLeft ? -1.0f : 1.0f});
    // The right one acts first: the figure turns about its upright axis and is then tilted towards
    // or away from the viewer.
    Quaternion turn = Quaternion::AngleAxis(_view.tilt, {1, 0, 0}) * Quaternion::AngleAxis(_view.turn, {0, 1, 0});
    Vector3 position = shoulder + drop * (vertex.position - shoulder);
    if (vertex.place == Place::Leg || vertex.place == Place::Foot) {
        bool isMirrored = vertex.place == Place::Leg ? vertex.position.x * vertex.local.x < 0 : !isLeft;
        // Legs are slanted, not turned: with a stride of 0.1, a point 40 cm below their top moves
        // 4 cm sideways, and the other leg moves the opposite way.
        position.x += std::max(TopOfLegs - position.y, 0.0f) * (isMirrored ? -_view.stride : _view.stride);
    }
    return {turn * position, turn * (drop * vertex.normal), part.PlaceOnSheet(vertex), vertex.toon};
}

Tags Portrait::HoldingFor(const Part& part) const {
    Tags tags;
    // The part's own tags are left out, or it could hide its own triangles.
    for (const Part* other : _parts)
        if (other != &part) tags.merge(other->Covers());
    return tags;
}

Rect Portrait::Around(const Part& part, const std::function<bool(const CutVertex&)>& counts) const {
    const Cut& cut = part.FineCut(_figure);
    Tags holding = HoldingFor(part);
    // The bounds start inside out, so the first corner sets all four. If no corner counts, the
    // size comes out negative.
    Vector2 low{1e9f, 1e9f}, high = -low;
    for (const CutTriangle& triangle : cut.triangles)
        for (int corner : triangle.corners) {
            if (triangle.isShadow || triangle.isUnder || !triangle.IsDrawn(holding) || !counts(cut.vertices[corner]))
                continue;
            Vector3 point = See(part, cut.vertices[corner]).position;
            low = {std::min(low.x, point.x), std::min(low.y, point.y)};
            high = {std::max(high.x, point.x), std::max(high.y, point.y)};
        }
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

Picture Portrait::Draw(const Rect& frame, int width, int height) const {
    Dots dots{width * DotsPerPixel, height * DotsPerPixel};
    dots.dots.resize(static_cast<size_t>(dots.width) * dots.height);
    float dotsPerCm = static_cast<float>(dots.height) / frame.height;
    // Shadows of all parts wait until every solid triangle is drawn, since they tint the colour
    // that a dot already has.
    for (bool isShadow : {false, true})
        for (const Part* part : _parts) {
            const Cut& cut = part->FineCut(_figure);
            Tags holding = HoldingFor(*part);
            for (const CutTriangle& triangle : cut.triangles) {
                if (triangle.isShadow != isShadow || !triangle.IsDrawn(holding)) continue;
                std::array<Corner, 3> corners;
                for (size_t i = 0; i < 3; ++i) {
                    corners[i] = See(*part, cut.vertices[triangle.corners[i]]);
                    Vector3& point = corners[i].position;
                    // Rows count downwards from the top of the frame. Depth stays in centimetres,
                    // which Outlined counts on.
                    point = {(point.x - frame.x) * dotsPerCm, (frame.YMax() - point.y) * dotsPerCm, point.z};
                }
                Fill(corners, part->Sheets().front(), isShadow, dots);
            }
        }
    Picture picture(width, height);
    for (int i = 0; i < width * height; ++i) {
        Color sum{0, 0, 0, 0};
        for (int dot = 0; dot < DotsPerPixel * DotsPerPixel; ++dot)
            sum = sum + Outlined(dots, i % width * DotsPerPixel + dot % DotsPerPixel,
                                 i / width * DotsPerPixel + dot / DotsPerPixel, dotsPerCm);
        if (sum.a > 0)
            picture.pixels[i] = Color32((sum * (1 / sum.a)).WithAlpha(sum.a / (DotsPerPixel * DotsPerPixel)));
    }
    return picture;
}

void Portrait::Fill(std::array<Corner, 3> corners, const Picture& sheet, bool isShadow, Dots& dots) const {
    auto [a, b, c] = corners;
    auto area = [](Vector3 p, Vector3 q, Vector3 r) { return (r.x - p.x) * (q.y - p.y) - (q.x - p.x) * (r.y - p.y); };
    float whole = area(a.position, b.position, c.position);
    // The sign tells which way the triangle faces, so those turned away and those without area are
    // skipped.
    if (whole <= 0) return;
    auto [left, right] = std::minmax({a.position.x, b.position.x, c.position.x});
    auto [top, bottom] = std::minmax({a.position.y, b.position.y, c.position.y});
    for (int y = std::max(0, static_cast<int>(top)); y <= std::min(dots.height - 1, static_cast<int>(bottom)); ++y)
        for (int x = std::max(0, static_cast<int>(left)); x <= std::min(dots.width - 1, static_cast<int>(right)); ++x) {
            Vector3 middle(static_cast<float>(x) + 0.5f, static_cast<float>(y) + 0.5f);
            float toB = area(a.position, middle, c.position) / whole,
                  toC = area(a.position, b.position, middle) / whole;
            // The little slack keeps dots on an edge shared by two triangles from being missed by
            // both.
            if (toB < -1e-4f || toC < -1e-4f || toB + toC > 1.0001f) continue;
            auto mix = [=](auto ofA, auto ofB, auto ofC) { return ofA + (ofB - ofA) * toB + (ofC - ofA) * toC; };
            Corner point{mix(a.position, b.position, c.position), mix(a.normal, b.normal, c.normal),
                         mix(a.place, b.place, c.place)};
            for (auto field : {&Gltf::Toon::shade, &Gltf::Toon::gloss, &Gltf::Toon::line, &Gltf::Toon::rim})
                point.toon.*field = mix(a.toon.*field, b.toon.*field, c.toon.*field);
            Dot& dot = dots.At(x, y);
            // A greater z is nearer. At equal depth the earlier triangle stays.
            if (point.position.z <= dot.depth) continue;
            Color paint = sheet.Sample(point.place);
            // The dot's alpha is kept, so a shadow can't fill an empty dot. Its depth also stays
            // that of the solid surface.
            if (isShadow)
                dot.color = (dot.color * (1 - paint.a) + paint * dot.color.a).WithAlpha(dot.color.a);
            else
                Light(point, paint, dot);
        }
}

void Portrait::Light(const Corner& point, Color paint, Dot& dot) const {
    Vector3 normal = point.normal;
    // Where the paint is transparent, the skin shows through.
    Color base = paint + _view.skin * (1 - paint.a);
    Color clothShade =
        Color{0.555f, 0.52f, 0.72f} + base * 0.16f + Color{0.24f, 0.05f, -0.1f} * std::max(base.r - base.b, 0.0f);
    float light = ::Dot(normal, Lamp) - point.toon.shade;
    // The rim needs a normal that points sideways: straight to the side gives 0.82, towards the
    // viewer -0.8. A toon rim of 0 takes off 0.8, which leaves at most 0.1 and so stays below the
    // threshold of 0.4.
    float rim = std::min(std::abs(normal.x) * 0.82f + normal.y * 0.12f - std::abs(normal.z) * 0.8f, 0.9f) -
                (1 - point.toon.rim) * 0.8f - std::max(point.toon.shade - 0.3f, 0.0f) * 0.5f;
    Color color = Lerp(base * Lerp(SkinShade, clothShade, paint.a), base, Edge(0.33f, light)) *
                  (0.955f + 0.06f * std::min(light, 1.0f));
    // With a gloss of 0 the threshold of 0.9 is out of reach, so there is no highlight.
    color = color + (base * 0.4f + Color() * 0.22f) * Edge(0.9f, ::Dot(normal, Glint) * point.toon.gloss);
    color = Lerp(color, (normal.x < 0 ? WarmRim : CoolRim) + base * 0.35f, Edge(0.4f, rim) * 0.72f);
    dot.color = {Clamp01(color.r), Clamp01(color.g), Clamp01(color.b), 1};
    // Squaring the base darkens it, so the ink is a deep tint of the surface's own colour.
    dot.ink = (Color{0.06f, 0.02f, 0.12f} + base * base * Color{0.36f, 0.2f, 0.3f}).WithAlpha(1);
    dot.depth = point.position.z;
    dot.line = point.toon.line;
}

// A dot has the ink of any near one that lies well before it, and before the plane that it lies in itself.
Color Portrait::Outlined(Dots& dots, int x, int y, float dotsPerCm) {
    constexpr float Gap = 0.7f;
    struct Way {
        int x, y;
        float line; // that reaches so far
    };
    // Each way is tried in both directions, so eight of them reach sixteen dots. A line of 0.5
    // passes the first four, and one of 0.8 passes all.
    constexpr Way Ways[] = {{2, 0, 0.2f}, {0, 2, 0.2f}, {2, 2, 0.45f}, {2, -2, 0.45f},
                            {4, 0, 0.7f}, {0, 4, 0.7f}, {3, 3, 0.8f},  {3, -3, 0.8f}};
    auto at = [&](int dx, int dy) -> const Dot& {
        return dots.At(std::clamp(x + dx, 0, dots.width - 1), std::clamp(y + dy, 0, dots.height - 1));
    };
    const Dot& own = dots.At(x, y);
    for (const Way& way : Ways) {
        const Dot *near = &at(way.x, way.y), *far = &at(-way.x, -way.y);
        if (near->depth < far->depth) std::swap(near, far);
        // On a steep but even surface both neighbours differ alike: with 2 cm each way, 2 is less
        // than 0.7 + 3, so no line is drawn. The cap, 3 cm at 10 dots per cm, keeps a far
        // background from raising the threshold without end.
        float ownRise = std::clamp(own.depth - far->depth, 0.0f, 30 / dotsPerCm);
        if (near->line >= way.line && near->depth - own.depth > Gap + ownRise * 1.5f) return near->ink;
    }
    return own.color;
}
