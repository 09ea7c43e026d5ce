#pragma once

#include "client/avatar/EquipAvatarInfo.h"
#include "client/mall/ShoppingMallUtility.h"

// One costume of the mall's list.
struct ShoppingMallStoreScrollItemInfo {
    TableRow<CostumeCSVData> costumeTableData;
    ShoppingMallUtility::BadgeType badge{}; // for which it is listed
    bool isMyGender = false;                // the player can buy it
    bool isSelect = false;                  // the avatar wears it
    int sale = 0;                           // in percent
    int priceValue = 0;                     // for the first of its periods

    friend bool operator==(const ShoppingMallStoreScrollItemInfo&, const ShoppingMallStoreScrollItemInfo&) = default;
};

// What the costume mall lists, and in which order.
namespace ShoppingMallStoreUtility {

enum class CategoryTabType : uint8_t { None, Normal, Department, Luxury, All }; // the shops, and all of them
DESCRIBED_ENUM(CategoryTabType)
// The badges, and then the slots in their order.
enum class CostumeTabType : uint8_t {
    None,
    New,
    Hot,
    Best,
    Hair,
    Jacket,
    Pants,
    Shoes,
    Face,
    Hand,
    Bag,
    HairAcc,
    FaceAcc,
    Necklace,
    Earring,
    Set,
    Emoticon,
    Motion
};
DESCRIBED_ENUM(CostumeTabType)
using ItemList = std::vector<ShoppingMallStoreScrollItemInfo>;

CostumeShopType ConvertToShopType(CategoryTabType category); // None for all shops
CostumeSlotType ConvertToCostumeSlotType(CostumeTabType tab);

// Whose costumes are shown, and on whom they are tried on.
struct Customer {
    GenderType Gender{};
    bool IsPlayersGender = true;
    const EquipAvatarInfo& Outfit;
};
ItemList GetStoreCostumeList(CategoryTabType category, CostumeTabType tab, const Customer& customer);
ShoppingMallStoreScrollItemInfo MakeItem(const TableRow<CostumeCSVData>& costume, ShoppingMallUtility::BadgeType badge,
                                         const Customer& customer);

ItemList FindItemList(ItemList source, const std::string& findMsg); // whose names, without blanks, have that in them
ItemList UpdateSortList(ShoppingMallUtility::CostumeSortType sortType, const ItemList& source);
const char* GetEmptyView_Text(CategoryTabType category, CostumeTabType tab); // its key

// Whether a tab has a mark for a sale.
bool HasSale(CategoryTabType category);
bool HasSale(CategoryTabType category, CostumeTabType tab);

} // namespace ShoppingMallStoreUtility
