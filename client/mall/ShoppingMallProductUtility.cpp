#include "client/mall/ShoppingMallProductUtility.h"

#include "client/data/CSVDataManager.h"

#include <unordered_map>

namespace {

using ShoppingMallUtility::BadgeType;

// The badges of one load of the table, by costume.
class BadgeIndex {
public:
    BadgeType Find(int64_t costumeIndex) {
        const CSVList<CostumeStoreBadgeCSVData>& table = CSVDataManager::COSTUMESTORE_BADGE;
        if (_firstRow != table[0]) Read(table);
        auto found = _badges.find(costumeIndex);
        return found == _badges.end() ? BadgeType::None : found->second;
    }

private:
    void Read(const CSVList<CostumeStoreBadgeCSVData>& table) {
        _firstRow = table[0];
        _badges.clear();
        for (TableRow<CostumeStoreBadgeCSVData> row : table)
            if (row->BadgeType != BadgeType::None && row->BadgeType != BadgeType::x && row->CostumeTableData)
                _badges.emplace(row->_costumeIndex, row->BadgeType); // the first one holds
    }

    TableRow<CostumeStoreBadgeCSVData> _firstRow; // held, so that no later load can have its place
    std::unordered_map<int64_t, BadgeType> _badges;
};

const CSVList<CostumeStoreSaleCSVData>& Sales() { return CSVDataManager::COSTUMESTORE_SALE; }

} // namespace

namespace ShoppingMallProductUtility {

using Target = EventCostumeSaleTargetType;

BadgeType GetCostumeBadge(int64_t costumeIndex) {
    static BadgeIndex badges;
    return badges.Find(costumeIndex);
}

Target ConvertToSaleTargetType(CostumeSlotType costumeSlotType, BadgeType badgeType) {
    if (badgeType != BadgeType::None && badgeType != BadgeType::x) return static_cast<Target>(badgeType);
    constexpr int BeforeFirstSlot = static_cast<int>(Target::Best);
    if (costumeSlotType == CostumeSlotType::None) return Target::None;
    return static_cast<Target>(static_cast<int>(costumeSlotType) + BeforeFirstSlot);
}

TableRow<CostumeStoreSaleCSVData> GetSaleInfo_Costume(const CostumeCSVData& costumeTableData) {
    const Target target =
        ConvertToSaleTargetType(costumeTableData.CostumeSlot, GetCostumeBadge(costumeTableData.Index));
    if (target == Target::None) return {};
    return Sales().First([&](const CostumeStoreSaleCSVData& sale) {
        return sale.CostumeGradeType == costumeTableData.CostumeGrade && sale.TargetType == target;
    });
}

EventSaleType GetSaleType_Costume(const CostumeCSVData& costumeTableData) {
    TableRow<CostumeStoreSaleCSVData> sale = GetSaleInfo_Costume(costumeTableData);
    return sale ? sale->SaleType : EventSaleType::None;
}

int GetSaleValue(const CostumeCSVData& costumeTableData) {
    TableRow<CostumeStoreSaleCSVData> sale = GetSaleInfo_Costume(costumeTableData);
    return sale ? sale->SaleValue : 0;
}

bool CheckSaleEvent_Costume(const CostumeCSVData& costumeTableData) { return GetSaleValue(costumeTableData) > 0; }

std::vector<TableRow<CostumeStoreSaleCSVData>> GetCostumeSaleListFromCostumeGrade(CostumeShopType costumeGradeType) {
    return Sales().Where(
        [=](const CostumeStoreSaleCSVData& sale) { return sale.CostumeGradeType == costumeGradeType; });
}

bool CheckSaleEvent_Store(bool newSalePass) {
    return bool(Sales().First([=](const CostumeStoreSaleCSVData& sale) {
        return !newSalePass || (sale.TargetType != Target::New1 && sale.TargetType != Target::New2);
    }));
}
bool CheckSaleEvent_Store(CostumeShopType costumeGradeType) {
    return bool(Sales().First(
        [=](const CostumeStoreSaleCSVData& sale) { return sale.CostumeGradeType == costumeGradeType; }));
}
bool CheckSaleEvent_Target(Target target) {
    return bool(Sales().First([=](const CostumeStoreSaleCSVData& sale) { return sale.TargetType == target; }));
}
bool CheckSaleEvent_Target(CostumeShopType costumeGradeType, Target target) {
    return bool(Sales().First([=](const CostumeStoreSaleCSVData& sale) {
        return sale.CostumeGradeType == costumeGradeType && sale.TargetType == target;
    }));
}

} // namespace ShoppingMallProductUtility
