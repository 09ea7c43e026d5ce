/*
 * Fills a try-on cell from its reward and lets the popup add its marks.
 */
#include "client/items/obtain/RewardTryOnList.h"

#include "client/items/slots/BaseItemSlotUI.h"

DESCRIBE(RewardTryOnCell, _baseItemSlotUI)
DESCRIBE(RewardTryOnRow)
DESCRIBE(RewardTryOnList)

void RewardTryOnCell::UpdateContent(const RewardTryOnPopUp::Reward& reward) {
    _reward = reward;
    _baseItemSlotUI->SetItemData(reward.Item, /*useOptionIconBtn=*/true);
    // Set after SetItemData, which clears the callback of the slot.
    _baseItemSlotUI->SetEventCallback_SlotSelect({this, &RewardTryOnCell::OnClickSlot});
    GetComponentInParent<RewardTryOnPopUp>()->Mark(*_baseItemSlotUI, reward);
}
