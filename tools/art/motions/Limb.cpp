/*
 * Finds the hinge between two bones by the law of cosines and turns each bone from its rest along
 * its side of the triangle.
 */
#include "tools/art/motions/Limb.h"

#include <algorithm>

Limb::Turns Limb::Reach(Vector3 target, Vector3 pole) const {
    float distance = std::clamp(target.Length(), Length() / 8, Length() - 0.005f);
    // Bones of 5 and 5 over a distance of 6 put the hinge 3 along the line and 4 off it.
    float toHinge = (upperLength * upperLength - lowerLength * lowerLength + distance * distance) / (2 * distance);
    float offLine = std::sqrt(std::max(upperLength * upperLength - toHinge * toHinge, 0.0f));
    Vector3 toward = target.Normalized(), aside = Across(pole, toward), axis = Cross(toward, aside);
    Vector3 hinge = toward * toHinge + aside * offLine;

    Quaternion fromRest = Quaternion::LookRotation(along, Cross(along, bendsTo)).Inverse();
    return {Quaternion::LookRotation(hinge, axis) * fromRest,
            Quaternion::LookRotation(toward * distance - hinge, axis) * fromRest};
}
