/*
 * Turns waypoints into a smooth curve and converts between positions on it and distances along it.
 * SetWaypoints computes the inner points and drops the distance table; the first question about a
 * distance then has ResamplePath build both tables. EvaluatePositionAtUnit goes from a distance
 * through ToNativePathUnits to EvaluatePosition, which lets a note move at an even speed although
 * the waypoints lie unevenly.
 */
#include "client/rhythm/touch/SplinePath.h"

#include "client/rhythm/touch/SplineHelpers.h"

DESCRIBE(SplinePath, (_points, Key("points")), (_resolution, Key("resolution")))

void SplinePath::OnFieldsSet() {
    Base::OnFieldsSet();
    std::vector<Vector3> waypoints;
    // One or two numbers left over at the end are ignored.
    for (size_t i = 0; i + 2 < _points.size(); i += 3)
        waypoints.emplace_back(_points[i], _points[i + 1], _points[i + 2]);
    SetWaypoints(std::move(waypoints));
}

void SplinePath::SetWaypoints(std::vector<Vector3> waypoints) {
    _waypoints = std::move(waypoints);
    SplineHelpers::ComputeSmoothControlPoints(_waypoints, _controlPoints1, _controlPoints2);
    // An empty table is the sign to sample again, so every change of the waypoints has to clear
    // it.
    _posToDistance.clear();
}

Vector3 SplinePath::EvaluatePosition(float pos) const {
    if (_waypoints.empty()) return GetTransform().Position();
    if (_waypoints.size() == 1) return GetTransform().ToWorld(_waypoints[0]);
    float place = StandardizePos(pos);
    // The very end belongs to the last piece: with four waypoints, position 3 is piece 2 at its
    // full length, not a piece 3.
    size_t piece = std::min(static_cast<size_t>(place), _waypoints.size() - 2);
    Vector3 local = SplineHelpers::Bezier3(place - static_cast<float>(piece), _waypoints[piece], _controlPoints1[piece],
                                           _controlPoints2[piece], _waypoints[piece + 1]);
    return GetTransform().ToWorld(local);
}

Vector3 SplinePath::EvaluatePositionLerp(float from, float to, float t, float& distance) const {
    float begin = FromPathNativeUnits(from);
    // Blends the distances, not the positions, and hands the result back to the caller as well.
    distance = begin + (FromPathNativeUnits(to) - begin) * t;
    return EvaluatePositionAtUnit(distance);
}

float SplinePath::TotalDistance() const {
    if (_resolution < 1 || MaxPos() == 0) return 0;
    if (_posToDistance.empty()) ResamplePath(_resolution);
    return _posToDistance.back();
}

void SplinePath::ResamplePath(int steps) const {
    float step = 1 / static_cast<float>(steps);
    // Four waypoints at a resolution of 20 give 60 steps of 0.05.
    size_t count = (_waypoints.size() - 1) * static_cast<size_t>(steps);
    _posToDistance = {0};
    Vector3 last = EvaluatePosition(0);
    for (size_t i = 1; i <= count; ++i) {
        Vector3 next = EvaluatePosition(static_cast<float>(i) * step);
        _posToDistance.push_back(_posToDistance.back() + (next - last).Length());
        last = next;
    }
    _distanceToPos = {0};
    float length = _posToDistance.back();
    // Inverts the first table at even distances; sample never moves back, since the targets only
    // grow. With a resolution of 2 and distances 0, 1, 4, the target 2 lies a third into the
    // second step, which is position 0.67.
    for (size_t i = 1, sample = 1; i <= count; ++i) {
        float target = length * static_cast<float>(i) / static_cast<float>(count);
        while (sample < count && _posToDistance[sample] < target) ++sample;
        float begin = _posToDistance[sample - 1], way = _posToDistance[sample] - begin;
        // Points that coincide give a step without length, which must not be divided by.
        float part = way > 0 ? (target - begin) / way : 0;
        _distanceToPos.push_back((part + static_cast<float>(sample - 1)) * step);
    }
}

static float Between(const std::vector<float>& samples, float place) {
    size_t index = static_cast<size_t>(place);
    // The last sample has no successor to blend with.
    if (index + 1 >= samples.size()) return samples.back();
    return Lerp(samples[index], samples[index + 1], place - static_cast<float>(index));
}

float SplinePath::FromPathNativeUnits(float pos) const {
    return HasDistances() ? Between(_posToDistance, StandardizePos(pos) * static_cast<float>(_resolution)) : 0;
}

float SplinePath::ToNativePathUnits(float distance) const {
    // This check also builds the tables, and it rules out a division by zero below.
    if (!HasDistances()) return 0;
    float part = StandardizePathDistance(distance) / TotalDistance();
    return Between(_distanceToPos, part * static_cast<float>(_distanceToPos.size() - 1));
}

float SplinePath::StandardizePathDistance(float distance) const { return std::clamp(distance, 0.f, TotalDistance()); }
