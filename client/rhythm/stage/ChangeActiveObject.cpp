/*
 * Puts the object into the opposite state at once and into the wanted one after the delay, for a
 * direction found in its list.
 */
#include "client/rhythm/stage/ChangeActiveObject.h"

#include "engine/tween/Tween.h"

DESCRIBE(ChangeActiveObject, _activationObject, _playType, _delay, activation)

void ChangeActiveObject::ObjectAction(StageDirectionPlayType type) {
    if (!_activationObject || std::ranges::find(_playType, type) == _playType.end()) return;
    _activationObject->SetActive(!activation);
    Tween::DelayedCall(this, _delay, [this] {
        if (_activationObject) _activationObject->SetActive(activation);
    });
}
