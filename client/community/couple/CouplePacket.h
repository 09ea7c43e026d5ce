#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Couple.h"

// Couples, from the proposal to the end.
class CouplePacket : public BasePacket {
public:
    CouplePacket();

    PendingRequest RequestAddCoupleRequest(int64_t userSeq); // a proposal

private:
    void RecvAddCoupleRequest(Messages::AddCoupleRequestResult result, const Messages::AddCoupleRequestRes& data);
    void RecvNTFChangedCoupleConnection(const Messages::ChangedCoupleConnectionNtf& data);
};
