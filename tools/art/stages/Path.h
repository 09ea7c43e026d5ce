#pragma once

#include "tools/art/common/Recipe.h"

// The points in the rows of a line. With "smooth=4" a curve goes through them, in four steps from each to the next;
// with "sag=.5" it hangs between them like a rope.
class Path {
public:
    explicit Path(const RecipeLine& line);

    const std::vector<Vector3>& Points() const { return _points; }
    float WayTo(size_t point) const { return _ways[point]; }
    float Length() const { return _ways.back(); }
    Vector3 DirectionAt(size_t point) const;
    Vector3 At(float share) const; // of its length

private:
    std::vector<Vector3> _points;
    std::vector<float> _ways;
};
