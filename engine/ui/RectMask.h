#pragma once

#include "engine/core/Vector.h"
#include "engine/scene/Component.h"

// Cuts off what is below its object and lies outside its rectangle.
class RectMask : public Component {
    COMPONENT(RectMask, Component)
public:
    Vector2 Fade() const { return _fade; } // how far from its edges things are fully seen, on each axis
    void SetFade(Vector2 fade);

protected:
    void OnFieldsSet() override;

private:
    Vector2 _fade;
};
