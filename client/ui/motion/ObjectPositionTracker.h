#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Vector.h"

// Follows another object, but for the frozen axes.
class ObjectPositionTracker : public CommonBehaviour {
    COMPONENT(ObjectPositionTracker, CommonBehaviour)
public:
    void SetTarget(const Ref<Transform>& transform); // none keeps the old one
    void SetPosition();

    Ref<Transform> target;
    bool freezeX = false, freezeY = false, freezeZ = false;
    Vector3 offSet;

protected:
    void Update() override;
};
