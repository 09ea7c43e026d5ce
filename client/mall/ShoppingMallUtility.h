#pragma once

#include "client/data/tables/CoupleTables.h"
#include "client/mall/MallPrices.h"

class OwnObtainItemInfo;

// The rules of the costume mall: prices, periods, coupons, tickets and points. Which costumes have a badge or are on
// sale is in ShoppingMallProductUtility, what a grade means in ShoppingMallGradeUtility.
namespace ShoppingMallUtility {

enum class SavePointType : uint8_t { None, ShoppingMallPoint };
enum class CostumeSortType : uint8_t { None, Normal, Ruby_High, Ruby_Low, Den_High, Den_Low, Max };
DESCRIBED_ENUM(CostumeSortType)

inline constexpr const char* ShoppingMallBackgroundPath = "Scene/ShoppingMall/background_";

// Prices. A row's price is that of a week.
int GetItemPrice(int price, PeriodType periodType, BadgeType badge);                           // before a sale
int GetItemSalePrice(const CostumeCSVData& costumeTableData, PeriodType periodType);           // what the player pays
std::vector<PeriodType> GetDefaultCostumePeriodTypes(BadgeType badge, bool isReverse = false); // that are offered

// The shopping points that a purchase earns, from its price before a sale.
TableRow<MonetaryPointCSVData> GetPointTableData(SavePointType savePointType);
int GetSavePoint(CostumeShopType costumeGradeType, SavePointType savePointType, MonetaryType priceType, int buyPrice,
                 int64_t benefitGroupId, ShoppingMallGradeType shoppingMallGradeType);
int GetItemSaveHeart(CostumeShopType costumeGradeType, MonetaryType priceType, int buyPrice, int64_t benefitId,
                     ShoppingMallGradeType shoppingMallGradeType);

// Whether a ticket pays for a costume; with `useErrorMsg` the player reads why it doesn't.
bool IsValidCostumeTicket(const TableRow<CostumeCSVData>& targetItem, PeriodType targetPeriod,
                          const Shared<OwnObtainItemInfo>& ownTicket, bool useErrorMsg);
bool IsValidCostumeTicket(const TableRow<Couple_CostumeCSVData>& targetItem, PeriodType targetPeriod,
                          const Shared<OwnObtainItemInfo>& ownTicket, bool useErrorMsg);

// Whether a coupon lowers the price of a selection, and by how much.
using SelectedItem = MallPrices::Line;
bool IsValidCoupon(std::span<const SelectedItem> selectItemList, const Shared<OwnObtainItemInfo>& ownCoupon,
                   int& discountValue);
bool IsValidCouponToCostumeGrade(const TableRow<ItemShoppingMallCouponCSVData>& couponTableData,
                                 const TableRow<CostumeCSVData>& costumeTableData);

std::string ToStringPeriodLanguage(PeriodType periodType);
std::string ToStringSortLanguage(CostumeSortType sortType);
std::vector<std::string> SortTexts(); // for a dropdown, from Normal on

// How long something can still be used: "3 d", in the largest unit that fits.
TimeSpan RemaindTime(DateTime toDt);
std::string ToStringRemaindTime(TimeSpan remaindtime, bool isInfinity);
std::string ToStringRemaindTime(DateTime toDt, bool isInfinity);

} // namespace ShoppingMallUtility
