/*
 * Draws one product of a tab and passes a tap on its price to the panel around it. UpdateContent
 * keeps a copy of the product, from which the note, price and button are then drawn. The button
 * part also runs alone, as the callback of an advert's countdown.
 */
#include "client/shop/products/StoreProduct_ScrollController.h"

#include "client/items/slots/BaseItemSlotUI.h"
#include "client/shop/StoreProductUtility.h"
#include "client/shop/products/ProductStore_Panel.h"
#include "engine/core/Format.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(StoreProduct_ScrollController)
DESCRIBE(StoreProduct_ScrollItem)
DESCRIBE(StoreProduct_ScrollItemUI, _baseItemSlotUI, _itemNameText, _buyLimitText, _badgeGroupObject, _saleIconObject,
         _salePerText, _saleBasePriceText, _priceText, _adValueText, _priceGroup, _adPriceGroup, _goodsIconImage,
         _buyBtn, _defaultColor, _soldoutColor, OnClickBuy)

void StoreProduct_ScrollItemUI::UpdateContent(const StoreProduct& product) {
    // Has to come first, as the Show methods read the copy and not the parameter.
    _curItem = product;
    // An item fills the slot itself, a named product lends only its picture, and an unknown one
    // leaves the slot empty.
    if (product.Item)
        _baseItemSlotUI->SetItemData(product.Item, /*useOptionIconBtn=*/true);
    else if (product.IsKnown())
        _baseItemSlotUI->SetItemData_Custom(nullptr, product.Picture);
    else
        _baseItemSlotUI->SetItemData_Empty();
    _itemNameText->SetText(product.Item ? product.Item->ItemName() : product.Name);
    _badgeGroupObject->SetActive(product.HasFirstBonus);
    ShowNote();
    ShowPrice();
    ShowBuyButton();
}

void StoreProduct_ScrollItemUI::ShowNote() {
    // A limit takes the place of the note. For an unknown product the limit is ignored.
    const bool isLimited = _curItem.IsKnown() && _curItem.IsLimited();
    const int remain = isLimited ? _curItem.RemainBuyCount() : 0;
    _buyLimitText->SetText(isLimited ? StoreProductUtility::GetLanguage_LimitBuyCount(_curItem.LimitType, remain)
                                     : _curItem.Note);
    // With 1 left the text keeps the default colour; at 0 it takes the soldout colour.
    _buyLimitText->SetColor(isLimited && remain < 1 ? _soldoutColor : _defaultColor);
}

void StoreProduct_ScrollItemUI::ShowPrice() {
    // The percentage and base price are set even without a sale, but the base price is hidden
    // then.
    const bool isOnSale = _curItem.IsKnown() && _curItem.SalePer > 0;
    _saleIconObject->SetActive(isOnSale);
    _saleBasePriceText->GetObject().SetActive(isOnSale);
    _salePerText->SetText(Format("{0:n0}%", _curItem.SalePer));
    _saleBasePriceText->SetText(Format("{0:n0}", _curItem.Price));
    _goodsIconImage->SetSprite(StoreProductUtility::GetSprite_StoreProductPriceType(_curItem.PriceType));
    _priceText->SetText(Format("{0:n0}", _curItem.GetSalePrice()));
}

// Again when the advert needn't wait any longer.
void StoreProduct_ScrollItemUI::ShowBuyButton() {
    _buyBtn->SetInteractable(_curItem.IsActiveBuyBtn());
    // An unknown product shows neither group; a known one shows exactly one.
    _priceGroup->SetActive(_curItem.IsKnown() && !_curItem.IsAd());
    _adPriceGroup->SetActive(_curItem.IsKnown() && _curItem.IsAd());
    if (_curItem.IsAd())
        Advertisement::ShowCoolTime(*_adValueText, _curItem.Advert(),
                                    {this, &StoreProduct_ScrollItemUI::ShowBuyButton});
}

void StoreProduct_ScrollItemUI::OnClickBuy() { GetComponentInParent<ProductStore_Panel>()->Buy(_curItem); }
