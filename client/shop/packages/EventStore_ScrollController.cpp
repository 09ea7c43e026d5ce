/*
 * Scrolls to a package by its table index, fills the cells and starts the purchase from them. A
 * cell passes its package on to an EventPackageUI and its rewards to a list of their own, and a
 * click on buy asks the player before anything is paid.
 */
#include "client/shop/packages/EventStore_ScrollController.h"

#include "client/app/language/LanguageUtility.h"
#include "client/shop/StoreProductUtility.h"
#include "client/shop/packages/EventPackageUI.h"
#include "client/shop/packages/PackageRewardList.h"
#include "client/ui/messages/MessageBoxUtility.h"

DESCRIBE(EventStore_ScrollController)
DESCRIBE(EventStore_ScrollItem, _package, _rewardScrollController, OnClickBuy)

void EventStore_ScrollController::SelectPackage(int tableIndex) {
    auto found =
        std::ranges::find(_tableData, tableIndex, [](const auto& package) { return package->tableData->Index; });
    // The distance from the start is the place in the list: the third package gives 2. An index
    // that isn't listed leaves the position alone.
    if (found != _tableData.end()) Snap().SelectTableData(static_cast<int>(found - _tableData.begin()));
}

void EventStore_ScrollItem::UpdateContent(const Shared<EventPackageInfo>& package) {
    _package->SetData(package);
    _rewardScrollController->LoadRewards(
        StoreProductUtility::GetStorePackageEventRewardGroup(package->tableData->StoreProduct_PackageRewardGroupId));
}

// Until he has answered, the cell may show another package or none.
void EventStore_ScrollItem::OnClickBuy() {
    // The action holds its own share of the package and nothing of the cell.
    MessageBoxUtility::MessageBoxConfirmCancel(
        LanguageUtility::GetDescription("pop_store_confirm_des"),
        Action<void()>::WithoutOwner([package = _package->Data()] { package->Buy(); }));
}
