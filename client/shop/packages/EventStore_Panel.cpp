/*
 * Lists the event packages of one category that the player can be offered now, or shows another
 * object when there are none. OpenPanel and RefreshPanel both build the list anew through
 * GetSortList, but only opening also sets the scroll position.
 */
#include "client/shop/packages/EventStore_Panel.h"

#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/shop/packages/EventStore_ScrollController.h"

DESCRIBE(EventStore_Panel, _category, _emptyGroup, _itemScrollGroup, _scrollController)

void EventStore_Panel::OpenPanel(int shortCutIndex) {
    Store_BasePanel::OpenPanel(shortCutIndex);
    // Has to come before the scrolling below, since SelectPackage searches the loaded list.
    LoadScrollList();
    if (shortCutIndex == 0)
        _scrollController->ResetScrollPosition();
    else
        _scrollController->SelectPackage(shortCutIndex);
}

void EventStore_Panel::RefreshPanel() { LoadScrollList(); }

void EventStore_Panel::LoadScrollList() {
    std::vector<Shared<EventPackageInfo>> packages = GetSortList();
    // Read before the list is moved away below.
    _emptyGroup->SetActive(packages.empty());
    _itemScrollGroup->SetActive(!packages.empty());
    _scrollController->LoadData(std::move(packages));
}

// What is left of a stock comes first, then what ends first. Starters may have any VIP grade, and see first what costs
// them nothing.
std::vector<Shared<EventPackageInfo>> EventStore_Panel::GetSortList() const {
    const bool isForStarters = _category == StoreEventPackageCategory::Starter;
    const int vip = NetDataManager::PlayerData().Vip;
    std::vector<Shared<EventPackageInfo>> packages = EventPackageInfo::RecommendedList();
    // RecommendedList has checked the recommended time but neither the sale nor the VIP grade, so
    // both are checked here.
    std::erase_if(packages, [&](const Shared<EventPackageInfo>& package) {
        const auto& row = package->tableData;
        return row->StoreEventPackageCategory != _category || !package->CheckSellTime() ||
               !(isForStarters || row->IsValidVip(vip));
    });
    std::ranges::sort(packages, {}, [&](const Shared<EventPackageInfo>& package) {
        const auto& row = package->tableData;
        // false sorts before true: a stock of 5 comes ahead of a 0, which a package without a
        // total limit has too. Index settles ties, so the order doesn't change between two
        // refreshes.
        return std::tuple(package->RemainTotalBuyCount < 1, package->EndTime, isForStarters && !row->IsAd(),
                          row->Index);
    });
    return packages;
}
