/*
 * Shows the server groups and takes the player into the chosen one. Open fills the screen from
 * ServerInfoNetData; a click on an entry comes back through SelectServer, which either explains a
 * refusal or starts EnterServer as a task. That task waits for the queue and, if the player got
 * through, remembers the group and closes the screen. ServerQueueNetData's QueueComplete carries
 * the outcome of the wait.
 */
#include "client/login/servers/ServerSelectUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/login/LoginProcess.h"
#include "client/login/servers/ServerInfoNetData.h"
#include "client/login/servers/ServerListItemUI.h"
#include "client/login/servers/ServerListScrollController.h"
#include "client/login/servers/ServerQueueNetData.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(ServerSelectUI, _uiGroup, _lastEnterServerTitleText, _lastConnectedServer, _haveAvatarServerGroup,
         _newPlayerGroup, _haveAvatarServerListScrollController, _serverListScrollController)

using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;

void ServerSelectUI::Wake() {
    CommonBehaviour::Wake();
    _instance = this;
    Close();
}

void ServerSelectUI::Open() {
    _uiGroup->SetActive(true);
    SetUI();
}

void ServerSelectUI::Close() {
    _uiGroup->SetActive(false);
    // Closing also ends an entry that is still waiting, so it can't go on behind a hidden screen.
    _entering.Stop();
}

void ServerSelectUI::SetUI() {
    const ServerInfoNetData& servers = NetDataManager::ServerInfoData();
    // The top entry is the group last visited. If that id isn't in the list, the title changes to
    // the recommendation and the recommended group takes its place; if that is missing too, the
    // entry is hidden.
    const Messages::UserServerGroupInfo* first = servers.GetServerInfo(servers.LastConnectedServerId);
    _lastEnterServerTitleText->SetText(
        GetDescription(first ? "pop_server_select_recent" : "pop_server_select_recommend"));
    if (!first) first = servers.GetServerInfo(servers.RecommendServerId);
    _lastConnectedServer->GetObject().SetActive(first != nullptr);
    if (first) _lastConnectedServer->UpdateContent(*first);

    // A player is new here when no group holds an avatar of his, whatever group he last connected
    // to.
    const auto known = servers.HaveAvatarServerList();
    const bool isNewPlayer = known.empty();
    _newPlayerGroup->SetActive(isNewPlayer);
    _haveAvatarServerGroup->SetActive(!isNewPlayer);
    _haveAvatarServerListScrollController->LoadData(known);
    _haveAvatarServerListScrollController->ResetScrollPosition();
    _serverListScrollController->LoadData(servers.ServerList);
    _serverListScrollController->ResetScrollPosition();
}

void ServerSelectUI::SelectServer(const Messages::ServerGroupInfo& server) {
    // Maintenance is asked about first because it can name the time it ends. A group that is both
    // in maintenance and at Step0 thus gets the message with the time, not the general error.
    if (server.IsMaintenance) {
        DateTime end = NetworkUtility::ToDateTime(server.MaintenanceEndTicks).ToLocalTime();
        MessageBoxUtility::MessageBoxConfirm(GetDescriptionFormat("error_msg_inspection", end));
    } else if (NetDataManager::ServerInfoData().IsQcServers) {
        Close();
    } else if (server.State == AppGroupOpenState::Step0) {
        // One entry at a time: further clicks are ignored while the first still waits in the
        // queue.
        MessageBoxUtility::MessageBoxConfirm(GetDescription("msg_server_error"));
    } else if (!_entering.IsRunning()) {
        _entering = StartTask(EnterServer(server));
    }
}

// The group is taken by value, since the task outlives the call and the caller's reference might
// not.
Task<> ServerSelectUI::EnterServer(Messages::ServerGroupInfo server) {
    ServerInfoNetData& servers = NetDataManager::ServerInfoData();
    servers.SetServerGroupInfo(server);
    co_await LoginProcess::Instance().WaitServerQueue();
    // Whoever left the queue stays on this screen, and the device keeps its data for the former
    // group.
    if (!NetDataManager::ServerQueueNetData().QueueComplete) co_return;
    servers.RememberServerGroup();
    // Close stops _entering, which is this very task, so it has to remain the last step.
    Close();
}
