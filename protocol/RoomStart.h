#pragma once

#include "protocol/Room.h"

#include <optional>

// When a dance in a room can begin, for the game and its servers. The slots are those of the room, also the empty ones.
namespace RoomStart {

// How the dancers stand on the stage; none where they don't make a game.
std::optional<TeamFormationType> FormationOf(const Messages::RoomSimpleOptions& options,
                                             const std::vector<Messages::RoomUserDancer>& slots);
bool HasEqualTeams(const std::vector<Messages::RoomUserDancer>& slots);
bool IsEverybodyReady(const std::vector<Messages::RoomUserDancer>& slots); // but for the master, who needn't say so

// Whether the others wait for the master, who then has to begin within a minute. A couple waits for its guests.
bool IsWaitingForMaster(const Messages::RoomSimpleOptions& options, const std::vector<Messages::RoomUserDancer>& slots);

} // namespace RoomStart
