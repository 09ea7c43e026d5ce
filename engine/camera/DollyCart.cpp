/*
 * Moves a place along the track by speed and time, and puts the object where the track says.
 * Frames, enabling and changed fields all go through SetPosition.
 */
#include "engine/camera/DollyCart.h"

#include "engine/core/Clock.h"

DESCRIBE(DollyCart, (_track, Key("track")), (_units, Key("units")), (_position, Key("place")), (_speed, Key("speed")))

void DollyCart::OnEnabled() {
    Base::OnEnabled();
    SetPosition(_position);
}

void DollyCart::Update() {
    Base::Update();
    SetPosition(_position + _speed * Clock::DeltaTime());
}

void DollyCart::OnFieldsSet() {
    Base::OnFieldsSet();
    if (IsActiveAndEnabled()) SetPosition(_position);
}

void DollyCart::SetPosition(float position) {
    _position = position;
    if (!_track) return;
    float end = _track->End(_units);
    bool goesRound = _track->IsLooped() && end > 0;
    // With an end of 10, a looped track takes 23 to 3 and -3 to 7: floor rounds down for negative
    // places, too.
    _position = goesRound ? position - end * std::floor(position / end) : std::clamp(position, 0.0f, end);
    GetTransform().SetPosition(_track->PositionAt(_position, _units));
    GetTransform().SetRotation(_track->RotationAt(_position, _units));
}
