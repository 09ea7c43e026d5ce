/*
 * Works out how one strip of a skirt hangs, how far a leg lifts it and how deep a ball lies under
 * it. AngleOver gives the angle that a leg asks for and LiftTo raises the strip to it, measured
 * from the direction set last, so SetDirection comes before LiftTo.
 */
#include "engine/figure/SkirtPanel.h"

#include "engine/render/Matrices.h"

static constexpr Vector3 Up{0, 1, 0};

static Vector3 Level(Vector3 v) { return {v.x, 0, v.z}; }

SkirtPanel::SkirtPanel(Vector3 root, Vector3 hem, float bulge)
    : _root(root),
      _outwards(Unit(Level(hem))),
      _direction(Unit(hem - root)),
      _length((hem - root).Length()),
      _bulge(bulge) {
    constexpr float Slack = 0.15f;
    // The leg's pull starts a little below the angle at rest: from 0.30 this makes 0.15. Angle()
    // needs the two directions set above.
    _lowest = Angle() - Slack;
}

float SkirtPanel::Angle() const { return std::atan2(Dot(_direction, _outwards), -_direction.y); }

Vector2 SkirtPanel::InProfile(Vector3 place) const {
    // With the root 0.1 out and 1 high, a place 0.3 from the axis and 0.6 high becomes (0.2, 0.4).
    return {Level(place).Length() - Dot(_root, _outwards), _root.y - place.y};
}

float SkirtPanel::ClothAt(float along) const {
    // The clamp keeps the sine positive beyond both ends, where about 0.18 of the bulge remains.
    return _bulge * std::sqrt(std::sin(Pi * std::clamp(along / _length, 0.01f, 0.99f)));
}

float SkirtPanel::AngleOver(Vector3 hip, Vector3 knee, float radius) const {
    constexpr float Highest = 2.05f;
    constexpr float Sag = 1.05f;                    // the cloth between two panels rises less than they do
    constexpr float Halfway = 0.1f, Beyond = 0.45f; // tangents: towards the next of sixteen panels, and past that
    float angle = _lowest;
    for (float along : {0.28f, 0.4f, 0.52f, 0.66f, 0.82f, 1.0f}) {
        Vector3 place = Lerp(hip, knee, along);
        float ahead = Dot(place, _outwards), aside = (Level(place) - _outwards * ahead).Length();
        if (ahead <= 0) continue;
        Vector2 profile = InProfile(place);
        // At least the radius, so that the arcsine below gets no more than 1 even with the root
        // inside the leg.
        float distance = std::max(profile.Length(), radius);
        float over =
            std::atan2(profile.x, profile.y) + std::asin(std::max(radius - ClothAt(distance) / 3, 0.0f) / distance);
        // Three fades, by how far the place is aside, ahead and beyond the hem. A hard limit would
        // make the cloth jump as a leg crosses it.
        float isInItsWay = SmoothStep(ahead * Beyond + radius * 1.4f, ahead * Halfway + radius / 2, aside) *
                           SmoothStep(0, radius, ahead) * SmoothStep(_length + 2 * radius, _length, distance);
        angle = std::max(angle, Lerp(_lowest, std::min(over, Highest), isInItsWay));
    }
    // From 0.2, an angle of 1.2 becomes 1.25; the result can thus pass `Highest` a little.
    return _lowest + (angle - _lowest) * Sag;
}

// What it has swung to the side fades as it is lifted, or it would slip off the leg.
void SkirtPanel::LiftTo(float angle) {
    constexpr float Taut = 0.3f;
    float lift = angle - Angle();
    if (!(lift > 0)) return;
    Vector3 side = Cross(_outwards, Up);
    _direction = Unit(_outwards * std::sin(angle) - Up * std::cos(angle) +
                      side * (Dot(_direction, side) * SmoothStep(Taut, 0, lift)));
}

float SkirtPanel::ShareOf(Vector3 place) const {
    constexpr float Neighbour = 0.85f; // a cosine, with room for uneven panels
    return std::max(Dot(Unit(Level(place)), _outwards) - Neighbour, 0.0f) / (1 - Neighbour);
}

float SkirtPanel::DepthOf(Vector3 centre, float radius) const {
    Vector2 profile = InProfile(centre);
    float sine = std::sin(Angle()), cosine = std::cos(Angle());
    // Turns the profile into the strip's own axes. For one that hangs straight down, `along` is
    // the depth and `outside` the distance outwards.
    float along = profile.x * sine + profile.y * cosine, outside = profile.x * cosine - profile.y * sine;
    float isBesideIt = SmoothStep(-radius, radius, along) * SmoothStep(_length + 4 * radius, _length + radius, along);
    return std::max(ClothAt(along) + radius - outside, 0.0f) * isBesideIt;
}
