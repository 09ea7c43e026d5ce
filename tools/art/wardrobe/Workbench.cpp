/*
 * Collects the shapes of a cut and tells whether a layer surrounds a point. Add moves vertices
 * from their place to the body, but keeps the local position, by which the zones later measure
 * heights.
 */
#include "tools/art/wardrobe/Workbench.h"

bool Layer::Encloses(Vector3 local) const {
    constexpr float Spare = 1, SpareDegrees = 22;
    const Ring &top = loft.Rings().front(), &hem = loft.Rings().back();
    // Measures from the lowest point that the dipped and tilted top edge may reach; the hem below
    // is taken at its highest.
    if (local.y > top.y - top.dip - std::abs(top.tilt) - Spare) return false;
    if (local.y < hem.y + std::abs(hem.tilt) + std::max(-hem.dip, 0.0f) + Spare) return false;
    Ring ring = loft.RingAtHeight(local.y);
    float x = local.x - ring.x, z = local.z - ring.z;
    // The opening is centred on the front, where x is 0 and z positive.
    if (ring.open > 0 && std::abs(std::atan2(x, z)) * RadiansToDegrees < ring.open + SpareDegrees) return false;
    // Front and back are half ellipses of different depth. A point on the ring itself gives 1 and
    // is not enclosed.
    return std::hypot(x / ring.wide, z / (z > 0 ? ring.front : ring.back)) < 0.995f;
}

void Workbench::Add(const RecipeLine& line, std::vector<CutVertex> vertices,
                    const std::vector<std::array<int, 3>>& triangles) {
    // Triangles count from 0 within their shape, so they are shifted past the vertices already in
    // the cut.
    int first = static_cast<int>(cut.vertices.size());
    float gloss = line.Number("gloss"), outline = line.Number("line", 1), rim = line.Number("rim", 1);
    float shade = line.Number("shade");
    bool isRigid = line.Has("rigid"), isTail = line.Has("tail"), isLoose = isTail || line.Has("loose");
    for (CutVertex& vertex : vertices) {
        // Replaces the weights of a spring chain too.
        if (isRigid) vertex.weights = {{Skeleton::IndexOf(Bone::Chest), 1}};
        if (vertex.weights.empty()) vertex.weights = body.Weigh(vertex.place, vertex.local);
        vertex.position = body.PointOf(vertex.place, vertex.local);
        vertex.normal = body.DirectionOf(vertex.place, vertex.normal);
        // Shade adds up, while line and rim scale what the tailor set: an underside of 2 with a
        // recipe's 1 gives 3.
        vertex.toon = {vertex.toon.shade + shade, gloss, vertex.toon.line * outline, vertex.toon.rim * rim};
        vertex.shape = shape;
        vertex.isLoose = isLoose;
        vertex.isTail = isTail;
        cut.vertices.push_back(std::move(vertex));
    }
    CutTriangle triangle{.isShadow = line.Has("shadow"), .isUnder = line.Has("under")};
    for (const std::string& tag : line.List("unless")) triangle.hiddenBy.insert(tag);
    for (const std::string& tag : line.List("if")) triangle.shownBy.insert(tag);
    for (auto [a, b, c] : triangles) {
        triangle.corners = {first + a, first + b, first + c};
        cut.triangles.push_back(triangle);
    }
}
