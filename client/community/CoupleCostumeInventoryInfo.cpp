/*
 * Reads couple costumes straight from the player's bag and keeps no copy of its own, so expiry is
 * judged anew at each call.
 */
#include "client/community/CoupleCostumeInventoryInfo.h"

std::vector<Shared<OwnCoupleCostumeInfo>> CoupleCostumeInventoryInfo::CoupleCostumeList() const {
    auto costumes = _itemInventoryInfo.GetItemList_Custom<OwnCoupleCostumeInfo>(ObtainType::Couple_Costume);
    // CheckExpireTime is true while a costume still lasts. Only this local list is thinned; the
    // bag keeps the expired ones.
    std::erase_if(costumes, [](const auto& costume) { return !costume->CheckExpireTime(); });
    return costumes;
}

Shared<OwnCoupleCostumeInfo> CoupleCostumeInventoryInfo::GetCoupleCostumeInfo(int64_t coupleCostumeIndex) const {
    return _itemInventoryInfo.GetItem_Custom<OwnCoupleCostumeInfo>(ObtainType::Couple_Costume, coupleCostumeIndex);
}

bool CoupleCostumeInventoryInfo::Contains(int64_t coupleCostumeIndex) const {
    Shared<OwnCoupleCostumeInfo> costume = GetCoupleCostumeInfo(coupleCostumeIndex);
    return costume && costume->CheckExpireTime();
}
