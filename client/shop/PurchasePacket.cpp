/*
 * Sends the requests of the shops, adverts, season pass and paid events, and puts the answers into
 * the shared net data. Each Request method fills in one message and returns a pending request that
 * the caller can wait for. The Recv methods show a refusal and stop, or update limits, money and
 * inventory and then show what was obtained. Most ordinary purchases share TakePurchase, and
 * refusals with numbered texts share ShowRefusal. Screens read the results from the net data, not
 * from here.
 */
#include "client/shop/PurchasePacket.h"

#include "client/community/mail/UserTargetSelectorNetData.h"
#include "client/events/EventNetData.h"
#include "client/events/seasonpass/SeasonPassNetData.h"
#include "client/fam/FamStoreProductNetData.h"
#include "client/items/InventoryUtility.h"
#include "client/items/obtain/PopObtainItem.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/shop/StoreProductNetData.h"
#include "engine/core/Json.h"

using namespace Messages;

PurchasePacket::PurchasePacket() : BasePacket(MAJOR::Purchase) {
    // The handlers come in two shapes: those that take a result first must deal with refusals
    // themselves, the others just get the data. A new answer needs its handler in this list.
    Receive(&PurchasePacket::RecvEnterStore, &PurchasePacket::RecvGetStoreLimitInfo,
            &PurchasePacket::RecvPurchaseShopProduct, &PurchasePacket::RecvPurchaseShopServerLimitProduct,
            &PurchasePacket::RecvPurchaseShopPeriodProduct, &PurchasePacket::RecvPurchaseStarCoinShopProduct,
            &PurchasePacket::RecvReceiveDailyPackageReward, &PurchasePacket::RecvPreparePurchaseAdShopProduct,
            &PurchasePacket::RecvPreparePurchaseAdShopServerLimitProduct, &PurchasePacket::RecvPurchaseAdShopProduct,
            &PurchasePacket::RecvPurchaseAdShopServerLimitProduct, &PurchasePacket::RecvEnterFamStore,
            &PurchasePacket::RecvPurchaseFamStoreProduct, &PurchasePacket::RecvGetFamSeasonStoreTimeLine,
            &PurchasePacket::RecvGetNextFamStoreSeasonInfo, &PurchasePacket::RecvPurchaseSeasonPassTicket,
            &PurchasePacket::RecvPurchaseEventPremiumAttendance);
}

// Requests

PendingRequest PurchasePacket::RequestEnterStore() { return RequestPacket(EnterProductStoreReq()); }
// Asks for the limits of one product type. PopStore sends it before it shows a tab, except for
// gifts.
PendingRequest PurchasePacket::RequestGetStoreLimitInfo(StoreProductType storeProductType) {
    return RequestPacket(GetStoreLimitInfoReq{.StoreProductType = storeProductType});
}

PendingRequest PurchasePacket::RequestPurchaseShopProduct(StoreProductType storeProductType, int tableIndex, int count,
                                                          std::vector<int64_t> giftTargetUsers) {
    // Purchases and claims go through RequestChange, while requests that just fetch data or
    // prepare something use RequestPacket. The list of receivers is taken by value and moved into
    // the message, so it isn't copied again.
    return RequestChange(PurchaseShopProductReq{.StoreProductType = storeProductType,
                                                .TableIndex = tableIndex,
                                                .Count = count,
                                                .GiftTargetUsers = std::move(giftTargetUsers)});
}
PendingRequest PurchasePacket::RequestPurchaseShopServerLimitProduct(StoreProductType storeProductType, int tableIndex,
                                                                     int count, std::vector<int64_t> giftTargetUsers) {
    // The same fields as an ordinary purchase, but in a message of its own for products with a
    // common stock. Its answer has its own handler too.
    return RequestChange(PurchaseShopServerLimitProductReq{.StoreProductType = storeProductType,
                                                           .TableIndex = tableIndex,
                                                           .Count = count,
                                                           .GiftTargetUsers = std::move(giftTargetUsers)});
}
PendingRequest PurchasePacket::RequestPurchaseShopPeriodProduct(StoreProductType storeProductType, int tableIndex,
                                                                ItemPeriodType periodType,
                                                                std::vector<int64_t> giftTargetUsers) {
    // A period takes the place of the count here.
    return RequestChange(PurchaseShopPeriodProductReq{.StoreProductType = storeProductType,
                                                      .TableIndex = tableIndex,
                                                      .Period = periodType,
                                                      .GiftTargetUsers = std::move(giftTargetUsers)});
}
PendingRequest PurchasePacket::RequestPurchaseStarCoinShopProduct(StoreProductType storeProductType, int tableIndex,
                                                                  int buyCount) {
    return RequestChange(
        PurchaseStarCoinShopReq{.StoreProductType = storeProductType, .TableIndex = tableIndex, .Count = buyCount});
}
PendingRequest PurchasePacket::RequestReceiveDailyPackageReward(int tableIndex, bool isInitialReward) {
    return RequestChange(ReceiveDailyPackageRewardReq{.TableIndex = tableIndex, .IsInitialReward = isInitialReward});
}

PendingRequest PurchasePacket::RequestPreparePurchaseAdShopProduct(StoreProductType storeProductType, int tableIndex) {
    // The first of two steps: Advertisement::DoAdReward sends the purchase after this one has
    // succeeded. It brings no product, so it isn't sent as a change.
    return RequestPacket(
        PreparePurchaseAdShopProductReq{.StoreProductType = storeProductType, .TableIndex = tableIndex});
}
PendingRequest PurchasePacket::RequestPreparePurchaseAdShopServerLimitProduct(StoreProductType storeProductType,
                                                                              int tableIndex) {
    return RequestPacket(
        PreparePurchaseAdShopServerLimitProductReq{.StoreProductType = storeProductType, .TableIndex = tableIndex});
}
PendingRequest PurchasePacket::RequestPurchaseAdShopProduct(StoreProductType storeProductType, int tableIndex) {
    // The second step, sent after the preparation. Its answer is handled like that of a purchase
    // with money.
    return RequestChange(PurchaseAdShopProductReq{.StoreProductType = storeProductType, .TableIndex = tableIndex});
}
PendingRequest PurchasePacket::RequestPurchaseAdShopServerLimitProduct(StoreProductType storeProductType,
                                                                       int tableIndex) {
    return RequestChange(
        PurchaseAdShopServerLimitProductReq{.StoreProductType = storeProductType, .TableIndex = tableIndex});
}

PendingRequest PurchasePacket::RequestEnterFamStore(FamStoreType storeType) {
    // FamStoreType::None in the answer stands for both stores, see RecvEnterFamStore.
    return RequestPacket(FamStoreEnterReq{.FamStoreType = storeType});
}
PendingRequest PurchasePacket::RequestPurchaseFamStoreProduct(FamStoreType storeType, int productIndex, int count) {
    return RequestChange(
        PurchaseFamStoreProductReq{.FamStoreType = storeType, .TableIndex = productIndex, .Count = count});
}
PendingRequest PurchasePacket::RequestGetFamSeasonStoreTimeLine() {
    return RequestPacket(GetFamSeasonStoreTimeLineReq());
}
PendingRequest PurchasePacket::RequestGetNextFamStoreSeasonInfo() {
    // Sent as a change, unlike the time line above: its answer replaces the products and limits of
    // the season store.
    return RequestChange(GetFamSeasonStoreNextInfoReq());
}

PendingRequest PurchasePacket::ReqeustPurchaseSeasonPassTicket(int seasonPassIndex, int seasonPassRewardTableIndex) {
    // The index of the reward row travels as the message's TableIndex, beside the index of the
    // pass.
    return RequestChange(
        PurchaseSeasonPassTicketReq{.SeasonPassIndex = seasonPassIndex, .TableIndex = seasonPassRewardTableIndex});
}
PendingRequest PurchasePacket::RequestPurchaseEventPremiumAttendance(int eventIndex) {
    return RequestChange(PurchaseEventPremiumAttendanceReq{.EventIndex = eventIndex});
}

// What answers have in common

static StoreProductNetData& Store() { return NetDataManager::StoreProductNetData(); }

static void ShowObtained(const std::vector<GiftItemInfo>& gifts,
                         PopObtainInfoType infoType = PopObtainInfoType::Store) {
    // When no popup can be made the items are simply not shown; the data has been updated before
    // this is called.
    if (Ref<PopObtainItem> popup = PopObtainItem::CreatePopup()) popup->Open(gifts, infoType);
}

// A refusal with a text of its own shows that, any other its number.
static void ShowRefusal(PURCHASE_MINOR minor, ResultName auto result, int lastWithText, auto keyOf) {
    // Numbers from 1 to lastWithText, both included, have a text, and keyOf turns the number into
    // its key. With a last one of 5, number 5 shows its text, while 0 and 6 go to the general
    // packet error.
    const int number = ResultNumber(result);
    if (number >= 1 && number <= lastWithText)
        NetworkUtility::ShowRefusal(keyOf(number));
    else
        NetworkUtility::RecvPacketResultError(minor, result);
}
// The number is padded to two digits: 4 gives "shop_server_error_04".
static std::string ErrorKey(int text) { return Format("shop_server_error_{0:D2}", text); }

static void ShowRefusal(PURCHASE_MINOR minor, PurchaseResult result) {
    // The numbers of PurchaseResult are those of the texts, so ErrorKey can take them as they are.
    // A new result after BlockedReceiver has no text until this limit is raised.
    ShowRefusal(minor, result, ResultNumber(PurchaseResult::BlockedReceiver), ErrorKey);
}
static void ShowRefusal(PURCHASE_MINOR minor, PreparePurchaseAdResult result) {
    ShowRefusal(minor, result, ResultNumber(PreparePurchaseAdResult::AdvertTooEarly), [](int number) {
        // AdvertTooEarly doesn't follow the numbering of the texts: it is sent to
        // "shop_server_error_14", and the numbers before it keep their own.
        return ErrorKey(number == ResultNumber(PreparePurchaseAdResult::AdvertTooEarly) ? 14 : number);
    });
}

// What a purchase brings besides its product. A text that can't be read costs only itself.
void PurchasePacket::SetStorePurchaseResult(int tableIndex, const StorePurchaseResult& storePurchaseResult) {
    // What the text holds depends on the type, so each case reads it as its own structure. If
    // reading fails, that one update is left out, and the caller goes on with money and items.
    const std::string& data = storePurchaseResult.Data;
    switch (storePurchaseResult.Type) {
    case StoreProductType::Ruby:
        // Tells whether the first-purchase bonus of this ruby product can still be had.
        if (auto ruby = Json::TryRead<StorePurchaseRubyResultData>(data))
            Store().UpdateRubyStoreProductFirstBonus(tableIndex, ruby->IsAvailableBonus);
        break;
    case StoreProductType::Gift:
        // The receivers come back as recent users, which the target selector keeps for the next
        // gift.
        if (auto gift = Json::TryRead<StorePurchaseGiftResultData>(data))
            NetDataManager::TargetSelectorNetData().AddRecentUserList(gift->RecentUserSimpleInfos);
        break;
    case StoreProductType::PackageDaily:
        // The package's own state is replaced, apart from the purchase limits that TakePurchase
        // handles.
        if (auto daily = Json::TryRead<StorePurchasePackageDailyResultData>(data))
            Store().UpdateDailyInfo(daily->StoreDailyPackageInfo);
        break;
    case StoreProductType::PackageRelay:
        if (auto relay = Json::TryRead<StorePurchasePackageRelayResultData>(data))
            Store().UpdateRelayInfo(relay->StoreRelayPackageInfo);
        break;
    // Other types bring nothing extra, so their text isn't read.
    default: break;
    }
}

// The common end of a successful purchase, for answers that carry advert times, limits and a
// wallet. The popup comes last, when the stored data already matches what it shows.
template <class Answer> void PurchasePacket::TakePurchase(const Answer& data) {
    SetStorePurchaseResult(data.TableIndex, data.StorePurchaseResult);
    // A table index of 0 means that the answer names no advert time. Advertisement::DoAdReward
    // then finds the old time unchanged and works out a new one itself.
    if (data.StoreAdInfo.TableIndex != 0) Store().UpdateAdInfo(data.StoreAdInfo);
    // Here too 0 stands for no limit in the answer; storing it would add an entry for a product
    // that doesn't exist.
    if (data.StoreLimitInfo.TableIndex != 0) Store().UpdateLimitInfo(data.StoreLimitInfo);
    // This product type is known to the event data by a flag, which is set here because the extra
    // result above has no case for it.
    if (data.StoreProductType == StoreProductType::EventPayMission)
        NetDataManager::EventData().IsPurchasePayMission = true;
    NetDataManager::PlayerData().UpdateMonetaryInfo(data.WalletInfo);
    ShowObtained(data.ObtainList);
}

// Answers

void PurchasePacket::RecvEnterStore(const EnterProductStoreRes& data) {
    // One answer fills two places: the shop's product data and the contacts from which receivers
    // of gifts are chosen.
    Store().SetDataInfoList(data);
    NetDataManager::TargetSelectorNetData().SetUserContactInfo(data.UserContactInfo);
}

void PurchasePacket::RecvGetStoreLimitInfo(const GetStoreLimitInfoRes& data) {
    Store().UpdateLimitInfoList(data.StoreLimitInfos);
}

void PurchasePacket::RecvPurchaseShopProduct(PurchaseResult result, const PurchaseShopProductRes& data) {
    // After a refusal nothing is stored, so limits and money stay as they were.
    if (result != PurchaseResult::Success) return ShowRefusal(PURCHASE_MINOR::PurchaseShopProduct, result);
    TakePurchase(data);
}
void PurchasePacket::RecvPurchaseShopServerLimitProduct(PurchaseResult result,
                                                        const PurchaseShopServerLimitProductRes& data) {
    if (result != PurchaseResult::Success) return ShowRefusal(PURCHASE_MINOR::PurchaseShopServerLimitProduct, result);
    TakePurchase(data);
}

void PurchasePacket::RecvPurchaseShopPeriodProduct(PurchaseResult result, const PurchaseShopPeriodProductRes& data) {
    if (result != PurchaseResult::Success) return ShowRefusal(PURCHASE_MINOR::PurchaseShopPeriodProduct, result);
    // The steps of TakePurchase without adverts, limits and the pay mission, none of which is
    // taken from this answer.
    SetStorePurchaseResult(data.TableIndex, data.StorePurchaseResult);
    NetDataManager::PlayerData().UpdateMonetaryInfo(data.WalletInfo);
    ShowObtained(data.ObtainList);
}

void PurchasePacket::RecvPurchaseStarCoinShopProduct(PurchaseStarCoinShopResult result,
                                                     const PurchaseStarCoinShopRes& data) {
    // This enum lacks one of the numbers that the texts have, so from 4 on they are shifted by
    // one: 3 gives "shop_server_error_03", 4 gives "shop_server_error_05" and 5 gives
    // "shop_server_error_06".
    if (result != PurchaseStarCoinShopResult::Success) // the texts are those of PurchaseResult
        return ShowRefusal(PURCHASE_MINOR::PurchaseStarCoinShopProduct, result,
                           ResultNumber(PurchaseStarCoinShopResult::WrongCount),
                           [](int number) { return ErrorKey(number < 4 ? number : number + 1); });
    SetStorePurchaseResult(data.TableIndex, data.StorePurchaseResult);
    // Star coins are paid from the points, so these are updated instead of the wallet.
    NetDataManager::PlayerData().UpdatePointInfo(data.PointInfo);
    if (data.StoreLimitInfo.TableIndex != 0) Store().UpdateLimitInfo(data.StoreLimitInfo);
    ShowObtained(data.ObtainList);
}

void PurchasePacket::RecvReceiveDailyPackageReward(ReceiveDailyPackageRewardResult result,
                                                   const ReceiveDailyPackageRewardRes& data) {
    using enum ReceiveDailyPackageRewardResult;
    // These results have no numbering in common with the texts, so each is paired with its key by
    // hand.
    if (result != Success)
        return NetworkUtility::ShowRefusal(PURCHASE_MINOR::ReceiveDailyPackageReward, result,
                                           {{NoSuchProduct, "shop_server_error_01"},
                                            {NotBought, "shop_server_error_16"},
                                            {NotYet, "shop_server_error_17"}});
    // Stores the package's new state before the reward is shown, so that a screen that reads it
    // then finds this claim counted.
    Store().UpdateDailyInfo(data.StoreDailyPackageInfo);
    NetDataManager::PlayerData().UpdateMonetaryInfo(data.WalletInfo);
    ShowObtained(data.ObtainList);
}

// Only a refusal says something here: the purchase itself follows.
void PurchasePacket::RecvPreparePurchaseAdShopProduct(PreparePurchaseAdResult result,
                                                      const PreparePurchaseAdShopProductRes&) {
    // Success needs no message and changes no data: the caller is waiting for the request and
    // sends the purchase itself.
    if (result != PreparePurchaseAdResult::Success) ShowRefusal(PURCHASE_MINOR::PreparePurchaseAdShopProduct, result);
}
void PurchasePacket::RecvPreparePurchaseAdShopServerLimitProduct(PreparePurchaseAdResult result,
                                                                 const PreparePurchaseAdShopServerLimitProductRes&) {
    if (result != PreparePurchaseAdResult::Success)
        ShowRefusal(PURCHASE_MINOR::PreparePurchaseAdShopServerLimitProduct, result);
}
// No result comes with this answer, so there is no refusal to show. Advert times and limits are
// taken over in TakePurchase, as for products bought with money.
void PurchasePacket::RecvPurchaseAdShopProduct(const PurchaseAdShopProductRes& data) { TakePurchase(data); }
void PurchasePacket::RecvPurchaseAdShopServerLimitProduct(const PurchaseAdShopServerLimitProductRes& data) {
    TakePurchase(data);
}

// The fam's stores

void PurchasePacket::RecvEnterFamStore(FamStoreResult result, const FamStoreEnterRes& data) {
    // Players who aren't members get a text of their own, and neither store is touched.
    if (result != FamStoreResult::Success)
        return NetworkUtility::ShowRefusal(PURCHASE_MINOR::EnterFamStore, result,
                                           {{FamStoreResult::NoMember, "error_fam_common_1"}});
    FamStoreProductNetData& store = NetDataManager::FamStoreProductNetData();
    FamStoreType type = data.FamStoreType;
    // None fills both stores, a named type just its own: for FamSeasonStore this block is skipped
    // and the normal store keeps its data.
    if (type == FamStoreType::None || type == FamStoreType::FamNormalStore) {
        store.NormalStore.SetData(data.StoreFamNormalInfo);
        // Limits are kept by store type, apart from the products, so they have to be set together
        // with them.
        store.SetLimitInfo(FamStoreType::FamNormalStore, data.StoreFamNormalInfo.StoreLimitInfos);
    }
    if (type == FamStoreType::None || type == FamStoreType::FamSeasonStore) {
        // Whether the season store is open comes beside its data and has to be taken over
        // separately.
        store.SeasonStore.IsOpenSeasonStore = data.IsOpenSeasonStore;
        store.SeasonStore.SetData(data.StoreFamSeasonInfo);
        store.SetLimitInfo(FamStoreType::FamSeasonStore, data.StoreFamSeasonInfo.StoreLimitInfos);
    }
}

void PurchasePacket::RecvPurchaseFamStoreProduct(PurchaseFamStoreProductResult result,
                                                 const PurchaseFamStoreProductRes& data) {
    // All numbers up to LastError have a text, and here they aren't padded: 3 gives
    // "error_fam_store_response_3".
    if (result != PurchaseFamStoreProductResult::Success)
        return ShowRefusal(PURCHASE_MINOR::PurchaseFamStoreProduct, result,
                           ResultNumber(PurchaseFamStoreProductResult::LastError),
                           [](int number) { return Format("error_fam_store_response_{0}", number); });
    NetDataManager::FamStoreProductNetData().UpdateLimitInfo(data.LimitInfo);
    // The answer brings changes to the inventory instead of a wallet, so money isn't updated here.
    InventoryUtility::Update(data.RefreshInventoryInfo);
    // The popup is told that the items come from the fam's store, where other purchases use the
    // default, Store.
    ShowObtained(data.ObtainList, PopObtainInfoType::FamStore);
}

void PurchasePacket::RecvGetFamSeasonStoreTimeLine(FamStoreResult result, const GetFamSeasonStoreTimeLineRes& data) {
    if (result != FamStoreResult::Success)
        return NetworkUtility::ShowRefusal(PURCHASE_MINOR::GetFamSeasonStoreTimeLine, result,
                                           {{FamStoreResult::NoMember, "error_fam_common_1"}});
    // Just the time line is replaced; products and limits of the season store stay.
    NetDataManager::FamStoreProductNetData().SeasonStore.SetData_TimeLine(data.StoreTimeLineDatas);
}

void PurchasePacket::RecvGetNextFamStoreSeasonInfo(GetFamSeasonStoreNextInfoResult result,
                                                   const GetFamSeasonStoreNextInfoRes& data) {
    using enum GetFamSeasonStoreNextInfoResult;
    // Besides missing membership, the next season can be refused because the present one isn't
    // sold out, because it is the last, or because the player lacks the right.
    if (result != Success)
        return NetworkUtility::ShowRefusal(PURCHASE_MINOR::GetNextFamStoreSeasonInfo, result,
                                           {{NoMember, "error_fam_common_1"},
                                            {NotSoldOut, "pop_fam_store_des1"},
                                            {IsLast, "pop_fam_store_fail1"},
                                            {NoRight, "pop_fam_store_fail3"}});
    FamStoreProductNetData& store = NetDataManager::FamStoreProductNetData();
    // Products and limits are replaced together, as on entering, so that old limits aren't applied
    // to the new season. Whether the store is open isn't changed here.
    store.SeasonStore.SetData(data.StoreFamSeasonInfo);
    store.SetLimitInfo(FamStoreType::FamSeasonStore, data.StoreFamSeasonInfo.StoreLimitInfos);
}

// Events

void PurchasePacket::RecvPurchaseSeasonPassTicket(PurchaseSeasonPassTicketResult result,
                                                  const PurchaseSeasonPassTicketRes& data) {
    using enum PurchaseSeasonPassTicketResult;
    // A refusal leaves before the points are added and the pass is marked as bought.
    if (result != Success)
        return NetworkUtility::ShowRefusal(PURCHASE_MINOR::PurchaseSeasonPassTicket, result,
                                           {{NotFound, "seasonpass_error_6"},
                                            {AlreadyBought, "seasonpass_error_7"},
                                            {NotForSale, "seasonpass_error_8"},
                                            {TooLittleMoney, "packet_error_need_price"}});
    NetDataManager::PlayerData().UpdateMonetaryInfo(data.WalletInfo);
    // The points are handed over as a gain, not as a new total, so an answer must be handled once.
    NetDataManager::SeasonPassNetData().AddExpPoint(data.AddedSeasonPoint);
    NetDataManager::SeasonPassNetData().UpdateSeasonPassBuy();
    ShowObtained(data.ObtainList);
}

void PurchasePacket::RecvPurchaseEventPremiumAttendance(const PurchaseEventPremiumAttendanceRes& data) {
    // The inventory is brought up to date first, then the attendance itself. No popup is opened
    // here, unlike after the other purchases.
    InventoryUtility::Update(data.RefreshInventoryInfo);
    NetDataManager::EventData().PremiumAttendance.SetData(data.Item);
}
