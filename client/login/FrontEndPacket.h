#pragma once

#include "client/net/BasePacket.h"
#include "client/net/messages/Session.h"

enum class LanguageType : uint8_t;

// The session server, to which a player stays connected while playing.
class FrontEndPacket : public BasePacket {
public:
    FrontEndPacket();
    void RequestConnectSession(int64_t userSeq, LanguageType languageType, OSType osType,
                               const std::string& appVersion);

private:
    void RecvConnectSession(const Messages::ConnectSessionRes& data);
};
