/*
 * Shows a relay package step by step and sells the next step. Open loads the list and selects the
 * next step; later clicks on the list come back through SelectStep, which marks the step and
 * redraws the popup. After an answer, progress is read from the shared package and not from the
 * result code.
 */
#include "client/shop/buy/PopStoreRelayBuy.h"

#include "client/app/language/LanguageUtility.h"
#include "client/net/PacketManager.h"
#include "client/shop/PurchasePacket.h"
#include "client/shop/StoreProductUtility.h"
#include "client/shop/buy/PopStoreRelayPackageItem.h"
#include "client/shop/packages/PackageRewardList.h"
#include "engine/core/Format.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopStoreRelayBuy, _packageItemNameText, _packageLimitTimeText, _packageThumbImage, _rewardList, _stepList,
         _buyButton, _goodsPriceObject, _priceIcon, _priceValue, _buyCompleteText, OnClickBuy)

void PopStoreRelayBuy::Open(const Shared<RelayPackageInfo>& relay) {
    OpenPop();
    // Must be set before the list is loaded, because the cells read their progress through
    // Relay().
    _relay = relay;
    _boughtSteps = relay->CurrRelayStep();
    _stepList->LoadData(relay->RelayDataTableList);
    relay->ShowRemainTime(*_packageLimitTimeText, relay->tableData->IsRegular, {this, &PopStoreRelayBuy::UpdateUI});
    SelectStep(relay->NextStep());
}

void PopStoreRelayBuy::SelectStep(const Step& step) {
    _curStep = step;
    _stepList->SelectContent(step);
    UpdateUI();
}

void PopStoreRelayBuy::UpdateUI() {
    _packageThumbImage->SetSprite(StoreProductUtility::GetSprite_RelayPop(*_curStep));
    _packageItemNameText->SetText(_curStep->ItemName());
    _rewardList->LoadRewards(
        StoreProductUtility::GetStorePackageRelayRewardGroup(_curStep->StoreProduct_PackageRewardGroupId));
    // A bought step shows the text in place of the price. One that is neither bought nor buyable
    // keeps its price, with the button off.
    const bool isBought = _relay->IsBought(_curStep);
    _buyButton->SetInteractable(_relay->IsBuyable(_curStep));
    _goodsPriceObject->SetActive(!isBought);
    _priceIcon->SetSprite(StoreProductUtility::GetSprite_StoreProductPriceType(_curStep->PriceType));
    _priceValue->SetText(Format("{0:n0}", _curStep->Price));
    _buyCompleteText->GetObject().SetActive(isBought);
    _buyCompleteText->SetText(LanguageUtility::GetDescription("Shop_buy_success"));
}

void PopStoreRelayBuy::OnClickBuy() {
    if (StoreProductUtility::CheckBuyPrice(_curStep->PriceType, _curStep->Price, /*usePopStore=*/true,
                                           {this, &PopStoreRelayBuy::ClosePop}))
        PacketManager::GetPacketProc<PurchasePacket>().RequestPurchaseShopProduct(
            SharedDefine_Store::StoreProductType::PackageRelay, _curStep->Index);
}

// Shows the step that has just been bought, and opens the way to the next one.
void PopStoreRelayBuy::PacketResultCallback(PacketHeader, int) {
    // The package's count must be up to date by now. If it went from 2 to 3, the exchange returns
    // 2, and the list's entry 2, the third step, is selected. An unchanged count means nothing was
    // bought, so the view stays. The max keeps the index at 0 if the count is 0.
    const int step = _relay->CurrRelayStep();
    if (std::exchange(_boughtSteps, step) == step) return;
    _stepList->RefreshContentList();
    SelectStep(_relay->RelayDataTableList[std::max(1, step) - 1]);
}
