/*
 * Shows a list tab's choice and its sale mark for the given shop, and hands a click to the mall's
 * screen.
 */
#include "client/mall/store/ShoppingMallStoreCostumeTabUI.h"

#include "client/mall/store/ShoppingMallUI.h"
#include "engine/ui/Toggle.h"

DESCRIBE(ShoppingMallStoreCostumeTabUI, _tabType, _tabBtn, _saleIconObject, OnClickTab)

void ShoppingMallStoreCostumeTabUI::UpdateSaleUI(ShoppingMallStoreUtility::CategoryTabType category) {
    _saleIconObject->SetActive(ShoppingMallStoreUtility::HasSale(category, _tabType));
}
// Setting the toggle quietly keeps it from reporting a click.
void ShoppingMallStoreCostumeTabUI::SelectTab(TabType selectTab) { _tabBtn->SetOnWithoutNotify(selectTab == _tabType); }
void ShoppingMallStoreCostumeTabUI::OnClickTab() {
    GetComponentInParent<ShoppingMallUI>()->SetCostumeTab(_tabType, /*isUpdateScroll=*/true);
}
