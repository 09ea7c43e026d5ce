/*
 * Boxes the vertices as a middle and a full size; an empty mesh gets default bounds, and later
 * vertex changes need another call.
 */
#include "engine/render/Mesh.h"

void Mesh::MeasureBounds() {
    bounds = {};
    if (geometry.vertices.empty()) return;
    Vector3 low = geometry.vertices[0].position, high = low;
    for (const Vertex& vertex : geometry.vertices) {
        Vector3 p = vertex.position;
        low = {std::min(low.x, p.x), std::min(low.y, p.y), std::min(low.z, p.z)};
        high = {std::max(high.x, p.x), std::max(high.y, p.y), std::max(high.z, p.z)};
    }
    bounds = {(low + high) * 0.5f, high - low};
}
