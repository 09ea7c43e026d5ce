/*
 * Carries the decoration along when an owned costume is copied or compared through its base type.
 */
#include "client/avatar/OwnCostumeInfo.h"

void OwnCostumeInfo::SetData(const OwnObtainItemInfo& itemInfo) {
    OwnObtainItemInfo::SetData(itemInfo);
    // An item that is no costume leaves the decoration as it was.
    if (auto* costume = dynamic_cast<const OwnCostumeInfo*>(&itemInfo)) DecoIndex = costume->DecoIndex;
}

bool OwnCostumeInfo::ItemEquals(const OwnObtainItemInfo& itemInfo) const {
    auto* costume = dynamic_cast<const OwnCostumeInfo*>(&itemInfo);
    return OwnObtainItemInfo::ItemEquals(itemInfo) && (costume ? costume->DecoIndex == DecoIndex : !HasDeco());
}
