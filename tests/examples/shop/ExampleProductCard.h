/*
 * A card in the grid of products, filled by UpdateContent and refreshed alone when only the
 * player's money has changed.
 */
#pragma once

#include "client/ui/lists/TableViewCell.h"
#include "tests/examples/shop/ExampleProduct.h"

class Button;
class Image;
class TextLabel;

class ExampleProductCard : public TableViewCell<ExampleProduct> {
    COMPONENT(ExampleProductCard, TableViewCell<ExampleProduct>)
public:
    void UpdateContent(const ExampleProduct& product) override;
    void RefreshContent() override;

private:
    void OnClickBuy();

    Ref<Image> _thumbImage;
    Ref<TextLabel> _nameText, _priceText, _tagText;
    Ref<SceneObject> _tag;
    Ref<Button> _buyButton;
    /* A copy, for refreshes and taps come without a product. */
    ExampleProduct _product;
};
