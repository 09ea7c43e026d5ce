/*
 * Joins a surface's rows of corners into triangles, moves them by a matrix, and blends the three
 * corners of a triangle into the one at a given point.
 */
#include "tools/art/stages/Surface.h"

Corner Surface::At(int triangle, Vector2 weights) const {
    auto [a, b, c] = triangles[triangle];
    auto mix = [&](auto field) {
        return corners[a].*field * (1 - weights.x - weights.y) + corners[b].*field * weights.x +
               corners[c].*field * weights.y;
    };
    return {.position = mix(&Corner::position),
            .normal = mix(&Corner::normal).Normalized(),
            .uv = mix(&Corner::uv),
            .mapUv = mix(&Corner::mapUv),
            .color = mix(&Corner::color)};
}

void Surface::AddGrid(int columns) {
    // With 3 columns and 6 corners, corner 0 gives 0,1,4 and 0,4,3, and corner 1 gives 1,2,5 and
    // 1,5,4. The last of a row has no right neighbour, and the last row has none above it.
    for (int corner = 0; corner + columns + 1 < std::ssize(corners); ++corner) {
        if (corner % columns == columns - 1) continue;
        triangles.push_back({corner, corner + 1, corner + columns + 1});
        triangles.push_back({corner, corner + columns + 1, corner + columns});
    }
}

void Surface::Transform(const Matrix4& matrix) {
    constexpr float NoArea = 1e-7f;
    Matrix4 inverse = matrix.Inverse();
    for (Corner& corner : corners) {
        // Normals go by the transposed inverse, which keeps them at right angles to the surface
        // under uneven scaling.
        auto along = [&](Vector3 axis) { return Dot(inverse.Direction(axis), corner.normal); };
        corner.position = matrix.Point(corner.position);
        corner.normal = Vector3(along({1, 0, 0}), along({0, 1, 0}), along({0, 0, 1})).Normalized();
    }
    auto outOf = [&](const std::array<int, 3>& triangle) {
        Vector3 first = corners[triangle[0]].position;
        return Cross(corners[triangle[1]].position - first, corners[triangle[2]].position - first);
    };
    // A collapsed triangle has no side to compare with its normals below. The length is twice the
    // area.
    std::erase_if(triangles, [&](const std::array<int, 3>& triangle) { return outOf(triangle).Length() < NoArea; });
    for (std::array<int, 3>& triangle : triangles) {
        Vector3 normal = corners[triangle[0]].normal + corners[triangle[1]].normal + corners[triangle[2]].normal;
        // A mirroring matrix reverses the order of the corners but not the normals, so the normals
        // decide.
        if (Dot(outOf(triangle), normal) < 0) std::swap(triangle[1], triangle[2]);
    }
}
