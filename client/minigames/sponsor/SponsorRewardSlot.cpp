/*
 * Draws a reward into an item slot or gives its name. Each function first resolves the reward to
 * its item, and a missing reward or item leads to an empty slot or an empty name.
 */
#include "client/minigames/sponsor/SponsorRewardSlot.h"

#include "client/items/ObtainTableUtility.h"
#include "engine/core/Format.h"

using SponsorChanceUtility::RewardRow;

static ObtainTableUtility::ItemRow ItemOf(const RewardRow& reward) {
    return reward ? ObtainTableUtility::GetObtainItemTableData(reward->RewardType, reward->RewardId) : nullptr;
}

void SponsorRewardSlot::Show(BaseItemSlotUI& slot, const RewardRow& reward) {
    const ObtainTableUtility::ItemRow item = ItemOf(reward);
    if (!item) return slot.SetItemData_Empty();
    slot.SetItemData_Custom(reward->RewardGrade, item);
    slot.SetObtainQtyText_Custom(Format("{0:n0}", reward->RewardQty));
}

void SponsorRewardSlot::ShowStock(BaseItemSlotUI& slot, const RewardRow& reward, bool isLeft) {
    constexpr float GoneAlpha = 0.3f;
    Show(slot, reward);
    // Set in both cases, so that a slot used again doesn't stay faded. It follows Show, which
    // fills the slot first.
    slot.SetBaseItem_Alpha(isLeft ? 1 : GoneAlpha);
}

std::string SponsorRewardSlot::NameOf(const RewardRow& reward) {
    const ObtainTableUtility::ItemRow item = ItemOf(reward);
    return item ? item->ItemName() : "";
}
