/*
 * Puts a borrowed avatar in the player's clothes on the path and walks it in a straight line to a
 * given place. Stand takes the avatar from the pool, Walk moves this object frame by frame, and
 * disabling gives the avatar back, so Stand must run again afterwards.
 */
#include "client/stages/story/academy/map/StarAcademy_StageAvatar.h"

#include "client/avatar/AvatarController.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/motion/CommonAnimation.h"
#include "engine/core/Clock.h"

DESCRIBE(StarAcademy_StageAvatar, _avatarParent, _sortingOrder, _walkSpeed, _legSpeed)

void StarAcademy_StageAvatar::Stand(Vector3 place) {
    const PlayerInfo& player = NetDataManager::PlayerData();
    _avatarPool.Release();
    _avatarPool =
        AvatarManager::Instance()->Take(player.Gender, &*_avatarParent, /*canvasSortingLayer=*/0, _sortingOrder);
    if (_avatarPool) _avatarPool.Value()->SetAvatarEquipInfo(EquipAvatarInfo(player.EquipAvatar));
    GetTransform().SetLocalPosition(place);
    GetTransform().SetLocalRotation({});
}

Task<> StarAcademy_StageAvatar::Walk(Vector3 place) {
    GetTransform().SetLocalRotation(Quaternion::LookRotation(Place() - place)); // a figure faces backwards
    SetWalking(true);
    // Exact comparison ends the loop because the last step assigns the target itself. At speed 200
    // and 0.02 s a step is 4, so with 3 left it lands on the place.
    while (Place() != place) {
        co_await Wait::NextFrame();
        const Vector3 way = place - Place();
        const float step = _walkSpeed * Clock::DeltaTime();
        GetTransform().SetLocalPosition(way.Length() <= step ? place : Place() + way.Normalized() * step);
    }
    GetTransform().SetLocalRotation({});
    SetWalking(false);
}

void StarAcademy_StageAvatar::SetWalking(bool isWalking) {
    // With no avatar on loan the walk still moves this object and arrives.
    if (!_avatarPool) return;
    CommonAnimation& animation = *_avatarPool.Value()->AvatarAnimator();
    animation.BaseAnimator()->SetFloat("Speed", isWalking ? 1 : 0);
    animation.SetSpeed(isWalking ? _legSpeed : 1);
}

void StarAcademy_StageAvatar::OnDisabled() {
    CommonBehaviour::OnDisabled();
    _avatarPool.Release();
}
