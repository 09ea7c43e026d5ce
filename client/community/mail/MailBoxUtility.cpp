#include "client/community/mail/MailBoxUtility.h"

#include "client/app/options/OptionDataManager.h"
#include "client/community/mail/MailBoxPacket.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/messages/MessageBoxUtility.h"

bool MailBoxUtility::IsConnected() {
    return NetworkUtility::IsConnectedService(NetServiceType::Mail, ProtocolType::Tcp);
}

Task<bool> MailBoxUtility::Connect() {
    if (IsConnected()) co_return true;
    const NetworkUtility::ConnectResult connection = co_await NetworkUtility::Connect(NetServiceType::Mail);
    if (!connection.IsConnected) {
        MessageBoxUtility::MessageBoxConfirm(connection.ErrorMsg);
        co_return false;
    }
    co_return co_await PacketManager::GetPacketProc<MailBoxPacket>()
        .RequestConnectSession(NetDataManager::PlayerData().UserSeq, OptionDataManager::Instance().LanguageType())
        .Succeeds();
}
