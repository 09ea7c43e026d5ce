/*
 * Keeps the stacks of an inventory in groups by ObtainType, each group holding them twice: Items
 * has all in order of arrival, Stacks has them by item id. Both point to the same objects, so a
 * change of data shows in both, but adding and removing must touch both, which FindOrAdd and
 * RemoveStacks do. Updates bring new totals, and a total below 1 removes the stack. Reading goes
 * through Find and Stacks, and changes are reported to PlayerChanges by type. Balances are
 * ordinary items that the money tables name.
 */
#include "client/items/ItemInventoryInfo.h"

#include "client/items/MonetaryUtility.h"
#include "client/player/PlayerChanges.h"

const ItemInventoryInfo::Group& ItemInventoryInfo::Find(ObtainType obtainType) const {
    // One shared empty group lets a missing type be answered by reference, without adding a group
    // to the map as the [] operator would.
    static const Group none;
    auto group = _itemGroupList.find(obtainType);
    return group == _itemGroupList.end() ? none : group->second;
}

// The result refers into the group itself, so it mustn't be held across an update. The public
// lists are copies for that reason.
const std::vector<ItemInventoryInfo::Item>& ItemInventoryInfo::Stacks(ObtainType obtainType, int64_t itemId) const {
    static const std::vector<Item> none;
    const Group& group = Find(obtainType);
    auto stacks = group.Stacks.find(itemId);
    return stacks == group.Stacks.end() ? none : stacks->second;
}

ItemInventoryInfo::Item ItemInventoryInfo::FindOrAdd(ObtainType obtainType, int64_t itemId,
                                                     const std::string& uniqueKey) {
    // Counted for a stack that is found as well, because both callers go on to overwrite its data.
    PlayerChanges::Count(obtainType);
    if (Item found = GetItem(obtainType, itemId, uniqueKey)) return found;
    Item added = OwnObtainItemInfo::Create(obtainType, itemId, uniqueKey);
    // Create comes before the map is touched, so an item that can't be made leaves no empty group
    // behind.
    if (!added) return nullptr;
    _itemGroupList[obtainType].Items.push_back(added);
    _itemGroupList[obtainType].Stacks[itemId].push_back(added);
    return added;
}

void ItemInventoryInfo::UpdateItem_NetData(const Messages::ItemInfo& serverItemInfo) {
    ObtainType obtainType = serverItemInfo.ItemType;
    // With 5 in the stack, a line with 3 leaves 3 and not 8, and a line with 0 removes it. The
    // unique key is part of the match, so other stacks of the same item stay.
    if (serverItemInfo.ItemQty < 1)
        RemoveItem(obtainType, serverItemInfo.ItemId, serverItemInfo.UniqueKey);
    else if (Item item = FindOrAdd(obtainType, serverItemInfo.ItemId, serverItemInfo.UniqueKey))
        item->SetData(serverItemInfo);
}

void ItemInventoryInfo::UpdateItem(const OwnObtainItemInfo& itemInfo) {
    if (itemInfo.qty < 1)
        RemoveItem(itemInfo.obtainType, itemInfo.itemId, itemInfo.uniqueKey);
    else if (Item item = FindOrAdd(itemInfo.obtainType, itemInfo.itemId, itemInfo.uniqueKey))
        item->SetData(itemInfo);
}

template <class F> void ItemInventoryInfo::RemoveStacks(ObtainType obtainType, int64_t itemId, F isWanted) {
    auto group = _itemGroupList.find(obtainType);
    if (group == _itemGroupList.end()) return;
    PlayerChanges::Count(obtainType);
    // Items mixes all ids of the type, so the id has to be compared here; the list in the next
    // step holds just one id.
    std::erase_if(group->second.Items, [&](const Item& item) { return item->itemId == itemId && isWanted(*item); });
    // The list may be left empty, or be made empty for an id that wasn't there. Readers treat that
    // like a missing one.
    std::erase_if(group->second.Stacks[itemId], [&](const Item& item) { return isWanted(*item); });
}

void ItemInventoryInfo::RemoveItem(ObtainType obtainType, int64_t itemId, std::string_view uniqueKey) {
    RemoveStacks(obtainType, itemId, [=](const OwnObtainItemInfo& item) { return item.uniqueKey == uniqueKey; });
}
void ItemInventoryInfo::RemoveItemList(ObtainType obtainType, int64_t itemId) {
    RemoveStacks(obtainType, itemId, [](const OwnObtainItemInfo&) { return true; });
}
void ItemInventoryInfo::RemoveItemList(ObtainType obtainType) {
    PlayerChanges::Count(obtainType);
    _itemGroupList.erase(obtainType);
}

void ItemInventoryInfo::Clear(std::initializer_list<ObtainType> ignoreType) {
    // Types in ignoreType keep their groups. Each of the others is counted as it goes, so what
    // follows PlayerChanges learns of exactly the types that were dropped.
    std::erase_if(_itemGroupList, [&](const auto& group) {
        if (std::ranges::count(ignoreType, group.first) > 0) return false;
        PlayerChanges::Count(group.first);
        return true;
    });
}

std::vector<ItemInventoryInfo::Item> ItemInventoryInfo::GetItemList(ObtainType obtainType, int64_t itemId) const {
    // A copy, so the caller may go through it while the inventory changes.
    return Stacks(obtainType, itemId);
}

ItemInventoryInfo::Item ItemInventoryInfo::GetItem(ObtainType obtainType, int64_t itemId) const {
    const std::vector<Item>& stacks = Stacks(obtainType, itemId);
    // Of several stacks this is the one that came first.
    return stacks.empty() ? nullptr : stacks.front();
}

bool ItemInventoryInfo::HasForGood(ObtainType obtainType, int64_t itemId) const {
    const Item item = GetItem(obtainType, itemId);
    return item && item->isInfinity;
}

ItemInventoryInfo::Item ItemInventoryInfo::GetItem(ObtainType obtainType, int64_t itemId,
                                                   std::string_view uniqueKey) const {
    for (const Item& item : Stacks(obtainType, itemId))
        if (item->uniqueKey == uniqueKey) return item;
    return nullptr;
}

std::vector<ItemInventoryInfo::Item> ItemInventoryInfo::GetItemList_ObtainType(ObtainType obtainType) const {
    return Find(obtainType).Items;
}

std::vector<ItemInventoryInfo::Item> ItemInventoryInfo::ItemList() const {
    std::vector<Item> all;
    // Within a type the order is that of arrival; the order of the types is the map's.
    for (const auto& [obtainType, group] : _itemGroupList)
        all.insert(all.end(), group.Items.begin(), group.Items.end());
    return all;
}

int64_t ItemInventoryInfo::GetItemTotalQty(ObtainType obtainType, int64_t itemId) const {
    // Summed in 64 bits, since several stacks together can exceed what one int holds.
    int64_t total = 0;
    for (const Item& item : Stacks(obtainType, itemId)) total += item->qty;
    return total;
}
int64_t ItemInventoryInfo::GetItemTotalQty(const ObtainTableUtility::ItemRow& tableData) const {
    // An item unknown to the tables counts as 0, so callers can pass on a lookup's result without
    // testing it.
    return tableData ? GetItemTotalQty(tableData->ObtainType, tableData->Index) : 0;
}

// A stack without anything in it isn't kept.
bool ItemInventoryInfo::ContainsItem(ObtainType obtainType, int64_t itemId) const {
    return !Stacks(obtainType, itemId).empty();
}

// Balances. The table tells which item a money is.

template <class Row> static int ValueOf(const ItemInventoryInfo& inventory, const TableRow<Row>& row) {
    ItemInventoryInfo::Item item = row ? inventory.GetItem(row->ObtainType, row->Index) : nullptr;
    // A missing row and a missing item both read as 0, which fits with SetValueOf, where a balance
    // of 0 removes the item.
    return item ? item->qty : 0;
}

template <class Row> static void SetValueOf(ItemInventoryInfo& inventory, const TableRow<Row>& row, int64_t value) {
    if (!row) return;
    OwnObtainItemInfo balance(row->ObtainType, row->Index);
    // Holds the balance within 0 and the largest int: 100 less 150 is -50 and becomes 0, while
    // 2147483000 plus 1000 becomes 2147483647.
    balance.qty = static_cast<int>(std::clamp<int64_t>(value, 0, std::numeric_limits<int>::max()));
    inventory.UpdateItem(balance);
}

int ItemInventoryInfo::GetValue(MonetaryType monetaryType) const {
    return ValueOf(*this, MonetaryUtility::GetTableData(monetaryType));
}
int ItemInventoryInfo::GetValue(MonetaryPointType pointType) const {
    return ValueOf(*this, MonetaryUtility::GetTableData(pointType));
}
void ItemInventoryInfo::SetValue(MonetaryType monetaryType, int value) {
    SetValueOf(*this, MonetaryUtility::GetTableData(monetaryType), value);
}
void ItemInventoryInfo::SetValue(MonetaryPointType pointType, int value) {
    SetValueOf(*this, MonetaryUtility::GetTableData(pointType), value);
}
void ItemInventoryInfo::AddValue(MonetaryType monetaryType, int addValue) {
    // One side is widened before adding, or the sum could overflow an int before the clamp in
    // SetValueOf ever saw it.
    SetValueOf(*this, MonetaryUtility::GetTableData(monetaryType), int64_t{GetValue(monetaryType)} + addValue);
}
void ItemInventoryInfo::AddValue(MonetaryPointType pointType, int addValue) {
    SetValueOf(*this, MonetaryUtility::GetTableData(pointType), int64_t{GetValue(pointType)} + addValue);
}

// By what an item does

ItemInventoryInfo::Item ItemInventoryInfo::GetItem_GlobalFunc(ItemGlobalFuncType type) const {
    auto row = ObtainTableUtility::GetObtainItemTableData(type);
    // Looks for the one item whose row the table gives for this type, and doesn't test expiry as
    // GetItemList_GlobalFunc does.
    return row ? GetItem(row->ObtainType, row->Index) : nullptr;
}
bool ItemInventoryInfo::ContainsItem_GlobalFunc(ItemGlobalFuncType type) const {
    return GetItem_GlobalFunc(type) != nullptr;
}
int64_t ItemInventoryInfo::GetItemTotalQty_GlobalFunc(ItemGlobalFuncType type) const {
    return GetItemTotalQty(ObtainTableUtility::GetObtainItemTableData(type));
}
std::vector<ItemInventoryInfo::Item> ItemInventoryInfo::GetItemList_GlobalFunc(ItemGlobalFuncType type) const {
    // Several items can share one function, so all functional items are gone through and not a
    // single row's. The list is a copy, and erasing from it leaves the inventory as it is.
    std::vector<Item> items = GetItemList_ObtainType(ObtainType::Item_Global_Functional);
    std::erase_if(items, [=](const Item& item) {
        auto row = item->GetTableData<ItemGlobalFunctionalCSVData>();
        // Dropped are items without a row, those with another function and those that fail the
        // expiry check, so what remains can be offered for use.
        return !row || row->ItemGlobalFuncType != type || !item->CheckExpireTime();
    });
    return items;
}
