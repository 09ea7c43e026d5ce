/*
 * Answers questions about the badges and sales of costumes from the two mall tables. What concerns
 * a single costume goes through the one MallPrices that Prices() keeps, while the CheckSaleEvent
 * functions search the sale rows themselves for a first match.
 */
#include "client/mall/ShoppingMallProductUtility.h"

#include "client/data/CSVDataManager.h"

static const CSVList<CostumeStoreSaleCSVData>& Sales() { return CSVDataManager::COSTUMESTORE_SALE; }

namespace ShoppingMallProductUtility {

using Target = EventCostumeSaleTargetType;

// Read anew with every load of the tables, which their first rows tell.
const MallPrices& Prices() {
    static MallPrices prices;
    static TableRow<CostumeStoreBadgeCSVData> firstBadge;
    static TableRow<CostumeStoreSaleCSVData> firstSale;
    const auto& badges = CSVDataManager::COSTUMESTORE_BADGE;
    // Either table feeds the same prices, so a change in one first row rebuilds the whole. Both
    // rows must be remembered after that, or each call would build the prices again.
    if (badges[0] != firstBadge || Sales()[0] != firstSale) {
        prices = MallPrices(badges, Sales());
        firstBadge = badges[0];
        firstSale = Sales()[0];
    }
    return prices;
}

BadgeType GetCostumeBadge(int64_t costumeIndex) { return Prices().BadgeOf(costumeIndex); }
TableRow<CostumeStoreSaleCSVData> GetSaleInfo_Costume(const CostumeCSVData& costumeTableData) {
    return Prices().SaleOf(costumeTableData);
}

EventSaleType GetSaleType_Costume(const CostumeCSVData& costumeTableData) {
    TableRow<CostumeStoreSaleCSVData> sale = GetSaleInfo_Costume(costumeTableData);
    return sale ? sale->SaleType : EventSaleType::None;
}

int GetSaleValue(const CostumeCSVData& costumeTableData) {
    TableRow<CostumeStoreSaleCSVData> sale = GetSaleInfo_Costume(costumeTableData);
    return sale ? sale->SaleValue : 0;
}

bool CheckSaleEvent_Store(bool newSalePass) {
    // With newSalePass false the first row there is will do. With true the search passes over rows
    // for New1 and New2, so a table with only such rows gives false.
    return bool(Sales().First([=](const CostumeStoreSaleCSVData& sale) {
        return !newSalePass || (sale.TargetType != Target::New1 && sale.TargetType != Target::New2);
    }));
}
bool CheckSaleEvent_Store(CostumeShopType costumeGradeType) {
    return bool(
        Sales().First([=](const CostumeStoreSaleCSVData& sale) { return sale.CostumeGradeType == costumeGradeType; }));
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
