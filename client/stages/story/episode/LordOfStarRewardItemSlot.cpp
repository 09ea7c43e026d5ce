/*
 * Draws a reward in one of four states by switching the lock, the shine and the received mark.
 */
#include "client/stages/story/episode/LordOfStarRewardItemSlot.h"

DESCRIBE(LordOfStarRewardItemSlot, Itembase, RewardSpine, ReceivedObject)

void LordOfStarRewardItemSlot::Show(const ObtainItemInfo& item, State state, OnClick onClick) const {
    Itembase->SetItemData(item);
    // Received has both lock and mark, Locked the lock alone, and Ahead none of the three.
    Itembase->SetActiveSlotLock(state == State::Received || state == State::Locked);
    Itembase->SetEventCallback_SlotSelect(std::move(onClick));
    RewardSpine->SetActive(state == State::Waiting);
    ReceivedObject->SetActive(state == State::Received);
}
