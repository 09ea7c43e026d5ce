#pragma once

#include "client/base/CommonBehaviour.h"

// The thing at which a couple strikes its pose: a bench, a swing. It says where each of them belongs.
class AvatarCoupleObjectController : public CommonBehaviour {
    COMPONENT(AvatarCoupleObjectController, CommonBehaviour)
public:
    const Ref<Transform>& FemaleTransform() const { return _femaleTransform; }
    const Ref<Transform>& MaleTransform() const { return _maleTransform; }

private:
    Ref<Transform> _femaleTransform, _maleTransform;
};
