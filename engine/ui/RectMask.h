#pragma once

#include "engine/scene/Component.h"

// Cuts off what is below its object and lies outside its rectangle.
class RectMask : public Component {
    COMPONENT(RectMask, Component)
};
