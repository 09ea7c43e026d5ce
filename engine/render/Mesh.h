#pragma once

#include "engine/core/Asset.h"
#include "engine/render/Geometry.h"
#include "engine/render/Material.h"

// A 3D model that keeps its shape. Each range of its triangles has a material of its own.
class Mesh : public Asset {
public:
    struct Range {
        uint32_t firstIndex = 0, count = 0;
        Shared<Material> material; // unless the renderer has another
    };

    Geometry geometry;
    std::vector<Range> ranges;
    Bounds bounds;

    void MeasureBounds(); // from the vertices
};
