/*
 * Shows special wins one after another. Show either starts the task or, while it runs, adds to the
 * queue that the task works through.
 */
#include "client/minigames/sponsor/room/SponsorSpecialWinUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/sound/SoundManager.h"
#include "client/minigames/sponsor/SponsorRewardSlot.h"
#include "engine/animation/Animator.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(SponsorSpecialWinUI, _animator, _obtainItemSlot, _obtainItemNoticeText)

void SponsorSpecialWinUI::Show(const SponsorChanceUtility::RewardRow& reward, const std::string& winner) {
    if (_showing.IsRunning()) return _wins.push_back({reward, winner});
    _wins = {{reward, winner}};
    _showing = StartTask(ShowWins());
}

Task<> SponsorSpecialWinUI::ShowWins() {
    // A win is removed only after its animation, so the front is the one on screen and wins added
    // meanwhile are still reached.
    for (; !_wins.empty(); _wins.pop_front()) {
        SponsorRewardSlot::Show(*_obtainItemSlot, _wins.front().reward);
        _obtainItemNoticeText->SetText(
            LanguageUtility::GetDescriptionFormat("Chance_special_get", _wins.front().winner));
        _animator->Play("Win");
        SoundManager::Instance().Play(FXSound::Item_Get);
        // A normalized time of 1 is the end of the clip.
        co_await Wait::Until([this] { return _animator->NormalizedTime() >= 1; });
    }
}
