#pragma once

#include "tools/art/common/Loft.h"
#include "tools/art/common/Skeleton.h"

#include <map>

// Where on the left half of a figure a shape lies. Each place has its own measures: an arm and its fingers count down
// from the shoulder as if the arm hung straight, the head from its middle, a foot from the floor below the ankle.
enum class Place { Torso, Skirt, Leg, Foot, Head, Arm, Thumb, Index, Middle, Ring, Little };

Place ReadPlace(const RecipeLine& line, const std::string& word);
inline bool IsOnArm(Place place) { return place >= Place::Arm; }
inline bool IsOnLimb(Place place) { return IsOnArm(place) || place == Place::Leg || place == Place::Foot; }

// By joint: first the bones of the skeleton, then the springs of the part.
struct JointWeights : std::map<int, float> {
    using map::map;
    void Blend(const JointWeights& other, float share);
    void Blend(int joint, float share) { Blend({{joint, 1}}, share); }
};

// The measures of a figure, from which clothes keep their distance.
class Body {
public:
    Body(Figure figure, const RecipeBook& book);

    static std::string TagOf(Figure figure) { return figure == Figure::Girl ? "F" : "M"; }
    static std::string RecipeOf(Figure figure) { return figure == Figure::Girl ? "girl" : "boy"; }
    Figure GetFigure() const { return _figure; }
    const Skeleton& Bones() const { return _skeleton; }
    const Loft& Section(Place place) const;
    Ring RingAround(Place place, float y, float ease) const;

    Vector3 PointOf(Place place, Vector3 local) const;
    Vector3 DirectionOf(Place place, Vector3 local) const;
    // They follow from the place alone, so that whatever lies there moves alike.
    JointWeights Weigh(Place place, Vector3 local) const;

private:
    JointWeights WeighArm(Place place, Vector3 local) const;

    Figure _figure;
    Skeleton _skeleton;
    std::map<Place, Loft> _sections;
};
