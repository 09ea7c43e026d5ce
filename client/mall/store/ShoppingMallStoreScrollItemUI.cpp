/*
 * Shows one costume of the list and passes touches on to the mall's screen. UpdateContent keeps
 * the row it shows in _curCostumeInfo, and the handlers below read their costume from there, so a
 * row has to be set before a click can be answered.
 */
#include "client/mall/store/ShoppingMallStoreScrollItemUI.h"

#include "client/avatar/CostumeInventoryInfo.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/mall/buy/CostumeOfferUI.h"
#include "client/mall/store/ShoppingMallUI.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/motion/TweenAnimationUtility.h"
#include "engine/ui/CanvasGroup.h"

DESCRIBE(ShoppingMallStoreScrollItemUI, _scaleTarget, _canvasGroup, _baseItemSlotUI, _offer, _buyBtn, _wishBtn,
         _priceObject, _priceFreeGroup, OnClickBuy, OnClickCart)

ShoppingMallUI& ShoppingMallStoreScrollItemUI::Mall() const { return *GetComponentInParent<ShoppingMallUI>(); }
bool ShoppingMallStoreScrollItemUI::IsPresent() const { return _curCostumeInfo.costumeTableData->IsTutorialItem(); }

void ShoppingMallStoreScrollItemUI::UpdateContent(const ShoppingMallStoreScrollItemInfo& info) {
    using CostumeUtility::CostumeType;
    // A cell can be given a new costume while its appearing tween still runs; stopping it and
    // restoring size and alpha keeps the new one from showing half-grown or faint.
    _appearTween.Cancel();
    _scaleTarget->SetLocalScale({1, 1, 1});
    _canvasGroup->SetAlpha(1);
    // Stored before IsPresent is asked below, which reads it.
    _curCostumeInfo = info;
    _baseItemSlotUI->SetItemData(info.costumeTableData, /*useOptionIconBtn=*/true);
    if (NetDataManager::PlayerData().CostumeInventoryInfo().Contains(info.costumeTableData->Index))
        _baseItemSlotUI->Option().SetEventCallback_CustomItemDecoSlot(
            {this, &ShoppingMallStoreScrollItemUI::OnMyBagDecoSlot});
    _baseItemSlotUI->SetEventCallback_SlotSelect({this, &ShoppingMallStoreScrollItemUI::OnSelect});
    const CostumeType type = info.costumeTableData->CostumeType;
    // A worn emoticon gets no mark, though isSelect is true for it.
    _baseItemSlotUI->SetActiveSelectIcon(info.isSelect && (type == CostumeType::Parts || type == CostumeType::Motion));
    _offer->Show(*CostumeOffer::Of(info.costumeTableData));
    _offer->ShowBadge(info.badge);
    constexpr float PriceHeight = 72; // of the strip below the picture, which is empty for the other gender
    _baseItemSlotUI->GetRect().SetOffsetMin({0, info.isMyGender ? PriceHeight : 0});
    // Three cases: a costume for his own gender shows buy, wish and price; the tutorial's present
    // shows buy and the free sign; one for the other gender shows none of them.
    _buyBtn->SetActive(info.isMyGender);
    _wishBtn->SetActive(info.isMyGender && !IsPresent());
    _priceObject->SetActive(info.isMyGender && !IsPresent());
    _priceFreeGroup->SetActive(info.isMyGender && IsPresent());
}

void ShoppingMallStoreScrollItemUI::AppearAction() {
    _appearTween.Cancel();
    _appearTween = TweenAnimationUtility::ItemSlotAppearAction(GetObject(), _scaleTarget, _canvasGroup);
}

void ShoppingMallStoreScrollItemUI::OnSelect() { Mall().OnSelectCostumeItem(_curCostumeInfo.costumeTableData); }
void ShoppingMallStoreScrollItemUI::OnClickCart() { Mall().OnCartCostumeItem(_curCostumeInfo.costumeTableData); }
void ShoppingMallStoreScrollItemUI::OnMyBagDecoSlot() { Mall().OnCostumeDecoChange(_curCostumeInfo.costumeTableData); }
void ShoppingMallStoreScrollItemUI::OnClickBuy() {
    // The present has the tutorial's own pop-up in place of the normal purchase.
    if (IsPresent())
        Mall().OpenTutorialCostume();
    else
        Mall().OnBuyCostumeItem(_curCostumeInfo.costumeTableData);
}
