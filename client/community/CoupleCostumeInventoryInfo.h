#pragma once

#include "client/community/OwnCoupleCostumeInfo.h"
#include "client/items/ItemInventoryInfo.h"

// What the player's bag has for a couple.
class CoupleCostumeInventoryInfo {
public:
    explicit CoupleCostumeInventoryInfo(ItemInventoryInfo& bag) : _itemInventoryInfo(bag) {}

    std::vector<Shared<OwnCoupleCostumeInfo>> CoupleCostumeList() const;                 // without what has expired
    Shared<OwnCoupleCostumeInfo> GetCoupleCostumeInfo(int64_t coupleCostumeIndex) const; // expired or not
    bool Contains(int64_t coupleCostumeIndex) const;                                     // and it hasn't expired
    void Clear() { _itemInventoryInfo.RemoveItemList(ObtainType::Couple_Costume); }

private:
    ItemInventoryInfo& _itemInventoryInfo;
};
