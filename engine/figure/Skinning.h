#pragma once

#include "engine/figure/SkinnedMesh.h"
#include "engine/render/Geometry.h"

// Bends vertices with their bones. Turns are blended as dual quaternions, so that elbows and knees keep their volume.
class Skinning {
public:
    // Each bone takes the vertices into one space that isn't stretched; `toView` takes them on from there.
    void Begin(const Matrix4& toView);
    void AddBone(const Matrix4& move);
    // Sets places and normals of a geometry that has as many vertices.
    void Bend(std::span<const SkinVertex> vertices, Geometry& geometry) const;

private:
    using Numbers = float __attribute__((vector_size(16)));
    struct Bone {
        Numbers turn, shift;
        float scale;
    };
    Bone Blend(const SkinVertex& vertex) const;

    Matrix4 _toView;
    std::vector<Bone> _bones;
};
