#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/minigames/sponsor/SponsorChanceUtility.h"

class Animator;
class BaseItemSlotUI_Mini;
class TextLabel;

// Tells the whole room that somebody has won the special reward.
class SponsorSpecialWinUI : public CommonBehaviour {
    COMPONENT(SponsorSpecialWinUI, CommonBehaviour)
public:
    void Show(const SponsorChanceUtility::RewardRow& reward, const std::string& winner);

private:
    Ref<Animator> _animator;
    Ref<BaseItemSlotUI_Mini> _obtainItemSlot;
    Ref<TextLabel> _obtainItemNoticeText;
};
