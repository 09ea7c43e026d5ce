/*
 * Declares the data exchanged about the shops: what is on sale, what is left of it, and each kind
 * of purchase with its answer. A request derives from RequestBase and its answer, named with the
 * same stem, from ResponseBase; both are built from small Info records. The answer on entering a
 * store brings whole lists of these, and a purchase answer brings single ones of the same types,
 * which can be matched to the list by product type and TableIndex. What differs by product type
 * travels as JSON in StorePurchaseResult. The result enums are fields of no record; they give
 * names to outcome numbers.
 */
#pragma once

#include "protocol/Message.h"
#include "protocol/Models.h"

namespace Messages {

// When a product is on sale.
struct StoreConditionInfo {
    // Names the struct itself and, in the records that derive from another, the base as a second
    // argument. The fields have to be listed once more in the source file, under the same names.
    RECORD(StoreConditionInfo)
    SharedDefine_Store::StoreProductType StoreProductType{};
    int TableIndex = 0;
    bool IsView = false;
    int64_t StartTime = 0;
    int64_t EndTime = 0;
};

// StoreProductType and TableIndex together tell which product is meant, as in the other records
// that have both. The type is written with its namespace because the field has the same name and
// hides it inside the struct.
struct StoreAdInfo {
    RECORD(StoreAdInfo)
    SharedDefine_Store::StoreProductType StoreProductType{};
    int TableIndex = 0;
    int64_t AvailableAdTicks = 0; // when the next advert can be watched
};

// Two counts are kept side by side because either can run out first: with RemainCount 2 and
// ServerRemainCount 0, the player is within his own limit but nothing is left for anybody. A
// default record has 0 in both, which can't be told from a product that has run out.
struct StoreLimitInfo {
    RECORD(StoreLimitInfo)
    SharedDefine_Store::StoreProductType StoreProductType{};
    int TableIndex = 0;
    int RemainCount = 0;       // for the player
    int ServerRemainCount = 0; // for all players
};

// There is no product type here, unlike in StoreLimitInfo, so TableIndex identifies an entry only
// among the ruby products. The same number in a StoreGoldInfo is another product.
struct StoreRubyInfo {
    RECORD(StoreRubyInfo)
    int TableIndex = 0;
    bool IsAvailableBonus = false; // the first purchase brings more
};

struct StoreGoldInfo {
    RECORD(StoreGoldInfo)
    int TableIndex = 0;
    bool IsAvailableBonus = false; // the first purchase brings more
};

// The initial reward and the daily ones are tracked apart: the flag stands for the first, the two
// times for the others. The same record comes back after a purchase and after each reward taken,
// so a stored copy can be replaced as a whole.
struct StoreDailyPackageInfo {
    RECORD(StoreDailyPackageInfo)
    int TableIndex = 0;
    bool IsInitialReward = false; // it waits to be taken
    int Days = 0;
    int64_t LastRewardTime = 0;
    int64_t NextRewardTime = 0;
};

struct StoreRelayPackageInfo {
    RECORD(StoreRelayPackageInfo)
    int RelayPackageId = 0;
    int RelayOrder = 0; // the last step that was bought
};

// StoreProductType and TableIndex at the end point to the product that the banner leads to; Index
// is the banner's own number and has 64 bits. The Min and Max fields form pairs that start as 0
// and 0, so a default record describes a range from 0 to 0 and not an open one. The texts are
// keys, to be looked up before they are shown.
struct StorePackageRecommendBannerInfo {
    RECORD(StorePackageRecommendBannerInfo)
    int64_t Index = 0;
    int64_t FrDt = 0;
    int64_t ToDt = 0;
    GenderType Gender{};
    int StarGradeMin = 0;
    int StarGradeMax = 0;
    int LevelMin = 0;
    int LevelMax = 0;
    int VipMin = 0;
    int VipMax = 0;
    std::string TitleKey;
    std::string DescriptionKey;
    ::ImageType ImageType{};
    SharedDefine_Store::StoreProductType StoreProductType{};
    int TableIndex = 0;
};

struct EnterProductStoreReq : RequestBase {
    RECORD(EnterProductStoreReq, RequestBase)
};
// One list for each kind of state, all of them empty by default. An empty list therefore says that
// no product has an entry of this kind, not that the answer failed.
struct EnterProductStoreRes : ResponseBase {
    RECORD(EnterProductStoreRes, ResponseBase)
    std::vector<StoreConditionInfo> StoreConditionInfos;
    std::vector<StoreAdInfo> StoreAdInfos;
    std::vector<StoreLimitInfo> StoreLimitInfos;
    std::vector<StoreRubyInfo> StoreRubyInfos;
    std::vector<StoreGoldInfo> StoreGoldInfos;
    std::vector<StoreDailyPackageInfo> StoreDailyPackageInfos;
    std::vector<StoreRelayPackageInfo> StoreRelayPackageInfos;
    std::vector<StorePackageRecommendBannerInfo> PackageRecommendBanners;
    // The qualified type is needed because the field takes the same name: inside the struct, the
    // plain name means the field once it is declared. Other fields below are written with
    // Messages:: for the same reason.
    Messages::UserContactInfo UserContactInfo;
};

// The counterpart of StoreLimitInfo for the fam store. It is keyed by FamStoreType and not by
// StoreProductType, so the two can't stand in for each other even where a TableIndex is equal.
struct StoreFamLimitInfo {
    RECORD(StoreFamLimitInfo)
    SharedDefine_Store::FamStoreType FamStoreType{};
    int TableIndex = 0;
    int RemainCount = 0;    // for the player
    int FamRemainCount = 0; // for the whole fam
};

// StoreLimitInfos holds StoreFamLimitInfo records here, although GetStoreLimitInfoRes has a field
// of the same name with StoreLimitInfo records. CurrentRelayIndex is 0 by default even when
// RelayList is empty, so check the list's size before using it as a position.
struct StoreFamSeasonInfo {
    RECORD(StoreFamSeasonInfo)
    std::vector<StoreFamLimitInfo> StoreLimitInfos;
    std::vector<int> RelayList;
    int CurrentRelayIndex = 0;
    int64_t StartDateTicks = 0;
    int64_t EndDateTicks = 0;
};

struct StoreFamNormalInfo {
    RECORD(StoreFamNormalInfo)
    std::vector<StoreFamLimitInfo> StoreLimitInfos;
    int StoreTargetFamLevel = 0;
    int64_t EndTimeTicks = 0;
};

enum class FamStoreResult : int { Success, NoMember }; // for entering it, and for its purchases so far

struct FamStoreEnterReq : RequestBase {
    RECORD(FamStoreEnterReq, RequestBase)
    SharedDefine_Store::FamStoreType FamStoreType{};
};
// Both store records are plain members, so both exist in each answer, whichever store was asked
// for. FamStoreType tells which was entered; the other record may hold nothing but defaults, with
// empty lists and zero times.
struct FamStoreEnterRes : ResponseBase {
    RECORD(FamStoreEnterRes, ResponseBase)
    SharedDefine_Store::FamStoreType FamStoreType{};
    bool IsOpenSeasonStore = false;
    Messages::StoreFamSeasonInfo StoreFamSeasonInfo;
    Messages::StoreFamNormalInfo StoreFamNormalInfo;
};

struct GetStoreLimitInfoReq : RequestBase {
    RECORD(GetStoreLimitInfoReq, RequestBase)
    SharedDefine_Store::StoreProductType StoreProductType{};
};
// Brings the limits alone, for one product type, where EnterProductStoreRes brings them with
// everything else. It serves to refresh the counts without entering the store again.
struct GetStoreLimitInfoRes : ResponseBase {
    RECORD(GetStoreLimitInfoRes, ResponseBase)
    std::vector<StoreLimitInfo> StoreLimitInfos;
};

// Data is the JSON of the …ResultData record that has this ChangeType.
struct StorePurchaseResult {
    RECORD(StorePurchaseResult)
    SharedDefine_Store::StoreProductType Type{};
    // This is a string inside the message, so it is parsed in a second step, after Type has been
    // read. With Type Ruby, for example, the text is read as StorePurchaseRubyResultData, which
    // gives IsAvailableBonus.
    std::string Data;
};

// What keeps a player from buying a product. The texts "shop_server_error_01" to "…_13" say it to him.
enum class PurchaseResult : int {
    // The numbers run on from 0, so NoSuchProduct is 1 and BlockedReceiver is 13, which matches
    // the endings of the texts. A new value in the middle would shift all later ones onto the
    // wrong text.
    Success,
    NoSuchProduct,
    WrongPriceType,
    NotForSale,
    NotForSaleNow,
    WrongStarGrade,
    WrongLevel, // or VIP grade
    WrongGender,
    LimitReached, // the player's own
    SoldOut,      // for everybody
    TooLittleMoney,
    WrongCount,
    NoSuchReceiver,
    BlockedReceiver
};

struct PurchaseShopProductReq : RequestBase {
    RECORD(PurchaseShopProductReq, RequestBase)
    SharedDefine_Store::StoreProductType StoreProductType{};
    int TableIndex = 0;
    int Count = 0;
    // Holds users' numbers, so one request can name several receivers. The list is empty by
    // default and then names nobody to give to.
    std::vector<int64_t> GiftTargetUsers;
};
// Repeats the product of the request, so the answer can be placed without remembering what was
// asked. The ad and limit records show the state after the purchase, WalletInfo the money and
// ObtainList what was received.
struct PurchaseShopProductRes : ResponseBase {
    RECORD(PurchaseShopProductRes, ResponseBase)
    SharedDefine_Store::StoreProductType StoreProductType{};
    int TableIndex = 0;
    Messages::StorePurchaseResult StorePurchaseResult;
    Messages::StoreAdInfo StoreAdInfo;
    Messages::StoreLimitInfo StoreLimitInfo;
    std::vector<MonetaryInfo> WalletInfo;
    std::vector<GiftItemInfo> ObtainList;
};

// Has the same fields as PurchaseShopProductReq but is a type of its own, because each row of the
// message table binds one type to one number. A field added to one of them is usually wanted in
// the other, and in both answers.
struct PurchaseShopServerLimitProductReq : RequestBase {
    RECORD(PurchaseShopServerLimitProductReq, RequestBase)
    SharedDefine_Store::StoreProductType StoreProductType{};
    int TableIndex = 0;
    int Count = 0;
    std::vector<int64_t> GiftTargetUsers;
};
struct PurchaseShopServerLimitProductRes : ResponseBase {
    RECORD(PurchaseShopServerLimitProductRes, ResponseBase)
    SharedDefine_Store::StoreProductType StoreProductType{};
    int TableIndex = 0;
    Messages::StorePurchaseResult StorePurchaseResult;
    Messages::StoreAdInfo StoreAdInfo;
    Messages::StoreLimitInfo StoreLimitInfo;
    std::vector<MonetaryInfo> WalletInfo;
    std::vector<GiftItemInfo> ObtainList;
};

// The first ones are those of PurchaseResult.
enum class PreparePurchaseAdResult : int { Success, NoSuchProduct, SoldOut = 9, AdvertTooEarly };

// After the advert; the purchase itself follows.
struct PreparePurchaseAdShopProductReq : RequestBase {
    RECORD(PreparePurchaseAdShopProductReq, RequestBase)
    SharedDefine_Store::StoreProductType StoreProductType{};
    int TableIndex = 0;
};
// Has no fields beyond those of the base: the product isn't repeated here, so the caller has to
// remember which one it prepared when it sends the purchase.
struct PreparePurchaseAdShopProductRes : ResponseBase {
    RECORD(PreparePurchaseAdShopProductRes, ResponseBase)
};

struct PreparePurchaseAdShopServerLimitProductReq : RequestBase {
    RECORD(PreparePurchaseAdShopServerLimitProductReq, RequestBase)
    SharedDefine_Store::StoreProductType StoreProductType{};
    int TableIndex = 0;
};
struct PreparePurchaseAdShopServerLimitProductRes : ResponseBase {
    RECORD(PreparePurchaseAdShopServerLimitProductRes, ResponseBase)
};

// Has neither a Count nor receivers, unlike PurchaseShopProductReq: an advert pays for one
// purchase by the player himself. Send it after the matching Prepare message, and keep the server
// limit variants paired with each other in the same way.
struct PurchaseAdShopProductReq : RequestBase {
    RECORD(PurchaseAdShopProductReq, RequestBase)
    SharedDefine_Store::StoreProductType StoreProductType{};
    int TableIndex = 0;
};
struct PurchaseAdShopProductRes : ResponseBase {
    RECORD(PurchaseAdShopProductRes, ResponseBase)
    SharedDefine_Store::StoreProductType StoreProductType{};
    int TableIndex = 0;
    Messages::StorePurchaseResult StorePurchaseResult;
    Messages::StoreAdInfo StoreAdInfo;
    Messages::StoreLimitInfo StoreLimitInfo;
    std::vector<MonetaryInfo> WalletInfo;
    std::vector<GiftItemInfo> ObtainList;
};

struct PurchaseAdShopServerLimitProductReq : RequestBase {
    RECORD(PurchaseAdShopServerLimitProductReq, RequestBase)
    SharedDefine_Store::StoreProductType StoreProductType{};
    int TableIndex = 0;
};
struct PurchaseAdShopServerLimitProductRes : ResponseBase {
    RECORD(PurchaseAdShopServerLimitProductRes, ResponseBase)
    SharedDefine_Store::StoreProductType StoreProductType{};
    int TableIndex = 0;
    Messages::StorePurchaseResult StorePurchaseResult;
    Messages::StoreAdInfo StoreAdInfo;
    Messages::StoreLimitInfo StoreLimitInfo;
    std::vector<MonetaryInfo> WalletInfo;
    std::vector<GiftItemInfo> ObtainList;
};

enum class ReceiveDailyPackageRewardResult : int { Success, NoSuchProduct, NotBought, NotYet };

struct ReceiveDailyPackageRewardReq : RequestBase {
    RECORD(ReceiveDailyPackageRewardReq, RequestBase)
    int TableIndex = 0;
    // False by default, so a request that sets nothing but TableIndex asks for the reward of a
    // day.
    bool IsInitialReward = false; // not a day's
};
struct ReceiveDailyPackageRewardRes : ResponseBase {
    RECORD(ReceiveDailyPackageRewardRes, ResponseBase)
    Messages::StoreDailyPackageInfo StoreDailyPackageInfo;
    std::vector<MonetaryInfo> WalletInfo;
    std::vector<GiftItemInfo> ObtainList;
};

// How long something is bought for. The costume mall has other times, with other numbers.
enum class ItemPeriodType : uint8_t { None, Day1, Day3, Day7, Infinity };
// Pairs with the DESCRIBE_ENUM line in the source file. The value is a position, not a number of
// days: Day3 is 2 and Day7 is 3, so it can't be used to work out an end time.
DESCRIBED_ENUM(ItemPeriodType)

struct PurchaseShopPeriodProductReq : RequestBase {
    RECORD(PurchaseShopPeriodProductReq, RequestBase)
    SharedDefine_Store::StoreProductType StoreProductType{};
    int TableIndex = 0;
    // Takes the place of Count in this purchase. Its default is None, so it has to be set to one
    // of the other values before sending.
    ItemPeriodType Period{};
    std::vector<int64_t> GiftTargetUsers;
};
struct PurchaseShopPeriodProductRes : ResponseBase {
    RECORD(PurchaseShopPeriodProductRes, ResponseBase)
    SharedDefine_Store::StoreProductType StoreProductType{};
    int TableIndex = 0;
    Messages::StorePurchaseResult StorePurchaseResult;
    std::vector<MonetaryInfo> WalletInfo;
    std::vector<GiftItemInfo> ObtainList;
};

// Like PurchaseResult, but this shop has no times.
enum class PurchaseStarCoinShopResult : int {
    // Without NotForSaleNow, each value after NotForSale is one lower than in PurchaseResult:
    // SoldOut is 8 here and 9 there. A number must be turned into a text by the enum of its own
    // message.
    Success,
    NoSuchProduct,
    WrongPriceType,
    NotForSale,
    WrongStarGrade,
    WrongLevel,
    WrongGender,
    LimitReached,
    SoldOut,
    TooLittleMoney,
    WrongCount
};

struct PurchaseStarCoinShopReq : RequestBase {
    RECORD(PurchaseStarCoinShopReq, RequestBase)
    SharedDefine_Store::StoreProductType StoreProductType{};
    int TableIndex = 0;
    int Count = 0;
};
// The money comes back as PointInfo, where the other shop answers have a WalletInfo list. Code
// that updates the wallet from an answer needs a separate path for this one.
struct PurchaseStarCoinShopRes : ResponseBase {
    RECORD(PurchaseStarCoinShopRes, ResponseBase)
    SharedDefine_Store::StoreProductType StoreProductType{};
    int TableIndex = 0;
    Messages::StoreLimitInfo StoreLimitInfo;
    Messages::StorePurchaseResult StorePurchaseResult;
    Messages::PointInfo PointInfo;
    std::vector<GiftItemInfo> ObtainList;
};

enum class PurchaseSeasonPassTicketResult : int { Success, NotFound, AlreadyBought, NotForSale, TooLittleMoney };

struct PurchaseSeasonPassTicketReq : RequestBase {
    RECORD(PurchaseSeasonPassTicketReq, RequestBase)
    int SeasonPassIndex = 0;
    int TableIndex = 0;
};
// AddedSeasonPoint is the amount that came on top, not the new total, so it has to be added to
// what is known.
struct PurchaseSeasonPassTicketRes : ResponseBase {
    RECORD(PurchaseSeasonPassTicketRes, ResponseBase)
    std::vector<MonetaryInfo> WalletInfo;
    std::vector<GiftItemInfo> ObtainList;
    int AddedSeasonPoint = 0;
};

// The texts "error_fam_store_response_1" to "…_10" say what it is.
enum class PurchaseFamStoreProductResult : int { Success, FirstError, LastError = 10 };

struct PurchaseFamStoreProductReq : RequestBase {
    RECORD(PurchaseFamStoreProductReq, RequestBase)
    SharedDefine_Store::FamStoreType FamStoreType{};
    int TableIndex = 0;
    int Count = 0;
};
// Has no wallet list: RefreshInventoryInfo brings the changed belongings. LimitInfo carries both
// the player's count and that of the fam, and can replace the entry from FamStoreEnterRes.
struct PurchaseFamStoreProductRes : ResponseBase {
    RECORD(PurchaseFamStoreProductRes, ResponseBase)
    SharedDefine_Store::FamStoreType FamStoreType{};
    int TableIndex = 0;
    StoreFamLimitInfo LimitInfo;
    Messages::RefreshInventoryInfo RefreshInventoryInfo;
    std::vector<GiftItemInfo> ObtainList;
};

// What a member bought.
struct FamSeasonStoreTimeLineData {
    RECORD(FamSeasonStoreTimeLineData)
    int SeasonID = 0;
    int RelayNumber = 0;
    std::string NickName;
    int ProductIndex = 0;
    int ItemQty = 0;
    int64_t TimeStampTicks = 0;
};

struct GetFamSeasonStoreTimeLineReq : RequestBase {
    RECORD(GetFamSeasonStoreTimeLineReq, RequestBase)
};
struct GetFamSeasonStoreTimeLineRes : ResponseBase {
    RECORD(GetFamSeasonStoreTimeLineRes, ResponseBase)
    std::vector<FamSeasonStoreTimeLineData> StoreTimeLineDatas;
};

// The number 2 is left out, so NotSoldOut is 3, IsLast 4 and NoRight 5. Removing the explicit 3
// would renumber the last three.
enum class GetFamSeasonStoreNextInfoResult : int { Success, NoMember, NotSoldOut = 3, IsLast, NoRight };

struct GetFamSeasonStoreNextInfoReq : RequestBase {
    RECORD(GetFamSeasonStoreNextInfoReq, RequestBase)
};
struct GetFamSeasonStoreNextInfoRes : ResponseBase {
    RECORD(GetFamSeasonStoreNextInfoRes, ResponseBase)
    Messages::StoreFamSeasonInfo StoreFamSeasonInfo;
};

struct PurchaseEventPremiumAttendanceReq : RequestBase {
    RECORD(PurchaseEventPremiumAttendanceReq, RequestBase)
    int EventIndex = 0;
};
struct PurchaseEventPremiumAttendanceRes : ResponseBase {
    RECORD(PurchaseEventPremiumAttendanceRes, ResponseBase)
    Messages::RefreshInventoryInfo RefreshInventoryInfo;
    EventPremiumAttendance Item;
};

// What a purchase brings besides its product, by its type

struct StorePurchaseRubyResultData {
    RECORD(StorePurchaseRubyResultData)
    static constexpr auto ChangeType = SharedDefine_Store::StoreProductType::Ruby;
    bool IsAvailableBonus = false;
};

// Has no fields, as Type already says everything; the record exists so that this product type can
// be handled like the others.
struct StorePurchaseItemResultData {
    RECORD(StorePurchaseItemResultData)
    static constexpr auto ChangeType = SharedDefine_Store::StoreProductType::Item;
};

struct StorePurchaseGiftResultData {
    RECORD(StorePurchaseGiftResultData)
    static constexpr auto ChangeType = SharedDefine_Store::StoreProductType::Gift;
    std::vector<UserSimple> RecentUserSimpleInfos;
};

struct StorePurchasePackageDailyResultData {
    RECORD(StorePurchasePackageDailyResultData)
    static constexpr auto ChangeType = SharedDefine_Store::StoreProductType::PackageDaily;
    Messages::StoreDailyPackageInfo StoreDailyPackageInfo;
};

struct StorePurchasePackageEventResultData {
    RECORD(StorePurchasePackageEventResultData)
    static constexpr auto ChangeType = SharedDefine_Store::StoreProductType::PackageEvent;
};

struct StorePurchasePackageRelayResultData {
    RECORD(StorePurchasePackageRelayResultData)
    static constexpr auto ChangeType = SharedDefine_Store::StoreProductType::PackageRelay;
    Messages::StoreRelayPackageInfo StoreRelayPackageInfo;
};

struct StorePurchaseEventPayMissionResultData {
    RECORD(StorePurchaseEventPayMissionResultData)
    static constexpr auto ChangeType = SharedDefine_Store::StoreProductType::EventPayMission;
    int TableIndex = 0;
};

struct StorePurchaseGameRoomSkinResultData {
    RECORD(StorePurchaseGameRoomSkinResultData)
    static constexpr auto ChangeType = SharedDefine_Store::StoreProductType::GameRoomSkin;
};

struct StorePurchaseGoldResultData {
    RECORD(StorePurchaseGoldResultData)
    static constexpr auto ChangeType = SharedDefine_Store::StoreProductType::Gold;
    bool IsAvailableBonus = false;
};

// The record is named after StarCoin but its constant is StarCoinItem, so match records by
// ChangeType and not by name.
struct StorePurchaseStarCoinResultData {
    RECORD(StorePurchaseStarCoinResultData)
    static constexpr auto ChangeType = SharedDefine_Store::StoreProductType::StarCoinItem;
};

} // namespace Messages
