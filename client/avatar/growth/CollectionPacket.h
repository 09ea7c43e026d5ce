#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Avatar.h"

// The collection book.
class CollectionPacket : public BasePacket {
public:
    CollectionPacket();
    PendingRequest RequestGetAllCollection();

private:
    void RecvGetAllCollection(const Messages::GetAllCollectionRes& data);
};
