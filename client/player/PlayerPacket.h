#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Player.h"

// The player: everything owned and set, and what other players may see.
class PlayerPacket : public BasePacket {
public:
    PlayerPacket();
    PendingRequest RequestGetData();
    PendingRequest RequestSetPlayerOptions(uint8_t languageType, SharedDefine_Option::GameReceiveOptionType chatInvite,
                                           SharedDefine_Option::GameReceiveOptionType mail);
    PendingRequest RequestUnregisterUserReserve();
    PendingRequest RequestUnregisterUserCancel(Provider provider, const std::string& providerID);

private:
    void RecvGetData(const Messages::GetPlayerDataRes& data);
    void RecvSetPlayerOptions(const Messages::SetPlayerOptionsRes& data);
    // Who asked goes on with the result.
    void RecvUnregisterUserReserve(const Messages::UnregisterUserReseveRes&) {}
    void RecvUnregisterUserCancel(const Messages::UnregisterUserCancelRes&) {}
};
