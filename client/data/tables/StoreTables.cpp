/*
 * Ties the fields of the store rows to their columns and holds the methods that need texts, the
 * server's time or the gender check. Key names a column that is spelled differently from its
 * field. StoreItemSale and StorePackageAudience are described once, and the rows that inherit them
 * list only their own columns. Rows keep language keys instead of texts, so the name methods look
 * the text up at each call. SalePer in the header relies on IsOnSale, so a sale that is over
 * counts as 0 without any change to the row.
 */
#include "client/data/tables/StoreTables.h"

#include "client/app/language/LanguageUtility.h"
#include "client/net/NetDataManager.h"
#include "client/storage/packages/KvUtility.h"

DESCRIBE_ENUM(StarCoinStoreTabType, Condition, TrainingMaterial)

DESCRIBE(StoreRubyCSVData, Index, PriceType, Price, AdCoolTime_Min, ObtainId, Qty,
         (_itemNameLanguageKey, Key("languageKeyName")), IsDefaultResource, FileFolder, (Thumb, Key("ItemThumbnail")),
         (Vip_Des_LanguageKey, Key("VIPPointDes")))
DESCRIBE(StoreGoldCSVData, Index, PriceType, Price, AdCoolTime_Min, ObtainId, Qty,
         (_itemNameLanguageKey, Key("languageKeyName")), IsDefaultResource, FileFolder, (Thumb, Key("ItemThumbnail")))
DESCRIBE(StoreGiftCSVData, Index, PriceType, Price, (_itemNameLanguageKey, Key("languageKeyName")), IsDefaultResource,
         FileFolder, (Thumb, Key("ItemThumbnail")))
DESCRIBE(StoreItemSale, (_isOnSale, Key("OnSale")), (_salePer, Key("SaleValue")), (SaleFromDt, Key("Sale_Fr")),
         (SaleToDt, Key("Sale_To")))
DESCRIBE(StoreItemCSVData, Index, ObtainType, ObtainId, LimitType, LimitMaxCount, PriceType, Price, AdCoolTime_Min)
DESCRIBE(StoreItemPeriodCSVData, Index, ObtainType, ObtainId, PriceType, Price)
DESCRIBE(StoreStarCoinCSVData, Index, TabGroup, ObtainType, ObtainId, LimitType, LimitMaxCount, PriceType, Price, View)
DESCRIBE(StorePackageAudience, Gender, StarGrade_Min, StarGrade_Max, Level_Min, Level_Max, (Vip_Min, Key("VIP_Min")),
         (Vip_Max, Key("VIP_Max")))
DESCRIBE(StorePackageDailyCSVData, Index, PriceType, Price, AdCoolTime_Min,
         (_itemNameLanguageKey, Key("languageKeyName")), IsDefaultResource, FileFolder, (Thumb, Key("ItemThumbnail")),
         StoreProduct_PackageRewardGroupId)
DESCRIBE(StorePackageEventCSVData, Index, (RecommendToDt, Key("recommend_to_dt")), (IsRegular, Key("Regular")),
         (LimitTotalCount, Key("Total_Qty")), (LimitCount, Key("LimitMaxCount")), PriceType, Price, AdCoolTime_Min,
         (StoreEventPackageCategory, Key("Category")), (_itemNameLanguageKey, Key("languageKeyName")),
         (RecommendThumb, Key("recommend_ItemThumbnail")), IsDefaultResource, FileFolder, (Thumb, Key("ItemThumbnail")),
         StoreProduct_PackageRewardGroupId)
DESCRIBE(StorePackageRelayCSVData, Index, (IsRegular, Key("Regular")))
DESCRIBE(StorePackageRelayDataCSVData, Index, RelayPackageIndex, RelayPackageOrder, PriceType, Price, AdCoolTime_Min,
         (_itemNameLanguageKey, Key("languageKeyName")), StoreProduct_PackageRewardGroupId, ItemTitleThumbnail,
         ItemThumbnail, IsDefaultResource, FileFolder)
DESCRIBE(StorePackageRewardCSVData, Index, StoreProduct_PackageRewardGroupId, ObtainType, ObtainId, Qty, Period_Min)
DESCRIBE(StorePackageDailyRewardCSVData, ObtainOrder)

std::string StoreRubyCSVData::ItemName() const { return LanguageUtility::GetDescription(_itemNameLanguageKey); }
std::string StoreRubyCSVData::VipPointDes() const { return LanguageUtility::GetDescription(Vip_Des_LanguageKey); }
std::string StoreGoldCSVData::ItemName() const { return LanguageUtility::GetDescription(_itemNameLanguageKey); }
std::string StoreGiftCSVData::ItemName() const { return LanguageUtility::GetDescription(_itemNameLanguageKey); }
std::string StorePackageDailyCSVData::ItemName() const { return LanguageUtility::GetDescription(_itemNameLanguageKey); }
std::string StorePackageEventCSVData::ItemName() const { return LanguageUtility::GetDescription(_itemNameLanguageKey); }
std::string StorePackageRelayDataCSVData::ItemName() const {
    return LanguageUtility::GetDescription(_itemNameLanguageKey);
}

bool StoreItemSale::IsOnSale() const {
    // The switch and the percentage come before the dates: a row that is switched on with a
    // percentage of 0 is not on sale, whatever its span.
    if (!_isOnSale || _salePer <= 0) return false;
    // Read once, so that both ends of the span are compared with the same moment.
    DateTime now = NetDataManager::ServerTime();
    // With a span from 10:00:00 to 12:00:00 and a percentage of 20, SalePer gives 20 at 12:00:00
    // and 0 a second later. If the end lies before the start, no moment fits and the item is never
    // on sale.
    return SaleFromDt <= now && now <= SaleToDt;
}

bool StorePackageAudience::IsValidGender(GenderType avatarGender) const {
    // None is turned away before KvUtility is asked, so an avatar without a gender gets no
    // package, not even one whose row would admit both genders.
    return avatarGender != GenderType::None && KvUtility::IsValidGender(Gender, avatarGender);
}
