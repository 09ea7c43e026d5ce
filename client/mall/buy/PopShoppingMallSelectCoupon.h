/*
 * Declares the coupon variant of the discount popup, which judges coupons against a list of order
 * lines instead of a single offer.
 */
#pragma once

#include "client/mall/buy/PopSelectDiscountItem.h"

// A coupon for what lies in the cart.
class PopShoppingMallSelectCoupon : public PopSelectDiscountItem {
    COMPONENT(PopShoppingMallSelectCoupon, PopSelectDiscountItem)
public:
    static Ref<PopShoppingMallSelectCoupon> CreatePopup() {
        return CreateFrom<PopShoppingMallSelectCoupon>("Popup/Store/PopShoppingMallSelectCoupon");
    }
    void Open(std::vector<CostumeOrder::Line> selectItemList, const OwnItem& selectCouponData,
              Action<void(const OwnItem&)> onSelectCoupon, bool isShoppingMall);

protected:
    std::vector<OwnItem> Items() const override;
    bool Fits(const OwnItem& item) const override;
    std::vector<int64_t> Order(const OwnItem& item) const override;
    std::string Description(const OwnItem& item) const override;
    std::string CountText(int count) const override;
    std::string EmptyText() const override;
    std::string ExpiredText() const override;

private:
    // The popup's own list, taken over in Open. Lines added to or removed from the caller's list
    // later don't reach it, so the popup has to be opened anew for them.
    std::vector<CostumeOrder::Line> _selectItemList;
    // False means the couple store. Open sets it each time, before Items and the texts read it.
    bool _isShoppingMall = true;
};
