#pragma once

#include "client/rooms/modes/battle/RidUvevA_DanceBattle.h"

class LegendCrewScoreJudgementEventUI;

// Up to three players dance against a crew of the computer's, which stands in the slots behind theirs. The servers
// judge it with every row that a player reports, also with those that he sits out. From time to time there is a fever,
// in which only one grade counts, and nothing better either.
class RidUvevA_LegendCrewDanceBattle : public RidUvevA_DanceBattle {
    COMPONENT(RidUvevA_LegendCrewDanceBattle, RidUvevA_DanceBattle)
public:
    void RecvLegendCrewJudgementPacketData(int slotIndex, int64_t userID, int noteViewMadi, int motionIndex,
                                           int skillIndex, Judgement judgement, int64_t totalScore, int xPerfect,
                                           int64_t addScore, uint8_t judementEventState, int RemainFeverMadiCount,
                                           Judgement nextJudgement) override;

protected:
    void OnDestroyed() override;
    void GameMusicEnd() override;
    void ShowSkill(int madiIndex, const ArrowSkill& skill) override;
    void SkipSkill(int madiIndex, const ArrowSkill& skill) override;
    void JudgeSkill(DancedSkill& danced) override;
    void ReportSkill(const DancedSkill& danced) override;
    using RidUvevA_DanceBattle::ScoreAndSlotUpdate;
    void ScoreAndSlotUpdate(int slotIndex, int64_t addScore, int64_t totalScore) override;

    void InitializeScores() override;
    void EnableScoreUI(bool enable) override;
    void ShowLateScores() override;
    void OpenResult(const RidUvevResultData& resultData) override;

private:
    void SetJudgementEvent(LegendCrewFeverState state, Judgement nextJudgement, int skillIndex);
    void ShowRequiredJudgement();
    void Report(int madiIndex, const ArrowSkill& skill, const DancedSkill* danced); // none: he sat it out

    Ref<LegendCrewScoreJudgementEventUI> _legendCrewJudgementEventUI;
    bool _isJudgementEvent = false;
    Judgement _eventJudgement = Judgement::Invalid; // the one that counts
};
