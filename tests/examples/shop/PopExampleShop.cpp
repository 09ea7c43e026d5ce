/*
 * Shows products by kind and sells them for den, which it counts itself from the sum given to
 * Open. Buy only asks; Pay runs once the player has confirmed, takes the price and refreshes the
 * cards.
 */
#include "tests/examples/shop/PopExampleShop.h"

#include "client/app/language/LanguageUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/ui/TextLabel.h"
#include "tests/examples/shop/ExampleProductList.h"

DESCRIBE(PopExampleShop, _products, _productList, _denText, OnSelectKind)

using LanguageUtility::GetDescriptionFormat;

void PopExampleShop::Open(int den) {
    OpenPop();
    _den = den;
    ShowMoney();
    OnSelectKind(ExampleProductKind::All);
}

void PopExampleShop::ShowMoney() {
    _denText->SetText(Format("{0:n0}", _den));
    // The cards compare their prices with _den, so it has to be set before this; those now too
    // dear are locked.
    _productList->RefreshContentList();
}

void PopExampleShop::OnSelectKind(ExampleProductKind kind) {
    std::vector<ExampleProduct> shown;
    for (const ExampleProduct& product : _products)
        if (kind == ExampleProductKind::All || product.kind == kind) shown.push_back(product);
    _productList->LoadItems(shown);
    _productList->ResetScrollPosition();
}

void PopExampleShop::Buy(const ExampleProduct& product) {
    // The product is captured by value, as the question outlives this call and the reference may
    // not.
    MessageBoxUtility::MessageBoxConfirmCancel(
        GetDescriptionFormat("Do you want to buy {0} for {1:n0} den?", product.name, product.price),
        {this, [this, product] { Pay(product); }});
}

void PopExampleShop::Pay(const ExampleProduct& product) {
    _den -= product.price;
    ShowMoney();
    SnackMessageUtility::SetSnackMessage(GetDescriptionFormat("{0} is yours!", product.name));
}
