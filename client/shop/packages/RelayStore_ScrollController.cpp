/*
 * Fills the cell of a relay package with its next step, the progress and the rewards, and opens
 * the popup to buy it. UpdateContent keeps the package, and RefreshContent draws everything from
 * it, so the end of the sale can draw the cell again without new data.
 */
#include "client/shop/packages/RelayStore_ScrollController.h"

#include "client/app/language/LanguageUtility.h"
#include "client/shop/StoreProductUtility.h"
#include "client/shop/buy/PopStoreRelayBuy.h"
#include "client/shop/packages/PackageRewardList.h"
#include "engine/core/Format.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(RelayStore_ScrollController)
DESCRIBE(RelayStore_ScrollItem, _thumbImage, _itemNameText, _remainTimeText, _stepText, _stepGauge,
         _rewardScrollController, _buyBtn, _priceGroup, _priceIconImage, _priceText, _buyCompleteText, OnClickBuy)

using LanguageUtility::GetDescription;

void RelayStore_ScrollItem::UpdateContent(const Shared<RelayPackageInfo>& relay) {
    _relay = relay;
    RefreshContent();
}

// Also when the sale ends.
void RelayStore_ScrollItem::RefreshContent() {
    // Refers into the step list of _relay, so _relay must not be replaced while this method runs.
    const RelayPackageInfo::Step& step = _relay->NextStep();
    _thumbImage->SetSprite(StoreProductUtility::GetSprite_Relay(*step));
    _itemNameText->SetText(step->ItemName());
    const int bought = _relay->CurrRelayStep(), all = _relay->TotalRelayStep();
    _stepText->SetText(LanguageUtility::GetDescriptionFormat("shop_relaypackage_stage", bought, all));
    // 1 of 4 steps gives 0.25. The cast avoids a whole-number division, and `all` isn't 0 because
    // SellingList leaves out relays without steps.
    _stepGauge->SetValue(static_cast<float>(bought) / static_cast<float>(all));
    _rewardScrollController->LoadRewards(
        StoreProductUtility::GetStorePackageRelayRewardGroup(step->StoreProduct_PackageRewardGroupId));

    // One answer drives button, price and the text in their place, so price and text are never
    // shown together.
    const bool isBuyable = _relay->IsBuyable(step);
    _buyBtn->SetInteractable(isBuyable);
    _priceGroup->SetActive(isBuyable);
    _priceIconImage->SetSprite(StoreProductUtility::GetSprite_StoreProductPriceType(step->PriceType));
    _priceText->SetText(Format("{0:n0}", step->Price));
    _buyCompleteText->GetObject().SetActive(!isBuyable);
    // With all 3 steps bought, the step is the last, its order 3 is within the 3 bought, and the
    // text is the success one. If the sale ends after 1, the next step has order 2 and the text is
    // the fail one.
    _buyCompleteText->SetText(GetDescription(_relay->IsBought(step) ? "Shop_buy_success" : "Shop_buy_fail"));
    // When the sale ends this method runs once more, and then IsBuyable is false.
    _relay->ShowRemainTime(*_remainTimeText, _relay->tableData->IsRegular,
                           {this, &RelayStore_ScrollItem::RefreshContent});
}

void RelayStore_ScrollItem::OnClickBuy() { PopStoreRelayBuy::CreatePopup()->Open(_relay); }
