#pragma once

#include "engine/core/Binding.h"
#include "engine/scene/Component.h"
#include "engine/ui/EventSystem.h"

// Lets a template bind the moments when a finger goes down on an object and comes up again.
class PointerEvents : public Component, public IPointerDownHandler, public IPointerUpHandler {
    COMPONENT(PointerEvents, Component)
public:
    BindableEvent<> onDown, onUp;

    void OnPointerDown(PointerEventData&) override { onDown(); }
    void OnPointerUp(PointerEventData&) override { onUp(); }
};
