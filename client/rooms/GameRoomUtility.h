#pragma once

#include "protocol/Room.h"

struct GameRoomNetData;
struct PartyMission;

// The rules of dance rooms.
namespace GameRoomUtility {

inline bool IsMaster(const Messages::RoomUserDancer& dancer) {
    using enum GameRoomUserPermissions;
    return dancer.HasUserValue && (dancer.UserSlotData.UserPermissions & Master) == Master;
}

// What is danced to: the band of tempos that a song is drawn from or, without one, the tempo of the room's song.
std::string GetTempo(BpmType bpmType, int musicIndex);

// The event box for who dances or watches a party that reaches its task; 0 for a couple of no known grade.
int64_t GetPartyBox(const GameRoomNetData& room, const PartyMission& mission);

} // namespace GameRoomUtility
