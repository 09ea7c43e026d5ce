#pragma once

#include "client/base/CommonBehaviour.h"

class CanvasScaler;

// Spare: no screen uses it yet.
// The canvas keeps the width of its reference on screens wider than 16:9, and the height on all others.
class CanvasScalerRatio : public CommonBehaviour {
    COMPONENT(CanvasScalerRatio, CommonBehaviour)
protected:
    void Wake() override;

private:
    Ref<CanvasScaler> _canvasScaler; // without one, the scaler on the same object
};
