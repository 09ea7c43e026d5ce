#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Vector.h"

struct ShakeObjectInfo {
    RECORD(ShakeObjectInfo)
    Ref<Transform> transform;
    bool isUI = true; // it shakes in units of the interface, a hundred times as far
};

// Spare: no screen uses it yet.
// Shakes some objects for a moment, each around the place where it was when the scene began.
class ShakeObject : public CommonBehaviour {
    COMPONENT(ShakeObject, CommonBehaviour)
public:
    void StartShake();

protected:
    void Wake() override;

private:
    void Shake(float distance);

    std::vector<ShakeObjectInfo> _shakeObjectList;
    float _shakeDistance = 0.05f;
    float _shakeMoveTime = 0.3f; // seconds
    std::vector<Vector3> _originePos;
};
