/*
 * Builds the lists of couple costumes that the store and the storage show, then narrows and orders
 * them. A tab stands for badges or for a costume slot, and BadgesOf and ConvertToCostumeSlotType
 * each answer for one of the two kinds. GetStoreList and GetStorageList mark the items that are in
 * the tried outfit. CoupleStorePanel then puts such a list through FindItemList and SortItemList.
 */
#include "client/community/couplestore/CoupleStoreListUtility.h"

#include "client/community/CoupleCostumeInventoryInfo.h"
#include "client/community/EquipCoupleAvatarInfo.h"
#include "client/data/CSVDataManager.h"
#include "client/data/StringFilterUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"

namespace CoupleStoreListUtility {
DESCRIBE_ENUM(CoupleCostumeTabType, None, New, Hot, Best, Ring, Wallpaper, Motion, Registration)
}

using namespace CoupleStoreListUtility;
using CoupleStoreUtility::BadgeType;
using CoupleStoreUtility::CostumeRow;

CoupleCostumeSlotType CoupleStoreListUtility::ConvertToCostumeSlotType(CoupleCostumeTabType tab) {
    switch (tab) {
    case CoupleCostumeTabType::Ring: return CoupleCostumeSlotType::Ring;
    case CoupleCostumeTabType::Wallpaper: return CoupleCostumeSlotType::Wallpaper;
    case CoupleCostumeTabType::Motion: return CoupleCostumeSlotType::PoseMotion;
    case CoupleCostumeTabType::Registration: return CoupleCostumeSlotType::Registration;
    default: return CoupleCostumeSlotType::None;
    }
}

static std::vector<BadgeType> BadgesOf(CoupleCostumeTabType tab) {
    switch (tab) {
    case CoupleCostumeTabType::New: return {BadgeType::new1, BadgeType::new2};
    case CoupleCostumeTabType::Hot: return {BadgeType::hot};
    case CoupleCostumeTabType::Best: return {BadgeType::best};
    default: return {};
    }
}

ItemList CoupleStoreListUtility::GetStoreList(CoupleCostumeTabType tab, const EquipCoupleAvatarInfo& tried) {
    ItemList list;
    const std::vector<BadgeType> badges = BadgesOf(tab);
    // Badge tabs are filled from here, with the badge of the row itself. A slot tab has no badges,
    // so no row matches and the loop adds nothing.
    for (const TableRow<CoupleStoreBadgeMasterCSVData> row : CSVDataManager::COUPLESTORE_BADGEMASTER) {
        const CostumeRow& costume = row->CoupleCostumeTableData;
        // The item's constructor dereferences the costume, so a row without one has to be dropped
        // first.
        if (!costume || !costume->IsStoreView() || !std::ranges::count(badges, row->BadgeType)) continue;
        list.emplace_back(costume, tried.ContainsCostume(costume->Index), row->BadgeType);
    }
    for (const CostumeRow costume : CSVDataManager::COUPLE_COSTUME)
        if (costume->IsStoreView() && costume->ContainsSlotType(ConvertToCostumeSlotType(tab)))
            list.emplace_back(costume, tried.ContainsCostume(costume->Index),
                              CoupleStoreUtility::GetCoupleCostumeBadge(costume->Index));
    return list;
}

ItemList CoupleStoreListUtility::GetStorageList(CoupleCostumeTabType tab, const EquipCoupleAvatarInfo& tried) {
    ItemList list;
    for (const auto& own : NetDataManager::PlayerData().CoupleCostumeInventoryInfo().CoupleCostumeList()) {
        const CostumeRow costume = own->TableData();
        if (costume && costume->IsStoreView() && costume->ContainsSlotType(ConvertToCostumeSlotType(tab)))
            list.emplace_back(costume, tried.ContainsCostume(costume->Index),
                              CoupleStoreUtility::GetCoupleCostumeBadge(costume->Index), own);
    }
    return list;
}

bool CoupleStoreListUtility::CheckSaleEvent(CoupleCostumeTabType tab) {
    const CoupleCostumeSlotType slot = ConvertToCostumeSlotType(tab);
    // A badge tab has a sale if one of its badges has: New asks for new1 and, failing that, for
    // new2. The None tab has no badges and gives false.
    if (slot != CoupleCostumeSlotType::None) return CoupleStoreUtility::CheckSaleEvent_Target(slot);
    return std::ranges::any_of(BadgesOf(tab),
                               [](BadgeType badge) { return CoupleStoreUtility::CheckSaleEvent_Target(badge); });
}

ItemList CoupleStoreListUtility::FindItemList(const ItemList& source, const std::string& findMsg) {
    ItemList found = source;
    std::erase_if(found, [&](const CoupleStoreScrollItemInfo& item) {
        const std::string name = item.CoupleCostumeTableData->ItemName();
        // Blanks go from the name only, so findMsg must come without them. An empty findMsg is
        // found in every name and keeps the whole list.
        return StringFilterUtility::WithoutBlanks(name).find(findMsg) == std::string::npos;
    });
    return found;
}

void CoupleStoreListUtility::SortItemList(ItemList& list, CostumeSortType sortType) {
    // Negated keys put the larger value first: the bigger sale, the higher price, the newer index.
    // Comparing with None puts items without a badge behind those with one, whatever None's own
    // value.
    std::ranges::stable_sort(list, {}, [](const CoupleStoreScrollItemInfo& item) {
        const Couple_CostumeCSVData& costume = *item.CoupleCostumeTableData;
        return std::tuple(-item.Sale, item.BadgeType == BadgeType::None, item.BadgeType, costume.PriceType,
                          -item.PriceValue, -costume.Index);
    });
    using enum CostumeSortType;
    if (sortType <= Normal || sortType >= Max) return;
    const MonetaryType money = sortType == Ruby_High || sortType == Ruby_Low ? MonetaryType::Ruby : MonetaryType::Den;
    const int sign = sortType == Ruby_Low || sortType == Den_Low ? 1 : -1;
    // Being stable, this keeps the order from above among equals. For Ruby_Low, Den 5, Ruby 30 and
    // Ruby 10 get the keys (true, 5), (false, 30) and (false, 10), so they end as Ruby 10, Ruby
    // 30, Den 5.
    std::ranges::stable_sort(list, {}, [money, sign](const CoupleStoreScrollItemInfo& item) {
        return std::pair(item.CoupleCostumeTableData->PriceType != money, sign * item.PriceValue);
    });
}
