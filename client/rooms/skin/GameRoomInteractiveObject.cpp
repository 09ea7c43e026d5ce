/*
 * Puts a player's avatar on an object of the room and takes it off again, running the animations
 * of both. StartInteractiveAction takes the object, swaps the clips in the avatar's animator and
 * moves the avatar to the start place; EndInteractiveAction resets the action, moves the avatar to
 * the end place and frees the object. Both skip the avatar's part if there is no animator to
 * reach. Nearness is shown apart from use, by SetObjectInsideAnimation.
 */
#include "client/rooms/skin/GameRoomInteractiveObject.h"

#include "client/avatar/AvatarController.h"
#include "client/rooms/room/GameRoomPlayerSlot.h"
#include "client/rooms/skin/GameRoomInteractiveObjectStateUI.h"
#include "client/ui/motion/CommonAnimation.h"

DESCRIBE(GameRoomInteractiveObject, _checkDistanceTransform, _checkDistance, _interactiveInsideObjectAnimator,
         _interactiveStartTransform, _interactiveEndTransform, _interactiveActionAnimator,
         _maleAvatarDefaultAnimationClip, _femaleAvatarDefaultAnimationClip, _maleAvatarNextAnimationClip,
         _femaleAvatarNextAnimationClip, _gameRoomInteractiveObjectStateUI)

static constexpr const char *OBJECT_INSIDE_PARAMETER = "IsInside", *OBJECT_ACTION_PARAMETER = "Action",
                            *AVATAR_ACTION_PARAMETER = "Action", *AVATAR_DEFAULT_ACTION_STATE_NAME = "DefaultState",
                            *AVATAR_NEXT_ACTION_STATE_NAME = "NextState";

Ref<Animator> GameRoomInteractiveObject::AvatarAnimator() const {
    const Ref<AvatarController> avatar = _playerSlot ? _playerSlot->AvatarWrapper() : nullptr;
    return avatar ? avatar->AvatarAnimator()->BaseAnimator() : nullptr;
}

void GameRoomInteractiveObject::StartInteractiveAction(const Ref<GameRoomPlayerSlot>& playerSlot) {
    // Taken and animated before the avatar is looked for, so the object counts as in use even when
    // its user has no avatar here.
    _isOccupy = true;
    _playerSlot = playerSlot;
    SetAction(true);
    const Ref<Animator> animator = AvatarAnimator();
    if (!animator) return;
    const bool isMale = _playerSlot->AvatarWrapper()->Gender() == GenderType::M;
    animator->OverrideClip(AVATAR_DEFAULT_ACTION_STATE_NAME,
                           isMale ? _maleAvatarDefaultAnimationClip : _femaleAvatarDefaultAnimationClip);
    animator->OverrideClip(AVATAR_NEXT_ACTION_STATE_NAME,
                           isMale ? _maleAvatarNextAnimationClip : _femaleAvatarNextAnimationClip);
    // Both next clips are needed, whatever the avatar's gender: with just one of them the action
    // is 1, with both it is 2. EndInteractiveAction sets 0.
    const bool hasNext = _maleAvatarNextAnimationClip && _femaleAvatarNextAnimationClip;
    animator->SetInt(AVATAR_ACTION_PARAMETER, hasNext ? 2 : 1);
    Place(_interactiveStartTransform);
}

void GameRoomInteractiveObject::EndInteractiveAction() {
    // Comes before _playerSlot is cleared, since AvatarAnimator and Place both reach the avatar
    // through it.
    if (const Ref<Animator> animator = AvatarAnimator()) {
        animator->SetInt(AVATAR_ACTION_PARAMETER, 0);
        Place(_interactiveEndTransform);
    }
    _isOccupy = false;
    _playerSlot = nullptr;
    SetAction(false);
}

// Needs a slot with an avatar; the callers make sure of that by getting an animator first.
void GameRoomInteractiveObject::Place(const Ref<Transform>& place) const {
    Transform& avatar = _playerSlot->AvatarWrapper()->GetTransform();
    avatar.SetPosition(place->Position());
    avatar.SetRotation(place->Rotation());
}

void GameRoomInteractiveObject::SetAction(bool isUsed) {
    for (const auto& animator : _interactiveActionAnimator) animator->SetBool(OBJECT_ACTION_PARAMETER, isUsed);
}

void GameRoomInteractiveObject::SetObjectInsideAnimation(bool isInside) {
    _interactiveInsideObjectAnimator->SetBool(OBJECT_INSIDE_PARAMETER, isInside);
    _gameRoomInteractiveObjectStateUI->SetInteractiveState(isInside);
}
