/*
 * Lists the fields of the purchase records by name and ties each request to a message number, the
 * service that takes it and, for web calls, a path. The descriptions come first; the table after
 * them takes the StaticType of each request, which is how a record and its number are brought
 * together. Answers have a description but no row of their own. A new message therefore needs its
 * struct in the header, a description here and, if it is a request, a row in the table. Nothing
 * calls into this code by name: it works through the objects it defines.
 */
#include "protocol/Purchase.h"

#include "protocol/PacketHeaderTable.h"

namespace Messages {

// The names stand in the order of the enum in the header, where None is 0, Day1 is 1, Day3 is 2,
// Day7 is 3 and Infinity is 4, so an insertion has to be made in both places. It is the one enum
// declared there that a record has as a field; the result enums are in no record and have no line.
// The records below follow the same pattern: a member that is renamed in the header must be
// renamed in its list too, and the ChangeType constants are left out because they belong to the
// type, not to the data.
DESCRIBE_ENUM(ItemPeriodType, None, Day1, Day3, Day7, Infinity)
DESCRIBE(StoreConditionInfo, StoreProductType, TableIndex, IsView, StartTime, EndTime)
DESCRIBE(StoreAdInfo, StoreProductType, TableIndex, AvailableAdTicks)
DESCRIBE(StoreLimitInfo, StoreProductType, TableIndex, RemainCount, ServerRemainCount)
DESCRIBE(StoreRubyInfo, TableIndex, IsAvailableBonus)
DESCRIBE(StoreGoldInfo, TableIndex, IsAvailableBonus)
DESCRIBE(StoreDailyPackageInfo, TableIndex, IsInitialReward, Days, LastRewardTime, NextRewardTime)
DESCRIBE(StoreRelayPackageInfo, RelayPackageId, RelayOrder)
DESCRIBE(StorePackageRecommendBannerInfo, Index, FrDt, ToDt, Gender, StarGradeMin, StarGradeMax, LevelMin, LevelMax,
         VipMin, VipMax, TitleKey, DescriptionKey, ImageType, StoreProductType, TableIndex)
DESCRIBE(EnterProductStoreReq)
DESCRIBE(EnterProductStoreRes, StoreConditionInfos, StoreAdInfos, StoreLimitInfos, StoreRubyInfos, StoreGoldInfos,
         StoreDailyPackageInfos, StoreRelayPackageInfos, PackageRecommendBanners, UserContactInfo)
DESCRIBE(StoreFamLimitInfo, FamStoreType, TableIndex, RemainCount, FamRemainCount)
DESCRIBE(StoreFamSeasonInfo, StoreLimitInfos, RelayList, CurrentRelayIndex, StartDateTicks, EndDateTicks)
DESCRIBE(StoreFamNormalInfo, StoreLimitInfos, StoreTargetFamLevel, EndTimeTicks)
DESCRIBE(FamStoreEnterReq, FamStoreType)
DESCRIBE(FamStoreEnterRes, FamStoreType, IsOpenSeasonStore, StoreFamSeasonInfo, StoreFamNormalInfo)
DESCRIBE(GetStoreLimitInfoReq, StoreProductType)
DESCRIBE(GetStoreLimitInfoRes, StoreLimitInfos)
DESCRIBE(StorePurchaseResult, Type, Data)
DESCRIBE(PurchaseShopProductReq, StoreProductType, TableIndex, Count, GiftTargetUsers)
DESCRIBE(PurchaseShopProductRes, StoreProductType, TableIndex, StorePurchaseResult, StoreAdInfo, StoreLimitInfo,
         WalletInfo, ObtainList)
DESCRIBE(PurchaseShopServerLimitProductReq, StoreProductType, TableIndex, Count, GiftTargetUsers)
DESCRIBE(PurchaseShopServerLimitProductRes, StoreProductType, TableIndex, StorePurchaseResult, StoreAdInfo,
         StoreLimitInfo, WalletInfo, ObtainList)
DESCRIBE(PreparePurchaseAdShopProductReq, StoreProductType, TableIndex)
DESCRIBE(PreparePurchaseAdShopProductRes)
DESCRIBE(PreparePurchaseAdShopServerLimitProductReq, StoreProductType, TableIndex)
DESCRIBE(PreparePurchaseAdShopServerLimitProductRes)
DESCRIBE(PurchaseAdShopProductReq, StoreProductType, TableIndex)
DESCRIBE(PurchaseAdShopProductRes, StoreProductType, TableIndex, StorePurchaseResult, StoreAdInfo, StoreLimitInfo,
         WalletInfo, ObtainList)
DESCRIBE(PurchaseAdShopServerLimitProductReq, StoreProductType, TableIndex)
DESCRIBE(PurchaseAdShopServerLimitProductRes, StoreProductType, TableIndex, StorePurchaseResult, StoreAdInfo,
         StoreLimitInfo, WalletInfo, ObtainList)
DESCRIBE(ReceiveDailyPackageRewardReq, TableIndex, IsInitialReward)
DESCRIBE(ReceiveDailyPackageRewardRes, StoreDailyPackageInfo, WalletInfo, ObtainList)
DESCRIBE(PurchaseShopPeriodProductReq, StoreProductType, TableIndex, Period, GiftTargetUsers)
DESCRIBE(PurchaseShopPeriodProductRes, StoreProductType, TableIndex, StorePurchaseResult, WalletInfo, ObtainList)
DESCRIBE(PurchaseStarCoinShopReq, StoreProductType, TableIndex, Count)
DESCRIBE(PurchaseStarCoinShopRes, StoreProductType, TableIndex, StoreLimitInfo, StorePurchaseResult, PointInfo,
         ObtainList)
DESCRIBE(PurchaseSeasonPassTicketReq, SeasonPassIndex, TableIndex)
DESCRIBE(PurchaseSeasonPassTicketRes, WalletInfo, ObtainList, AddedSeasonPoint)
DESCRIBE(PurchaseFamStoreProductReq, FamStoreType, TableIndex, Count)
DESCRIBE(PurchaseFamStoreProductRes, FamStoreType, TableIndex, LimitInfo, RefreshInventoryInfo, ObtainList)
DESCRIBE(FamSeasonStoreTimeLineData, SeasonID, RelayNumber, NickName, ProductIndex, ItemQty, TimeStampTicks)
DESCRIBE(GetFamSeasonStoreTimeLineReq)
DESCRIBE(GetFamSeasonStoreTimeLineRes, StoreTimeLineDatas)
DESCRIBE(GetFamSeasonStoreNextInfoReq)
DESCRIBE(GetFamSeasonStoreNextInfoRes, StoreFamSeasonInfo)
DESCRIBE(PurchaseEventPremiumAttendanceReq, EventIndex)
DESCRIBE(PurchaseEventPremiumAttendanceRes, RefreshInventoryInfo, Item)
DESCRIBE(StorePurchaseRubyResultData, IsAvailableBonus)
DESCRIBE(StorePurchaseItemResultData)
DESCRIBE(StorePurchaseGiftResultData, RecentUserSimpleInfos)
DESCRIBE(StorePurchasePackageDailyResultData, StoreDailyPackageInfo)
DESCRIBE(StorePurchasePackageEventResultData)
DESCRIBE(StorePurchasePackageRelayResultData, StoreRelayPackageInfo)
DESCRIBE(StorePurchaseEventPayMissionResultData, TableIndex)
DESCRIBE(StorePurchaseGameRoomSkinResultData)
DESCRIBE(StorePurchaseGoldResultData, IsAvailableBonus)
DESCRIBE(StorePurchaseStarCoinResultData)

using enum NetServiceType;
// No code here reads this object, so its effect has to come from being constructed at program
// start. It stays below the descriptions because objects in one source file are initialised from
// top to bottom. The rows that only ask for data go to Api and give a path; those that buy,
// prepare or collect go to FrontEnd and give none. Pairs are made by row, not by name:
// GetNextFamStoreSeasonInfo belongs to GetFamSeasonStoreNextInfoReq. The compiler doesn't check
// the paths, so odd spellings such as the underscore in get-fam_init-data have to be kept exactly.
static const MessageList messages{
    {PURCHASE_MINOR::EnterStore, EnterProductStoreReq::StaticType, Api, "/api/purchase/get-initial-data"},
    {PURCHASE_MINOR::EnterFamStore, FamStoreEnterReq::StaticType, Api, "/api/purchase/get-fam_init-data"},
    {PURCHASE_MINOR::GetStoreLimitInfo, GetStoreLimitInfoReq::StaticType, Api, "/api/purchase/get-store-limit-info"},
    {PURCHASE_MINOR::PurchaseShopProduct, PurchaseShopProductReq::StaticType, FrontEnd},
    {PURCHASE_MINOR::PurchaseShopServerLimitProduct, PurchaseShopServerLimitProductReq::StaticType, FrontEnd},
    {PURCHASE_MINOR::PreparePurchaseAdShopProduct, PreparePurchaseAdShopProductReq::StaticType, FrontEnd},
    {PURCHASE_MINOR::PreparePurchaseAdShopServerLimitProduct, PreparePurchaseAdShopServerLimitProductReq::StaticType,
     FrontEnd},
    {PURCHASE_MINOR::PurchaseAdShopProduct, PurchaseAdShopProductReq::StaticType, FrontEnd},
    {PURCHASE_MINOR::PurchaseAdShopServerLimitProduct, PurchaseAdShopServerLimitProductReq::StaticType, FrontEnd},
    {PURCHASE_MINOR::ReceiveDailyPackageReward, ReceiveDailyPackageRewardReq::StaticType, FrontEnd},
    {PURCHASE_MINOR::PurchaseShopPeriodProduct, PurchaseShopPeriodProductReq::StaticType, FrontEnd},
    {PURCHASE_MINOR::PurchaseStarCoinShopProduct, PurchaseStarCoinShopReq::StaticType, FrontEnd},
    {PURCHASE_MINOR::PurchaseSeasonPassTicket, PurchaseSeasonPassTicketReq::StaticType, FrontEnd},
    {PURCHASE_MINOR::PurchaseFamStoreProduct, PurchaseFamStoreProductReq::StaticType, FrontEnd},
    {PURCHASE_MINOR::GetFamSeasonStoreTimeLine, GetFamSeasonStoreTimeLineReq::StaticType, Api,
     "/api/purchase/get-fam-seasonstore-timeline"},
    {PURCHASE_MINOR::GetNextFamStoreSeasonInfo, GetFamSeasonStoreNextInfoReq::StaticType, Api,
     "/api/purchase/get-fam-next-seasonstore-info"},
    {PURCHASE_MINOR::PurchaseEventPremiumAttendance, PurchaseEventPremiumAttendanceReq::StaticType, FrontEnd},
};

} // namespace Messages
