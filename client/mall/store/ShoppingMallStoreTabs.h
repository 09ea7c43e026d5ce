#pragma once

#include "client/mall/StoreTabUI.h"
#include "client/mall/store/ShoppingMallStoreUtility.h"

// The sign of one shop of the mall, or of all.
class ShoppingMallStoreCategoryTabUI : public StoreTabUI<ShoppingMallStoreUtility::CategoryTabType> {
    COMPONENT(ShoppingMallStoreCategoryTabUI, StoreTabUI<ShoppingMallStoreUtility::CategoryTabType>)
};

// A tab of its list: a badge, or a slot.
class ShoppingMallStoreCostumeTabUI : public StoreTabUI<ShoppingMallStoreUtility::CostumeTabType> {
    COMPONENT(ShoppingMallStoreCostumeTabUI, StoreTabUI<ShoppingMallStoreUtility::CostumeTabType>)
};
