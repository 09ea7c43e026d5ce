/*
 * Shows the running score of a promotion dance: Initialize starts the counter at 0, and each
 * SetScore gives it a new total and pulses the text.
 */
#include "client/stages/broadcast/promotion/game/DancerPromotionScoreUI.h"

#include "client/ui/motion/TextCountAnimation.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(DancerPromotionScoreUI, _uiGroup, _scoreText, _scoreCountAni, (_scorePulse, Embedded))

void DancerPromotionScoreUI::EnableUI(bool enable) { _uiGroup->SetActive(enable); }

void DancerPromotionScoreUI::Initialize() { _scoreCountAni->Initialize(0); }

void DancerPromotionScoreUI::SetScore(int64_t totalScore) {
    // Takes the total, not the gain.
    _scoreCountAni->SetCount(totalScore);
    _scorePulse.Play(_scoreText->GetTransform());
}
