/*
 * Asks the server for the player's collections and for registering one, and passes the answers on
 * to CollectionNetData. The constructor ties the three answers to their handlers, so a handler
 * missing there would not be called. A full answer replaces both lists, a registration moves one
 * collection to the complete ones, and an update patches those in progress.
 */
#include "client/avatar/growth/CollectionPacket.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/growth/CollectionNetData.h"
#include "client/items/InventoryUtility.h"
#include "client/net/NetDataManager.h"
#include "client/ui/messages/MessageBoxUtility.h"

using namespace Messages;

CollectionPacket::CollectionPacket() : BasePacket(MAJOR::Collection) {
    Receive(&CollectionPacket::RecvGetAllCollection, &CollectionPacket::RecvRegistCollection,
            &CollectionPacket::RecvNTFUpdatedCollections);
}

PendingRequest CollectionPacket::RequestGetAllCollection() { return RequestPacket(GetAllCollectionReq()); }

// Sends the same request as RequestGetAllCollection, so the answer goes through the same handler
// and replaces the lists just as fully.
void CollectionPacket::RefreshCollections() { RequestPacket(GetAllCollectionReq(), {.useLoading = false}); }

PendingRequest CollectionPacket::RequestRegistCollection(int64_t collectionId) {
    return RequestChange(RegistCollectionReq{.CollectionIdx = collectionId});
}

void CollectionPacket::RecvGetAllCollection(const GetAllCollectionRes& data) {
    NetDataManager::CollectionNetData().SetCompleteCollectionList(data.CompleteCollections);
    NetDataManager::CollectionNetData().SetCollectionList(data.Collections);
}

static std::string RefusalText(RegistCollectionResult result) {
    switch (result) {
    case RegistCollectionResult::Expired: return LanguageUtility::GetDescription("msg_collection_regist_expire");
    case RegistCollectionResult::AlreadyComplete:
        return LanguageUtility::GetDescription("msg_collection_regist_complete");
    case RegistCollectionResult::LacksMaterials: return LanguageUtility::GetDescription("msg_collection_regist_lack");
    // A result without a text of its own shows its number instead, after the name of the packet
    // group and a dot, in brackets.
    default: return "[" + EnumName(MAJOR::Collection) + "." + std::to_string(ResultNumber(result)) + "]";
    }
}

void CollectionPacket::RecvRegistCollection(RegistCollectionResult result, const RegistCollectionRes& data) {
    // A refusal ends here, with the lists and the inventory as they were.
    if (result != RegistCollectionResult::Success) return MessageBoxUtility::MessageBoxConfirm(RefusalText(result));
    NetDataManager::CollectionNetData().AddCompleteList(data.CompleteCollection);
    // The answer also carries the items that changed, so the inventory is brought up to date along
    // with the book.
    InventoryUtility::UpdateItem(data.RefreshItemInfos);
}

void CollectionPacket::RecvNTFUpdatedCollections(int result, const UpdatedCollectionsNtf& data) {
    // Leaves the complete list alone; after a failure nothing is applied.
    if (Succeeded(result))
        NetDataManager::CollectionNetData().SetUpdateNTFCollectionList(data.Collections, data.RemoveCollections);
}
