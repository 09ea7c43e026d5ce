/*
 * Keeps count of the joints of a cut, decides which triangles are drawn for the tags at hand, and
 * doubles one side onto the other. Mirror needs a mark from before the part was added. It copies
 * chains, vertices and triangles in their order, so that one fixed shift renumbers the joints and
 * another the corners.
 */
#include "tools/art/wardrobe/Cut.h"

namespace {

constexpr Vector3 OtherSide = {-1, 1, 1};

int OtherJoint(int joint, const Cut::Mark& from, int addedJoints) {
    // Springs older than the mark are shared by both sides; newer ones have a copy further on.
    if (joint >= Skeleton::BoneCount) return joint >= from.joints ? joint + addedJoints : joint;
    if (joint < Skeleton::TrunkBones) return joint;
    bool isLeft = joint < Skeleton::TrunkBones + Skeleton::BonesOfSide;
    return isLeft ? joint + Skeleton::BonesOfSide : joint - Skeleton::BonesOfSide;
}

} // namespace

bool CutTriangle::IsDrawn(const Tags& holding) const {
    // An empty set is included in any other, so without the check a triangle with no hiddenBy
    // would never be drawn.
    return std::ranges::includes(holding, shownBy) && (hiddenBy.empty() || !std::ranges::includes(holding, hiddenBy));
}

int Cut::JointCount() const {
    int count = Skeleton::BoneCount;
    // The tip is not counted, so a chain of root and tip adds one joint.
    for (const SpringChain& chain : chains) count += static_cast<int>(chain.joints.size()) - 1;
    return count;
}

int Cut::AddChain(SpringChain chain) {
    int first = JointCount();
    chains.push_back(std::move(chain));
    return first;
}

void Cut::Mirror(const Mark& from) {
    Mark to = GetMark();
    for (size_t i = from.chains; i < to.chains; ++i) {
        SpringChain chain = chains[i];
        for (Vector3& joint : chain.joints) joint = joint * OtherSide;
        AddChain(chain);
    }
    for (size_t i = from.vertices; i < to.vertices; ++i) {
        CutVertex vertex = vertices[i];
        vertex.position = vertex.position * OtherSide;
        vertex.normal = vertex.normal * OtherSide;
        vertex.weights.clear();
        for (auto [joint, weight] : vertices[i].weights)
            vertex.weights[OtherJoint(joint, from, to.joints - from.joints)] = weight;
        vertices.push_back(vertex);
    }
    int shift = static_cast<int>(to.vertices - from.vertices);
    for (size_t i = from.triangles; i < to.triangles; ++i) {
        CutTriangle triangle = triangles[i];
        auto [a, b, c] = triangle.corners;
        // Mirroring turns a triangle over, so two corners change places: with a shift of 30, {100,
        // 101, 102} becomes {130, 132, 131}.
        triangle.corners = {a + shift, c + shift, b + shift};
        triangles.push_back(triangle);
    }
}
