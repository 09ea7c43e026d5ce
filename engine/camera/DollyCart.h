#pragma once

#include "engine/camera/DollyTrack.h"

// Carries its object along a track. It stops at the ends of one that isn't looped.
class DollyCart : public Component {
    COMPONENT(DollyCart, Component)
public:
    const Ref<DollyTrack>& Track() const { return _track; }
    TrackUnits Units() const { return _units; }
    float Position() const { return _position; } // in its units
    void SetPosition(float position);
    float Speed() const { return _speed; } // in its units for a second
    void SetSpeed(float speed) { _speed = speed; }

protected:
    void OnEnabled() override;
    void Update() override;
    void OnFieldsSet() override;

private:
    Ref<DollyTrack> _track;
    TrackUnits _units = TrackUnits::Distance;
    float _position = 0, _speed = 0;
};
