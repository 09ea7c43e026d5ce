#pragma once

#include "engine/core/Vector.h"

#include <cstdint>
#include <vector>

struct Vertex {
    Vector3 position;
    Vector2 uv;
    Color32 color;
};

// Triangles. The graphics card keeps them until they change.
class Geometry {
public:
    Geometry() = default;
    Geometry(const Geometry&) = delete;
    Geometry& operator=(const Geometry&) = delete;
    ~Geometry();

    std::vector<Vertex> vertices;
    std::vector<uint32_t> indices;

    void Clear() { vertices.clear(), indices.clear(); }
    // Corners in the order lower left, upper left, upper right, lower right.
    void AddQuad(const Rect& rect, const Rect& uv, Color32 color);
    void AddQuad(const std::array<Vertex, 4>& corners);
    void MarkChanged() { _isChanged = true; } // after editing

private:
    friend class GraphicsDevice;
    unsigned _vertexBuffer = 0, _indexBuffer = 0;
    bool _isChanged = true;
};
