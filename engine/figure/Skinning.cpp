/*
 * Moves vertices by a weighted blend of bones, each held as a unit dual quaternion with a scale
 * beside it. Begin empties the list, AddBone fills it in the order of the numbers that the
 * vertices use, and Bend then reads it.
 */
#include "engine/figure/Skinning.h"

#include "engine/render/Matrices.h"

void Skinning::Begin(const Matrix4& toView) {
    _toView = toView;
    _bones.clear();
}

void Skinning::AddBone(const Matrix4& move) {
    Quaternion turn = RotationOf(move);
    Vector3 half = Translation(move) / 2;
    // The dual part is half the shift times the turn. A shift of (0, 2, 0) without a turn is
    // stored as (0, 1, 0, 0), and Bend doubles it again.
    Quaternion shift = Quaternion{half.x, half.y, half.z, 0} * turn;
    _bones.push_back({std::bit_cast<Numbers>(turn), std::bit_cast<Numbers>(shift), LargestScale(move)});
}

inline Skinning::Bone Skinning::Blend(const SkinVertex& vertex) const {
    auto dot = [](Numbers a, Numbers b) { return Dot(std::bit_cast<Quaternion>(a), std::bit_cast<Quaternion>(b)); };
    const Bone& first = _bones[vertex.bones[0]];
    // Used weights must come first: a second weight of 0 means a single bone, and the loop below
    // stops at the first 0.
    if (vertex.weights[1] == 0) return first;
    Bone sum{};
    for (size_t i = 0; i < vertex.bones.size() && vertex.weights[i] > 0; ++i) {
        const Bone& bone = _bones[vertex.bones[i]];
        // A quaternion and its negative are the same turn. Bones on the far side of the first are
        // added negated, or the two would cancel out.
        float weight = std::copysign(vertex.weights[i], dot(first.turn, bone.turn));
        sum.turn += bone.turn * weight;
        sum.shift += bone.shift * weight;
        sum.scale += bone.scale * vertex.weights[i];
    }
    float length = std::sqrt(dot(sum.turn, sum.turn));
    return {sum.turn / length, sum.shift / length, sum.scale};
}

void Skinning::Bend(std::span<const SkinVertex> vertices, Geometry& geometry) const {
    Vector3 x = Axis(_toView, 0), y = Axis(_toView, 1), z = Axis(_toView, 2), origin = Translation(_toView);
    // Normals lean the other way where a figure is flattened.
    float inverse = 1 / Determinant(_toView) * LargestScale(_toView);
    Vector3 normalX = Cross(y, z) * inverse, normalY = Cross(z, x) * inverse, normalZ = Cross(x, y) * inverse;
    for (size_t i = 0; i < vertices.size(); ++i) {
        Bone bone = Blend(vertices[i]);
        Vector3 axis(bone.turn[0], bone.turn[1], bone.turn[2]), shift(bone.shift[0], bone.shift[1], bone.shift[2]);
        auto turned = [&](Vector3 v) { return v + Cross(axis, Cross(axis, v) + v * bone.turn[3]) * 2; };
        Vector3 p = turned(vertices[i].position * bone.scale) +
                    (shift * bone.turn[3] - axis * bone.shift[3] + Cross(axis, shift)) * 2;
        Vector3 n = turned(vertices[i].normal);
        geometry.vertices[i].position = origin + x * p.x + y * p.y + z * p.z;
        geometry.normals[i] = normalX * n.x + normalY * n.y + normalZ * n.z;
    }
}
