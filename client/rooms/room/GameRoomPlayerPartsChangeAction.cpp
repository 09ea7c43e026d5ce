/*
 * Plays an effect and changes the avatar at a moment that the animation sets. StartAction stores
 * the callback and starts the animation, which then leads through PlayParticle, AvatarChangeAction
 * and EndAnimation.
 */
#include "client/rooms/room/GameRoomPlayerPartsChangeAction.h"

#include "engine/animation/Animator.h"
#include "engine/animation/ParticleSystem.h"

DESCRIBE(GameRoomPlayerPartsChangeAction, _actionGroup, _animator, _stateName, _particleSystem, PlayParticle,
         AvatarChangeAction, EndAnimation)

void GameRoomPlayerPartsChangeAction::Wake() {
    CommonBehaviour::Wake();
    EndAnimation();
}

void GameRoomPlayerPartsChangeAction::StartAction(Action<void()> avatarChangeCallback) {
    _avatarChangeCallback = std::move(avatarChangeCallback);
    _actionGroup->SetActive(true);
    _particleSystem->GetObject().SetActive(true);
    _animator->Play(_stateName);
}

void GameRoomPlayerPartsChangeAction::PlayParticle() { _particleSystem->Play(); }
// The callback is taken out before it is called, so it runs once for each start. It could even
// start a new action itself without wiping out the new callback.
void GameRoomPlayerPartsChangeAction::AvatarChangeAction() { std::exchange(_avatarChangeCallback, {})(); }
void GameRoomPlayerPartsChangeAction::EndAnimation() {
    _actionGroup->SetActive(false);
    _particleSystem->GetObject().SetActive(false);
}
