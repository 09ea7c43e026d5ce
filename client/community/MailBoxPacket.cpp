#include "client/community/MailBoxPacket.h"

#include "client/login/AccountInfoNetData.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"

using namespace Messages;

MailBoxPacket::MailBoxPacket() : BasePacket(MAJOR::MailBox) { Receive(&MailBoxPacket::RecvConnectSession); }

static void SetEncryptKey(const std::string& key) {
    if (INetService* service = NetworkUtility::GetService(NetServiceType::Mail, ProtocolType::Tcp))
        service->SetEncryptKey(key);
}

void MailBoxPacket::RequestConnectSession(int64_t userSeq, LanguageType languageType) {
    SetEncryptKey(NetDataManager::AccountInfoNetData().TCPDefaultEncryptKey);
    RequestPacket(ConnectMailReq{.UserSeq = userSeq, .Language = static_cast<uint8_t>(languageType)});
}

void MailBoxPacket::RecvConnectSession(const ConnectMailRes& data) { SetEncryptKey(data.EncryptKey); }
