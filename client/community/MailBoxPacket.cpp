#include "client/community/MailBoxPacket.h"

#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/AccountInfoNetData.h"

using namespace Messages;

MailBoxPacket::MailBoxPacket() : BasePacket(MAJOR::MailBox) { Receive(&MailBoxPacket::RecvConnectSession); }

void MailBoxPacket::RequestConnectSession(int64_t userSeq, LanguageType languageType) {
    NetworkUtility::SetEncryptKey(NetServiceType::Mail, NetDataManager::AccountInfoNetData().TCPDefaultEncryptKey);
    RequestPacket(ConnectMailReq{.UserSeq = userSeq, .Language = static_cast<uint8_t>(languageType)});
}

void MailBoxPacket::RecvConnectSession(const ConnectMailRes& data) {
    NetworkUtility::SetEncryptKey(NetServiceType::Mail, data.EncryptKey);
}
