#include "engine/figure/Strokes.h"

// In pixels: how far a stroke lies over its own surface, what its soft edge adds outside, and how far it runs on.
static constexpr float Overlap = 0.85f, Fringe = 0.15f, Overshoot = 0.25f;
// In metres: its inner side is lifted off the surface, its outer side sinks behind what lies flat on that.
static constexpr float Lift = 0.01f, Sink = 0.002f;

// It grows more slowly than the figure: a far one keeps its line, and a near one stays fine.
float Strokes::Width() const {
    constexpr float UsualHeight = 900, Thinnest = 0.8f, Thickest = 2.6f;
    float sharpness = std::max(lens.HeightInPixels() / UsualHeight, 1.0f);
    float pixelsPerCentimetre = metre / 100 / std::max(lens.PixelSize(depth), 1e-9f) / sharpness;
    return std::clamp(0.75f * std::sqrt(pixelsPerCentimetre), Thinnest, Thickest) * sharpness;
}

// A dark shade of the colour that it goes around, leaning to violet.
Color32 Strokes::Ink(Color32 paint) const {
    constexpr Color Darkest{0.06f, 0.025f, 0.12f, 1}, Range{0.36f, 0.2f, 0.3f, 0};
    Color painted(paint), around = Lerp(skin, painted, painted.a);
    Color ink = (Darkest + Range * around * around) * 255;
    return {static_cast<uint8_t>(ink.r), static_cast<uint8_t>(ink.g), static_cast<uint8_t>(ink.b)};
}

void Strokes::AddTo(Geometry& geometry) const {
    float width = Width();
    for (auto [from, to, own, other] : mesh.edges) {
        if (facing[own] == facing[other]) continue;
        if (facing[own] == isMirrored) std::swap(from, to); // now the surface lies on its right
        Vector3 start = bent[from].position, end = bent[to].position;
        if (!lens.IsInFront(start) || !lens.IsInFront(end)) continue;
        Vector2 along = lens.ToPixels(end) - lens.ToPixels(start);
        float length = along.Length();
        if (!(length > 0)) continue;
        along = along / length;
        Vector2 outwards{-along.y, along.x};
        auto across = [&](uint32_t vertex, float onwards) {
            Vector3 place = bent[vertex].position;
            Vector2 pixel = lens.ToPixels(place) + along * onwards;
            float line = mesh.vertices[vertex].toon.z, outer = width * line + Fringe;
            Color32 ink = Ink(mesh.paints[vertex]);
            Vector3 inside = lens.FromPixels(pixel - outwards * Overlap, place.z - Lift * line * metre);
            Vector3 outside = lens.FromPixels(pixel + outwards * outer, place.z + Sink * metre);
            return std::array{Vertex{inside, {0, outer + Overlap}, ink}, Vertex{outside, {outer + Overlap, 0}, ink}};
        };
        auto first = across(from, -Overshoot), last = across(to, Overshoot);
        geometry.AddQuad({first[0], first[1], last[1], last[0]});
    }
}
