#pragma once

#include "client/community/couplestore/CoupleStoreScrollItemInfo.h"
#include "client/mall/ShoppingMallUtility.h"

class EquipCoupleAvatarInfo;

// What the couple store lists, and in which order.
namespace CoupleStoreListUtility {

enum class CoupleCostumeTabType { None, New, Hot, Best, Ring, Wallpaper, Motion, Registration };
DESCRIBED_ENUM(CoupleCostumeTabType)
using ShoppingMallUtility::CostumeSortType;

using ItemList = std::vector<CoupleStoreScrollItemInfo>;

CoupleCostumeSlotType ConvertToCostumeSlotType(CoupleCostumeTabType tab); // none for the tabs of badges
ItemList GetStoreList(CoupleCostumeTabType tab, const EquipCoupleAvatarInfo& tried);
ItemList GetStorageList(CoupleCostumeTabType tab, const EquipCoupleAvatarInfo& tried); // what the couple owns
bool CheckSaleEvent(CoupleCostumeTabType tab);

ItemList FindItemList(const ItemList& source,
                      const std::string& findMsg); // whose names, without blanks, have that in them
// Sales, badges and fine things first; by price those of one money first.
void SortItemList(ItemList& list, CostumeSortType sortType);

} // namespace CoupleStoreListUtility
