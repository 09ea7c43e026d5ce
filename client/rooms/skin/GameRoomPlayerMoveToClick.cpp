/*
 * Turns a short tap on the floor into a walk request. LateUpdate picks out the tap, Click casts a
 * ray from it into the room, and FaceOfWay decides whether the dancer can go there and which way
 * he will face at the end. Nothing is moved here: a good tap sends a packet and puts a marker on
 * the floor, a bad one shows the other marker on the canvas. Both markers share one timer.
 */
#include "client/rooms/skin/GameRoomPlayerMoveToClick.h"

#include "client/app/screen/CameraManager.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/GameRoomPacket.h"
#include "client/rooms/room/GameRoomPlayerSlot.h"
#include "client/rooms/room/GameRoomPlayerSlotController.h"
#include "client/rooms/skin/GameRoomPlayerMover.h"
#include "client/rooms/skin/GameRoomSkinObject.h"
#include "engine/core/Clock.h"
#include "engine/input/Colliders.h"
#include "engine/input/Input.h"
#include "engine/navigation/NavigationAgent.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/EventSystem.h"

DESCRIBE(GameRoomPlayerMoveToClick, _inValidPositionObject, _validPositionObject, _validPositionActiveTime, _player)

static const GameRoomNetData& Room() { return NetDataManager::GameRoomNetData(); }

void GameRoomPlayerMoveToClick::LateUpdate() {
    CommonBehaviour::LateUpdate();
    constexpr double LongestTap = 0.1;
    const std::vector<Touch>& touches = Input::Touches();
    // A touch that begins during the wait leaves _touchBeganTime old, so lifting it after the wait
    // doesn't count as a tap.
    if (!_isEnable || Clock::Time() < _nextClickTime || !Room().IsPlayer() || touches.size() != 1) return;
    const Touch& touch = touches[0];
    if (EventSystem::IsPointerOverUI(touch.finger)) return;
    if (touch.phase == TouchPhase::Began) _touchBeganTime = Clock::RealTime();
    // Down at 5.00 and up at 5.08 is a tap; up at 5.15 is not.
    if (touch.phase == TouchPhase::Ended && Clock::RealTime() - _touchBeganTime < LongestTap) Click(touch.position);
}

void GameRoomPlayerMoveToClick::Click(Vector2 screen) {
    const auto hit = Colliders::Raycast(CameraManager::Instance()->ObjectCamera()->ScreenRay(screen));
    // A ray that hits nothing is treated like a place he can't reach.
    const std::optional<float> face = hit ? FaceOfWay(hit->point) : std::nullopt;
    if (!face) {
        const RectTransform& room = Canvas::Of(*_inValidPositionObject)->GetRect();
        if (auto place = Canvas::ScreenToLocal(room, screen))
            _inValidPositionObject->GetRect().SetAnchoredPosition(*place);
        return ShowMarker(_inValidPositionObject);
    }
    PacketManager::GetPacketProc<GameRoomPacket>().RequestSendGameRoomUserMove(NetDataManager::PlayerData().UserSeq,
                                                                               hit->point.x, hit->point.z, *face);
    // A refused tap returns earlier, so the player can try again at once.
    _nextClickTime = Clock::Time() + _clickDelayTime;
    _validPositionObject->GetTransform().SetPosition(hit->point);
    ShowMarker(_validPositionObject);
}

std::optional<float> GameRoomPlayerMoveToClick::FaceOfWay(Vector3 target) const {
    const Ref<GameRoomSkinObject> room = GameRoomSkinObject::Instance();
    if (!room || !room->PlayerSlotController()) return std::nullopt;
    const auto slot = room->PlayerSlotController()->GetRoomUserDancer(Room().MySlotIndex());
    if (!slot || slot->IsPlayMotion()) return std::nullopt;
    const NavigationPath path = _player->Agent()->CalculatePath(target);
    // With fewer than two corners there is no last stretch to take a direction from.
    if (!path.isComplete || path.corners.size() < 2) return std::nullopt;
    const Vector3 ahead = path.corners.back() - path.corners[path.corners.size() - 2];
    // The angle counts from the z axis towards x: a last stretch along z gives 0, one along x
    // gives 90.
    return std::atan2(ahead.x, ahead.z) * RadiansToDegrees;
}

void GameRoomPlayerMoveToClick::ShowMarker(const Ref<SceneObject>& marker) {
    HideMarkers();
    marker->SetActive(true);
    // Without this, the timer of an earlier tap would hide the new marker too soon.
    _validPositionActionTween.Cancel();
    _validPositionActionTween =
        Tween::DelayedCall(this, _validPositionActiveTime, &GameRoomPlayerMoveToClick::HideMarkers);
}

void GameRoomPlayerMoveToClick::HideMarkers() {
    _inValidPositionObject->SetActive(false);
    _validPositionObject->SetActive(false);
}
