/*
 * Joins a row of the event table with the sale times and remaining counts of the servers, and
 * tells from these whether the package is recommended and can be bought. RecommendedList makes the
 * offers through OfferOf, and their times and counts stay as they were at that moment. Buy
 * therefore looks the sale up again, and then goes either through an advert or through the price
 * check and a purchase request.
 */
#include "client/shop/packages/EventPackageInfo.h"

#include "client/app/language/LanguageUtility.h"
#include "client/data/CSVDataManager.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/shop/PurchasePacket.h"
#include "client/shop/StoreProductNetData.h"
#include "client/shop/StoreProductUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"

using SharedDefine_Store::StoreProductType;

// None when the servers don't sell it.
static Shared<EventPackageInfo> OfferOf(const TableRow<StorePackageEventCSVData>& row) {
    const std::optional<PackageSale> sale = PackageSale::Of(StoreProductType::PackageEvent, row->Index);
    if (!sale) return nullptr;
    auto offer = std::make_shared<EventPackageInfo>(EventPackageInfo{*sale, row});
    const StoreProductNetData& store = NetDataManager::StoreProductNetData();
    // When a row has a limit but the servers send no limit info, its count stays 0, so IsBuyable
    // is false.
    if (const auto* limit = store.GetLimitInfo(StoreProductType::PackageEvent, row->Index)) {
        // Without a limit the count isn't copied and stays 0, so ask IsInfiniteTotalCount before
        // reading a 0 as sold out.
        if (!row->IsInfiniteTotalCount()) offer->RemainTotalBuyCount = limit->RemainTotalBuyCount;
        if (!row->IsInfiniteCount()) offer->RemainBuyCount = limit->RemainBuyCount;
    }
    return offer;
}

std::vector<Shared<EventPackageInfo>> EventPackageInfo::RecommendedList() {
    std::vector<Shared<EventPackageInfo>> packages;
    for (TableRow<StorePackageEventCSVData> row : CSVDataManager::STORE_PACKAGE_EVENT) {
        // The row is checked before an offer is made for it. No message is wanted here, since the
        // player hasn't clicked on anything.
        if (!IsForPlayerOfAnyVip(*row) || !StoreProductUtility::IsView_AdProduct(row->PriceType, /*useMsg=*/false))
            continue;
        Shared<EventPackageInfo> offer = OfferOf(row);
        if (offer && offer->IsRecommendView()) packages.push_back(offer);
    }
    return packages;
}

bool EventPackageInfo::IsRecommendView() const {
    const DateTime now = NetDataManager::ServerTime();
    // Both ends count. The start comes from the servers and the end from the table, so this can be
    // over while the sale still runs.
    return StartTime <= now && now <= tableData->RecommendToDt;
}

bool EventPackageInfo::IsActiveBuyBtn() const {
    // The rest after an advert is asked for only when the package is paid that way; others never
    // wait.
    const bool isResting = tableData->IsAd() && NetDataManager::StoreProductNetData().CheckAdTime(
                                                    StoreProductType::PackageEvent, tableData->Index);
    return CheckSellTime() && IsBuyable() && !isResting;
}

Advertisement::Product EventPackageInfo::Advert() const {
    return {.Type = StoreProductType::PackageEvent,
            .TableIndex = tableData->Index,
            .AdCoolTime_Min = tableData->AdCoolTime_Min,
            .IsServerLimited = !tableData->IsInfiniteTotalCount()};
}

void EventPackageInfo::Buy(Action<void()> onOpenShop) const {
    const std::optional<PackageSale> sale = Of(StoreProductType::PackageEvent, tableData->Index);
    if (!sale || !sale->CheckSellTime()) // since he was asked it has ended, and no other one has begun
        return MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription("shopping_pop_fail_msg_01"));
    // Adverts leave here, so neither the price check nor the requests below run for them.
    if (tableData->IsAd()) return Advertisement::Buy(Advert());
    // When this fails no request is sent.
    if (!StoreProductUtility::CheckBuyPrice(tableData->PriceType, tableData->Price, /*usePopStore=*/true,
                                            std::move(onOpenShop)))
        return;
    auto& purchase = PacketManager::GetPacketProc<PurchasePacket>();
    // A package with a total stock for all players has a request of its own; the limit per player
    // makes no difference here.
    if (tableData->IsInfiniteTotalCount())
        purchase.RequestPurchaseShopProduct(StoreProductType::PackageEvent, tableData->Index);
    else
        purchase.RequestPurchaseShopServerLimitProduct(StoreProductType::PackageEvent, tableData->Index);
}
