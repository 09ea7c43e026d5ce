#pragma once

#include "client/net/BasePacket.h"
#include "protocol/MailBox.h"

enum class LanguageType : uint8_t;

// Mails, over a server of their own.
class MailBoxPacket : public BasePacket {
public:
    MailBoxPacket();
    PendingRequest RequestConnectSession(int64_t userSeq, LanguageType languageType);

private:
    void RecvConnectSession(const Messages::ConnectMailRes& data);
};
