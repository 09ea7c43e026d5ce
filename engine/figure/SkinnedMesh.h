#pragma once

#include "engine/core/Asset.h"
#include "engine/figure/Tags.h"
#include "engine/render/Material.h"

struct SkinVertex {
    Vector3 position, normal;
    Vector2 uv;
    Color32 color;
    Vector4 toon{0, 0, 1, 1}; // shade, gloss, line and rim
    std::array<uint8_t, 4> bones = {};
    std::array<float, 4> weights = {1, 0, 0, 0}; // falling; their sum is 1
};

// A model that bends with bones. It comes in variants, each of pieces, and tags say which of them are seen.
class SkinnedMesh : public Asset {
public:
    static constexpr size_t MostBones = 256;

    struct Piece {
        int material = 0;
        std::vector<uint32_t> indices;
        Tags hiddenBy, shownBy;

        bool IsSeenWith(const Tags& tags) const;
    };
    struct Variant {
        Tags shownBy;
        std::vector<SkinVertex> vertices;
        std::vector<Piece> pieces;
        std::vector<Matrix4> toBones; // from the vertices into the space of each bone
    };

    std::vector<std::string> boneNames; // none: it is rigid, and its only bone is its own object
    std::vector<Shared<Material>> materials;
    std::vector<Variant> variants;
    float reach = 0; // how far a vertex can get from the first bone

    // The one that asks for the most tags and finds them all; none when there is no such one.
    const Variant* Choose(const Tags& tags) const;
    void MeasureReach();
};
