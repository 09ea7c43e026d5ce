/*
 * Hands the mall's list to the grid and lets its cells appear.
 */
#include "client/mall/store/ShoppingMallStoreScrollController.h"

#include "client/mall/store/ShoppingMallStoreScrollItemUI.h"

DESCRIBE(ShoppingMallStoreScrollItem)
DESCRIBE(ShoppingMallStoreScrollController)

void ShoppingMallStoreScrollController::LoadData(const ShoppingMallStoreUtility::ItemList& costumeList,
                                                 bool resetScrollPosition) {
    LoadItems(costumeList);
    // After the load, so that it is the new list that goes back to its start.
    if (resetScrollPosition) ResetScrollPosition();
}

void ShoppingMallStoreScrollController::AppearAction() {
    for (const auto& item : GetObject().GetComponentsInChildren<ShoppingMallStoreScrollItemUI>()) item->AppearAction();
}
