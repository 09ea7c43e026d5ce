/*
 * Keeps the server groups offered at login and the one the player picked, and passes that choice
 * on to the network layer and to the device's storage. SetServerInfo fills the list,
 * SetServerGroupInfo notes the pick, and RememberServerGroup writes it down once the player is in.
 * SetServerServiceInfo has to come after SetServerGroupInfo, which throws away the known services.
 */
#include "client/login/servers/ServerInfoNetData.h"

#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/AccountInfoNetData.h"
#include "client/player/LocalUserData.h"
#include "client/social/chat/ChatNetData.h"
#include "client/storage/local/OffLineDataManager.h"

// Empties what SetServerInfo filled. The current choice and IsQcServers stay as they are.
void ServerInfoNetData::Clear() {
    RecommendServerId = LastConnectedServerId = 0;
    ServerList.clear();
    IsBeginner = false;
}

void ServerInfoNetData::SetServerInfo(int recommendServerGroupId, int lastConnectedServerId,
                                      const std::vector<Messages::UserServerGroupInfo>& serverList, bool isBeginner) {
    RecommendServerId = recommendServerGroupId;
    LastConnectedServerId = lastConnectedServerId;
    IsBeginner = isBeginner;
    ServerList = serverList;
}

std::vector<Messages::UserServerGroupInfo> ServerInfoNetData::HaveAvatarServerList() const {
    // Filters a copy, so ServerList keeps the groups without an avatar.
    std::vector<Messages::UserServerGroupInfo> list = ServerList;
    std::erase_if(list, [](const auto& server) { return server.AvatarGender == GenderType::None; });
    return list;
}

// The pointer leads into ServerList itself: it is void once the list is cleared or set again, so
// don't keep it.
const Messages::UserServerGroupInfo* ServerInfoNetData::GetServerInfo(int id) const {
    auto found =
        std::ranges::find(ServerList, id, [](const auto& server) { return server.ServerGroupInfo.ServerGroupId; });
    return found == ServerList.end() ? nullptr : &*found;
}

void ServerInfoNetData::SetServerGroupInfo(const Messages::ServerGroupInfo& serverData) {
    NetworkUtility::ClearAllService();
    CurrentConnectServerId = serverData.ServerGroupId;
    CurrentServerName = serverData.FriendlyName;
}

void ServerInfoNetData::RememberServerGroup() {
    LocalUserData& user = OffLineDataManager::LocalUserData;
    // Compare before the id is overwritten below. With 3 remembered and 5 chosen, the data kept
    // for a server is cleared; with 3 and 3 it stays.
    if (CurrentConnectServerId != user.LastConnectserverId) OffLineDataManager::Instance().ClearOfServer();
    user.LastConnectserverId = CurrentConnectServerId;
    user.LastConnectServerType = AccountSettingClass::GetCurrentServerType();
    user.Save();
}

void ServerInfoNetData::SetServerServiceInfo(const std::vector<Messages::ServiceServerInfo>& serviceServers) {
    const std::string& key = NetDataManager::AccountInfoNetData().TCPDefaultEncryptKey;
    for (const Messages::ServiceServerInfo& server : serviceServers) {
        NetworkUtility::AddService(server.type, server.protocolType, server.host, server.port, key);
        // The chat keeps its own host and port besides the registered service, and takes them from
        // the TCP entry alone. With several such entries the last one counts.
        if (server.type == NetServiceType::Chatting && server.protocolType == ProtocolType::Tcp)
            NetDataManager::ChatNetData().SetServer(server.host, server.port);
    }
}
