#include "client/minigames/sponsor/room/SponsorSpecialWinUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/sound/SoundManager.h"
#include "client/minigames/sponsor/SponsorRewardSlot.h"
#include "engine/animation/Animator.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(SponsorSpecialWinUI, _animator, _obtainItemSlot, _obtainItemNoticeText)

void SponsorSpecialWinUI::Show(const SponsorChanceUtility::RewardRow& reward, const std::string& winner) {
    SponsorRewardSlot::Show(*_obtainItemSlot, reward);
    _obtainItemNoticeText->SetText(LanguageUtility::GetDescriptionFormat("Chance_special_get", winner));
    _animator->Play("Win");
    SoundManager::Instance().Play(FXSound::Item_Get);
}
