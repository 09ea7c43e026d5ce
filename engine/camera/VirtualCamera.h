#pragma once

#include "engine/scene/Transform.h"

// From where a camera sees, and how much.
struct CameraView {
    Vector3 position;
    Quaternion rotation;
    float fieldOfView = 60;
};

// A place from which the scene could be filmed. It draws nothing: a CameraBrain takes the real camera there.
class VirtualCamera : public Component {
    COMPONENT(VirtualCamera, Component)
public:
    void SetPriority(int priority);
    float FieldOfView() const { return _fieldOfView; }
    void SetFieldOfView(float degrees) { _fieldOfView = degrees; }
    float BlendTime() const { return _blendTime; }
    CameraView View(float aspect) const;

    // The enabled one with the highest priority; of several, the one that was enabled or got its priority last.
    static Ref<VirtualCamera> Best();

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    int _priority = 0;
    float _fieldOfView = 40;
    float _leastAspect = 0;          // on a narrower screen it sees more upwards, so that it loses nothing at the sides
    float _roll = 0;                 // degrees around its view
    float _blendTime = 0;            // seconds for the way here from the camera before; 0 is a cut
    Ref<Transform> _follow, _lookAt; // without them it has the place and the rotation of its object
    Vector3 _followOffset;
};
