#pragma once

#include "engine/figure/FittedMesh.h"
#include "engine/figure/Lens.h"
#include "engine/render/Geometry.h"

// The outline of a bent mesh: a soft band along each edge between a triangle that faces the camera and one that
// doesn't. It costs less than drawing the mesh a second time, and smooths the edge where pixels have only one sample.
struct Strokes {
    const FittedMesh& mesh;
    const std::vector<Vertex>& bent;    // in the space of the lens
    const std::vector<uint8_t>& facing; // of each triangle
    const Lens& lens;
    float metre; // of the figure, in that space
    float depth; // of the figure
    bool isMirrored;
    Color skin;

    void AddTo(Geometry& geometry) const;

private:
    float Width() const;
    Color32 Ink(Color32 paint) const;
};
