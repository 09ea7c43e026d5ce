/*
 * Puts the two costume inventories beside the general item lists, in one object.
 */
#pragma once

#include "client/avatar/CostumeInventoryInfo.h"
#include "client/community/CoupleCostumeInventoryInfo.h"

// The player's bag.
class UserInventory : public ItemInventoryInfo {
public:
    UserInventory() = default;
    // The members below are handed this very object, so it must not be copied.
    UserInventory(const UserInventory&) = delete;

    CostumeInventoryInfo CostumeInfo{*this};
    CoupleCostumeInventoryInfo CoupleCostumeInfo{*this};
};
