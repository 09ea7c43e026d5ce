/*
 * Declares the requests for buying in the shops and the handlers for their answers. Each public
 * request hands back a PendingRequest for the caller to await, and a private Recv method takes the
 * message that answers it. Some handlers get a result code beside the message, others only the
 * message. Products sold for adverts take two requests in order, first the one that prepares and
 * then the purchase. EnterProductStoreRes is also the message from which StoreProductNetData fills
 * itself anew.
 */
#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Purchase.h"

// All purchases with rubies, den, star coins, tickets and adverts, and what the shops have for the player. Whoever buys
// something asks StoreProductUtility first; the service itself tests nothing:
//
//     auto& shop = PacketManager::GetPacketProc<PurchasePacket>();
//     if (co_await shop.RequestPurchaseShopProduct(StoreProductType::Item, row->Index, count).Succeeds()) ClosePop();
//
// By then wallet, limits and bag are up to date, and the player sees what he has got. A refusal has told him why.
class PurchasePacket : public BasePacket {
public:
    using StoreProductType = SharedDefine_Store::StoreProductType;
    using FamStoreType = SharedDefine_Store::FamStoreType;

    PurchasePacket();
    // The answer carries conditions, adverts, bonuses, banners, limits and package progress
    // together, and StoreProductNetData::SetDataInfoList takes it in place of what it held.
    PendingRequest RequestEnterStore();
    // StoreProductNetData keeps limits only for Item, PackageEvent and StarCoinItem; for another
    // type its GetLimitInfo finds none.
    PendingRequest RequestGetStoreLimitInfo(StoreProductType storeProductType);

    // Those of "ServerLimit" are for packages of which all players together have a stock.
    PendingRequest RequestPurchaseShopProduct(StoreProductType storeProductType, int tableIndex, int count = 1,
                                              std::vector<int64_t> giftTargetUsers = {});
    // Takes the same arguments as RequestPurchaseShopProduct but is answered by a message of its
    // own, so the caller has to choose the right one of the two. What is left for everybody is
    // LimitInfo::RemainTotalBuyCount.
    PendingRequest RequestPurchaseShopServerLimitProduct(StoreProductType storeProductType, int tableIndex,
                                                         int count = 1, std::vector<int64_t> giftTargetUsers = {});
    // There is a period here instead of a count. StoreProductUtility::GetPeriodSalePrice gives the
    // price to match: with a base price of 50, Day7 is 150 before the discount.
    PendingRequest RequestPurchaseShopPeriodProduct(StoreProductType storeProductType, int tableIndex,
                                                    Messages::ItemPeriodType periodType,
                                                    std::vector<int64_t> giftTargetUsers = {});
    PendingRequest RequestPurchaseStarCoinShopProduct(StoreProductType storeProductType, int tableIndex, int buyCount);
    // The initial reward is the row with ObtainOrder 0 in the package's reward group; the flag
    // keeps it apart from the rewards of the days.
    PendingRequest RequestReceiveDailyPackageReward(int tableIndex, bool isInitialReward);

    // The two steps of a product that is paid with an advert: see Advertisement.
    PendingRequest RequestPreparePurchaseAdShopProduct(StoreProductType storeProductType, int tableIndex);
    PendingRequest RequestPreparePurchaseAdShopServerLimitProduct(StoreProductType storeProductType, int tableIndex);
    // To be sent after the matching prepare request. StoreProductNetData::CheckAdTime tells
    // beforehand whether the player still has to wait for the advert.
    PendingRequest RequestPurchaseAdShopProduct(StoreProductType storeProductType, int tableIndex);
    PendingRequest RequestPurchaseAdShopServerLimitProduct(StoreProductType storeProductType, int tableIndex);

    // The fam's stores
    PendingRequest RequestEnterFamStore(FamStoreType storeType); // None: both
    // Takes the store together with the index, so None, which RequestEnterFamStore accepts for
    // both, names no single store here.
    PendingRequest RequestPurchaseFamStoreProduct(FamStoreType storeType, int productIndex, int count);
    PendingRequest RequestGetFamSeasonStoreTimeLine();
    PendingRequest RequestGetNextFamStoreSeasonInfo();

    // Events
    PendingRequest ReqeustPurchaseSeasonPassTicket(int seasonPassIndex, int seasonPassRewardTableIndex);
    PendingRequest RequestPurchaseEventPremiumAttendance(int eventIndex);

private:
    void RecvEnterStore(const Messages::EnterProductStoreRes& data);
    void RecvGetStoreLimitInfo(const Messages::GetStoreLimitInfoRes& data);
    void RecvPurchaseShopProduct(Messages::PurchaseResult result, const Messages::PurchaseShopProductRes& data);
    void RecvPurchaseShopServerLimitProduct(Messages::PurchaseResult result,
                                            const Messages::PurchaseShopServerLimitProductRes& data);
    void RecvPurchaseShopPeriodProduct(Messages::PurchaseResult result,
                                       const Messages::PurchaseShopPeriodProductRes& data);
    void RecvPurchaseStarCoinShopProduct(Messages::PurchaseStarCoinShopResult result,
                                         const Messages::PurchaseStarCoinShopRes& data);
    void RecvReceiveDailyPackageReward(Messages::ReceiveDailyPackageRewardResult result,
                                       const Messages::ReceiveDailyPackageRewardRes& data);
    void RecvPreparePurchaseAdShopProduct(Messages::PreparePurchaseAdResult result,
                                          const Messages::PreparePurchaseAdShopProductRes& data);
    void RecvPreparePurchaseAdShopServerLimitProduct(Messages::PreparePurchaseAdResult result,
                                                     const Messages::PreparePurchaseAdShopServerLimitProductRes& data);
    // Unlike the answer to the prepare request, this one comes without a separate result code.
    void RecvPurchaseAdShopProduct(const Messages::PurchaseAdShopProductRes& data);
    void RecvPurchaseAdShopServerLimitProduct(const Messages::PurchaseAdShopServerLimitProductRes& data);
    void RecvEnterFamStore(Messages::FamStoreResult result, const Messages::FamStoreEnterRes& data);
    void RecvPurchaseFamStoreProduct(Messages::PurchaseFamStoreProductResult result,
                                     const Messages::PurchaseFamStoreProductRes& data);
    void RecvGetFamSeasonStoreTimeLine(Messages::FamStoreResult result,
                                       const Messages::GetFamSeasonStoreTimeLineRes& data);
    void RecvGetNextFamStoreSeasonInfo(Messages::GetFamSeasonStoreNextInfoResult result,
                                       const Messages::GetFamSeasonStoreNextInfoRes& data);
    void RecvPurchaseSeasonPassTicket(Messages::PurchaseSeasonPassTicketResult result,
                                      const Messages::PurchaseSeasonPassTicketRes& data);
    void RecvPurchaseEventPremiumAttendance(const Messages::PurchaseEventPremiumAttendanceRes& data);

    // Static, so it can't reach the state of a PurchasePacket object; what it needs must come in
    // through its arguments.
    static void SetStorePurchaseResult(int tableIndex, const Messages::StorePurchaseResult& storePurchaseResult);
    // Only declared here, so a call compiles into something usable only where the body is visible
    // too. Answer is deduced from the message, which lets different purchase answers share the one
    // body.
    template <class Answer> static void TakePurchase(const Answer& data);
};
