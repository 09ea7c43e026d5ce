/*
 * Draws one costume of the list and passes touches on to the CoupleStoreUI above it. UpdateContent
 * keeps a copy of the item, from which the click handlers later read, so it has to run before
 * them.
 */
#include "client/community/couplestore/CoupleStoreScrollItemUI.h"

#include "client/community/couplestore/CoupleStoreUI.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/mall/buy/CostumeOfferUI.h"
#include "client/ui/motion/TweenAnimationUtility.h"
#include "engine/ui/CanvasGroup.h"

DESCRIBE(CoupleStoreScrollItemUI, _scaleTarget, _canvasGroup, _baseItemSlotUI, _offer, _slotGroupObject, OnClickBuy,
         OnClickCart)

CoupleStoreUI& CoupleStoreScrollItemUI::Store() const { return *GetComponentInParent<CoupleStoreUI>(); }

void CoupleStoreScrollItemUI::UpdateContent(const CoupleStoreScrollItemInfo& info) {
    // The cell may be filled again while it is still appearing. Cancelled midway, the tween may
    // leave it small or half transparent, so scale and alpha are set back.
    _appearTween.Cancel();
    _scaleTarget->SetLocalScale({1, 1, 1});
    _canvasGroup->SetAlpha(1);
    _curCostumeInfo = info;
    if (info.OwnInfo)
        _baseItemSlotUI->SetItemData_Own(info.OwnInfo);
    else
        _baseItemSlotUI->SetItemData(info.CoupleCostumeTableData, /*useOptionIconBtn=*/true);
    _baseItemSlotUI->SetEventCallback_SlotSelect({this, &CoupleStoreScrollItemUI::OnSelect});
    _baseItemSlotUI->SetActiveSelectIcon(info.IsSelect);
    _slotGroupObject->SetActive(!info.OwnInfo);
    // The first default period is also the one for which the item's PriceValue was worked out, so
    // the price offered and the price sorted by belong to the same period. The list of periods
    // must not be empty.
    _offer->Show(*CostumeOffer::Of(info.CoupleCostumeTableData),
                 CoupleStoreUtility::GetDefaultCostumePeriodTypes(info.BadgeType)[0]);
    _offer->ShowBadge(info.BadgeType);
}

void CoupleStoreScrollItemUI::AppearAction() {
    // Otherwise two tweens could drive the same scale and alpha at once.
    _appearTween.Cancel();
    _appearTween = TweenAnimationUtility::ItemSlotAppearAction(GetObject(), _scaleTarget, _canvasGroup);
}

// The list is drawn anew meanwhile, and this cell with it: so it gives away copies.
void CoupleStoreScrollItemUI::OnSelect() {
    Store().OnSelectCostume(CoupleStoreUtility::CostumeRow(_curCostumeInfo.CoupleCostumeTableData));
}
void CoupleStoreScrollItemUI::OnClickBuy() { Store().OnBuyCostume(_curCostumeInfo.CoupleCostumeTableData); }
void CoupleStoreScrollItemUI::OnClickCart() { Store().OnCartCostume(_curCostumeInfo.CoupleCostumeTableData->Index); }
