/*
 * Fills the recommended tab with banners and a sorted row of packages, and opens a package's
 * window when it is tapped. Opening loads both lists, while a refresh rebuilds only the packages,
 * since purchases change what may stay there.
 */
#include "client/shop/recommended/RecommendStore_Panel.h"

#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/shop/StoreProductNetData.h"
#include "client/shop/buy/PopStorePackageBuy.h"
#include "client/shop/packages/EventPackageUI.h"
#include "client/shop/recommended/RecommendStore_BannerScrollController.h"

DESCRIBE(RecommendStore_ProductScrollController)
DESCRIBE(RecommendStore_ProductScrollItem, _package, OnClickPurchase)
DESCRIBE(RecommendStore_Panel, _bannerSrollController, _productScrollController)

void RecommendStore_ProductScrollItem::UpdateContent(const Shared<EventPackageInfo>& package) {
    _package->SetData(package);
}

void RecommendStore_ProductScrollItem::OnClickPurchase() {
    if (Ref<PopStorePackageBuy> popup = PopStorePackageBuy::CreatePopup()) popup->Open(_package->Data());
}

void RecommendStore_Panel::OpenPanel(int shortCutIndex) {
    Store_BasePanel::OpenPanel(shortCutIndex);
    _bannerSrollController->LoadData();
    LoadRecommendProductScrollList();
    _productScrollController->ResetScrollPosition();
}

// What the player or everybody has bought up isn't recommended any more.
void RecommendStore_Panel::LoadRecommendProductScrollList() {
    const int vip = NetDataManager::PlayerData().Vip;
    auto isBoughtUp = [](const EventPackageInfo& package) {
        const auto& store = NetDataManager::StoreProductNetData();
        // Without limit info a package never counts as bought up, even if it isn't buyable.
        return store.GetLimitInfo(SharedDefine_Store::StoreProductType::PackageEvent, package.tableData->Index) &&
               !package.IsBuyable();
    };
    std::vector<Shared<EventPackageInfo>> packages = EventPackageInfo::RecommendedList();
    // One failed condition is enough to drop a package: the wrong VIP level, outside its selling
    // time, or bought up.
    std::erase_if(packages, [&](const Shared<EventPackageInfo>& package) {
        return !package->tableData->IsValidVip(vip) || !package->CheckSellTime() || isBoughtUp(*package);
    });
    // The index settles ties. Ends 100, 100 and 90 with indexes 7, 3 and 9 give the order 9, 3, 7.
    std::ranges::sort(packages, {}, [](const Shared<EventPackageInfo>& package) {
        return std::pair(package->tableData->RecommendToDt, package->tableData->Index);
    });
    _productScrollController->LoadData(std::move(packages));
}
