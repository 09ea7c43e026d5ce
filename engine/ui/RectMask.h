#pragma once

#include "engine/core/Vector.h"
#include "engine/scene/Component.h"

// Cuts off what is below its object and lies outside its rectangle, or farther out than it lets things reach.
class RectMask : public Component {
    COMPONENT(RectMask, Component)
public:
    Vector2 Fade() const { return _fade; } // how far from its edges things are fully seen, on each axis
    // How far beyond the rectangle things are seen, such as rings and shadows.
    Vector2 Outset() const { return _outset; }
    Rect Area() const; // seen from the pivot

protected:
    void OnFieldsSet() override;

private:
    Vector2 _fade, _outset;
};
