#pragma once

#include "client/community/couplestore/CoupleStoreScrollItemInfo.h"
#include "client/ui/lists/TableViewCell.h"
#include "engine/tween/TweenHandle.h"

class BaseItemSlotUI;
class CanvasGroup;
class CostumeOfferUI;
class CoupleStoreUI;

// One couple costume of the list. A touch tries it on; the store's also offer to be bought and to go into the cart.
class CoupleStoreScrollItemUI : public TableViewCell<CoupleStoreScrollItemInfo> {
    COMPONENT(CoupleStoreScrollItemUI, TableViewCell<CoupleStoreScrollItemInfo>)
public:
    void UpdateContent(const CoupleStoreScrollItemInfo& info) override;
    void AppearAction();

private:
    CoupleStoreUI& Store() const;
    void OnSelect();
    void OnClickBuy();
    void OnClickCart();

    Ref<Transform> _scaleTarget;
    Ref<CanvasGroup> _canvasGroup;
    Ref<BaseItemSlotUI> _baseItemSlotUI;
    Ref<CostumeOfferUI> _offer;
    Ref<SceneObject> _slotGroupObject; // the buttons
    CoupleStoreScrollItemInfo _curCostumeInfo;
    TweenHandle _appearTween;
};
