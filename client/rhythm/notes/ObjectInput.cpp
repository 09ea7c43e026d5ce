/*
 * Puts a touchable object on the lists of the InputManager and takes it off again, at the moments
 * that _type selects. Each automatic type has its own matching pair of engine calls; with Custom
 * the owner has to call both methods itself.
 */
#include "client/rhythm/notes/ObjectInput.h"

#include "client/rhythm/notes/InputManager.h"

DESCRIBE_ENUM(ObjectInputBase::AddRemoveType, Custom, AwakeDestroy, EnableDisable)
DESCRIBE(ObjectInputBase, _type, InputDown, InputUp, InputMove, InputNotHitMove, InputPressOutFocus)

void ObjectInputBase::AddInputInterface() {
    if (InputManager::Instance()) InputManager::Instance()->AddInputObject(InputObject(), this);
}

void ObjectInputBase::RemoveInputInterface() {
    // InputObject() has to return the same object here as when it was added, since the lists are
    // keyed by it.
    if (InputManager::Instance()) InputManager::Instance()->RemoveInputObject(InputObject(), this);
}

void ObjectInputBase::Wake() {
    CommonBehaviour::Wake();
    if (_type == AddRemoveType::AwakeDestroy) AddInputInterface();
}

void ObjectInputBase::OnEnabled() {
    CommonBehaviour::OnEnabled();
    if (_type == AddRemoveType::EnableDisable) AddInputInterface();
}

void ObjectInputBase::OnDisabled() {
    CommonBehaviour::OnDisabled();
    if (_type == AddRemoveType::EnableDisable) RemoveInputInterface();
}

void ObjectInputBase::OnDestroyed() {
    CommonBehaviour::OnDestroyed();
    if (_type == AddRemoveType::AwakeDestroy) RemoveInputInterface();
}
