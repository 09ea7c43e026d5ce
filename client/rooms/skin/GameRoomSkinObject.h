#pragma once

#include "client/base/CommonBehaviour.h"

class GameRoomInteractiveObjectController;
class GameRoomPlayerDefaultPosition;
class GameRoomPlayerSlotController;
class GameRoomVirtualCameraController;

// Spare: no screen uses it yet.
// A room in three dimensions, in which dancers walk around and use what stands there. While no scene puts one up,
// whoever asks for the present one finds none, and does nothing.
class GameRoomSkinObject : public CommonBehaviour {
    COMPONENT(GameRoomSkinObject, CommonBehaviour)
public:
    static Ref<GameRoomSkinObject> Instance(); // the last one that was made
    void SetSkinObject(int64_t skinIndex, const Ref<GameRoomPlayerSlotController>& playerSlotController);

    const Ref<GameRoomVirtualCameraController>& VirtualCameraController() const { return _virtualCameraController; }
    const Ref<GameRoomInteractiveObjectController>& InteractiveObjectController() const {
        return _interactiveObjectController;
    }
    const Ref<GameRoomPlayerDefaultPosition>& PlayerDefaultPosition() const { return _playerDefaultPosition; }
    const Ref<GameRoomPlayerSlotController>& PlayerSlotController() const { return _playerSlotController; }

protected:
    void Wake() override;

private:
    Ref<GameRoomVirtualCameraController> _virtualCameraController;
    Ref<GameRoomInteractiveObjectController> _interactiveObjectController;
    Ref<GameRoomPlayerDefaultPosition> _playerDefaultPosition;
    Ref<GameRoomPlayerSlotController> _playerSlotController;
    int64_t _skinIndex = 0;
};
