#include "client/rooms/BattleConnection.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/net/NetworkUtility.h"
#include "client/social/voice/VoiceChatManager.h"
#include "client/ui/messages/MessageBoxUtility.h"

static constexpr NetServiceType Service = NetServiceType::Battle;
static constexpr ProtocolType Protocol = ProtocolType::Tcp;

bool BattleConnection::IsConnected() { return NetworkUtility::IsConnectedService(Service, Protocol); }
void BattleConnection::End() { NetworkUtility::RemoveAndDisConnectService(Service, Protocol); }

void BattleConnection::OnLost(SceneType refuge) {
    if (SceneLoader::IsOnTheWay()) return;
    VoiceChatManager::Instance().Logout();
    if (!SceneLoader::LeadAway(refuge)) return; // he reads why, and hears no more of it
    // When his session ends on the way he reads of that alone.
    MessageBoxUtility::MessageBoxConfirmLater(
        LanguageUtility::GetDescriptionFormat("error_msg_socket", EnumName(Service), EnumName(Protocol)));
}

// Of one that is just breaking the scene hears.
void BattleConnection::CheckOnArrival(SceneType refuge) {
    const INetService* service = NetworkUtility::GetService(Service, Protocol);
    if (service && service->IsDown()) OnLost(refuge);
}
