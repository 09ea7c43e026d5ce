/*
 * Fills the parts of a template from one event package. SetData keeps the package and writes what
 * time doesn't change, then Refresh sets the button, the price and the times. ShowTimes hands
 * Refresh to the countdowns as their callback, so these parts are set again when a time ends.
 */
#include "client/shop/packages/EventPackageUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/shop/StoreProductUtility.h"
#include "engine/core/Format.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(EventPackageUI, _thumbImage, _itemNameText, _remainTimeText, _totalLimitCountObject, _totalLimitCountText,
         _limitCountObject, _limitCountText, _buyBtn, _soldoutObject, _priceGroup, _adPriceGroup, _priceIconImage,
         _priceText, _adValueText, _isRecommended, _keepsButton)

void EventPackageUI::SetData(const Shared<EventPackageInfo>& package) {
    _package = package;
    const auto& row = package->tableData;
    _thumbImage->SetSprite(_isRecommended ? StoreProductUtility::GetSprite_Recommend(*row)
                                          : StoreProductUtility::GetSprite_Event(*row));
    _itemNameText->SetText(row->ItemName());
    // Not part of Refresh, since the counts are fixed in the package and change only with a new
    // one.
    ShowLimits();
    Refresh();
}

void EventPackageUI::ShowLimits() {
    // The text is written even when its object is hidden; without a limit it would read 0.
    _totalLimitCountObject->SetActive(!_package->tableData->IsInfiniteTotalCount());
    _totalLimitCountText->SetText(Format("{0:n0}", _package->RemainTotalBuyCount));
    _limitCountObject->SetActive(!_package->tableData->IsInfiniteCount());
    _limitCountText->SetText(LanguageUtility::GetDescriptionFormat(_isRecommended ? "shop_recommend_package_buy_max"
                                                                                  : "shop_package_buy_max",
                                                                   Format("{0:n0}", _package->RemainBuyCount)));
}

// Also when the sale or the rest after an advert has ended.
void EventPackageUI::Refresh() {
    // Depends on the server time, so it has to be asked again whenever a time ends.
    _buyBtn->SetInteractable(_package->IsActiveBuyBtn());
    ShowPrice();
    ShowTimes();
}

void EventPackageUI::ShowPrice() {
    const auto& row = _package->tableData;
    // Sold out is shown only during the sale and where the screen has the object for it. With a
    // stock of 0 the price is hidden until EndTime; a Refresh after that shows it again, with the
    // button off.
    const bool isSoldOut = _soldoutObject && _package->IsSoldOut() && _package->CheckSellTime();
    if (_soldoutObject) _soldoutObject->SetActive(isSoldOut);
    _priceGroup->SetActive(!isSoldOut && !row->IsAd());
    _adPriceGroup->SetActive(!isSoldOut && row->IsAd());
    _priceIconImage->SetSprite(StoreProductUtility::GetSprite_StoreProductPriceType(row->PriceType));
    _priceText->SetText(Format("{0:n0}", row->Price));
}

void EventPackageUI::ShowTimes() {
    // With _keepsButton the callback is empty, so button and price stay as they are until SetData
    // is called again.
    const Action<void()> onEnd = _keepsButton ? Action<void()>() : Action<void()>(this, &EventPackageUI::Refresh);
    if (_package->tableData->IsAd()) Advertisement::ShowCoolTime(*_adValueText, _package->Advert(), onEnd);
    // For a regular package this shows a fixed text and drops the callback.
    _package->ShowRemainTime(*_remainTimeText, _package->tableData->IsRegular, onEnd,
                             _isRecommended ? "shop_recommend_package_time" : "shop_package_time");
}
