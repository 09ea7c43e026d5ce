#pragma once

#include "client/base/CommonBehaviour.h"

// The way of a falling note: a smooth curve through points of its object. A place on it is counted by its points, with
// a part between two of them, or by the distance from its beginning; places beyond the ends are those ends.
//
//     <SplinePath points="0 10 0  0 0 0  0 -2 0  0 -4 0"/>
class SplinePath : public CommonBehaviour {
    COMPONENT(SplinePath, CommonBehaviour)
public:
    float MaxPos() const { return _waypoints.size() > 1 ? static_cast<float>(_waypoints.size() - 1) : 0; }
    float TotalDistance() const; // 0 without a resolution
    void SetWaypoints(std::vector<Vector3> waypoints);

    // In the world.
    Vector3 EvaluatePosition(float pos) const;
    Vector3 EvaluatePositionAtUnit(float distance) const { return EvaluatePosition(ToNativePathUnits(distance)); }
    Vector3 EvaluatePositionLerp(float from, float to, float t, float& distance) const; // `from` and `to` are positions

    float FromPathNativeUnits(float pos) const;
    float ToNativePathUnits(float distance) const;
    float StandardizePos(float pos) const { return std::clamp(pos, 0.f, MaxPos()); }
    float StandardizePathDistance(float distance) const;

protected:
    void OnFieldsSet() override;

private:
    void ResamplePath(int steps) const;
    bool HasDistances() const { return _resolution > 0 && TotalDistance() >= Epsilon; }

    static constexpr float Epsilon = 0.0001f;

    std::vector<float> _points; // three numbers each
    int _resolution = 20;       // samples between two points

    std::vector<Vector3> _waypoints, _controlPoints1, _controlPoints2;
    mutable std::vector<float> _posToDistance, _distanceToPos; // at even steps
};
