/*
 * Raises onClick for a pointer click, but only while interactable.
 */
#include "engine/ui/Button.h"

DESCRIBE(Button, onClick)

void Button::OnPointerClick(PointerEventData&) {
    if (IsInteractable()) onClick();
}
