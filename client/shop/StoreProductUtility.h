#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/StoreTables.h"
#include "engine/core/Action.h"
#include "protocol/Purchase.h"

class Sprite;
struct StoreRecommendBannerImageInfo;

// The rules of the shops: what there is, what it costs, and whether the player can pay. Every purchase of the game
// asks them:
//
//     int64_t price = StoreProductUtility::GetSalePrice(row->Price, row->SalePer(), count);
//     if (!StoreProductUtility::CheckBuyPrice(row->PriceType, price)) return; // he has been told, or led to the shop
namespace StoreProductUtility {

// Rows by their index, or none
TableRow<StoreItemCSVData> GetStoreItemTableData(int index);
TableRow<StoreItemPeriodCSVData> GetStorePeriodItemTableData(int index);
TableRow<StoreStarCoinCSVData> GetStoreStarCoinItemTableData(int index);
TableRow<StoreGiftCSVData> GetStoreGiftTableData(int index);
TableRow<StorePackageEventCSVData> GetStorePackageEventTableData(int index);
TableRow<StorePackageDailyCSVData> GetStorePackageDailyTableData(int index);
TableRow<StorePackageRelayCSVData> GetStorePackageRelayTableData(int index);

// The rows that sell an item to this player now
std::vector<TableRow<StoreItemCSVData>> GetStoreItemTableDataList(ObtainType obtainType, int64_t obtainIndex);

// What packages hold, and the steps of a relay
std::vector<TableRow<StorePackageEventRewardCSVData>> GetStorePackageEventRewardGroup(int packageRewardGroupId);
std::vector<TableRow<StorePackageRelayRewardCSVData>> GetStorePackageRelayRewardGroup(int packageRewardGroupId);
std::vector<TableRow<StorePackageDailyRewardCSVData>> GetStorePackageDailyRewardGroup(int packageRewardGroupId);
TableRow<StorePackageDailyRewardCSVData> GetDailyInitialReward(int packageRewardGroupId); // what comes at once
std::vector<TableRow<StorePackageRelayDataCSVData>> GetStorePackageRelayDataTable(int relayPackageIndex);
TableRow<StorePackageRelayDataCSVData> GetStorePackageRelayDataTable(int relayPackageIndex, int currStep);

// Prices. What a sale takes off is rounded down.
int64_t GetSalePrice(int64_t basePriceValue, int salePer, int buyCount = 1);
int64_t GetPeriodPrice(int64_t basePriceValue, Messages::ItemPeriodType itemPeriodType);
int64_t GetPeriodSalePrice(int64_t basePriceValue, Messages::ItemPeriodType itemPeriodType, int salePer);

// Whether the player has so much. If not, a box says so and, for rubies and den, offers the shop; without `usePopStore`
// there is none. `onConfirm` comes after the shop has opened.
bool CheckBuyPrice(StoreProductPriceType priceType, int64_t buyPrice, bool usePopStore = true,
                   Action<void()> onConfirm = {}, Action<void()> onCancel = {});
bool CheckBuyPrice(MonetaryType monetaryType, int64_t buyPrice, bool usePopStore = true, Action<void()> onConfirm = {},
                   Action<void()> onCancel = {});
// Whether the player has it already, and one more would bring him nothing.
bool IsOwnedForGood(ObtainType obtainType, int64_t obtainIndex);
// The other way round; if he has it for good, a box says so.
bool CheckUseful(ObtainType obtainType, int64_t obtainIndex);
int64_t GetPriceValue_Own(StoreProductPriceType priceType); // 0 for what isn't owned, such as adverts

std::string GetLanguage_LimitBuyCount(SharedDefine_Store::StoreProductLimitType limitType, int value);
Shared<Sprite> GetSprite_StoreProductPriceType(StoreProductPriceType priceType); // its icon; none for adverts
// Whether a product with such a price can be had here. With `useMsg` the player learns that there are no adverts.
bool IsView_AdProduct(StoreProductPriceType priceType, bool useMsg);

// Whether a daily package has something for the player now: any of them, or this one.
bool CheckDailyNotice();
bool CheckDailyNotice(int tableIndex);

// Pictures; none when they are missing
Shared<Sprite> GetSprite_Ruby(const StoreRubyCSVData& row);
Shared<Sprite> GetSprite_Gold(const StoreGoldCSVData& row);
Shared<Sprite> GetSprite_Gift(const StoreGiftCSVData& row);
Shared<Sprite> GetSprite_Recommend(const StorePackageEventCSVData& row); // the large one
Shared<Sprite> GetSprite_Event(const StorePackageEventCSVData& row);
Shared<Sprite> GetSprite_Daily(const StorePackageDailyCSVData& row); // in the player's language
Shared<Sprite> GetSprite_Relay(const StorePackageRelayDataCSVData& row);
Shared<Sprite> GetSprite_RelayPop(const StorePackageRelayDataCSVData& row); // in its popup

// What the banners of the recommended tab show. It is loaded when the packages are there.
void LoadData();
const StoreRecommendBannerImageInfo* GetNoticeImageInfo(int64_t bannerIndex); // may be none

} // namespace StoreProductUtility
