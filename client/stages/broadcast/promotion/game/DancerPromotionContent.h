#pragma once

#include "client/stages/story/games/PveContent.h"

class DancerPromotionMissionUI;
class DancerPromotionScoreUI;

// A dance for a promotion: against the targets of its stage.
class DancerPromotionContent : public PveContent {
    COMPONENT(DancerPromotionContent, PveContent)
public:
    void Initialize(GameSystemBase& game) override;
    void SetStartEnableUI() override;
    void GameMusicEnd() override;
    PendingRequest RequestResult() override;
    bool IsClear() const override;
    void ShowResult() override;

    void AddJudgement(Judgement judgement, int64_t totalScore);

private:
    void EnableUI(bool enable);

    Ref<DancerPromotionMissionUI> _missionUI;
    Ref<DancerPromotionScoreUI> _scoreUI;

    int64_t _prevScore = 0; // up to the last bar
};
