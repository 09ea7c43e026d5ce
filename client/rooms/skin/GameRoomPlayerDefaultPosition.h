#pragma once

#include "client/base/CommonBehaviour.h"

// Where the dancer of a slot stands when he comes in.
struct PlayerPositionInfo {
    RECORD(PlayerPositionInfo)
    int _slotIndex = 0;
    Ref<Transform> _positionTransform;
};

class GameRoomPlayerDefaultPosition : public CommonBehaviour {
    COMPONENT(GameRoomPlayerDefaultPosition, CommonBehaviour)
public:
    Ref<Transform> GetPlayerSlotInfo(int slotIndex) const; // none when there is no such place

private:
    std::vector<PlayerPositionInfo> _playerPositionInfo;
};
