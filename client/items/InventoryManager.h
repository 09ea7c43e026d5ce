#pragma once

#include "client/fam/FamInventory.h"
#include "client/items/UserInventory.h"

enum class ItemInventoryType { None, MyBag, Fam };

// Where the player's things lie: in his own bag, or in the storage that he shares with his guild.
class InventoryManager {
public:
    static InventoryManager& Instance();

    UserInventory MyBag;
    FamInventory Fam;

    ItemInventoryInfo* GetInventory(ItemInventoryType inventoryType); // none for None
    void Clear();
};
