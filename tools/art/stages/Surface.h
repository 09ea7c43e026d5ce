#pragma once

#include "tools/art/stages/Paints.h"

#include <array>
#include <utility>

struct Corner {
    Vector3 position, normal;
    Vector2 place;   // metres from the lower left corner of the surface, when that is laid flat
    float rise = 0;  // from 0 at the foot of its shape to 1 at the top
    float white = 0; // 1 in the core of a neon tube
    Vector2 uv, mapUv;
    Color color;
};

enum class Finish {
    Lit,
    Bright, // as it is painted, whatever the lamps do
    Glow    // adds its light to what lies behind
};

// A piece of a shape that can be laid flat.
struct Surface {
    std::vector<Corner> corners;
    std::vector<std::array<int, 3>> triangles;
    Vector2 size;
    bool isFlat = false;

    const Paint* paint = nullptr;
    Finish finish = Finish::Lit;
    bool isTwoSided = false;
    float mapDensity = 0; // pixels of the light map for a metre; 0: its light lies in the colours of its corners
    float gloss = 0;
    int part = 0;

    bool IsSeeThrough() const { return finish == Finish::Glow || (paint && paint->hasHoles); }
    Corner At(int triangle, Vector2 weights) const; // those of its second and third corner
    // Joins the corners, which lie row after row.
    void AddGrid(int columns);
    void Transform(const Matrix4& matrix); // also turns every triangle to the side of its normals
};
