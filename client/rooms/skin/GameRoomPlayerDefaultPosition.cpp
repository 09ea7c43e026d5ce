/*
 * Finds the place set for a player slot: the first entry with that slot index, or null if there is
 * none.
 */
#include "client/rooms/skin/GameRoomPlayerDefaultPosition.h"

DESCRIBE(PlayerPositionInfo, _slotIndex, _positionTransform)
DESCRIBE(GameRoomPlayerDefaultPosition, _playerPositionInfo)

Ref<Transform> GameRoomPlayerDefaultPosition::GetPlayerSlotInfo(int slotIndex) const {
    auto place = std::ranges::find(_playerPositionInfo, slotIndex, &PlayerPositionInfo::_slotIndex);
    return place == _playerPositionInfo.end() ? nullptr : place->_positionTransform;
}
