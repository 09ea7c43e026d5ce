/*
 * Fills one grid cell with a costume and passes touches on to the callbacks of the list around it.
 * UpdateContent makes the cell current and ends any appearing animation; AppearAction starts a new
 * one, so it has to come after the content.
 */
#include "client/avatar/wardrobe/OwnCostumeItemUI.h"

#include "client/items/slots/BaseItemSlotUI.h"
#include "client/stages/story/academy/StarAcademyUtility.h"
#include "client/ui/motion/TweenAnimationUtility.h"
#include "engine/ui/CanvasGroup.h"

DESCRIBE(OwnCostumeItemUI, _scaleTarget, _canvasGroup, _baseItemSlotUI, _dressCodeIconObject)

void OwnCostumeItemUI::UpdateContent(const OwnCostumeEntry& entry) {
    // The cell may still be appearing with its former costume, and the new one must not start out
    // half grown or half transparent.
    StopAppearing();
    _curItemInfo = entry;
    const bool isLimited = !entry.ownCostumeInfo->isInfinity;
    _baseItemSlotUI->SetItemData_Own( // an expired one isn't locked: a touch says why
        entry.ownCostumeInfo, {.useOptionIconBtn = true, .useQtyText = isLimited, .useExpireTimeCheck = false});
    _baseItemSlotUI->SetEventCallback_SlotSelect({this, &OwnCostumeItemUI::OnSelect});
    // Bound only if the list has a handler, because OnMyBagDecoSlot calls it without a test.
    if (List().onCostumeDecoChange)
        _baseItemSlotUI->Option().SetEventCallback_CustomItemDecoSlot({this, &OwnCostumeItemUI::OnMyBagDecoSlot});
    _baseItemSlotUI->SetActiveSelectIcon(entry.isSelect);
    if (_dressCodeIconObject)
        _dressCodeIconObject->SetActive(StarAcademyUtility::IsWantedCostume(entry.ownCostumeInfo->itemId));
}

void OwnCostumeItemUI::StopAppearing() {
    // Cancelled before the resets, so that the animation can't write over them.
    _appearTween.Cancel();
    _scaleTarget->SetLocalScale({1, 1, 1});
    _canvasGroup->SetAlpha(1);
}

void OwnCostumeItemUI::AppearAction() {
    _appearTween.Cancel();
    _appearTween = TweenAnimationUtility::ItemSlotAppearAction(GetObject(), _scaleTarget, _canvasGroup);
}

void OwnCostumeItemUI::OnSelect() { List().onSelectCostume(_curItemInfo.ownCostumeInfo); }
void OwnCostumeItemUI::OnMyBagDecoSlot() { List().onCostumeDecoChange(_curItemInfo.ownCostumeInfo); }
