#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/minigames/sponsor/SponsorChanceUtility.h"

#include <deque>

class Animator;
class BaseItemSlotUI_Mini;
class TextLabel;

// Tells the whole room that somebody has won the special reward. Several wins follow each other.
class SponsorSpecialWinUI : public CommonBehaviour {
    COMPONENT(SponsorSpecialWinUI, CommonBehaviour)
public:
    void Show(const SponsorChanceUtility::RewardRow& reward, const std::string& winner);

private:
    struct Win {
        SponsorChanceUtility::RewardRow reward;
        std::string winner;
    };
    Task<> ShowWins();

    Ref<Animator> _animator;
    Ref<BaseItemSlotUI_Mini> _obtainItemSlot;
    Ref<TextLabel> _obtainItemNoticeText;

    std::deque<Win> _wins; // the one that shows comes first
    TaskHandle _showing;
};
