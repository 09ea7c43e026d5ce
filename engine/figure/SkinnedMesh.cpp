/*
 * Decides by tags which variant and pieces of a model are seen, and measures how far its vertices
 * can reach.
 */
#include "engine/figure/SkinnedMesh.h"

bool SkinnedMesh::Piece::IsSeenWith(const Tags& tags) const {
    // An empty hiddenBy must not hide the piece, so its count is checked first.
    return tags.HasAll(shownBy) && (hiddenBy.Count() == 0 || !tags.HasAll(hiddenBy));
}

const SkinnedMesh::Variant* SkinnedMesh::Choose(const Tags& tags) const {
    const Variant* best = nullptr;
    for (const Variant& variant : variants)
        if (tags.HasAll(variant.shownBy) && (!best || variant.shownBy.Count() > best->shownBy.Count())) best = &variant;
    return best;
}

// Needs at least one bone matrix in each variant with vertices. A farthest vertex at 0.8 gives a
// reach of 2 with bones, and 0.8 when rigid.
void SkinnedMesh::MeasureReach() {
    constexpr float Stretched = 2.5f; // a hand that hangs beside the hips at rest gets that much farther from them
    float farthest = 0;
    for (const Variant& variant : variants)
        for (const SkinVertex& vertex : variant.vertices)
            farthest = std::max(farthest, variant.toBones.front().Point(vertex.position).Length());
    reach = boneNames.empty() ? farthest : farthest * Stretched;
}
