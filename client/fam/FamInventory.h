#pragma once

#include "client/items/ItemInventoryInfo.h"

// What the player's guild has in its storage, and its coins.
class FamInventory : public ItemInventoryInfo {
public:
    void ClearItem() { Clear({ObtainType::Monetary_Money, ObtainType::Monetary_Point}); }
};
