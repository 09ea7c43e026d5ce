#pragma once

#include "client/base/CommonBehaviour.h"

// The name tag that belongs to a couple's ring. It fills this rectangle.
class CoupleNameTag : public CommonBehaviour {
    COMPONENT(CoupleNameTag, CommonBehaviour)
public:
    void Show(int64_t ringIndex); // nothing for the ring that every couple has, nor for none

private:
    Ref<SceneObject> _tag;
};
