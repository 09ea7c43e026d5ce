#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/ItemTables.h"
#include "engine/core/DateTime.h"

class Sprite;

// What is known of an item by its obtain type and index: its row, and with it its name, its picture and its texts.
// Whatever isn't known, since its table isn't loaded or has no such row, is none or an empty text.
namespace ObtainTableUtility {

using ItemRow = TableRow<IObtainItemTableData>;

// The tables of each kind of item. They register when they are loaded; of two for one kind the first counts.
using DelegateGetItemTableData = ItemRow (*)(int64_t index);
void AddObtainTable(ObtainType obtainType, DelegateGetItemTableData getItemTableData);
void Clear(); // before they are loaded anew
bool HasTable(ObtainType obtainType);

ItemRow GetObtainItemTableData(ObtainType obtainType, int64_t index);
template <class T> TableRow<T> GetObtainItemTableData(ObtainType obtainType, int64_t index) {
    return GetObtainItemTableData(obtainType, index).template As<T>();
}
TableRow<ItemGlobalFunctionalCSVData> GetObtainItemTableData(ItemGlobalFuncType itemGlobalFuncType); // the first one
TableRow<ItemGlobalFunctionalCSVData> GetObtainItemTableData(ItemGlobalFuncType itemGlobalFuncType, int64_t index);
std::vector<TableRow<ItemGlobalFunctionalCSVData>> GetObtainItemTableDataList(ItemGlobalFuncType itemGlobalFuncType);
TableRow<DummyPointCSVData> GetObtainItemTableData(DummyPointType dummyPointType);

bool ItemEquals(const ItemRow& a, const ItemRow& b);             // never for none
bool IsValidGender(const ItemRow& row, GenderType avatarGender); // whether it may be shown to such an avatar
ItemMainCategoryType GetItemMainCategoryType(ObtainType obtainType);
ItemMainCategoryType GetItemMainCategoryTypeByMyBag(ObtainType obtainType); // as the bag sorts them

Shared<Sprite> GetSprite_ObtainItemThumb(ObtainType obtainType, int64_t index);
Shared<Sprite> GetSprite_ObtainItemThumb(const ItemRow& row);
Shared<Sprite> GetSprite_ObtainItemThumb(const ItemRow& row, const std::string& thumb); // another picture of the item

// The frame of its slot; of an item without a row the normal one.
Shared<Sprite> GetSprite_SlotBg(ItemSlotBgType itemSlotBgType);
Shared<Sprite> GetSprite_SlotBg(const ItemRow& row);
Shared<Sprite> GetSprite_SlotBg(ObtainType obtainType, int64_t index);
Shared<Sprite> GetSprite_SlotBgMini(ItemSlotBgType itemSlotBgType);
Shared<Sprite> GetSprite_SlotBgMini(const ItemRow& row);
Shared<Sprite> GetSprite_SlotBgMini(ObtainType obtainType, int64_t index);

// The line under a slot: how many there are, or how long they last. 0 minutes are for ever.
std::string GetLanguage_ObtainQtyText(ItemQtyViewType qtyViewType, int qty, int periodMin, bool isInfinity);
std::string GetLanguage_ObtainQtyText(ItemQtyViewType qtyViewType, int qty, DateTime expireTime, bool isInfinity);

} // namespace ObtainTableUtility
