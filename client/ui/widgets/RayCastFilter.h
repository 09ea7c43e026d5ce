#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/EventSystem.h"

// Spare: no screen uses it yet.
// Takes touches only inside the BoxCollider2D on the same object, seen from the middle of the rectangle. Without one
// the whole rectangle takes them.
class RayCastFilter : public Component, public IHitFilter {
    COMPONENT(RayCastFilter, Component)
public:
    bool IsHitValid(Vector2 screen) const override;
};
