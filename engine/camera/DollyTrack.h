#pragma once

#include "engine/scene/Transform.h"

// How a place on a track is counted: by its points, in units of length, or from 0 to 1 of its length.
enum class TrackUnits { PathUnits, Distance, Normalized };
DESCRIBED_ENUM(TrackUnits)

// A way without corners through points of its object. What rides on it looks ahead, or at the aims: a second way, which
// is gone in the same time.
//
//     <DollyTrack points="-3 1 -6  0 1.5 -5  3 1 -6" aims="0 1 0"/>
class DollyTrack : public Component {
    COMPONENT(DollyTrack, Component)
public:
    float End(TrackUnits units) const; // the largest place
    float Length() const { return End(TrackUnits::Distance); }
    bool IsLooped() const { return _isLooped; } // from the last point back to the first

    // In the world. Places beyond the ends are those ends.
    Vector3 PositionAt(float place, TrackUnits units) const;
    Quaternion RotationAt(float place, TrackUnits units) const;

protected:
    void OnFieldsSet() override;

private:
    int PieceCount(const std::vector<float>& numbers) const;
    Vector3 Along(const std::vector<float>& numbers, float part) const;
    float PartAt(float place, TrackUnits units) const;
    const std::vector<float>& Ways() const;

    std::vector<float> _points, _aims; // three numbers each
    bool _isLooped = false;
    mutable std::vector<float> _ways; // the length up to each of many even steps
};
