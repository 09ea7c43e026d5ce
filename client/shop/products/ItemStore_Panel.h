#pragma once

#include "client/shop/products/ProductStore_Panel.h"

// The items of one of the bag's tabs.
class ItemStore_Panel : public ProductStore_Panel {
    COMPONENT(ItemStore_Panel, ProductStore_Panel)
public:
    void Buy(const StoreProduct& product) override;

private:
    std::vector<StoreProduct> Products() const override;
    ItemTabType _itemTabGroup{};
};
