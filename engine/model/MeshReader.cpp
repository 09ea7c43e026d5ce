/*
 * Gathers the vertices of a mesh in one list and makes a triangle list for each primitive. The
 * constructor does all the work: vertices first, then the triangles that refer to them, then face
 * normals where the file has none, and at the end every normal gets length 1. A Span tells which
 * part of the vertex list a set of attributes has filled, and so ties the file's indices to places
 * in that list.
 */
#include "engine/model/MeshReader.h"

#include "engine/render/Matrices.h"

#include <numeric>

MeshReader::MeshReader(GltfFile& file, int mesh, size_t boneCount) : _file(file), _boneCount(boneCount) {
    std::map<Attributes, Span> known;
    for (const tinygltf::Primitive& primitive : file.At(file.Lists().meshes, mesh, "mesh").primitives) {
        if (primitive.mode != TINYGLTF_MODE_TRIANGLES) file.Fail("a mesh isn't made of triangles");
        if (!known.contains(primitive.attributes)) known[primitive.attributes] = ReadVertices(primitive.attributes);
        primitives.push_back({primitive, ReadTriangles(primitive, known[primitive.attributes])});
        if (!primitive.attributes.contains("NORMAL")) AddFaceNormals(primitives.back().indices);
    }
    if (primitives.empty()) file.Fail("a mesh is empty");
    // The last primitives may have had no second UVs. If 10 vertices lack them, the next 20 have
    // them and 5 more lack them, this fills the list up from 30 to 35.
    if (!lightMapUvs.empty()) lightMapUvs.resize(vertices.size());
    // A sum of zero, as at a vertex that no triangle uses, has no direction, so it points up.
    for (SkinVertex& vertex : vertices)
        vertex.normal = vertex.normal.Length() > 0 ? Unit(vertex.normal) : Vector3(0, 1, 0);
}

template <class Take>
void MeshReader::ReadEach(const Attributes& attributes, const char* name, int width, Span span, Take take) {
    auto accessor = attributes.find(name);
    if (accessor == attributes.end()) return;
    std::vector<float> numbers = _file.Numbers(accessor->second, width);
    // The numbers lie flat: with a width of 3, vertex 2 of the span has those at 6 to 8. A shorter
    // list would be read past its end.
    if (numbers.size() != span.count * width) _file.Fail(std::string(name) + " hasn't a value for each vertex");
    for (size_t i = 0; i < span.count; ++i) take(vertices[span.first + i], &numbers[i * width]);
}

MeshReader::Span MeshReader::ReadVertices(const Attributes& attributes) {
    if (!attributes.contains("POSITION")) _file.Fail("a mesh has no places");
    std::vector<Vector3> positions = _file.Vectors(attributes.at("POSITION"));
    Span span{vertices.size(), positions.size()};
    _file.Spend(span.count * sizeof(SkinVertex));
    for (Vector3 position : positions) vertices.push_back({position});

    using Numbers = const float*;
    auto fromBelow = [](Numbers n) { return Vector2{n[0], 1 - n[1]}; };
    ReadEach(attributes, "NORMAL", 3, span, [](SkinVertex& vertex, Numbers n) { vertex.normal = {n[0], n[1], -n[2]}; });
    ReadEach(attributes, "TEXCOORD_0", 2, span, [&](SkinVertex& vertex, Numbers n) { vertex.uv = fromBelow(n); });
    // Earlier vertices without such UVs get an entry too, so that entry i belongs to vertex i.
    if (attributes.contains("TEXCOORD_1")) lightMapUvs.resize(span.first);
    ReadEach(attributes, "TEXCOORD_1", 2, span, [&](SkinVertex&, Numbers n) { lightMapUvs.push_back(fromBelow(n)); });
    bool hasAlpha = attributes.contains("COLOR_0") && _file.Width(attributes.at("COLOR_0")) == 4;
    ReadEach(attributes, "COLOR_0", hasAlpha ? 4 : 3, span, [&](SkinVertex& vertex, Numbers n) {
        vertex.color = Color32(Color{n[0], n[1], n[2], hasAlpha ? n[3] : 1});
    });
    ReadEach(attributes, "_TOON", 4, span, [](SkinVertex& vertex, Numbers n) {
        constexpr float ThickestLine = 4;
        vertex.toon = {n[0], n[1], std::clamp(n[2], 0.0f, ThickestLine), n[3]};
    });
    if (_boneCount > 0) ReadWeights(attributes, span);
    return span;
}

// Joints must be read before weights, because the second pass sorts the bones along with their
// weights.
void MeshReader::ReadWeights(const Attributes& attributes, Span span) {
    ReadEach(attributes, "JOINTS_0", 4, span, [&](SkinVertex& vertex, const float* joints) {
        for (size_t i = 0; i < vertex.bones.size(); ++i) {
            if (joints[i] < 0 || joints[i] >= static_cast<float>(_boneCount))
                _file.Fail("a vertex names a joint that its skin lacks");
            vertex.bones[i] = static_cast<uint8_t>(joints[i]);
        }
    });
    ReadEach(attributes, "WEIGHTS_0", 4, span, [&](SkinVertex& vertex, const float* weights) {
        std::array<std::pair<float, uint8_t>, 4> sorted;
        for (size_t i = 0; i < sorted.size(); ++i) sorted[i] = {weights[i], vertex.bones[i]};
        // Heaviest first, so the last one shows whether any is negative. Weights of 0.1, 0.6, 0
        // and 0.1 add up to 0.8 and become 0.75, 0.125, 0.125 and 0.
        std::ranges::sort(sorted, std::greater());
        float sum = std::accumulate(weights, weights + sorted.size(), 0.0f);
        if (sorted.back().first < 0 || sum <= 0) _file.Fail("a vertex has no usable weights");
        for (size_t i = 0; i < sorted.size(); ++i) {
            vertex.weights[i] = sorted[i].first / sum;
            vertex.bones[i] = sorted[i].second;
        }
    });
}

std::vector<uint32_t> MeshReader::ReadTriangles(const tinygltf::Primitive& primitive, Span span) {
    std::vector<uint32_t> indices;
    if (primitive.indices < 0) {
        _file.Spend(span.count * sizeof(uint32_t));
        indices.resize(span.count);
        std::iota(indices.begin(), indices.end(), static_cast<uint32_t>(span.first));
    } else {
        for (float index : _file.Numbers(primitive.indices, 1)) {
            if (index < 0 || index >= static_cast<float>(span.count))
                _file.Fail("a triangle names a vertex that its mesh lacks");
            // Indices in the file count from the primitive's own first vertex: if its span starts
            // at 100, 2 becomes 102.
            indices.push_back(static_cast<uint32_t>(span.first) + static_cast<uint32_t>(index));
        }
    }
    // This must hold before the swap below, which reaches two places beyond i.
    if (indices.size() % 3 != 0) _file.Fail("a triangle lacks a corner");
    // Turning z round has turned them inside out.
    for (size_t i = 0; i < indices.size(); i += 3) std::swap(indices[i + 1], indices[i + 2]);
    return indices;
}

void MeshReader::AddFaceNormals(const std::vector<uint32_t>& indices) {
    for (size_t i = 0; i < indices.size(); i += 3) {
        SkinVertex &a = vertices[indices[i]], &b = vertices[indices[i + 1]], &c = vertices[indices[i + 2]];
        // Its length is twice the triangle's area, so large faces weigh more at a shared corner:
        // legs of 2 and 3 at a right angle add 6, legs of 1 and 1 add 1. The corners must have
        // been swapped before, or it would point the other way.
        Vector3 normal = Cross(b.position - a.position, c.position - a.position);
        for (SkinVertex* corner : {&a, &b, &c}) corner->normal += normal;
    }
}
