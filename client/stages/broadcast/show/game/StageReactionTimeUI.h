#pragma once

#include "client/base/CommonBehaviour.h"

class ReactionUISprite;
class StageCrowdUI;
class StageGoodIconUI;
class StageReactionGaugeUI;
class StageScoreGaugeUI;
class StageShowDancerBalloonUI;
class StageShowDancerChattingUI;

// The audience of a broadcast: all that it lays over the dance.
class StageReactionTimeUI : public CommonBehaviour {
    COMPONENT(StageReactionTimeUI, CommonBehaviour)
public:
    void SetEnableUI(bool enable);

    const Ref<StageScoreGaugeUI>& ScoreGaugeUI() const { return _scoreGaugeUI; }
    const Ref<StageReactionGaugeUI>& ReactionGaugeUI() const { return _reactionGaugeUI; }
    const Ref<StageCrowdUI>& CrowdUI() const { return _crowdUI; }
    const Ref<StageShowDancerChattingUI>& ShowDancerChatUI() const { return _showDancerChatUI; }
    const Ref<StageShowDancerBalloonUI>& ShowDancerBalloonUI() const { return _showDancerBalloonUI; }
    const Ref<StageGoodIconUI>& GoodIconUI() const { return _goodIconUI; }
    const Ref<ReactionUISprite>& UISprite() const { return _reactionUISprite; }

private:
    Ref<StageScoreGaugeUI> _scoreGaugeUI;
    Ref<StageReactionGaugeUI> _reactionGaugeUI;
    Ref<StageCrowdUI> _crowdUI;
    Ref<StageShowDancerChattingUI> _showDancerChatUI;
    Ref<StageShowDancerBalloonUI> _showDancerBalloonUI;
    Ref<StageGoodIconUI> _goodIconUI;
    Ref<ReactionUISprite> _reactionUISprite;
};
