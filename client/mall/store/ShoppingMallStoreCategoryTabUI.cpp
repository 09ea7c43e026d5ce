/*
 * Shows one shop's sale mark and choice, and hands a click to the mall's screen.
 */
#include "client/mall/store/ShoppingMallStoreCategoryTabUI.h"

#include "client/mall/store/ShoppingMallUI.h"
#include "engine/ui/Toggle.h"

DESCRIBE(ShoppingMallStoreCategoryTabUI, _tabType, _tabBtn, _saleIconObject, OnClickTab)

void ShoppingMallStoreCategoryTabUI::UpdateUI() {
    _saleIconObject->SetActive(ShoppingMallStoreUtility::HasSale(_tabType));
}
void ShoppingMallStoreCategoryTabUI::SelectTab(TabType selectTab) {
    // Without a notice, so that showing the choice isn't taken for a click.
    _tabBtn->SetOnWithoutNotify(selectTab == _tabType);
}
void ShoppingMallStoreCategoryTabUI::OnClickTab() { GetComponentInParent<ShoppingMallUI>()->SetCategoryTab(_tabType); }
