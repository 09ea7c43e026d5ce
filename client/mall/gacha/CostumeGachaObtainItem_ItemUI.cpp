/*
 * Fills one reward of a draw and plays its reveal in steps. SetData resets the view first: the
 * lights follow the reward, while the item and the flash bar are hidden. The owner then drives
 * door, item and bar through separate calls, none of which waits for another.
 */
#include "client/mall/gacha/CostumeGachaObtainItem_ItemUI.h"

#include "client/items/slots/BaseItemSlotUI.h"
#include "engine/animation/Animator.h"
#include "engine/tween/Tween.h"

DESCRIBE_ENUM(CostumeGachaObtainItem_ItemUI::DoorState, Idle, Action, Finish)
DESCRIBE(CostumeGachaObtainItem_ItemUI, _baseItemSlotUI, _doorAnimator, _costumeLight, _rareLight, _flashbarTransform,
         _flashbarStartPosition, _flashbarEndPosition)

void CostumeGachaObtainItem_ItemUI::SetData(const Messages::GiftItemInfo& itemInfo, bool isRare) {
    // A view can be filled again while its bar still runs, so the move is stopped before the bar
    // is hidden.
    _flashbarTween.Cancel();
    _flashbarTransform->GetObject().SetActive(false);
    const bool isCostume = itemInfo.ObtainType == ObtainType::Costume;
    for (const auto& light : _costumeLight) light->SetActive(isCostume);
    _rareLight->SetActive(isRare);
    _baseItemSlotUI->SetItemData(ObtainItemInfo(itemInfo)); // what no table knows leaves it empty
    _baseItemSlotUI->GetObject().SetActive(false);
}

// The enumerator's name is the animator state's name, so renaming one means renaming the other.
void CostumeGachaObtainItem_ItemUI::SetDoor(DoorState state) { _doorAnimator->Play(EnumName(state)); }

void CostumeGachaObtainItem_ItemUI::ShowItem() { _baseItemSlotUI->GetObject().SetActive(true); }

void CostumeGachaObtainItem_ItemUI::AppearAction(float actionTime, TweenEaseType tweenType) {
    _flashbarTween.Cancel();
    _flashbarTransform->GetObject().SetActive(true);
    _flashbarTween = Tween::AnchoredMove(
        *_flashbarTransform, {_flashbarStartPosition, _flashbarEndPosition}, actionTime,
        {.ease = tweenType, .onEnd = {this, [this] { _flashbarTransform->GetObject().SetActive(false); }}});
}
