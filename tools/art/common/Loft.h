#pragma once

#include "tools/art/common/Recipe.h"
#include "tools/art/common/Shape.h"
#include "tools/art/common/Spline.h"

struct Ring {
    float y = 0, x = 0, z = 0;
    float wide = 0, front = 0, back = 0; // radii
    float square = 0;                    // 0 is an ellipse, 1 has round corners, 8 is nearly a box
    float point = 0;                     // narrows its front
    float wave = 0;                      // how deep its folds are
    float dip = 0, tilt = 0;             // how much lower its front is; a tilt raises its back as well
    float open = 0;                      // degrees that are missing on each side of its front
    float nose = 0;                      // a narrow ridge on its front
    float shade = 0;

    void Grow(float by);
};

struct LoftDetail {
    float tolerance = 0.2f;
    std::function<float(float y)> longestStep; // none: as long as the tolerance allows
    std::vector<float> cuts;                   // heights that must have a ring
    std::function<float(float degrees)> crowd; // moves the sides to where they are needed
    int sides = 0;                             // 0: as many as the tolerance asks
    float lidDepth = 0;                        // how far the middle of a lid is sunk in
};

// Rings, one below the other, and the smooth skin over them.
//
//   loft | y width front back | …    radii; fewer numbers repeat the last
//       in a row: w= f= b= add to its radii, nose= holds for it alone; x= z= square= point= wave= dip= tilt= open=
//       shade= hold until they are changed; "shut" closes it, "dome" puts a round top on it
//       on the line: folds= or pleats= count its waves; "spikes" turns them upward; sides= fixes their number
class Loft {
public:
    // Gives the ring of a row's numbers, before its settings change it.
    using RowReader = std::function<Ring(const std::vector<float>& numbers)>;

    Loft() = default;
    explicit Loft(const RecipeLine& line, const RowReader& readRow = PlainRing);
    static Ring PlainRing(const std::vector<float>& numbers);
    void Add(const Ring& ring);

    const std::vector<Ring>& Rings() const { return _spline.Keys(); }
    Ring RingAt(float along) const { return _spline.At(along); }
    float AlongAt(float y) const;
    Ring RingAtHeight(float y) const { return RingAt(AlongAt(y)); }
    Vector3 PointOn(const Ring& ring, float degrees) const; // 0 is the front (+z), 90 is +x
    Vector3 NormalAt(float along, float degrees) const;
    float Radius() const; // of its widest ring
    bool IsOpen() const;
    int Folds() const { return _folds; }

    // Its ends are closed by lids, and an open front turns inward: no shape shows its inside. The degrees of its points
    // run from -180 to 180, those of an open one from its left edge around the back.
    Shape Build(const LoftDetail& detail) const;

private:
    void AddDome(const Ring& ring);
    int Sides(float tolerance) const;
    void AddRow(float along, int sides, const LoftDetail& detail, Shape& shape) const;
    void AddLid(float along, float rise, int sides, const LoftDetail& detail, Shape& shape) const;

    Spline<Ring> _spline;
    int _folds = 0, _sides = 0;
    bool _isPleated = false, _hasSpikes = false;
};
