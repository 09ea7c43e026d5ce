#pragma once

#include "client/avatar/OwnCostumeInfo.h"
#include "client/items/ItemInventoryInfo.h"

// The costumes in the player's bag. The lists have those that haven't expired.
class CostumeInventoryInfo {
public:
    explicit CostumeInventoryInfo(ItemInventoryInfo& bag) : _itemInventoryInfo(bag) {}

    std::vector<Shared<OwnCostumeInfo>> CostumeList() const;
    std::vector<Shared<OwnCostumeInfo>> GetCostumeList(CostumeSlotType slot) const; // that take this slot
    std::vector<Shared<OwnCostumeInfo>> GetCostumeList(CostumeUtility::CostumeType costumeType) const;
    Shared<OwnCostumeInfo> GetCostumeInfo(int64_t costumeIndex) const; // expired or not; may be none
    bool Contains(int64_t costumeIndex) const;                         // and it hasn't expired
    void RemoveCostume(int64_t costumeIndex);
    void Clear();

private:
    ItemInventoryInfo& _itemInventoryInfo;
};
