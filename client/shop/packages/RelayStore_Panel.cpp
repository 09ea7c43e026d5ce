/*
 * Shows the relay packages on sale, or another object when there are none. Opening and refreshing
 * load the same list, but only opening goes back to its start; the short cut merely reaches the
 * base class.
 */
#include "client/shop/packages/RelayStore_Panel.h"

#include "client/shop/packages/RelayStore_ScrollController.h"

DESCRIBE(RelayStore_Panel, _emptyGroup, _itemScrollGroup, _scrollController)

void RelayStore_Panel::OpenPanel(int shortCutIndex) {
    Store_BasePanel::OpenPanel(shortCutIndex);
    RefreshPanel();
    _scrollController->ResetScrollPosition();
}

void RelayStore_Panel::RefreshPanel() {
    std::vector<Shared<RelayPackageInfo>> relays = RelayPackageInfo::SellingList();
    _emptyGroup->SetActive(relays.empty());
    _itemScrollGroup->SetActive(!relays.empty());
    _scrollController->LoadData(std::move(relays));
}
