/*
 * Shows one reward as claimable, received or locked, and shows nothing of it when the item has no
 * table row.
 */
#include "client/events/seasonpass/SeasonPassRewardSlot.h"

#include "client/events/seasonpass/SeasonPassRewardScrollController.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "engine/ui/Button.h"

DESCRIBE(SeasonPassRewardSlot, _button, _slot, _complete, _effect, _lock)

void SeasonPassRewardSlot::SetUI(const SeasonPassRewardData& reward, bool isOpen) {
    const bool hasReward = static_cast<bool>(reward.Item.TableData());
    const bool isCleared = isOpen && reward.RewardState == EventItemState::Cleared;
    // Stays touchable while locked, since the touch is what brings up the message why it can't be
    // claimed.
    _button->SetInteractable(hasReward);
    _slot->GetObject().SetActive(hasReward);
    _complete->SetActive(hasReward && reward.RewardState == EventItemState::RewardReceived);
    _effect->SetActive(hasReward && isCleared);
    // Either not reached yet, or Cleared while isOpen is false.
    _lock->SetActive(hasReward && !isCleared && reward.RewardState != EventItemState::RewardReceived);
    if (hasReward) _slot->SetItemData(reward.Item);
}
