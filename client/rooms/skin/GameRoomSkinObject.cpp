/*
 * Keeps track of the room that woke last and sets it up for a skin: the objects in it are loaded
 * and its camera is fixed or free, as the skin's row says.
 */
#include "client/rooms/skin/GameRoomSkinObject.h"

#include "client/rooms/GameRoomSkinUtility.h"
#include "client/rooms/room/GameRoomPlayerSlotController.h"
#include "client/rooms/skin/GameRoomInteractiveObjectController.h"
#include "client/rooms/skin/GameRoomPlayerDefaultPosition.h"
#include "client/rooms/skin/GameRoomVirtualCameraController.h"

DESCRIBE(GameRoomSkinObject, _virtualCameraController, _interactiveObjectController, _playerDefaultPosition)

static Ref<GameRoomSkinObject>& Newest() {
    static Ref<GameRoomSkinObject> newest;
    return newest;
}

Ref<GameRoomSkinObject> GameRoomSkinObject::Instance() { return Newest(); }

void GameRoomSkinObject::Wake() {
    CommonBehaviour::Wake();
    // A later room takes the place of an earlier one here.
    Newest() = this;
}

void GameRoomSkinObject::SetSkinObject(int64_t skinIndex,
                                       const Ref<GameRoomPlayerSlotController>& playerSlotController) {
    _skinIndex = skinIndex;
    _playerSlotController = playerSlotController;
    TableRow<ItemGameRoomSkinCSVData> skin = GameRoomSkinUtility::GetGameRoomSkinInfo(skinIndex);
    // For an unknown skin the index and slot controller are already stored, but objects and camera
    // stay as they were.
    if (!skin) return;
    _interactiveObjectController->LoadInteractiveObject(skinIndex);
    _virtualCameraController->SetFixedCamera(skin->SkinType == ItemGameRoomSkinType::Fix);
}
