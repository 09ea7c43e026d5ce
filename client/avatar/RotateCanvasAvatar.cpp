/*
 * Turns the avatar about the vertical axis while a drag lasts.
 */
#include "client/avatar/RotateCanvasAvatar.h"

DESCRIBE(RotateCanvasAvatar, _rootTransform)

void RotateCanvasAvatar::OnDrag(PointerEventData& data) {
    if (_isDrag) _rootTransform->Rotate(-data.delta.x, {0, 1, 0});
}

void RotateCanvasAvatar::OnDisabled() {
    CommonBehaviour::OnDisabled();
    // Otherwise a drag cut short by disabling could still count as going on afterwards.
    _isDrag = false;
}
