/*
 * Declares the score display of a promotion dance.
 */
#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/rhythm/hud/ScorePulse.h"

class TextCountAnimation;
class TextLabel;

// The player's score on a promotion stage.
class DancerPromotionScoreUI : public CommonBehaviour {
    COMPONENT(DancerPromotionScoreUI, CommonBehaviour)
public:
    void EnableUI(bool enable);
    void Initialize();
    void SetScore(int64_t totalScore);

private:
    // Switched as a whole by EnableUI.
    Ref<SceneObject> _uiGroup;
    Ref<TextLabel> _scoreText;
    // Initialize has to set its starting value before the first score comes in.
    Ref<TextCountAnimation> _scoreCountAni;
    ScorePulse _scorePulse;
};
