/*
 * Paints a win into its slot. A slot that was the newest may be refilled with an older win, hence
 * "Rest".
 */
#include "client/minigames/sponsor/room/SponsorObtainRewardScrollItem.h"

#include "client/minigames/sponsor/SponsorRewardSlot.h"
#include "engine/animation/Animator.h"

DESCRIBE(SponsorObtainRewardScrollItem, _baseItemSlot, _winEffect)

void SponsorObtainRewardScrollItem::SetReward(const SponsorChanceUtility::RewardRow& reward, bool isNewest) {
    SponsorRewardSlot::Show(*_baseItemSlot, reward);
    _winEffect->Play(isNewest ? "Win" : "Rest");
}
