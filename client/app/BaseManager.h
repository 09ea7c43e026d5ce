#pragma once

#include "engine/core/Object.h"

// Something without a scene object that lives for the whole run. The root manager drives it from its construction on.
class BaseManager : public Object {
public:
    BaseManager();
    virtual void Update() {}
    virtual void LateUpdate() {}
    virtual void FixedUpdate() {}
};
