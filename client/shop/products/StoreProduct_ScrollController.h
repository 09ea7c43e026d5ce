#pragma once

#include "client/shop/products/StoreProduct.h"
#include "client/ui/lists/TableViewGrid.h"

class BaseItemSlotUI;
class Button;
class Image;
class TextLabel;

// The products of a tab, several in a row.
class StoreProduct_ScrollController : public TableViewGrid<StoreProduct> {
    COMPONENT(StoreProduct_ScrollController, TableViewGrid<StoreProduct>)
};

class StoreProduct_ScrollItem : public TableViewRow<StoreProduct> {
    COMPONENT(StoreProduct_ScrollItem, TableViewRow<StoreProduct>)
};

// One of them: what it is, how many are left, and its price. While an advert has to wait, it counts down.
class StoreProduct_ScrollItemUI : public TableViewCell<StoreProduct> {
    COMPONENT(StoreProduct_ScrollItemUI, TableViewCell<StoreProduct>)
public:
    void UpdateContent(const StoreProduct& product) override;

private:
    void ShowNote();
    void ShowPrice();
    void ShowBuyButton();
    void OnClickBuy();

    Ref<BaseItemSlotUI> _baseItemSlotUI;
    Ref<TextLabel> _itemNameText, _buyLimitText; // the second one also has the product's note
    Ref<SceneObject> _badgeGroupObject, _saleIconObject;
    Ref<TextLabel> _salePerText, _saleBasePriceText, _priceText, _adValueText;
    Ref<SceneObject> _priceGroup, _adPriceGroup;
    Ref<Image> _goodsIconImage;
    Ref<Button> _buyBtn;
    Color _defaultColor{1, 1, 1, 1}, _soldoutColor{1, 86 / 255.f, 86 / 255.f, 1};
    StoreProduct _curItem;
};
