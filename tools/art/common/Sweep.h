#pragma once

#include "tools/art/common/Recipe.h"
#include "tools/art/common/Shape.h"

struct SweepSection {
    Vector3 centre, top;       // where it is, and which way its top faces
    float wide = 0, thick = 0; // radii
};

struct SweepDetail {
    float tolerance = 0.2f, longestStep = 1e9f;
    std::vector<float> angles; // of its sides, from -180 to 180 with 0 on top; none: as many as the tolerance asks
};

// A tapering tube.
//
//   sweep | x y z width thickness | …    radii; flat= is the thickness for a width of 1 where a row gives none
//       top= is where its top faces at the start; with "round" it always faces away from that point; at= turn=
class Sweep {
public:
    using Path = std::function<SweepSection(float along)>;
    // For rows that aren't x y z: gives the centre and the top for the first three numbers.
    using Space = std::function<SweepSection(Vector3 numbers)>;

    explicit Sweep(const RecipeLine& line, const Space& space = nullptr);
    explicit Sweep(Path path) : _path(std::move(path)), _carriesTop(true) {}

    SweepSection At(float along) const { return _path(along); }
    Vector3 DirectionAt(float along) const;
    float Length() const;
    Shape Build(const SweepDetail& detail) const;

private:
    std::vector<float> Angles(float tolerance) const;

    Path _path;
    bool _carriesTop; // along the path without a twist, instead of asking the path
};
