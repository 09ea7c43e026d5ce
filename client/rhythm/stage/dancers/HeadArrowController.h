#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Vector.h"

// Floats over the player's own dancer, always at the same height, and turns to the camera.
class HeadArrowController : public CommonBehaviour {
    COMPONENT(HeadArrowController, CommonBehaviour)
public:
    void EnableHeadArrow(const Ref<Transform>& target);
    void SetEnable(bool isEnable) { GetObject().SetActive(isEnable); }

protected:
    void LateUpdate() override;

private:
    void Follow();

    Ref<Transform> _lookAtTransform, _target;
    Vector3 _offSet; // only its height counts
};
