#pragma once

#include "engine/figure/SkinnedMesh.h"

// What is seen of a skinned mesh while certain tags hold: only that is bent and drawn.
struct FittedMesh {
    using Triangle = std::array<uint32_t, 3>;
    struct Run { // of triangles with one material
        int material;
        size_t first, end;
    };
    struct Edge {            // where the outline can lie
        uint32_t from, to;   // vertices, in the order of the first triangle
        uint32_t own, other; // triangles
    };

    FittedMesh() = default;
    FittedMesh(const SkinnedMesh& mesh, const Tags& tags);

    std::vector<SkinVertex> vertices;
    std::vector<Color32> paints; // of the texture at each vertex
    std::vector<Triangle> triangles;
    std::vector<Run> runs;
    std::vector<Edge> edges;
    std::vector<Matrix4> toBones;

private:
    void AddPieces(const SkinnedMesh& mesh, const SkinnedMesh::Variant& variant, const Tags& tags);
    std::vector<uint32_t> Weld() const;
    void FindEdges(const SkinnedMesh& mesh);
};
