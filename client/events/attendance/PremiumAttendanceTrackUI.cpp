/*
 * Shows one reward track in one of three states: taken, ready to take or not yet. A day without
 * such a reward hides its background and reward group and leaves the rest untouched.
 */
#include "client/events/attendance/PremiumAttendanceTrackUI.h"

#include "client/items/slots/ObtainItemListUI.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"

DESCRIBE(PremiumAttendanceTrackUI, _bgImage, _bgSprites, _rewardGroup, _completeObject, _rewardUI, _rewardBtn)

void PremiumAttendanceTrackUI::UpdateUI(EventItemState state, const std::vector<EventRewardInfo>& rewards) {
    const bool isComplete = state == EventItemState::RewardReceived, isActive = state == EventItemState::Cleared;
    // The order of _bgSprites matters, and at() throws if the needed sprite is missing.
    _bgImage->SetSprite(_bgSprites.at(isComplete ? 0 : isActive ? 1 : 2));
    _bgImage->SetEnabled(!rewards.empty());
    _rewardGroup->SetActive(!rewards.empty());
    if (rewards.empty()) return;
    _rewardUI->SetItemList(ObtainItemInfo::ListOf(rewards));
    for (const auto& slot : _rewardUI->Slots()) slot->SetActiveSlotLock(!isComplete && !isActive);
    _completeObject->SetActive(isComplete);
    _rewardBtn->GetObject().SetActive(!isComplete);
    _rewardBtn->SetInteractable(isActive);
}
