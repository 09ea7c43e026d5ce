/*
 * A selectable widget that turns pointer clicks into an event others can bind.
 */
#pragma once

#include "engine/core/Binding.h"
#include "engine/ui/Selectable.h"

class Button : public Selectable, public IPointerClickHandler {
    COMPONENT(Button, Selectable)
public:
    BindableEvent<> onClick;

    void OnPointerClick(PointerEventData& data) override;
};
