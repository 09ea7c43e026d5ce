/*
 * Opens the session with the mail server, at first with the account's default key and then with
 * the one that the answer brings.
 */
#include "client/community/MailBoxPacket.h"

#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/AccountInfoNetData.h"

using namespace Messages;

MailBoxPacket::MailBoxPacket() : BasePacket(MAJOR::MailBox) { Receive(&MailBoxPacket::RecvConnectSession); }

PendingRequest MailBoxPacket::RequestConnectSession(int64_t userSeq, LanguageType languageType) {
    // Set before the request, or the key of an earlier session would still be in place.
    NetworkUtility::SetEncryptKey(NetServiceType::Mail, NetDataManager::AccountInfoNetData().TCPDefaultEncryptKey);
    return RequestPacket(ConnectMailReq{.UserSeq = userSeq, .Language = static_cast<uint8_t>(languageType)},
                         {.closesOnTimeout = true});
}

void MailBoxPacket::RecvConnectSession(const ConnectMailRes& data) {
    NetworkUtility::SetEncryptKey(NetServiceType::Mail, data.EncryptKey);
}
