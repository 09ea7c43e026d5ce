/*
 * Declares one slot of the row that the room's screen refills whenever it loads the wins, so
 * SetReward replaces both picture and effect.
 */
#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/minigames/sponsor/SponsorChanceUtility.h"

class Animator;
class BaseItemSlotUI_Mini;

// One of the player's newest wins.
class SponsorObtainRewardScrollItem : public CommonBehaviour {
    COMPONENT(SponsorObtainRewardScrollItem, CommonBehaviour)
public:
    void SetReward(const SponsorChanceUtility::RewardRow& reward, bool isNewest);

private:
    Ref<BaseItemSlotUI_Mini> _baseItemSlot;
    Ref<Animator> _winEffect;
};
