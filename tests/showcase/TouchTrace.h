#pragma once

#include "engine/core/Vector.h"
#include "engine/scene/Component.h"

// Asks in every frame what the fingers do, and leaves rings where they are.
class TouchTrace : public Component {
    COMPONENT(TouchTrace, Component)
protected:
    void OnEnabled() override;
    void OnDisabled() override;
    void Update() override;

private:
    Ref<class Image> _ring;
    std::vector<Color> _colors; // of the fingers
};
