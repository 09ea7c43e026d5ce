/*
 * Answers what the shop screens ask before and around a purchase: which table rows belong to a
 * product, what it costs, whether the player can pay, whether he has it already, and which picture
 * to show. Rows come from the tables in CSVDataManager, the player's side from his inventories and
 * StoreProductNetData. It sends no purchase itself: the checks return whether to go on, and some
 * of them also show a message. The daily notices join both sides, measuring the progress the
 * servers told against the reward rows of the package.
 */
#include "client/shop/StoreProductUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/language/TranslationAsset.h"
#include "client/app/phone/ADUtility.h"
#include "client/data/CSVDataManager.h"
#include "client/items/HadOnce.h"
#include "client/items/InventoryUtility.h"
#include "client/items/MonetaryUtility.h"
#include "client/items/UserInventory.h"
#include "client/net/NetDataManager.h"
#include "client/shop/PopStore.h"
#include "client/shop/StoreProductNetData.h"
#include "client/storage/packages/KvUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "protocol/SalePrice.h"

using namespace Messages;
using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;
using SharedDefine_Store::StoreProductLimitType;
using SharedDefine_Store::StoreProductType;

// Rows

template <class Row> static TableRow<Row> FindRow(const CSVList<Row>& table, int index) {
    // The result can be without a row when the index is unknown, so test it before use, as
    // HasReward does.
    return table.First([=](const Row& row) { return row.Index == index; });
}
// Works for the reward tables of event, relay and daily packages alike, as their rows share the
// name of the group column. The id is that of the group, not the Index of the package.
template <class Row> static std::vector<TableRow<Row>> GroupOf(const CSVList<Row>& rewards, int groupId) {
    return rewards.Where([=](const Row& row) { return row.StoreProduct_PackageRewardGroupId == groupId; });
}

TableRow<StoreItemCSVData> StoreProductUtility::GetStoreItemTableData(int index) {
    return FindRow(CSVDataManager::STORE_ITEM, index);
}
TableRow<StoreItemPeriodCSVData> StoreProductUtility::GetStorePeriodItemTableData(int index) {
    return FindRow(CSVDataManager::STORE_PERIOD_ITEM, index);
}
TableRow<StoreStarCoinCSVData> StoreProductUtility::GetStoreStarCoinItemTableData(int index) {
    return FindRow(CSVDataManager::STORE_STARCOIN, index);
}
TableRow<StoreGiftCSVData> StoreProductUtility::GetStoreGiftTableData(int index) {
    return FindRow(CSVDataManager::STORE_GIFT, index);
}
TableRow<StorePackageEventCSVData> StoreProductUtility::GetStorePackageEventTableData(int index) {
    return FindRow(CSVDataManager::STORE_PACKAGE_EVENT, index);
}
TableRow<StorePackageDailyCSVData> StoreProductUtility::GetStorePackageDailyTableData(int index) {
    return FindRow(CSVDataManager::STORE_PACKAGE_DAILY, index);
}
TableRow<StorePackageRelayCSVData> StoreProductUtility::GetStorePackageRelayTableData(int index) {
    return FindRow(CSVDataManager::STORE_PACKAGE_RELAY, index);
}

std::vector<TableRow<StoreItemCSVData>> StoreProductUtility::GetStoreItemTableDataList(ObtainType obtainType,
                                                                                       int64_t obtainIndex) {
    // The same thing can be sold by several rows, for instance with other prices or amounts, so
    // this gives a list. Rows hidden from this player are left out, which makes it empty until the
    // servers have told the conditions.
    return CSVDataManager::STORE_ITEM.Where([=](const StoreItemCSVData& row) {
        return row.ObtainType == obtainType && row.ObtainId == obtainIndex &&
               NetDataManager::StoreProductNetData().IsView(StoreProductType::Item, row.Index);
    });
}

std::vector<TableRow<StorePackageEventRewardCSVData>>
StoreProductUtility::GetStorePackageEventRewardGroup(int packageRewardGroupId) {
    return GroupOf(CSVDataManager::STORE_PACKAGE_EVENT_REWARD, packageRewardGroupId);
}
std::vector<TableRow<StorePackageRelayRewardCSVData>>
StoreProductUtility::GetStorePackageRelayRewardGroup(int packageRewardGroupId) {
    return GroupOf(CSVDataManager::STORE_PACKAGE_RELAY_REWARD, packageRewardGroupId);
}
std::vector<TableRow<StorePackageDailyRewardCSVData>>
StoreProductUtility::GetStorePackageDailyRewardGroup(int packageRewardGroupId) {
    auto days = GroupOf(CSVDataManager::STORE_PACKAGE_DAILY_REWARD, packageRewardGroupId);
    // Order 0 marks the initial reward, which isn't one of the days and is fetched with
    // GetDailyInitialReward. With orders 0, 1, 2 and 3 in the group, three rows remain.
    std::erase_if(days, [](const auto& reward) { return reward->ObtainOrder == 0; });
    return days;
}
TableRow<StorePackageDailyRewardCSVData> StoreProductUtility::GetDailyInitialReward(int packageRewardGroupId) {
    return CSVDataManager::STORE_PACKAGE_DAILY_REWARD.First([=](const StorePackageDailyRewardCSVData& reward) {
        return reward.StoreProduct_PackageRewardGroupId == packageRewardGroupId && reward.ObtainOrder == 0;
    });
}

std::vector<TableRow<StorePackageRelayDataCSVData>>
StoreProductUtility::GetStorePackageRelayDataTable(int relayPackageIndex) {
    return CSVDataManager::STORE_PACKAGE_RELAY_DATA.Where(
        [=](const StorePackageRelayDataCSVData& step) { return step.RelayPackageIndex == relayPackageIndex; });
}
TableRow<StorePackageRelayDataCSVData> StoreProductUtility::GetStorePackageRelayDataTable(int relayPackageIndex,
                                                                                          int currStep) {
    // The step must match RelayPackageOrder exactly. StoreProductNetData::GetRelayStep gives 0 for
    // a package of which nothing is known, so a row is found for that only if the table has an
    // order 0.
    return CSVDataManager::STORE_PACKAGE_RELAY_DATA.First([=](const StorePackageRelayDataCSVData& step) {
        return step.RelayPackageIndex == relayPackageIndex && step.RelayPackageOrder == currStep;
    });
}

// Prices

int64_t StoreProductUtility::GetSalePrice(int64_t basePriceValue, int salePer, int buyCount) {
    // A count below 1 is priced as one piece. The discount is taken once from the whole sum and
    // not from each piece: 3 pieces at 100 go in as 300. The product is worked out in 64 bits, as
    // the base price has them.
    return WithoutDiscount(basePriceValue * std::max(1, buyCount), salePer);
}

// Longer periods cost a multiple of the base price: 50 becomes 100 for Day3 and 150 for Day7. Any
// other period costs the base price itself.
int64_t StoreProductUtility::GetPeriodPrice(int64_t basePriceValue, ItemPeriodType itemPeriodType) {
    switch (itemPeriodType) {
    case ItemPeriodType::Day3: return basePriceValue * 2;
    case ItemPeriodType::Day7: return basePriceValue * 3;
    default: return basePriceValue;
    }
}

// The multiple comes before the discount, so a base price of 50 for Day7 at 10 percent is the
// discount on 150.
int64_t StoreProductUtility::GetPeriodSalePrice(int64_t basePriceValue, ItemPeriodType itemPeriodType, int salePer) {
    return WithoutDiscount(GetPeriodPrice(basePriceValue, itemPeriodType), salePer);
}

// Paying

static int64_t OwnCount(ObtainTableUtility::ItemRow row) {
    // An unknown row or a missing inventory counts as owning nothing, so the price checks refuse
    // instead of failing.
    if (!row) return 0;
    ItemInventoryInfo* inventory = InventoryUtility::GetInventory(row->ObtainType, row->Index);
    return inventory ? inventory->GetItemTotalQty(row) : 0;
}

// Price types that aren't held in a bag, such as Ad, give 0. CheckBuyPrice then accepts only a
// price of 0 or less for them.
int64_t StoreProductUtility::GetPriceValue_Own(StoreProductPriceType priceType) {
    switch (priceType) {
    case StoreProductPriceType::Ruby: return OwnCount(MonetaryUtility::GetTableData(MonetaryType::Ruby));
    case StoreProductPriceType::Gold: return OwnCount(MonetaryUtility::GetTableData(MonetaryType::Den));
    case StoreProductPriceType::StarCoin: return OwnCount(MonetaryUtility::GetTableData(MonetaryPointType::StarCoin));
    case StoreProductPriceType::FamTicket_1:
        return OwnCount(ObtainTableUtility::GetObtainItemTableData(ItemGlobalFuncType::Item_Fam_Ticket_1));
    default: return 0;
    }
}

// True means that the player can pay now, and then neither callback is called. The callbacks are
// used only for rubies and den, where a store can be opened; star coins and tickets get a plain
// message. With usePopStore off the test is silent.
bool StoreProductUtility::CheckBuyPrice(StoreProductPriceType priceType, int64_t buyPrice, bool usePopStore,
                                        Action<void()> onConfirm, Action<void()> onCancel) {
    if (priceType == StoreProductPriceType::Ruby || priceType == StoreProductPriceType::Gold)
        return CheckBuyPrice(priceType == StoreProductPriceType::Ruby ? MonetaryType::Ruby : MonetaryType::Den,
                             buyPrice, usePopStore, std::move(onConfirm), std::move(onCancel));
    // Having exactly the price is enough.
    if (GetPriceValue_Own(priceType) >= buyPrice) return true;
    if (!usePopStore) return false;
    if (priceType == StoreProductPriceType::StarCoin)
        MessageBoxUtility::MessageBoxConfirm(GetDescription("error_msg_need_starcoin"));
    if (priceType == StoreProductPriceType::FamTicket_1)
        MessageBoxUtility::MessageBoxConfirm(GetDescription("error_msg_need_famticket_1"));
    return false;
}

// Tests the purse and, if asked to, offers the way to the store that sells what is short.
// Everything but Ruby is treated as den in the message and in the choice of the tab.
bool StoreProductUtility::CheckBuyPrice(MonetaryType monetaryType, int64_t buyPrice, bool usePopStore,
                                        Action<void()> onConfirm, Action<void()> onCancel) {
    if (OwnCount(MonetaryUtility::GetTableData(monetaryType)) >= buyPrice) return true;
    if (!usePopStore) return false;
    const bool isRuby = monetaryType == MonetaryType::Ruby;
    // Holds its own copies, because the player answers the message after this method may have
    // returned.
    auto openStore = [isRuby, onConfirm = std::move(onConfirm)] {
        PopStore::CreatePopupAndOpenStore(PopStore::StoreCategory::Goods,
                                          isRuby ? GoodsStore_TabGroup::Ruby : GoodsStore_TabGroup::Gold);
        // Called once the store has been opened, not after something was bought there. The caller
        // can't take it as a sign that the price can be paid now.
        onConfirm();
    };
    // The same onCancel is passed for both of the last callbacks, so the caller needs to handle
    // only one way of declining.
    MessageBoxUtility::MessageBoxConfirmCancel(isRuby ? GetDescription("error_msg_need_ruby")
                                                      : GetDescription("error_msg_need_den"),
                                               Action<void()>::WithoutOwner(std::move(openStore)), onCancel, onCancel);
    // False also when the player goes to the store: the purchase isn't taken up again from here,
    // and the price has to be checked anew.
    return false;
}

bool StoreProductUtility::IsOwnedForGood(ObtainType obtainType, int64_t obtainIndex) {
    const ObtainTableUtility::ItemRow item = ObtainTableUtility::GetObtainItemTableData(obtainType, obtainIndex);
    // The row is tested first, since IsHadOnce needs one. A thing for which IsHadOnce is false
    // never counts here, however many the bag holds, so it can be bought again.
    return item && IsHadOnce(*item) && InventoryUtility::MyInventory().HasForGood(obtainType, obtainIndex);
}

// True means that buying makes sense, which includes things without a row. It shows a message when
// it refuses, so ask it when the player tries to buy; IsOwnedForGood is the silent test for
// drawing a screen.
bool StoreProductUtility::CheckUseful(ObtainType obtainType, int64_t obtainIndex) {
    if (!IsOwnedForGood(obtainType, obtainIndex)) return true;
    MessageBoxUtility::MessageBoxConfirm(GetDescription("shopping_pop_fail_msg_02"));
    return false;
}

std::string StoreProductUtility::GetLanguage_LimitBuyCount(StoreProductLimitType limitType, int value) {
    switch (limitType) {
    case StoreProductLimitType::Day: return GetDescriptionFormat("shop_item_buy_limit_day", value);
    case StoreProductLimitType::Week: return GetDescriptionFormat("shop_item_buy_limit_week", value);
    case StoreProductLimitType::Month: return GetDescriptionFormat("shop_item_buy_limit_month", value);
    case StoreProductLimitType::Count: return GetDescriptionFormat("shop_item_buy_limit_count", value);
    // Without a known kind of limit only the number is shown, with separators and no decimals, as
    // in 1,200.
    default: return Format("{0:n0}", value);
    }
}

Shared<Sprite> StoreProductUtility::GetSprite_StoreProductPriceType(StoreProductPriceType priceType) {
    switch (priceType) {
    case StoreProductPriceType::Ruby: return MonetaryUtility::GetSprite_ObtainItemThumb(MonetaryType::Ruby);
    case StoreProductPriceType::Gold: return MonetaryUtility::GetSprite_ObtainItemThumb(MonetaryType::Den);
    case StoreProductPriceType::StarCoin:
        return MonetaryUtility::GetSprite_ObtainItemThumb(MonetaryPointType::StarCoin);
    case StoreProductPriceType::FamTicket_1:
        return ObtainTableUtility::GetSprite_ObtainItemThumb(
            ObtainTableUtility::GetObtainItemTableData(ItemGlobalFuncType::Item_Fam_Ticket_1));
    // Other price types, Ad among them, have no picture here, so the caller must be ready for
    // null.
    default: return nullptr;
    }
}

bool StoreProductUtility::IsView_AdProduct(StoreProductPriceType priceType, bool useMsg) {
    // The platform is asked only for products paid with adverts. Others are shown everywhere, and
    // for them useMsg has no effect.
    return priceType != StoreProductPriceType::Ad || !ADUtility::IsInvalidPlatform(useMsg);
}

// Daily packages

static bool HasReward(const StoreDailyPackageInfo& package) {
    // Tells whether there is something to fetch from this package now. A package whose row is no
    // longer in the table has nothing.
    auto row = StoreProductUtility::GetStorePackageDailyTableData(package.TableIndex);
    if (!row) return false;
    auto days = StoreProductUtility::GetStorePackageDailyRewardGroup(row->StoreProduct_PackageRewardGroupId);
    // The group must be tested for being empty before its last row is read. That last row is taken
    // as the end of the package, so the table has to list the days in rising order. With a last
    // order of 7, a package at Days 7 is finished and one at 6 goes on.
    if (days.empty() || package.Days >= days.back()->ObtainOrder) return false;
    // The initial reward is due without waiting; the others only once their time lies before the
    // servers' time. Neither counts when the package is finished, as that was tested above.
    return package.IsInitialReward || DateTime(package.NextRewardTime) < NetDataManager::ServerTime();
}

bool StoreProductUtility::CheckDailyNotice() {
    // One package with something to fetch is enough; with no packages there is no notice.
    return std::ranges::any_of(NetDataManager::StoreProductNetData().DailyPackageInfoList, HasReward);
}
bool StoreProductUtility::CheckDailyNotice(int tableIndex) {
    const auto* package = NetDataManager::StoreProductNetData().GetDailyPackageInfo(tableIndex);
    // A package that the player doesn't have gives no notice.
    return package && HasReward(*package);
}

// Pictures

static std::string FolderOf(std::string_view kind, const auto& row) {
    // The kind Event and the folder Spring give Thumbnail/Store/Event/Spring. Any row type will do
    // that has a FileFolder.
    return "Thumbnail/Store/" + std::string(kind) + "/" + row.FileFolder;
}
static Shared<Sprite> LoadPicture(std::string_view kind, const auto& row, const std::string& picture) {
    // IsDefaultResource is passed on from the row, so the table decides for each picture how it is
    // loaded.
    return KvUtility::Load<Sprite>(FolderOf(kind, row), picture, row.IsDefaultResource, ".png");
}
// The small ones of a folder lie together in an atlas.
static Shared<Sprite> LoadFromAtlas(const std::string& kind, const auto& row, const std::string& picture) {
    // The atlas is named after kind and folder: for Event, Spring and the picture box this asks
    // for Store_Event_Spring/box within the folder of the row. A renamed folder therefore needs a
    // renamed atlas as well.
    return LoadPicture(kind, row, "Store_" + kind + "_" + row.FileFolder + "/" + picture);
}

Shared<Sprite> StoreProductUtility::GetSprite_Ruby(const StoreRubyCSVData& row) {
    return LoadPicture("Ruby", row, row.Thumb);
}
Shared<Sprite> StoreProductUtility::GetSprite_Gold(const StoreGoldCSVData& row) {
    return LoadPicture("Gold", row, row.Thumb);
}
Shared<Sprite> StoreProductUtility::GetSprite_Gift(const StoreGiftCSVData& row) {
    return LoadPicture("Gift", row, row.Thumb);
}
// Uses the same folder as GetSprite_Event, but the banner is a picture of its own and not part of
// the atlas.
Shared<Sprite> StoreProductUtility::GetSprite_Recommend(const StorePackageEventCSVData& row) {
    return LoadPicture("Event", row, row.RecommendThumb);
}
Shared<Sprite> StoreProductUtility::GetSprite_Event(const StorePackageEventCSVData& row) {
    return LoadFromAtlas("Event", row, row.Thumb);
}
Shared<Sprite> StoreProductUtility::GetSprite_Relay(const StorePackageRelayDataCSVData& row) {
    return LoadFromAtlas("Relay", row, row.ItemTitleThumbnail);
}
// Reads another column than GetSprite_Relay and loads the picture singly, so the two names aren't
// interchangeable.
Shared<Sprite> StoreProductUtility::GetSprite_RelayPop(const StorePackageRelayDataCSVData& row) {
    return LoadPicture("Relay", row, row.ItemThumbnail);
}
Shared<Sprite> StoreProductUtility::GetSprite_Daily(const StorePackageDailyCSVData& row) {
    // Daily pictures are assets that hold a sprite for translation and not plain png files, hence
    // the other type and ending. The sprite is taken out of the asset, and when that can't be
    // loaded the result is null.
    auto picture =
        KvUtility::Load<TranslationSpriteAsset>(FolderOf("Daily", row), row.Thumb, row.IsDefaultResource, ".asset");
    return picture ? picture->GetSprite() : nullptr;
}
