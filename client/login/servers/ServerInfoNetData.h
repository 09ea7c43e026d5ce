#pragma once

#include "protocol/Session.h"

// The groups of servers that a player can choose from.
class ServerInfoNetData {
public:
    int RecommendServerId = 0, LastConnectedServerId = 0;
    int CurrentConnectServerId = 0; // chosen in this login
    std::string CurrentServerName;
    bool IsBeginner = false;
    bool IsQcServers = false; // servers of the testers
    std::vector<Messages::UserServerGroupInfo> ServerList;
    std::vector<Messages::UserServerGroupInfo> HaveAvatarServerList() const; // where the account has an avatar

    bool IsOneServer() const { return ServerList.size() == 1; }
    const Messages::UserServerGroupInfo* GetServerInfo(int id) const; // none when there is none

    void Clear();
    void SetServerInfo(int recommendServerGroupId, int lastConnectedServerId,
                       const std::vector<Messages::UserServerGroupInfo>& serverList, bool isBeginner);
    void SetServerGroupInfo(const Messages::ServerGroupInfo& serverData); // the player's choice
    // He has been let in: what this device keeps belongs to that group from now on. Who only waits may still go back.
    void RememberServerGroup();
    // Makes the connections of the chosen group known.
    void SetServerServiceInfo(const std::vector<Messages::ServiceServerInfo>& serviceServers);
};
