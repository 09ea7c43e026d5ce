/*
 * Owns the one pair of inventories, made at the first Instance() call. Clear empties them in
 * place, so pointers from GetInventory stay valid.
 */
#include "client/items/InventoryManager.h"

InventoryManager& InventoryManager::Instance() {
    static InventoryManager instance;
    return instance;
}

ItemInventoryInfo* InventoryManager::GetInventory(ItemInventoryType inventoryType) {
    switch (inventoryType) {
    case ItemInventoryType::MyBag: return &MyBag;
    case ItemInventoryType::Fam: return &Fam;
    default: return nullptr;
    }
}

void InventoryManager::Clear() {
    MyBag.ClearAll();
    Fam.ClearAll();
}
