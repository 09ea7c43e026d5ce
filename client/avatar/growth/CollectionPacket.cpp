#include "client/avatar/growth/CollectionPacket.h"

#include "client/avatar/growth/CollectionNetData.h"
#include "client/net/NetDataManager.h"

using namespace Messages;

CollectionPacket::CollectionPacket() : BasePacket(MAJOR::Collection) {
    Receive(&CollectionPacket::RecvGetAllCollection);
}

PendingRequest CollectionPacket::RequestGetAllCollection() { return RequestPacket(GetAllCollectionReq()); }

void CollectionPacket::RecvGetAllCollection(const GetAllCollectionRes& data) {
    NetDataManager::CollectionNetData().CompleteCollectionList = data.CompleteCollections;
    NetDataManager::CollectionNetData().CollectionList = data.Collections;
}
