#pragma once

#include <string>

// The names and limits that all players of a room must share to hear each other.
namespace VoiceChatUtility {

constexpr int TokenExpiration = 90; // seconds
constexpr const char* VoiceChatBaseKey = "Live";

// "Live_a1b2_3_12_45": the room's voice identifier, its server, channel and number.
std::string GetGameRoomChannelName(const std::string& gameroomGuid, int connectGameServerID, int channelID, int roomID);

} // namespace VoiceChatUtility
