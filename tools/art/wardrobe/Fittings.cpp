/*
 * Makes hair and legwear give way to what is worn over them. A press function moves a vertex and
 * says whether it is hidden; PressAll runs one over the vertices of a cut, and AddFamily adds the
 * triangles that result beside the plain ones. TagsOfPressing gives the pressing part the tags by
 * which CutTriangle::IsDrawn picks the plain or the pressed ones. A pack works apart from this,
 * through a whole cut of its own.
 */
#include "tools/art/wardrobe/Fittings.h"

namespace {

constexpr float LowBootTop = 27, HighBootTop = 39, JacketHem = 87, CoatHem = 78;
constexpr float ScalpRadius = 13.4f;

// Moves a vertex, and says whether it is out of sight then.
using Press = bool (*)(const Body& body, CutVertex& vertex);

// What lay further out still does, so that locks keep their order.
void PressToScalp(CutVertex& vertex, float room, float share) {
    Vector3 fromMiddle = vertex.position - Skeleton::HeadCentre;
    float lift = fromMiddle.Length() - ScalpRadius;
    if (lift <= 0 || share <= 0) return;
    // The tanh never passes `room` and keeps rising: with room 1.9 and share 1 a lift of 3.8
    // becomes 1.83, a higher one slightly more.
    float pressed = Lerp(lift, room * std::tanh(lift / room), share);
    vertex.position = Skeleton::HeadCentre + fromMiddle.Normalized() * (ScalpRadius + pressed);
}

bool UnderCap(const Body&, CutVertex& vertex) {
    Vector3 point = vertex.position - Skeleton::HeadCentre;
    if (vertex.isTail) vertex.position += Vector3(0, -12.5f, -3.5f) * Clamp01((point.y + 40) / 45);
    if (vertex.isTail) return false;
    // The brim rises toward the front: at z = 10 it lies 6 above the middle of the head. Hair is
    // pressed from 6.5 below it on, and hidden from 2.5 above.
    float aboveBrim = point.y - 4 - point.z * 0.2f;
    PressToScalp(vertex, 1.9f, SmoothStep(-6.5f, -1.5f, aboveBrim));
    return aboveBrim > 2.5f;
}

bool UnderBand(const Body&, CutVertex& vertex) {
    if (vertex.isTail) return false;
    Vector3 point = vertex.position - Skeleton::HeadCentre;
    float reach = Lerp(5.5f, 3.4f, SmoothStep(-2, 6, point.y));
    float room = Lerp(1.2f, 2.7f, SmoothStep(0, 9, point.y)); // the cups press harder
    PressToScalp(vertex, room, SmoothStep(reach + 4.5f, reach, std::abs(point.z)) * SmoothStep(-19, -11, point.y));
    return false;
}

bool UnderCrown(const Body&, CutVertex& vertex) {
    if (vertex.isTail) return false;
    // y is the cosine of the angle from straight up, so the press is full within about 26 degrees
    // of the top and gone past about 41.
    PressToScalp(vertex, 3.6f, SmoothStep(0.76f, 0.9f, (vertex.position - Skeleton::HeadCentre).Normalized().y));
    return false;
}

// Brings it within `ease` of the body.
void PressToBody(const Body& body, CutVertex& vertex, float ease, float share) {
    Ring ring = body.RingAround(vertex.place, vertex.local.y, ease);
    Vector3 out(vertex.local.x - ring.x, 0, vertex.local.z - ring.z);
    // 1 is on the ring: with wide = 10, a point 12 out to the side has a reach of 1.2 and at full
    // share moves back by 2.
    float reach = std::hypot(out.x / ring.wide, out.z / (out.z > 0 ? ring.front : ring.back));
    if (reach <= 1) return;
    Vector3 shift = out * ((1 / reach - 1) * share);
    // `local` stays on the left for a mirrored vertex, so the shift found there has to change
    // sides too.
    bool isMirrored = vertex.position.x * vertex.local.x < 0;
    vertex.position += shift * Vector3(isMirrored ? -1 : 1, 1, 1);
}

bool UnderHem(const Body& body, CutVertex& vertex, float hem) {
    float share = SmoothStep(hem - 11, hem + 1, vertex.local.y);
    PressToBody(body, vertex, 0.9f, share * 0.86f); // not all the way: tiers keep their order
    // What is held under the hem moves with the trunk and thighs, not with the springs.
    vertex.weights.Blend(body.Weigh(Place::Torso, vertex.position), share);
    return false;
}

bool InBoot(const Body& body, CutVertex& vertex, float top) {
    PressToBody(body, vertex, 0.45f, SmoothStep(top + 4, top + 0.5f, vertex.local.y));
    return vertex.local.y < top + 0.5f;
}

// Of one family only one is worn at a time, since they belong to one slot.
struct Family {
    const char* tag;
    Fittings::Yielding yielding;
    Place place;
    std::map<std::string, Press> presses;
};
const Family Families[] = {
    {"headwear",
     Fittings::Yielding::Hair,
     Place::Head,
     {{"cap", UnderCap}, {"band", UnderBand}, {"crown", UnderCrown}}},
    {"overhang",
     Fittings::Yielding::Legwear,
     Place::Skirt,
     {{"jacket", [](const Body& body, CutVertex& vertex) { return UnderHem(body, vertex, JacketHem); }},
      {"coat", [](const Body& body, CutVertex& vertex) { return UnderHem(body, vertex, CoatHem); }}}},
    {"shaft",
     Fittings::Yielding::Legwear,
     Place::Leg,
     {{"boots", [](const Body& body, CutVertex& vertex) { return InBoot(body, vertex, LowBootTop); }},
      {"highboots", [](const Body& body, CutVertex& vertex) { return InBoot(body, vertex, HighBootTop); }}}},
};

struct Pressed {
    std::vector<int> vertices; // for each of the cut: itself, or its moved copy
    std::vector<bool> isOutOfSight;

    bool Changes(const CutTriangle& triangle) const {
        return std::ranges::any_of(triangle.corners, [&](int i) { return vertices[i] != i || isOutOfSight[i]; });
    }
    std::optional<CutTriangle> Apply(CutTriangle triangle) const {
        // A triangle with one corner still in sight stays, or a gap would open at the edge.
        if (std::ranges::all_of(triangle.corners, [&](int i) { return isOutOfSight[i]; })) return std::nullopt;
        for (int& corner : triangle.corners) corner = vertices[corner];
        return triangle;
    }
};

Pressed PressAll(const Family& family, Press press, const Body& body, size_t count, Cut& cut) {
    Pressed pressed;
    // `count` comes from before the first case, so the copies made for one case are not pressed
    // for the next.
    for (size_t i = 0; i < count; ++i) {
        CutVertex vertex = cut.vertices[i];
        bool givesWay = vertex.place == family.place && (!vertex.isLoose || vertex.isTail);
        pressed.isOutOfSight.push_back(givesWay && press(body, vertex));
        bool isChanged = vertex.position != cut.vertices[i].position || vertex.weights != cut.vertices[i].weights;
        pressed.vertices.push_back(isChanged ? Gltf::Add(cut.vertices, vertex) : static_cast<int>(i));
    }
    return pressed;
}

void AddFamily(const Family& family, const Body& body, Cut& cut) {
    size_t vertexCount = cut.vertices.size(), triangleCount = cut.triangles.size();
    std::map<std::string, Pressed> cases;
    for (const auto& [tag, press] : family.presses) cases[tag] = PressAll(family, press, body, vertexCount, cut);
    for (size_t i = 0; i < triangleCount; ++i) {
        CutTriangle plain = cut.triangles[i];
        // One changed case is enough: the family's tag hides the plain triangle in all of them, so
        // the others need a variant too, even an unchanged one.
        if (std::ranges::none_of(cases, [&](const auto& entry) { return entry.second.Changes(plain); })) continue;
        // `plain` was copied before this, so the variants don't take over the tag that would hide
        // them.
        cut.triangles[i].hiddenBy = {family.tag};
        for (const auto& [tag, pressed] : cases) {
            std::optional<CutTriangle> variant = pressed.Apply(plain);
            if (!variant) continue;
            variant->shownBy.insert(tag);
            cut.triangles.push_back(*variant);
        }
    }
}

} // namespace

Tags Fittings::TagsOfPressing(const RecipeLine& heading) {
    if (!heading.Has("presses")) return {};
    std::string tag = heading.Text("presses");
    if (tag == Pack) return {Pack};
    for (const Family& family : Families)
        if (family.presses.contains(tag)) return {family.tag, tag};
    heading.Fail("nothing gives way to \"" + tag + "\"");
}

void Fittings::AddVariants(Yielding what, const Body& body, Cut& cut) {
    for (const Family& family : Families)
        if (family.yielding == what) AddFamily(family, body, cut);
}

std::optional<Cut> Fittings::UnderPack(const Cut& hair) {
    constexpr float Nape = 131, PackTop = 111, PackFront = -8.5f, Squeezed = 0.25f;
    std::set<int> longShapes;
    // One firm vertex low and far back makes its whole shape long, loose ones included.
    for (const CutVertex& vertex : hair.vertices)
        if (!vertex.isLoose && vertex.position.y < PackTop && vertex.position.z < PackFront)
            longShapes.insert(vertex.shape);
    if (longShapes.empty()) return std::nullopt;
    Cut cut = hair;
    cut.isUnderPack = true;
    for (CutVertex& vertex : cut.vertices) {
        if (!longShapes.contains(vertex.shape)) continue;
        float held = SmoothStep(Nape, PackTop, vertex.position.y);
        // Three quarters of what reaches back beyond PackFront is taken away: where hair is fully
        // held, -16.5 becomes -10.5. What lies before it keeps its z.
        vertex.position.z -= std::min(vertex.position.z - PackFront, 0.0f) * held * (1 - Squeezed);
        vertex.weights.Blend(Skeleton::IndexOf(Bone::Chest), held);
    }
    return cut;
}

std::vector<float> Fittings::BootTops() { return {HighBootTop, LowBootTop}; }
