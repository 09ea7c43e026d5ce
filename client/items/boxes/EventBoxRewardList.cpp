/*
 * Fills the cells of a box's reward grid from table rows and leaves the marks on them to the
 * PopEventBox above, which knows what is selected.
 */
#include "client/items/boxes/EventBoxRewardList.h"

#include "client/items/slots/BaseItemSlotUI.h"

DESCRIBE(EventBoxRewardCell, _baseItemSlotUI)
DESCRIBE(EventBoxRewardRow)
DESCRIBE(EventBoxRewardList)

void EventBoxRewardCell::UpdateContent(const PopEventBox::Reward& reward) {
    _reward = reward;
    _baseItemSlotUI->SetItemData(ObtainItemInfo(reward->ObtainType, reward->ObtainId, reward->Qty, reward->Period_Min),
                                 /*useOptionIconBtn=*/true);
    _baseItemSlotUI->SetEventCallback_SlotSelect({this, &EventBoxRewardCell::OnClickSlot});
    // Comes after the slot is filled, since SetItemData could overwrite what Mark puts on it.
    GetComponentInParent<PopEventBox>()->Mark(*_baseItemSlotUI, reward);
}
