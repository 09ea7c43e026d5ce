#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Purchase.h"

// The shops: what they have, and buying it.
class PurchasePacket : public BasePacket {
public:
    PurchasePacket();
    PendingRequest RequestEnterStore();

private:
    void RecvEnterStore(const Messages::EnterProductStoreRes& data);
};
