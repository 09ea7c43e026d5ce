/*
 * Shows one product as a card and leaves both the question whether it can be bought and the buying
 * to the shop above it.
 */
#include "tests/examples/shop/ExampleProductCard.h"

#include "engine/core/Format.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"
#include "tests/examples/shop/PopExampleShop.h"

DESCRIBE(ExampleProductCard, _thumbImage, _nameText, _priceText, _tagText, _tag, _buyButton, OnClickBuy)

void ExampleProductCard::UpdateContent(const ExampleProduct& product) {
    _product = product;
    _thumbImage->SetSprite(product.thumb);
    _nameText->SetText(product.name);
    _priceText->SetText(Format("{0:n0}", product.price));
    _tagText->SetText(product.tag);
    _tag->SetActive(!product.tag.empty());
    RefreshContent();
}

void ExampleProductCard::RefreshContent() {
    // Asked anew on each refresh, as the den may have changed: with 500 left, a price of 500 can
    // be paid and 501 can't.
    _buyButton->SetInteractable(GetComponentInParent<PopExampleShop>()->CanBuy(_product));
}

void ExampleProductCard::OnClickBuy() { GetComponentInParent<PopExampleShop>()->Buy(_product); }
