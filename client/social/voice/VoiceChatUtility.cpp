/*
 * Room identifiers alone make up the channel name, so equal arguments lead players into the same
 * voice channel.
 */
#include "client/social/voice/VoiceChatUtility.h"

#include "engine/core/Format.h"

std::string VoiceChatUtility::GetGameRoomChannelName(const std::string& gameroomGuid, int connectGameServerID,
                                                     int channelID, int roomID) {
    return Format("{0}_{1}_{2}_{3}_{4}", VoiceChatBaseKey, gameroomGuid, connectGameServerID, channelID, roomID);
}
