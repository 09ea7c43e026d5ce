#pragma once

#include "client/base/CommonBehaviour.h"

// Spare: no screen uses it yet.
// Stays upright, whatever its parents do.
class RotateLock : public CommonBehaviour {
    COMPONENT(RotateLock, CommonBehaviour)
protected:
    void Update() override;
};
