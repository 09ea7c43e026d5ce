#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Purchase.h"

// The shops: what they have, and buying it.
class PurchasePacket : public BasePacket {
public:
    PurchasePacket();
    void RequestEnterStore();

private:
    void RecvEnterStore(const Messages::EnterProductStoreRes& data);
};
