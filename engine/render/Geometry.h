#pragma once

#include "engine/core/Vector.h"

#include <array>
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
    // One for each vertex, or none at all.
    std::vector<Vector3> normals;
    std::vector<Vector2> lightMapUvs;
    std::vector<Vector4> toon; // shade, gloss, line and rim

    void Clear();
    // Corners in the order lower left, upper left, upper right, lower right.
    void AddQuad(const Rect& rect, const Rect& uv, Color32 color);
    void AddQuad(const std::array<Vertex, 4>& corners);
    void MarkChanged() { _isChanged = true; } // after editing

private:
    friend class GraphicsDevice;
    // What the graphics card keeps.
    std::array<unsigned, 5> _buffers{}; // one for each list
    unsigned _layout = 0, _session = 0;
    bool _isChanged = true;
};
