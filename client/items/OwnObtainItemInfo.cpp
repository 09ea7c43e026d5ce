/*
 * Makes the stacks that somebody owns and keeps them in step with the servers' records. Create
 * picks the class for a kind, and the constructors fix the kind, id and key and look up the row.
 * After that SetData replaces only the count and the expiry, while ServerItemInfo turns a stack
 * back into a record for requests.
 */
#include "client/items/OwnObtainItemInfo.h"

#include "client/avatar/OwnCostumeInfo.h"
#include "client/community/OwnCoupleCostumeInfo.h"
#include "client/net/NetDataManager.h"

// Only the kind has to be known: an id without a row still gives a stack, with BaseTableData none.
Shared<OwnObtainItemInfo> OwnObtainItemInfo::Create(ObtainType obtainType, int64_t itemId, std::string uniqueKey) {
    if (!ObtainTableUtility::HasTable(obtainType)) return nullptr;
    if (obtainType == ObtainType::Costume) return std::make_shared<OwnCostumeInfo>(itemId);
    if (obtainType == ObtainType::Couple_Costume) return std::make_shared<OwnCoupleCostumeInfo>(itemId);
    return std::make_shared<OwnObtainItemInfo>(obtainType, itemId, std::move(uniqueKey));
}

// The row is looked up this once and can't be replaced, so a stack made before its table is
// registered stays without a row.
OwnObtainItemInfo::OwnObtainItemInfo(ObtainType obtainType, int64_t itemId, std::string uniqueKey)
    : obtainType(obtainType),
      itemId(itemId),
      uniqueKey(std::move(uniqueKey)),
      BaseTableData(ObtainTableUtility::GetObtainItemTableData(obtainType, itemId)) {}

OwnObtainItemInfo::OwnObtainItemInfo(const Messages::ItemInfo& serverItemInfo)
    : OwnObtainItemInfo(serverItemInfo.ItemType, serverItemInfo.ItemId, serverItemInfo.UniqueKey) {
    SetData(serverItemInfo);
}

// Goes through an item record with an empty key and a count of 1, so that the expiry is handled by
// the same SetData as for other items.
OwnObtainItemInfo::OwnObtainItemInfo(ObtainType obtainType, const Messages::CostumeInfo& serverCostumeInfo)
    : OwnObtainItemInfo(Messages::ItemInfo{obtainType, serverCostumeInfo.CostumeId(), "", 1,
                                           serverCostumeInfo.isInfinity, serverCostumeInfo.toDt}) {}

// Measured by the server's time. At the very moment of expireTime the item no longer holds.
bool OwnObtainItemInfo::CheckExpireTime() const { return isInfinity || expireTime > NetDataManager::ServerTime(); }

Messages::ItemInfo OwnObtainItemInfo::ServerItemInfo() const {
    return {obtainType, itemId, uniqueKey, qty, isInfinity, expireTime.ticks};
}

// For an endless item ToDt is ignored and the latest possible time is stored, so expireTime can be
// compared without looking at isInfinity. ServerItemInfo then returns that time, not the ToDt that
// came in.
void OwnObtainItemInfo::SetData(const Messages::ItemInfo& serverItemInfo) {
    qty = serverItemInfo.ItemQty;
    isInfinity = serverItemInfo.isInfinity;
    expireTime = DateTime(isInfinity ? DateTime::MaxTicks : serverItemInfo.ToDt);
}

void OwnObtainItemInfo::SetData(const OwnObtainItemInfo& itemInfo) {
    qty = itemInfo.qty;
    isInfinity = itemInfo.isInfinity;
    expireTime = itemInfo.expireTime;
}

bool OwnObtainItemInfo::ItemEquals(const OwnObtainItemInfo& itemInfo) const {
    return ItemEquals(itemInfo.obtainType, itemInfo.itemId, itemInfo.uniqueKey);
}
bool OwnObtainItemInfo::ItemEquals(ObtainType otherType, int64_t otherId) const {
    return obtainType == otherType && itemId == otherId;
}
// Two stacks of one item with the keys "a" and "b" differ here, but are equal for the overload
// without a key.
bool OwnObtainItemInfo::ItemEquals(ObtainType otherType, int64_t otherId, std::string_view otherKey) const {
    return ItemEquals(otherType, otherId) && uniqueKey == otherKey;
}
