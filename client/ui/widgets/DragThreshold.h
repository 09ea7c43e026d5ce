#pragma once

#include "engine/scene/Component.h"

// Makes a finger move the same way on every phone before it drags.
class DragThreshold : public Component {
    COMPONENT(DragThreshold, Component)
protected:
    void Wake() override;

private:
    float dragThresholdCM = 0.5f;
};
