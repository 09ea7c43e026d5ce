/*
 * Runs the scene of the sponsorships from entry to exit. Prepare empties the store, waits for the
 * list and opens the first view; Greet then asks for rewards still due. Going back and leaving are
 * passed on to SponsorChanceUI, which knows the view that is open.
 */
#include "client/minigames/sponsor/SponsorChanceScene.h"

#include "client/minigames/sponsor/SponsorChanceNetData.h"
#include "client/minigames/sponsor/SponsorChanceRoomPacket.h"
#include "client/minigames/sponsor/SponsorChanceUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"

DESCRIBE(SponsorChanceScene, _sponsorChanceUI)

Task<> SponsorChanceScene::Prepare() {
    NetDataManager::SponsorChanceNetData().Clear();
    const RequestResult list = co_await PacketManager::GetPacketProc<SponsorChanceRoomPacket>().RequestEnter();
    list.ShowLoss(); // there is a way back also from an empty list
    _sponsorChanceUI->InitializeUI(/*isFirstInit=*/true);
}

// With what was won in a room that he didn't leave by himself: the game or the connection ended there.
Task<> SponsorChanceScene::Greet() {
    co_await PacketManager::GetPacketProc<SponsorChanceRoomPacket>().RequestProcessResult().Succeeds();
}

SceneType SponsorChanceScene::SceneAnew() const {
    // As long as the store holds a room, None takes the place of the scene that the base class
    // would name.
    return NetDataManager::SponsorChanceNetData().InGameData ? SceneType::None : Base::SceneAnew();
}

void SponsorChanceScene::Leave() { _sponsorChanceUI->LeaveToLobby(); }
void SponsorChanceScene::EscapeInput() { _sponsorChanceUI->EscapeBackMove(); }

void SponsorChanceScene::OnNetworkDisconnectError(NetServiceType serviceType, ProtocolType protocolType) {
    Base::OnNetworkDisconnectError(serviceType, protocolType);
    // Other services can drop out too, but the room hangs on this one alone.
    if (serviceType == NetServiceType::Sponsorship) _sponsorChanceUI->LeaveLostRoom();
}

void SponsorChanceScene::SceneExit() {
    Base::SceneExit();
    _sponsorChanceUI->Close();
    // The room has its own connection, which would otherwise outlast the scene.
    NetworkUtility::RemoveAndDisConnectService(NetServiceType::Sponsorship, ProtocolType::Tcp);
    NetDataManager::SponsorChanceNetData().Clear();
}
