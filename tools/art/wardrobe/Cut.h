#pragma once

#include "tools/art/common/Gltf.h"
#include "tools/art/wardrobe/Body.h"

#include <set>

using Tags = std::set<std::string>;

struct CutVertex {
    Place place = Place::Torso;
    Vector3 local; // in the measures of its place, on the left side also when the vertex is on the right
    Vector3 position, normal;
    int cell = 0; // of the sheet
    Vector2 paint;
    Gltf::Toon toon;
    JointWeights weights;
    int shape = 0;        // the number of its line in the recipe
    bool isLoose = false; // no other part presses it
    bool isTail = false;  // loose, and tied so high that a cap moves it down
};

struct CutTriangle {
    std::array<int, 3> corners;
    bool isShadow = false; // see-through: it darkens what lies under it
    bool isUnder = false;  // like skin, it goes where other parts cover its place
    Tags hiddenBy, shownBy;

    bool IsDrawn(const Tags& holding) const;
};

struct SpringChain {
    enum class Kind { Hair, Skirt, Trinket };
    Kind kind;
    Bone parent;
    float stiffness;
    std::vector<Vector3> joints; // the last is the tip
    std::vector<Vector3> cloth;  // of a skirt: points down all its tiers
};

// A part as it is cut for one figure in one level of detail.
struct Cut {
    Figure figure = Figure::Girl;
    bool isFine = false, isUnderPack = false;
    std::vector<CutVertex> vertices;
    std::vector<CutTriangle> triangles;
    std::vector<SpringChain> chains;
    Tags covers;

    int JointCount() const;
    int AddChain(SpringChain chain); // returns its first joint

    struct Mark {
        size_t vertices, triangles, chains;
        int joints;
    };
    Mark GetMark() const { return {vertices.size(), triangles.size(), chains.size(), JointCount()}; }
    // Adds all that came after the mark once more, on the other side.
    void Mirror(const Mark& from);
};
