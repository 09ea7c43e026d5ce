/*
 * Cuts a skinned mesh down to what the given tags show. The constructor chooses a variant,
 * AddPieces copies its visible triangles with the vertices they use, and FindEdges then pairs the
 * triangles that meet, using the places that Weld has joined. The order matters, as the edges
 * refer to the finished vertices, triangles and runs.
 */
#include "engine/figure/FittedMesh.h"

static Color32 PaintAt(const Material& material, Vector2 uv) {
    Shared<Texture> texture = material.GetTexture();
    if (!texture) return Color32(material.GetColor());
    // A place of 1 would fall one past the end: with a size of 256 it gives 256, which is brought
    // back to 255.
    auto pixel = [](float place, int size) { return std::min(static_cast<int>(Clamp01(place) * size), size - 1); };
    return texture->Pixels().At(pixel(uv.x, texture->Width()), pixel(uv.y, texture->Height()));
}

FittedMesh::FittedMesh(const SkinnedMesh& mesh, const Tags& tags) {
    const SkinnedMesh::Variant* variant = mesh.Choose(tags);
    // Without a fitting variant all lists stay empty.
    if (!variant) return;
    toBones = variant->toBones;
    AddPieces(mesh, *variant, tags);
    FindEdges(mesh);
}

void FittedMesh::AddPieces(const SkinnedMesh& mesh, const SkinnedMesh::Variant& variant, const Tags& tags) {
    constexpr uint32_t Unused = UINT32_MAX;
    // Where each vertex of the variant has gone in the new list. One that several triangles share
    // is copied once, and keeps the paint of the piece that took it first.
    std::vector<uint32_t> places(variant.vertices.size(), Unused);
    for (const SkinnedMesh::Piece& piece : variant.pieces) {
        if (!piece.IsSeenWith(tags)) continue;
        auto take = [&](uint32_t index) {
            if (places[index] != Unused) return places[index];
            vertices.push_back(variant.vertices[index]);
            paints.push_back(PaintAt(*mesh.materials[piece.material], vertices.back().uv));
            return places[index] = static_cast<uint32_t>(vertices.size() - 1);
        };
        // Neighbouring visible pieces of one material share a run; a hidden piece between them
        // doesn't split it.
        if (runs.empty() || runs.back().material != piece.material) runs.push_back({piece.material, triangles.size()});
        for (size_t i = 0; i < piece.indices.size(); i += 3)
            triangles.push_back({take(piece.indices[i]), take(piece.indices[i + 1]), take(piece.indices[i + 2])});
        runs.back().end = triangles.size();
    }
}

// For each vertex the first one at its place: a seam of the texture is no end of the surface.
std::vector<uint32_t> FittedMesh::Weld() const {
    constexpr float StepsPerUnit = 20000;
    std::vector<std::pair<std::array<float, 3>, uint32_t>> sorted;
    for (const SkinVertex& vertex : vertices) {
        Vector3 p = vertex.position * StepsPerUnit;
        // Rounding to a grid makes nearly equal places equal: 1.00001 becomes 20000.2 and then
        // 20000, just as 1 does.
        sorted.push_back({{std::round(p.x), std::round(p.y), std::round(p.z)}, static_cast<uint32_t>(sorted.size())});
    }
    // Equal places end up side by side, the lowest vertex number in front, and that one stands for
    // the group.
    std::ranges::sort(sorted);
    std::vector<uint32_t> firsts(vertices.size());
    for (size_t i = 0, first = 0; i < sorted.size(); ++i) {
        if (sorted[i].first != sorted[first].first) first = i;
        firsts[sorted[i].second] = sorted[first].second;
    }
    return firsts;
}

void FittedMesh::FindEdges(const SkinnedMesh& mesh) {
    std::vector<uint32_t> welded = Weld();
    auto key = [&](uint32_t from, uint32_t to) { return uint64_t{welded[from]} << 32 | welded[to]; };
    std::unordered_map<uint64_t, uint32_t> lonely; // edges that have one triangle so far
    lonely.reserve(triangles.size());
    for (const Run& run : runs) {
        if (mesh.materials[run.material]->IsBlended()) continue;
        for (auto triangle = static_cast<uint32_t>(run.first); triangle < run.end; ++triangle) {
            auto [a, b, c] = triangles[triangle];
            // A triangle that welding has collapsed to a line or a point has no surface to border
            // on.
            if (welded[a] == welded[b] || welded[b] == welded[c] || welded[c] == welded[a]) continue;
            for (auto [from, to] : {std::pair(a, b), {b, c}, {c, a}}) {
                // Neighbours with the same winding run along their common edge in opposite
                // directions. After triangle 0 (0, 1, 2), triangle 1 (2, 1, 3) looks for 1 to 2 at
                // its edge 2 to 1 and finds it. Extracting removes the entry, so each is paired
                // once; an edge that finds no partner is left out.
                auto other = lonely.extract(key(to, from));
                if (!other)
                    lonely.emplace(key(from, to), triangle);
                else if (vertices[from].toon.z > 0 || vertices[to].toon.z > 0)
                    edges.push_back({from, to, triangle, other.mapped()});
            }
        }
    }
}
