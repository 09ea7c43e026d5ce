#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Avatar.h"

// The collection book: what the player has of it comes with the login, and changes with what he owns.
class CollectionPacket : public BasePacket {
public:
    CollectionPacket();
    PendingRequest RequestGetAllCollection();
    void RefreshCollections(); // the same, without the player's noticing
    PendingRequest RequestRegistCollection(int64_t collectionId);

private:
    void RecvGetAllCollection(const Messages::GetAllCollectionRes& data);
    void RecvRegistCollection(Messages::RegistCollectionResult result, const Messages::RegistCollectionRes& data);
    void RecvNTFUpdatedCollections(int result, const Messages::UpdatedCollectionsNtf& data);
};
