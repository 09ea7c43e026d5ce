/*
 * Ties a component's registration for server messages to its life cycle: `_state` picks the pair
 * of events that adds and removes it, and each override lets the base class go first.
 */
#include "client/net/PacketCallbackBase.h"

DESCRIBE_ENUM(PacketCallbackBase::RegistState, Custom, Awake_OnDestroy, OnEnable_OnDisable)
DESCRIBE(PacketCallbackBase, _state)

void PacketCallbackBase::Wake() {
    CommonBehaviour::Wake();
    if (_state == RegistState::Awake_OnDestroy) AddPacketBaseCallback();
}

void PacketCallbackBase::OnEnabled() {
    CommonBehaviour::OnEnabled();
    if (_state == RegistState::OnEnable_OnDisable) AddPacketBaseCallback();
}

void PacketCallbackBase::OnDisabled() {
    CommonBehaviour::OnDisabled();
    if (_state == RegistState::OnEnable_OnDisable) RemovePacketBaseCallback();
}

void PacketCallbackBase::OnDestroyed() {
    CommonBehaviour::OnDestroyed();
    // Whatever `_state` says: for Custom this is the only removal made here.
    RemovePacketBaseCallback();
}
