/*
 * Keeps the objects of the room's skin by index and finds, at each LateUpdate, a free one that the
 * player stands near. LoadInteractiveObject fills the map; LateUpdate compares the object found
 * with the one before and switches the nearness display only on a change. Starting and ending an
 * action are passed on to the object, and an index that isn't in the map is ignored.
 */
#include "client/rooms/skin/GameRoomInteractiveObjectController.h"

#include "client/net/NetDataManager.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/GameRoomSkinUtility.h"
#include "client/rooms/skin/GameRoomInteractiveObject.h"
#include "client/rooms/skin/GameRoomSkinInteractiveObjectUtility.h"

DESCRIBE(GameRoomInteractiveObjectController, _interactiveObjectParent)

void GameRoomInteractiveObjectController::LoadInteractiveObject(int64_t skinIndex) {
    TableRow<ItemGameRoomSkinCSVData> skin = GameRoomSkinUtility::GetGameRoomSkinInfo(skinIndex);
    if (!skin) return;
    for (int64_t index : skin->InteractiveObjectList) {
        // An index already loaded keeps its object, so loading the same skin again adds no second
        // copy.
        if (_interactiveObjectList.Contains(index)) continue;
        Ref<GameRoomInteractiveObject> object = GameRoomSkinInteractiveObjectUtility::GetInteractiveObject(index);
        if (!object) continue;
        object->GetObject().SetParent(&_interactiveObjectParent->GetObject(), /*keepWorld=*/false);
        _interactiveObjectList[index] = object;
    }
}

Ref<GameRoomInteractiveObject> GameRoomInteractiveObjectController::GetInteractiveObjectByIndex(int64_t index) const {
    const auto* object = _interactiveObjectList.Find(index);
    return object ? *object : nullptr;
}

void GameRoomInteractiveObjectController::StartInteractiveAction(int64_t index,
                                                                 const Ref<GameRoomPlayerSlot>& playerSlot) {
    if (auto object = GetInteractiveObjectByIndex(index)) object->StartInteractiveAction(playerSlot);
}
void GameRoomInteractiveObjectController::EndInteractiveAction(int64_t index) {
    if (auto object = GetInteractiveObjectByIndex(index)) object->EndInteractiveAction();
}

// The room knows where its dancers stand.
int64_t GameRoomInteractiveObjectController::FindNearObject() const {
    const Messages::RoomUserDancer* me = NetDataManager::GameRoomNetData().GetMyPlayUserInfo();
    // Who is using something is near nothing, so its bubble goes away during the use.
    if (!me || me->UserState == DancerSlotUserState::Interacting) return 0;
    for (const auto& [index, object] : _interactiveObjectList) {
        const Vector3 place = object->CheckDistanceTransform()->Position();
        // Height doesn't count, only x and z. With a check distance of 3, a dancer 2 away along x
        // and 2 along z is near (about 2.83), one 3 and 1 away isn't (about 3.16).
        const Vector2 way(me->Position.PosX - place.x, me->Position.PosZ - place.z);
        // Where ranges overlap, the first free object in the map's order wins, even if another is
        // closer.
        if (!object->IsOccupy() && way.Length() <= object->CheckDistance()) return index;
    }
    return 0;
}

void GameRoomInteractiveObjectController::LateUpdate() {
    CommonBehaviour::LateUpdate();
    const int64_t near = FindNearObject();
    const int64_t before = std::exchange(_insideInteractiveObjectIndex, near);
    if (near == before) return;
    if (auto object = GetInteractiveObjectByIndex(before)) object->SetObjectInsideAnimation(false);
    if (auto object = GetInteractiveObjectByIndex(near)) object->SetObjectInsideAnimation(true);
}
