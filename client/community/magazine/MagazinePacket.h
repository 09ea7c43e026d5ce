/*
 * Fetches the magazine; RecvMagazineEnter stores the answer rather than handing it to the caller.
 */
#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Board.h"

// The magazine.
class MagazinePacket : public BasePacket {
public:
    MagazinePacket();
    PendingRequest RequestMagazineEnter();

private:
    void RecvMagazineEnter(const Messages::MagazineEnterRes& data);
};
