/*
 * Gives a costume's view of the player's bag, which holds the items itself. The lists start from
 * CostumeList, which drops what has expired, and ListWhere then narrows them by table row.
 */
#include "client/avatar/CostumeInventoryInfo.h"

std::vector<Shared<OwnCostumeInfo>> CostumeInventoryInfo::CostumeList() const {
    auto costumes = _itemInventoryInfo.GetItemList_Custom<OwnCostumeInfo>(ObtainType::Costume);
    // Erases from the returned list only; the bag keeps its expired costumes.
    std::erase_if(costumes, [](const auto& costume) { return !costume->CheckExpireTime(); });
    return costumes;
}

// A costume without a table row is left out whatever the condition, so the condition can rely on
// having a row.
template <class F> static auto ListWhere(const CostumeInventoryInfo& inventory, F isWanted) {
    auto costumes = inventory.CostumeList();
    std::erase_if(costumes, [&](const auto& costume) {
        auto row = costume->TableData();
        return !row || !isWanted(*row);
    });
    return costumes;
}

std::vector<Shared<OwnCostumeInfo>> CostumeInventoryInfo::GetCostumeList(CostumeSlotType slot) const {
    return ListWhere(*this, [=](const CostumeCSVData& row) { return row.ContainsSlotType(slot); });
}
std::vector<Shared<OwnCostumeInfo>>
CostumeInventoryInfo::GetCostumeList(CostumeUtility::CostumeType costumeType) const {
    return ListWhere(*this, [=](const CostumeCSVData& row) { return row.CostumeType == costumeType; });
}

Shared<OwnCostumeInfo> CostumeInventoryInfo::GetCostumeInfo(int64_t costumeIndex) const {
    return _itemInventoryInfo.GetItem_Custom<OwnCostumeInfo>(ObtainType::Costume, costumeIndex);
}
bool CostumeInventoryInfo::Contains(int64_t costumeIndex) const {
    Shared<OwnCostumeInfo> costume = GetCostumeInfo(costumeIndex);
    // GetCostumeInfo also returns expired costumes, hence the second check.
    return costume && costume->CheckExpireTime();
}

void CostumeInventoryInfo::RemoveCostume(int64_t costumeIndex) {
    _itemInventoryInfo.RemoveItemList(ObtainType::Costume, costumeIndex);
}
void CostumeInventoryInfo::Clear() { _itemInventoryInfo.RemoveItemList(ObtainType::Costume); }
