/*
 * Declares the panel that adds up the cart's ticked lines; it keeps no order data of its own, so
 * SetData has to be called after every change of the lines or the coupon.
 */
#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/mall/buy/CostumeBuyCartSlotInfo.h"

class Button;
class CostumePriceUI;
class Image;
class TextLabel;

// The receipt of the cart popup: what the ticked lines cost together.
class CostumeBuyResultPanel : public CommonBehaviour {
    COMPONENT(CostumeBuyResultPanel, CommonBehaviour)
public:
    using OwnItem = Shared<OwnObtainItemInfo>;
    void SetData(bool isCouple, const std::vector<CostumeOrder::Line>& lines, const OwnItem& coupon);

private:
    void ShowPrice(MonetaryType money, const std::vector<CostumeOrder::Line>& lines, const OwnItem& coupon);
    void ShowCoupon(const OwnItem& coupon);

    Ref<TextLabel> _pointText, _buyText;
    Ref<Button> _buyButton;
    // Of the two coupon groups exactly one is shown after SetData.
    Ref<SceneObject> _pointGroup, _emptyCouponGroup, _couponGroup;
    Ref<Image> _couponImage;
    Ref<TextLabel> _couponNameText;
    Ref<CostumePriceUI> _rubyPrice, _denPrice;
};
