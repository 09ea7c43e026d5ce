#include "client/rooms/GameRoomNetData.h"

#include "client/login/servers/ServerInfoNetData.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/ChannelNetData.h"
#include "client/social/voice/VoiceChatUtility.h"

std::optional<int> GameRoomNetData::GetPlayUserSlot(int64_t userSeq) const {
    for (const auto& [slot, dancer] : PlaySlotData)
        if (dancer.HasUserValue && dancer.UserInfo.UserSeq == userSeq) return slot;
    return std::nullopt;
}

void GameRoomNetData::SetVoiceChatRoomGuid(const std::string& guid) {
    VoiceChatRoomGuid = guid;
    const auto& channel = NetDataManager::ChannelNetData().ConnectChannelInfo;
    VoiceChatRoomChannelName = VoiceChatUtility::GetGameRoomChannelName(
        guid, NetDataManager::ServerInfoData().CurrentConnectServerId, channel ? channel->Id : 0, ConnectRoomID);
}

std::string GameRoomNetData::MyVoiceChatAccountName() const {
    const int64_t me = NetDataManager::PlayerData().UserSeq;
    if (std::optional<int> slot = GetPlayUserSlot(me)) return PlaySlotData.Find(*slot)->UserVioceData.UserVoiceChatKey;
    const Messages::RoomUserObserver* observer = ObserverUserData.Find(me);
    return observer ? observer->UserVioceData.UserVoiceChatKey : "";
}
