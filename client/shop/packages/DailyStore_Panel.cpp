/*
 * Shows a daily package with its price, its initial reward and its days. RefreshPanel reads the
 * table row and the player's record of the package, and passes both on to the parts; a null record
 * means that the package has not been bought. Buying goes through a confirmation, then a check of
 * the wallet, then the request, while the initial reward has a request of its own.
 */
#include "client/shop/packages/DailyStore_Panel.h"

#include "client/app/language/LanguageUtility.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/shop/PurchasePacket.h"
#include "client/shop/StoreProductNetData.h"
#include "client/shop/StoreProductUtility.h"
#include "client/shop/packages/DailyStore_ScrollController.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/core/Format.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(DailyStore_Panel, _bgImage, _itemNameText, _rewardEdge, _rewardCompleteStampObject, _baseItemSlot,
         _rewardButton, _scrollController, _buyButton, _priceGroupObject, _priceIconImage, _priceText, _buyCompleteText,
         OnClickBuy, OnClickInitialReward)

using LanguageUtility::GetDescription;

void DailyStore_Panel::OpenPanel(int shortCutIndex) {
    Store_BasePanel::OpenPanel(shortCutIndex);
    RefreshPanel();
    // Only after RefreshPanel, because it searches the days loaded there.
    _scrollController->ShowToday();
}

void DailyStore_Panel::RefreshPanel() {
    // Fetched first, since SetInitialReward and SetButton read the row from the member.
    _tableData = StoreProductUtility::GetStorePackageDailyTableData(TableIndex());
    const auto* dailyInfo = NetDataManager::StoreProductNetData().GetDailyPackageInfo(TableIndex());
    _bgImage->SetSprite(StoreProductUtility::GetSprite_Daily(*_tableData));
    _itemNameText->SetText(_tableData->ItemName());
    SetInitialReward(dailyInfo);
    _scrollController->LoadDays(*_tableData, dailyInfo);
    SetButton(/*isPurchase=*/dailyInfo != nullptr);
}

void DailyStore_Panel::SetInitialReward(const Messages::StoreDailyPackageInfo* dailyInfo) {
    const auto reward = StoreProductUtility::GetDailyInitialReward(_tableData->StoreProduct_PackageRewardGroupId);
    // Without a record the reward is neither offered nor stamped. With one, IsInitialReward means
    // that it still waits to be collected: the button and the edge are on. Once the flag is false,
    // the stamp takes their place.
    const bool isWaiting = dailyInfo && dailyInfo->IsInitialReward;
    if (reward)
        _baseItemSlot->SetItemData({reward->ObtainType, reward->ObtainId, reward->Qty}, /*useOptionIconBtn=*/true);
    else
        _baseItemSlot->SetItemData_Empty();
    _rewardButton->SetInteractable(isWaiting);
    _rewardEdge->SetActive(isWaiting);
    _rewardCompleteStampObject->SetActive(dailyInfo && !isWaiting);
}

void DailyStore_Panel::SetButton(bool isPurchase) {
    const StoreProductPriceType price = _tableData->PriceType;
    // A package priced None or Ad can't be bought with this button.
    const bool isForSale = price != StoreProductPriceType::None && price != StoreProductPriceType::Ad;
    _buyButton->SetInteractable(!isPurchase && isForSale);
    _priceGroupObject->SetActive(!isPurchase && isForSale);
    _priceIconImage->SetSprite(StoreProductUtility::GetSprite_StoreProductPriceType(price));
    _priceText->SetText(Format("{0:n0}", _tableData->Price));
    // The text stands in for the price, so just one of the two is visible: a bought package shows
    // success, and an unbought one that isn't for sale shows the failure text. While the price is
    // visible the text is set too, but hidden.
    _buyCompleteText->GetObject().SetActive(isPurchase || !isForSale);
    _buyCompleteText->SetText(GetDescription(isPurchase ? "Shop_buy_success" : "Shop_buy_fail"));
}

void DailyStore_Panel::OnClickBuy() {
    MessageBoxUtility::MessageBoxConfirmCancel(GetDescription("pop_store_confirm_des"), {this, &DailyStore_Panel::Buy});
}

void DailyStore_Panel::Buy() {
    // The wallet is checked after the confirmation, and no request goes out if the check fails.
    if (StoreProductUtility::CheckBuyPrice(_tableData->PriceType, _tableData->Price))
        PacketManager::GetPacketProc<PurchasePacket>().RequestPurchaseShopProduct(
            SharedDefine_Store::StoreProductType::PackageDaily, _tableData->Index);
}

void DailyStore_Panel::OnClickInitialReward() {
    // The flag sets this apart from the rewards of the days, which the items of the list request
    // with false.
    PacketManager::GetPacketProc<PurchasePacket>().RequestReceiveDailyPackageReward(_tableData->Index,
                                                                                    /*isInitialReward=*/true);
}
