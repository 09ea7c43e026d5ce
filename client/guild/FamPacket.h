#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Fam.h"

// The player's fam, and fams to join.
class FamPacket : public BasePacket {
public:
    FamPacket();
    PendingRequest RequestFamUserInfo();

private:
    void RecvFamUserInfo(const Messages::FamUserInfoRes& data);
};
