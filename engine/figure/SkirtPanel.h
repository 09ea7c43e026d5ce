#pragma once

#include "engine/core/Vector.h"

// One of the strips of which a skirt is made, in the space of the bone that it hangs on: a line from the waist to the
// hem. Angles are radians from straight down, towards the outside.
class SkirtPanel {
public:
    SkirtPanel() = default;
    // At rest. Halfway down, the cloth stands off the line by `bulge`.
    SkirtPanel(Vector3 root, Vector3 hem, float bulge);

    void SetDirection(Vector3 direction) { _direction = direction; }
    Vector3 Direction() const { return _direction; }
    float Angle() const;

    // How high it must be to lie on a leg. An angle, not a distance: a quick leg can neither pass through it nor slip
    // between two panels.
    float AngleOver(Vector3 hip, Vector3 knee, float radius) const;
    void LiftTo(float angle); // unless it is higher

    float ShareOf(Vector3 place) const;                // 1 in its own direction, 0 in that of its neighbours
    float DepthOf(Vector3 centre, float radius) const; // of a ball, under the cloth; 0 outside

private:
    Vector2 InProfile(Vector3 place) const; // outwards and downwards from the root
    float ClothAt(float along) const;       // how far it stands off the line

    Vector3 _root, _outwards, _direction;
    float _length = 0, _bulge = 0, _lowest = 0;
};
