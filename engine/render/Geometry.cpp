/*
 * Collects triangles in lists that the device uploads when they are next drawn after MarkChanged.
 */
#include "engine/render/Geometry.h"

#include "engine/render/GraphicsDevice.h"

Geometry::~Geometry() { GraphicsDevice::Instance().Release(*this); }

void Geometry::AddQuad(const Rect& rect, const Rect& uv, Color32 color) {
    AddQuad({Vertex{{rect.x, rect.y}, {uv.x, uv.y}, color}, Vertex{{rect.x, rect.YMax()}, {uv.x, uv.YMax()}, color},
             Vertex{{rect.XMax(), rect.YMax()}, {uv.XMax(), uv.YMax()}, color},
             Vertex{{rect.XMax(), rect.y}, {uv.XMax(), uv.y}, color}});
}

void Geometry::AddQuad(const std::array<Vertex, 4>& corners) {
    auto first = static_cast<uint32_t>(vertices.size());
    vertices.insert(vertices.end(), corners.begin(), corners.end());
    // Both triangles run clockwise, which the device takes for the front. With 4 vertices there
    // before, the indices are 4, 5, 6 and 4, 6, 7.
    for (uint32_t corner : {0, 1, 2, 0, 2, 3}) indices.push_back(first + corner);
}

void Geometry::Clear() {
    vertices.clear();
    indices.clear();
    normals.clear();
    lightMapUvs.clear();
    toon.clear();
}
