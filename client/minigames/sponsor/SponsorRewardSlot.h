#pragma once

#include "client/items/slots/BaseItemSlotUI.h"
#include "client/minigames/sponsor/SponsorChanceUtility.h"

// How the rewards of the sponsorships are shown, wherever they are.
namespace SponsorRewardSlot {

void Show(BaseItemSlotUI& slot, const SponsorChanceUtility::RewardRow& reward); // empty for none
// The same where it also matters whether there is any left to win.
void ShowStock(BaseItemSlotUI& slot, const SponsorChanceUtility::RewardRow& reward, bool isLeft);
std::string NameOf(const SponsorChanceUtility::RewardRow& reward); // of the item

} // namespace SponsorRewardSlot
