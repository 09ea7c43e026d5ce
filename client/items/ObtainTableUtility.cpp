/*
 * Turns an obtain type and an index into a table row, and a row into pictures and texts. Each kind
 * of item has one lookup function in a map that the whole program shares; it has to be registered
 * before a search by kind and index can find anything. Searches by ItemGlobalFuncType or
 * DummyPointType go straight to their own tables instead. The overloads that take a kind and an
 * index only find the row and pass it on. A missing row travels along as none and ends as no
 * thumbnail, but as a normal slot frame.
 */
#include "client/items/ObtainTableUtility.h"

#include "client/app/options/OptionDataManager.h"
#include "client/avatar/CostumeUtility.h"
#include "client/community/CoupleStoreUtility.h"
#include "client/data/CSVDataManager.h"
#include "client/data/tables/CostumeTables.h"
#include "client/data/tables/CoupleTables.h"
#include "client/mall/ShoppingMallUtility.h"
#include "client/storage/packages/KvUtility.h"
#include "engine/core/Format.h"
#include "engine/render/Sprite.h"

namespace {

// AddObtainTable fills it and Clear empties it. Nothing locks it, so tables must not be registered
// or cleared while another thread looks something up.
std::map<ObtainType, ObtainTableUtility::DelegateGetItemTableData> ObtainTableDataDelegateGroup;

// Where the pictures of a kind of items lie.
struct ObtainThumbInfo {
    std::string_view FolderPath;
    bool IsLanguageItem = false; // they have writing in them: one folder for each language
    bool IsFolderGroup = false;  // the row names a folder, too
};

ObtainThumbInfo ByGroup(std::string_view folder) { return {.FolderPath = folder, .IsFolderGroup = true}; }
ObtainThumbInfo ByLanguageAndGroup(std::string_view folder) {
    return {.FolderPath = folder, .IsLanguageItem = true, .IsFolderGroup = true};
}

// There is no default on purpose of the check it allows: a compiler that warns about unhandled
// enumerators will point out a new kind that has no folder here yet.
ObtainThumbInfo GetThumbInfo(ObtainType obtainType) {
    switch (obtainType) {
    case ObtainType::Monetary_Money:
    case ObtainType::Monetary_Point: return {"Monetary"};
    case ObtainType::Dummy_Point: return {"DummyPoint"};
    case ObtainType::Item_Global_Functional: return ByLanguageAndGroup("GlobalFunctional");
    case ObtainType::Item_Global_Buff: return ByLanguageAndGroup("GlobalBuff");
    case ObtainType::Item_Global_Material: return ByLanguageAndGroup("GlobalMaterial");
    case ObtainType::Item_ShoppingMall_Coupon: return ByLanguageAndGroup("ShoppingMall/Coupon");
    case ObtainType::Item_ShoppingMall_Functional: return ByLanguageAndGroup("ShoppingMall/Functional");
    case ObtainType::Item_ShoppingMall_Ticket: return {"ShoppingMall/Ticket"};
    case ObtainType::Item_Event_Box: return ByLanguageAndGroup("EventBox");
    case ObtainType::Item_Fam_Event_Box: return ByLanguageAndGroup("FamEventBox");
    case ObtainType::Item_Costume_Deco: return ByGroup("CostumeDeco");
    case ObtainType::Item_ShowPuzzle_Functional: return ByGroup("ShowPuzzle");
    case ObtainType::Item_UserProfileFrame: return ByGroup("ProfileFrame");
    case ObtainType::Item_Costume_DecoPiece: return ByGroup("CostumeDecoPiece");
    case ObtainType::Item_Collection_Material: return ByGroup("CollectionMaterialItem");
    case ObtainType::Item_GameRoom_Skin: return ByGroup("GameRoomSkin");
    case ObtainType::None:
    case ObtainType::Item_Couple_Functional:
    case ObtainType::Costume: // these have pictures of another kind
    case ObtainType::Couple_Costume: break;
    }
    return {};
}

// The order of the parts must match the folders on disk: kind, then language, then the row's own
// folder. An event box whose FileFolder is "Spring" lies in "Thumbnail/Item/EventBox/", then the
// language, then "/Spring"; a ticket lies directly in "Thumbnail/Item/ShoppingMall/Ticket".
std::string GetThumbFolder(const ObtainThumbInfo& info, const IObtainItemTableData& row) {
    std::string folder = "Thumbnail/Item/" + std::string(info.FolderPath);
    if (info.IsLanguageItem) folder += "/" + EnumName(OptionDataManager::Instance().LanguageType());
    if (info.IsFolderGroup) folder += "/" + row.FileFolder;
    return folder;
}

} // namespace

namespace ObtainTableUtility {

// emplace leaves an existing entry alone, so registering a kind again has no effect until Clear
// has run.
void AddObtainTable(ObtainType obtainType, DelegateGetItemTableData getItemTableData) {
    ObtainTableDataDelegateGroup.emplace(obtainType, getItemTableData);
}
void Clear() { ObtainTableDataDelegateGroup.clear(); }
// Tells only that the kind is registered, not that a certain index has a row.
// OwnObtainItemInfo::Create relies on this to refuse unknown kinds.
bool HasTable(ObtainType obtainType) { return ObtainTableDataDelegateGroup.contains(obtainType); }

// The result can be none for two reasons: no function is registered for the kind, or the function
// finds no row for the index. Callers can't tell which it was.
ItemRow GetObtainItemTableData(ObtainType obtainType, int64_t index) {
    auto found = ObtainTableDataDelegateGroup.find(obtainType);
    return found == ObtainTableDataDelegateGroup.end() ? nullptr : found->second(index);
}

TableRow<ItemGlobalFunctionalCSVData> GetObtainItemTableData(ItemGlobalFuncType itemGlobalFuncType) {
    return CSVDataManager::ITEM_GLOBAL_FUNCTIONAL.First(
        [=](const ItemGlobalFunctionalCSVData& row) { return row.ItemGlobalFuncType == itemGlobalFuncType; });
}

// Both conditions must hold, so an index that belongs to a functional item of another type gives
// none.
TableRow<ItemGlobalFunctionalCSVData> GetObtainItemTableData(ItemGlobalFuncType itemGlobalFuncType, int64_t index) {
    return CSVDataManager::ITEM_GLOBAL_FUNCTIONAL.First([=](const ItemGlobalFunctionalCSVData& row) {
        return row.ItemGlobalFuncType == itemGlobalFuncType && row.Index == index;
    });
}

std::vector<TableRow<ItemGlobalFunctionalCSVData>> GetObtainItemTableDataList(ItemGlobalFuncType itemGlobalFuncType) {
    return CSVDataManager::ITEM_GLOBAL_FUNCTIONAL.Where(
        [=](const ItemGlobalFunctionalCSVData& row) { return row.ItemGlobalFuncType == itemGlobalFuncType; });
}

TableRow<DummyPointCSVData> GetObtainItemTableData(DummyPointType dummyPointType) {
    return CSVDataManager::DUMMY_POINT.First(
        [=](const DummyPointCSVData& row) { return row.PointType == dummyPointType; });
}

// Compares kind and index rather than the row objects. The index alone wouldn't do, since each
// kind is looked up in its own table and two kinds may use the same number.
bool ItemEquals(const ItemRow& a, const ItemRow& b) {
    return a && b && a->ObtainType == b->ObtainType && a->Index == b->Index;
}

// Only the two costume kinds restrict the gender. Every other item fits any avatar as long as it
// has a row; none fits nobody.
bool IsValidGender(const ItemRow& row, GenderType avatarGender) {
    if (auto costume = row.As<CostumeCSVData>()) return costume->IsValidGender(avatarGender);
    if (auto costume = row.As<Couple_CostumeCSVData>()) return costume->IsValidGender(avatarGender);
    return bool(row);
}

ItemMainCategoryType GetItemMainCategoryType(ObtainType obtainType) { return MainCategoryOf(obtainType); }

// Sets the category of two kinds for the bag and leaves the rest to the general sorting, so a
// change in MainCategoryOf reaches the bag for all kinds but these two.
ItemMainCategoryType GetItemMainCategoryTypeByMyBag(ObtainType obtainType) {
    switch (obtainType) {
    case ObtainType::Item_ShoppingMall_Ticket: return ItemMainCategoryType::Item_Ticket;
    case ObtainType::Dummy_Point: return ItemMainCategoryType::Item_Normal;
    default: return GetItemMainCategoryType(obtainType);
    }
}

Shared<Sprite> GetSprite_ObtainItemThumb(ObtainType obtainType, int64_t index) {
    return GetSprite_ObtainItemThumb(GetObtainItemTableData(obtainType, index));
}
Shared<Sprite> GetSprite_ObtainItemThumb(const ItemRow& row) {
    return row ? GetSprite_ObtainItemThumb(row, row->Thumb) : nullptr;
}
// Costumes leave early, because their pictures come from their own utilities; for them the thumb
// argument has no effect. For the rest, thumb is the file name within the folder of the item's
// kind. The row is checked again here since this overload can be called directly.
Shared<Sprite> GetSprite_ObtainItemThumb(const ItemRow& row, const std::string& thumb) {
    if (!row) return nullptr;
    if (auto costume = row.As<CostumeCSVData>()) return CostumeUtility::GetCostumeThumb(*costume);
    if (auto costume = row.As<Couple_CostumeCSVData>()) return CoupleStoreUtility::GetCoupleCostumeThumb(*costume);
    std::string folder = GetThumbFolder(GetThumbInfo(row->ObtainType), *row);
    return KvUtility::Load<Sprite>(folder, thumb, row->IsDefaultResource, ".png");
}

// The file name contains the enumerator's name, so the two must be renamed together: the small
// frame of Normal is "Item/SlotBg/slot_item_Normal_mini". None stands for a slot without a frame
// and loads nothing.
static Shared<Sprite> LoadSlotBg(ItemSlotBgType itemSlotBgType, const char* ending) {
    if (itemSlotBgType == ItemSlotBgType::None) return nullptr;
    return ResourceLoad::Load<Sprite>("Item/SlotBg/slot_item_" + EnumName(itemSlotBgType) + ending);
}
// Keeps two cases apart: an item without a row gets the normal frame, while a row that says None
// gets no frame at all.
static ItemSlotBgType SlotBgOf(const ItemRow& row) { return row ? row->ItemSlotBgType : ItemSlotBgType::Normal; }

Shared<Sprite> GetSprite_SlotBg(ItemSlotBgType itemSlotBgType) { return LoadSlotBg(itemSlotBgType, ""); }
Shared<Sprite> GetSprite_SlotBg(const ItemRow& row) { return GetSprite_SlotBg(SlotBgOf(row)); }
Shared<Sprite> GetSprite_SlotBg(ObtainType obtainType, int64_t index) {
    return GetSprite_SlotBg(GetObtainItemTableData(obtainType, index));
}
Shared<Sprite> GetSprite_SlotBgMini(ItemSlotBgType itemSlotBgType) { return LoadSlotBg(itemSlotBgType, "_mini"); }
Shared<Sprite> GetSprite_SlotBgMini(const ItemRow& row) { return GetSprite_SlotBgMini(SlotBgOf(row)); }
Shared<Sprite> GetSprite_SlotBgMini(ObtainType obtainType, int64_t index) {
    return GetSprite_SlotBgMini(GetObtainItemTableData(obtainType, index));
}

// Period is a TimeSpan or a DateTime, and its type picks the matching ToStringRemaindTime. That
// way both public overloads share one choice between count and time, and any other view type
// leaves the line empty.
template <class Period>
static std::string GetQtyText(ItemQtyViewType qtyViewType, int qty, Period period, bool isInfinity) {
    switch (qtyViewType) {
    case ItemQtyViewType::Qty: return Format("{0:n0}", qty);
    case ItemQtyViewType::Period: return ShoppingMallUtility::ToStringRemaindTime(period, isInfinity);
    default: return "";
    }
}

// A length below 1 minute counts as endless even if isInfinity is false, so a reward with
// periodMin 0 isn't shown as having no time left. With periodMin 90 and isInfinity false the text
// is made from a span of 90 minutes.
std::string GetLanguage_ObtainQtyText(ItemQtyViewType qtyViewType, int qty, int periodMin, bool isInfinity) {
    return GetQtyText(qtyViewType, qty, TimeSpan::FromMinutes(periodMin), isInfinity || periodMin < 1);
}
// Here only isInfinity makes an item endless; the end time is passed on as it is, even if it has
// gone by.
std::string GetLanguage_ObtainQtyText(ItemQtyViewType qtyViewType, int qty, DateTime expireTime, bool isInfinity) {
    return GetQtyText(qtyViewType, qty, expireTime, isInfinity);
}

} // namespace ObtainTableUtility
