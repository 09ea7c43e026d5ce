#pragma once

#include "client/ui/PopUpBase.h"
#include "tests/examples/shop/ExampleProduct.h"

class ExampleProductList;
class TextLabel;

// A shop that fills the screen: kinds of products on the left, and those of one kind as a grid.
class PopExampleShop : public PopUpBase {
    COMPONENT(PopExampleShop, PopUpBase)
public:
    static Ref<PopExampleShop> CreatePopup() { return CreateFrom<PopExampleShop>("Popup/Example/PopExampleShop"); }
    void Open(int den);
    bool CanBuy(const ExampleProduct& product) const { return product.price <= _den; }
    void Buy(const ExampleProduct& product);

private:
    void OnSelectKind(ExampleProductKind kind);
    void Pay(const ExampleProduct& product);
    void ShowMoney();

    std::vector<ExampleProduct> _products; // the game's own shops have them from a table
    Ref<ExampleProductList> _productList;
    Ref<TextLabel> _denText;
    int _den = 0;
};
