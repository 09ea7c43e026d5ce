#pragma once

#include "engine/camera/VirtualCamera.h"

// Carries the VirtualCamera of its object around something, as the player turns it with one finger.
class FreeLook : public Component {
    COMPONENT(FreeLook, Component)
public:
    void SetFollow(Ref<Transform> target) { _follow = std::move(target); } // none: it stays where it is
    void SetLookAt(Ref<Transform> target) { _lookAt = std::move(target); }
    float FieldOfView() const { return GetComponent<VirtualCamera>()->FieldOfView(); }
    void SetFieldOfView(float degrees) { GetComponent<VirtualCamera>()->SetFieldOfView(degrees); }
    Vector2 AxisInput() const { return _input; } // how far the finger has gone in this frame

protected:
    void Update() override;

private:
    Ref<Transform> _follow, _lookAt;
    float _distance = 4;
    Vector2 _angles{0, 12}; // around it, and above it
    Vector2 _limits{-5, 60};
    float _speed = 0.25f; // degrees for a pixel
    Vector2 _input;
};
