/*
 * Declares a panel that one class can serve for several star coin tabs, told apart by the tab
 * group.
 */
#pragma once

#include "client/data/tables/StoreTables.h"
#include "client/shop/products/ProductStore_Panel.h"

// What is sold for star coins.
class StarCoinStore_Panel : public ProductStore_Panel {
    COMPONENT(StarCoinStore_Panel, ProductStore_Panel)
public:
    void Buy(const StoreProduct& product) override;

private:
    std::vector<StoreProduct> Products() const override;
    StarCoinStoreTabType _storeTabGroup{};
};
