#pragma once

#include "client/base/CommonBehaviour.h"

// Spare: no screen uses it yet.
// Lets its object grow as the interface does on screens higher than 16:9.
class ScreenResolutionScaler : public CommonBehaviour {
    COMPONENT(ScreenResolutionScaler, CommonBehaviour)
protected:
    void Wake() override;
    void Update() override;

private:
    float _baseRate = 1;
    float _prevValue = 1;
    Vector3 _origineScale;
};
