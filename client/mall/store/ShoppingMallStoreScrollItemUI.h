#pragma once

#include "client/mall/store/ShoppingMallStoreScrollController.h"
#include "engine/tween/TweenHandle.h"

class BaseItemSlotUI;
class CanvasGroup;
class CostumeOfferUI;
class ShoppingMallUI;

// One costume of the mall's list: a touch tries it on, and its buttons buy it or put it into the cart.
class ShoppingMallStoreScrollItemUI : public TableViewCell<ShoppingMallStoreScrollItemInfo> {
    COMPONENT(ShoppingMallStoreScrollItemUI, TableViewCell<ShoppingMallStoreScrollItemInfo>)
public:
    void UpdateContent(const ShoppingMallStoreScrollItemInfo& info) override;
    void AppearAction();

private:
    ShoppingMallUI& Mall() const;
    bool IsPresent() const; // the costume that the tutorial gives away
    void OnSelect();
    void OnMyBagDecoSlot();
    void OnClickBuy();
    void OnClickCart();

    Ref<Transform> _scaleTarget;
    Ref<CanvasGroup> _canvasGroup;
    Ref<BaseItemSlotUI> _baseItemSlotUI;
    Ref<CostumeOfferUI> _offer;                       // its badge, sale and price
    Ref<SceneObject> _buyBtn, _wishBtn, _priceObject; // for who can wear it
    Ref<SceneObject> _priceFreeGroup;                 // in place of a price
    ShoppingMallStoreScrollItemInfo _curCostumeInfo;
    TweenHandle _appearTween;
};
