#pragma once

#include "engine/core/Vector.h"

#include <memory>
#include <vector>

// From where somebody stands to where he can go: he turns at each corner. The first one is his own place.
struct NavigationPath {
    std::vector<Vector3> corners;
    bool isComplete = false; // it ends where he wanted to go
};

// Where somebody can walk: on top of what is flat and wide enough, with room for his head.
class NavigationMesh {
public:
    explicit NavigationMesh(
        const std::vector<Vector3>& triangles); // three corners each, counter-clockwise from outside
    ~NavigationMesh();
    NavigationPath FindPath(Vector3 from, Vector3 to) const;

private:
    struct Data;
    std::unique_ptr<Data> _data;
};
