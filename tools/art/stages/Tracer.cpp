/*
 * Finds where rays meet the triangles of chosen surfaces. The constructor copies the triangles and
 * sorts them into a tree of boxes, kept as a flat list; the three queries all go through Walk()
 * and differ only in what they do with a hit and how far they let it look on. Hits point into the
 * scenery's surfaces, so these must stay where they are as long as the tracer or its hits are
 * used.
 */
#include "tools/art/stages/Tracer.h"

#include <span>

void Tracer::Box::Add(Vector3 point) {
    low = {std::min(low.x, point.x), std::min(low.y, point.y), std::min(low.z, point.z)};
    high = {std::max(high.x, point.x), std::max(high.y, point.y), std::max(high.z, point.z)};
}

void Tracer::Box::Add(const Triangle& triangle) {
    for (Vector3 edge : {Vector3(), triangle.first, triangle.second}) Add(triangle.corner + edge);
}

// Half the surface of the box, which is enough for comparing. A box without points must not get
// here, as its size is infinite.
float Tracer::Box::Area() const {
    Vector3 size = high - low;
    return size.x * size.y + size.y * size.z + size.z * size.x;
}

Tracer::Tracer(const Scenery& scenery, const std::function<bool(const Surface&, const Part&)>& isTaken) {
    for (const Surface& surface : scenery.surfaces) {
        if (!isTaken(surface, scenery.parts[surface.part])) continue;
        for (int i = 0; i < std::ssize(surface.triangles); ++i) {
            auto at = [&](int corner) { return surface.corners[surface.triangles[i][corner]].position; };
            // Divide() shuffles this list, so each triangle keeps its number within its surface.
            _triangles.push_back({at(0), at(1) - at(0), at(2) - at(0), &surface, i});
        }
    }
    // With no triangles, Build() would take the node for one to be divided and never end. Without
    // nodes, Walk() simply finds nothing.
    if (!_triangles.empty()) Build(0, static_cast<int>(_triangles.size()));
}

void Tracer::Build(int first, int count) {
    constexpr int LeafSize = 3;
    size_t index = _nodes.size();
    // A count of 0 marks a node that has others in it.
    Node node{.first = first, .count = count <= LeafSize ? count : 0};
    for (const Triangle& triangle : std::span(_triangles).subspan(first, count)) node.box.Add(triangle);
    _nodes.push_back(node);
    if (node.count == 0) {
        int left = Divide(first, count);
        Build(first, left);
        Build(first + left, count - left);
    }
    // Goes by index, since the list may have moved while the children were added. Five triangles
    // divided into 2 and 3 give nodes 0, 1 and 2, whose `after` is 3, 2 and 3.
    _nodes[index].after = static_cast<int>(_nodes.size());
}

// Sorts them along an axis or by their size, and says after how many to divide them so that the two boxes are met by
// the fewest rays.
int Tracer::Divide(int first, int count) {
    using Key = float (*)(const Triangle&);
    static constexpr Key keys[] = {[](const Triangle& t) { return t.Middle().x; },
                                   [](const Triangle& t) { return t.Middle().y; },
                                   [](const Triangle& t) { return t.Middle().z; },
                                   [](const Triangle& t) { return Dot(t.first, t.first) + Dot(t.second, t.second); }};
    std::span<Triangle> triangles = std::span(_triangles).subspan(first, count);
    float leastCost = INFINITY;
    Key bestKey = keys[0];
    int bestCount = count / 2;
    std::vector<float> costs(count);
    for (Key key : keys) {
        std::ranges::sort(triangles, {}, key);
        Box before, after;
        // Goes from the back, so that costs[i] holds the area times the number for triangles i to
        // the end. The loop after it adds the same for those before i. Both sides keep at least
        // one triangle, which is why Build() comes to an end.
        for (int i = count - 1; i > 0; --i) {
            after.Add(triangles[i]);
            costs[i] = after.Area() * static_cast<float>(count - i);
        }
        for (int i = 1; i < count; ++i) {
            before.Add(triangles[i - 1]);
            float cost = costs[i] + before.Area() * static_cast<float>(i);
            if (cost >= leastCost) continue;
            leastCost = cost;
            bestKey = key;
            bestCount = i;
        }
    }
    // The list is still in the order of the last key. Equal triangles may now fall differently
    // from when the cost was taken, but Build() measures the boxes anew.
    std::ranges::sort(triangles, {}, bestKey);
    return bestCount;
}

void Tracer::Walk(Vector3 from, Vector3 direction, float length, auto visit) const {
    // A direction of 0 along an axis gives infinity here: a ray between the two planes isn't
    // limited by them, and one outside them misses the box.
    Vector3 slowness(1 / direction.x, 1 / direction.y, 1 / direction.z);
    for (int index = 0; index < std::ssize(_nodes) && length > 0;) {
        const Node& node = _nodes[index];
        Vector3 a = (node.box.low - from) * slowness, b = (node.box.high - from) * slowness;
        float enters = std::max(std::max(std::min(a.x, b.x), std::min(a.y, b.y)), std::max(std::min(a.z, b.z), 0.0f));
        float leaves = std::min(std::min(std::max(a.x, b.x), std::max(a.y, b.y)), std::min(std::max(a.z, b.z), length));
        // The first child follows its node directly, so going in is one step on and passing by is
        // a jump to `after`. For a leaf both are the same.
        index = enters <= leaves ? index + 1 : node.after;
        for (int i = node.first; enters <= leaves && i < node.first + node.count; ++i) {
            const Triangle& triangle = _triangles[i];
            Vector3 across = Cross(direction, triangle.second), offset = from - triangle.corner;
            Vector3 other = Cross(offset, triangle.first);
            // Distances are counted in lengths of `direction`. Triangles are hit from either side;
            // for one parallel to the ray the scale is infinite, and the weights then fail the
            // test below.
            float scale = 1 / Dot(triangle.first, across), distance = Dot(triangle.second, other) * scale;
            Vector2 weights{Dot(offset, across) * scale, Dot(direction, other) * scale};
            // The weights are those that Surface::At() takes. A hit at the very start or end of
            // the ray doesn't count.
            if (weights.x >= 0 && weights.y >= 0 && weights.x + weights.y <= 1 && distance > 0 && distance < length)
                length = visit(Hit{triangle.surface, triangle.index, weights, distance});
        }
    }
}

bool Tracer::IsBlocked(Vector3 from, Vector3 direction, float length) const {
    bool isBlocked = false;
    Walk(from, direction, length, [&](const Hit&) {
        isBlocked = true;
        // A length of 0 ends the walk: one hit is enough, whichever it is.
        return 0.0f;
    });
    return isBlocked;
}

std::optional<Tracer::Hit> Tracer::Nearest(Vector3 from, Vector3 direction) const {
    std::optional<Hit> nearest;
    // Each hit shortens the ray to itself, so a later one can only be nearer and the last one
    // stays.
    Walk(from, direction, INFINITY, [&](const Hit& hit) { return (nearest = hit)->distance; });
    return nearest;
}

std::vector<Tracer::Hit> Tracer::All(Vector3 from, Vector3 direction, float length) const {
    std::vector<Hit> hits;
    Walk(from, direction, length, [&](const Hit& hit) {
        hits.push_back(hit);
        // The length stays as it was, so nothing is left out; the hits come in the order of the
        // tree and are sorted afterwards.
        return length;
    });
    std::ranges::sort(hits, std::greater(), &Hit::distance);
    return hits;
}
