/*
 * Builds a mesh from an outline and a number of sides when the component wakes. OutlineOf picks
 * the profile for the kind, and Turn sweeps it around the y axis, one quad for each side and each
 * pair of neighboring points. Noise varies the brightness of the facets.
 */
#include "tests/showcase/TurnedShape.h"

DESCRIBE_ENUM(TurnedShape::Kind, Box, Cylinder, Ball, Gem)
DESCRIBE(TurnedShape, (_kind, Key("kind")), (_sparkle, Key("sparkle")))

namespace {

struct Outline {
    std::vector<Vector2> points; // distance from the axis and height, from below
    int sides;
};

Outline OutlineOf(TurnedShape::Kind kind) {
    // The root of 2. A box has its corners at 45 degrees, where this radius gives x and z of 1 or
    // -1.
    constexpr float corner = 1.41421356f;
    switch (kind) {
    case TurnedShape::Kind::Box: return {{{0, -1}, {corner, -1}, {corner, 1}, {0, 1}}, 4};
    case TurnedShape::Kind::Cylinder: return {{{0, -1}, {1, -1}, {1, 1}, {0, 1}}, 48};
    case TurnedShape::Kind::Gem: return {{{0, -1}, {0.55f, -0.3f}, {1, 0.35f}, {0.62f, 0.7f}, {0, 0.7f}}, 8};
    default: break;
    }
    constexpr int rings = 16;
    Outline ball{{}, 32};
    // Half a circle from pole to pole: i = 0 gives (0, -1), 8 gives (1, 0) and 16 gives (0, 1).
    for (int i = 0; i <= rings; ++i) ball.points.push_back({std::sin(Pi * i / rings), -std::cos(Pi * i / rings)});
    return ball;
}

// Looks random, but is the same in every run.
float Noise(int a, int b) {
    // The factors are unsigned, so the products wrap around instead of overflowing.
    uint32_t mixed = (a * 374761393u + b * 668265263u) ^ 0x5bd1e995u;
    mixed = (mixed ^ (mixed >> 13)) * 1274126177u;
    // Keeps the upper 24 bits, which a float holds exactly, so the result is at least 0 and below
    // 1.
    return static_cast<float>(mixed >> 8) / (1 << 24);
}

Shared<Mesh> Turn(const Outline& outline, float sparkle) {
    auto mesh = std::make_shared<Mesh>();
    for (size_t ring = 0; ring + 1 < outline.points.size(); ++ring)
        for (int side = 0; side < outline.sides; ++side) {
            float tone = 1 - sparkle * Noise(static_cast<int>(ring), side);
            Color32 color(Color{tone, tone, tone});
            auto corner = [&](size_t point, int edge) {
                // The half step turns flat sides, not edges, towards the axes.
                float angle = 2 * Pi * (edge - 0.5f) / outline.sides;
                Vector2 place = outline.points[point];
                return Vertex{{place.x * std::sin(angle), place.y, -place.x * std::cos(angle)}, {}, color};
            };
            std::array<Vertex, 4> quad{corner(ring, side), corner(ring + 1, side), corner(ring + 1, side + 1),
                                       corner(ring, side + 1)};
            // Uses the diagonals, because at the axis two corners coincide and the edge between
            // them has no length.
            Vector3 normal = Cross(quad[2].position - quad[0].position, quad[3].position - quad[1].position);
            mesh->geometry.AddQuad(quad);
            // All four corners share one normal, which makes the facet look flat.
            mesh->geometry.normals.insert(mesh->geometry.normals.end(), 4, normal.Normalized());
        }
    mesh->ranges = {{0, static_cast<uint32_t>(mesh->geometry.indices.size())}};
    mesh->MeasureBounds();
    return mesh;
}

} // namespace

void TurnedShape::Wake() {
    MeshRenderer::Wake();
    SetMesh(Turn(OutlineOf(_kind), _sparkle));
}
