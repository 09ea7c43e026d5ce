#pragma once

#include "tools/art/stages/Scenery.h"

#include <functional>

// Finds what rays meet among some surfaces, which lie in a tree of boxes for that.
class Tracer {
public:
    struct Hit {
        const Surface* surface;
        int triangle;
        Vector2 weights;
        float distance;
    };

    Tracer(const Scenery& scenery, const std::function<bool(const Surface&, const Part&)>& isTaken);

    bool IsBlocked(Vector3 from, Vector3 direction, float length) const;
    std::optional<Hit> Nearest(Vector3 from, Vector3 direction) const;
    std::vector<Hit> All(Vector3 from, Vector3 direction, float length) const; // the farthest first

private:
    struct Triangle {
        Vector3 corner, first, second; // its edges from there
        const Surface* surface;
        int index;
        Vector3 Middle() const { return corner + (first + second) / 3; }
    };
    struct Box {
        Vector3 low{INFINITY, INFINITY, INFINITY}, high{-INFINITY, -INFINITY, -INFINITY};
        void Add(Vector3 point);
        void Add(const Triangle& triangle);
        float Area() const;
    };
    // In the order in which they are gone through: each is followed by those in it.
    struct Node {
        Box box;
        int first = 0, count = 0; // triangles of a leaf
        int after = 0;            // the next one that isn't in it
    };

    void Build(int first, int count);
    int Divide(int first, int count);
    // `visit` gets each hit and returns how far to look from then on.
    void Walk(Vector3 from, Vector3 direction, float length, auto visit) const;

    std::vector<Triangle> _triangles;
    std::vector<Node> _nodes;
};
