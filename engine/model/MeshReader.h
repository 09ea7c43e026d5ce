#pragma once

#include "engine/figure/SkinnedMesh.h"
#include "engine/model/GltfFile.h"

// The vertices and triangles of one mesh of a .glb. Primitives with the same attributes share their vertices.
class MeshReader {
public:
    struct Primitive {
        const tinygltf::Primitive& source;
        std::vector<uint32_t> indices;
    };

    // With no bones, weights are left alone.
    MeshReader(GltfFile& file, int mesh, size_t boneCount);

    std::vector<SkinVertex> vertices;
    std::vector<Vector2> lightMapUvs; // as many, or none
    std::vector<Primitive> primitives;

private:
    using Attributes = std::map<std::string, int>;
    struct Span {
        size_t first, count;
    };

    Span ReadVertices(const Attributes& attributes);
    // Calls `take` with each vertex and its numbers, if there is such an attribute.
    template <class Take>
    void ReadEach(const Attributes& attributes, const char* name, int width, Span span, Take take);
    void ReadWeights(const Attributes& attributes, Span span);
    std::vector<uint32_t> ReadTriangles(const tinygltf::Primitive& primitive, Span span);
    void AddFaceNormals(const std::vector<uint32_t>& indices);

    GltfFile& _file;
    size_t _boneCount;
};
