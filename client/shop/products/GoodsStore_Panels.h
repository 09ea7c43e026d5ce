#pragma once

#include "client/shop/products/ProductStore_Panel.h"

// Rubies, for watching adverts. What else the table has isn't sold here.
class RubyStore_Panel : public ProductStore_Panel {
    COMPONENT(RubyStore_Panel, ProductStore_Panel)
public:
    void Buy(const StoreProduct& product) override;

private:
    std::vector<StoreProduct> Products() const override;
};

// Den, for rubies or adverts.
class GoldStore_Panel : public ProductStore_Panel {
    COMPONENT(GoldStore_Panel, ProductStore_Panel)
public:
    void Buy(const StoreProduct& product) override;

private:
    std::vector<StoreProduct> Products() const override;
    void Confirm(const StoreProduct& product);
};

// Presents for other players. Its tab is hidden.
class GiftStore_Panel : public ProductStore_Panel {
    COMPONENT(GiftStore_Panel, ProductStore_Panel)
public:
    void Buy(const StoreProduct& product) override;

private:
    std::vector<StoreProduct> Products() const override;
};
