/*
 * Sorts the costumes for one slot, puts them into the grid and moves the selection mark.
 * LoadCostumes sorts before the grid gets the list; SelectCostumeIndex only changes marks in the
 * rows that are there, so nothing moves under the player's finger.
 */
#include "client/avatar/wardrobe/outfits/MyCoordiCostumeScrollController.h"

#include "client/avatar/CostumeInventoryInfo.h"
#include "client/mall/ShoppingMallProductUtility.h"
#include "client/mall/ShoppingMallUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"

DESCRIBE(MyCoordiCostumeScrollItem)
DESCRIBE(MyCoordiCostumeScrollController, _offerHeight)

bool MyCoordiCostumeItemInfo::IsOffered() const {
    // Asked anew each time, so the answer changes as soon as the inventory has the costume.
    return costumeTableData->IsStoreView() &&
           !NetDataManager::PlayerData().CostumeInventoryInfo().Contains(costumeTableData->Index);
}

// The one that is worn first, then sales, badges and the finest.
static void DefaultSortList(std::vector<MyCoordiCostumeItemInfo>& costumes) {
    // The tuple is compared from left to right, the smaller first. False comes before true, so
    // isFirst is negated; a sale value of 30 becomes -30 and stands before 0. The badge's own
    // order counts only among those that have one.
    auto order = [](const MyCoordiCostumeItemInfo& item) {
        const CostumeCSVData& costume = *item.costumeTableData;
        const auto badge = ShoppingMallProductUtility::GetCostumeBadge(costume.Index);
        // Prices are compared for the first of the default periods, so that list must not be
        // empty.
        const auto period = ShoppingMallUtility::GetDefaultCostumePeriodTypes(badge)[0];
        return std::tuple(!item.isFirst, -ShoppingMallProductUtility::GetSaleValue(costume),
                          badge == ShoppingMallUtility::BadgeType::None, badge, -static_cast<int>(costume.CostumeGrade),
                          costume.CostumeSlot, costume.PriceType,
                          -ShoppingMallUtility::GetItemSalePrice(costume, period), -costume.Index);
    };
    // The key needs several lookups, which a sort by projection would repeat at each comparison.
    // decltype doesn't evaluate costumes[0], so an empty list is fine.
    std::vector<std::pair<decltype(order(costumes[0])), MyCoordiCostumeItemInfo>> ranked; // each is reckoned once
    // std::move is only a cast here: the pair is built after order has read the item.
    for (MyCoordiCostumeItemInfo& item : costumes) ranked.emplace_back(order(item), std::move(item));
    std::ranges::stable_sort(ranked, {}, [](const auto& entry) -> const auto& { return entry.first; });
    std::ranges::transform(ranked, costumes.begin(), [](auto& entry) { return std::move(entry.second); });
}

void MyCoordiCostumeScrollController::LoadCostumes(std::vector<MyCoordiCostumeItemInfo> costumes,
                                                   bool resetScrollPosition) {
    DefaultSortList(costumes);
    LoadItems(costumes);
    if (resetScrollPosition) ResetScrollPosition();
}

void MyCoordiCostumeScrollController::SelectCostumeIndex(int64_t costumeIdx) {
    for (std::vector<MyCoordiCostumeItemInfo>& row : _tableData)
        for (MyCoordiCostumeItemInfo& item : row) item.isSelect = item.costumeTableData->Index == costumeIdx;
    UpdateContents();
}

float MyCoordiCostumeScrollController::CellHeightAtIndex(int index) {
    // One offer is enough to make the whole row higher, since its cells share the height.
    const bool hasOffer = std::ranges::any_of(_tableData[index], &MyCoordiCostumeItemInfo::IsOffered);
    return hasOffer ? _offerHeight : Base::CellHeightAtIndex(index);
}
