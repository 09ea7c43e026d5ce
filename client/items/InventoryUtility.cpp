/*
 * Sends each changed item, point, costume or balance to the inventory that holds its kind. The
 * type decides, and for points the table row too; GetInventory then turns that into a pointer,
 * where null means that the line is dropped. The list versions call the ones for a single line,
 * and Update runs all four kinds. No state is kept here, as both inventories belong to
 * InventoryManager.
 */
#include "client/items/InventoryUtility.h"

UserInventory& InventoryUtility::MyInventory() { return InventoryManager::Instance().MyBag; }
FamInventory& InventoryUtility::FamInventory() { return InventoryManager::Instance().Fam; }
void InventoryUtility::Clear() { InventoryManager::Instance().Clear(); }

ItemInventoryInfo* InventoryUtility::GetInventory(ObtainType obtainType, int64_t index) {
    return InventoryManager::Instance().GetInventory(GetItemInventoryType(obtainType, index));
}

ItemInventoryType InventoryUtility::GetItemInventoryType(ObtainType obtainType, int64_t index) {
    if (obtainType == ObtainType::Item_Fam_Event_Box) return ItemInventoryType::Fam;
    if (obtainType != ObtainType::Monetary_Point) return ItemInventoryType::MyBag;
    // Points are the one type that is split between the two inventories, so here the row must be
    // looked up. A point without a row belongs to neither.
    auto point = ObtainTableUtility::GetObtainItemTableData<MonetaryPointCSVData>(obtainType, index);
    if (!point) return ItemInventoryType::None;
    return point->PointType == MonetaryPointType::FamCoin ? ItemInventoryType::Fam : ItemInventoryType::MyBag;
}

void InventoryUtility::Update(const Messages::RefreshInventoryInfo& inventoryInfo) {
    UpdateMonetary(inventoryInfo.MoneyList);
    UpdatePoint(inventoryInfo.PointList);
    UpdateCostume(inventoryInfo.CostumeList);
    UpdateItem(inventoryInfo.ItemList);
}

void InventoryUtility::UpdateMonetary(const Messages::MonetaryInfo& line) {
    // Money skips the lookup, since it always lies in the player's own bag.
    MyInventory().SetValue(line.Monetary, line.Amount);
}

void InventoryUtility::UpdatePoint(const Messages::PointInfo& line) {
    OwnObtainItemInfo point(ObtainType::Monetary_Point, line.Index);
    // The amount is the new total and replaces the old one: 40 after 100 leaves 40, and 0 removes
    // the entry.
    point.qty = line.Amount;
    if (ItemInventoryInfo* inventory = GetInventory(point.obtainType, point.itemId)) inventory->UpdateItem(point);
}

void InventoryUtility::UpdateCostume(const Messages::CostumeInfo& line) {
    ObtainType obtainType = line.CostumeSimple.Type;
    // The two kinds of costume need different classes built from the same line; a line of any
    // other type changes nothing.
    if (obtainType == ObtainType::Costume) MyInventory().UpdateItem(OwnCostumeInfo(line));
    if (obtainType == ObtainType::Couple_Costume) MyInventory().UpdateItem(OwnCoupleCostumeInfo(line));
}

void InventoryUtility::UpdateItem(const Messages::ItemInfo& line) {
    if (ItemInventoryInfo* inventory = GetInventory(line.ItemType, line.ItemId)) inventory->UpdateItem_NetData(line);
}

void InventoryUtility::UpdateMonetary(const std::vector<Messages::MonetaryInfo>& list) {
    for (const Messages::MonetaryInfo& line : list) UpdateMonetary(line);
}
void InventoryUtility::UpdatePoint(const std::vector<Messages::PointInfo>& list) {
    for (const Messages::PointInfo& line : list) UpdatePoint(line);
}
void InventoryUtility::UpdateCostume(const std::vector<Messages::CostumeInfo>& list) {
    for (const Messages::CostumeInfo& line : list) UpdateCostume(line);
}
void InventoryUtility::UpdateItem(const std::vector<Messages::ItemInfo>& list) {
    for (const Messages::ItemInfo& line : list) UpdateItem(line);
}
