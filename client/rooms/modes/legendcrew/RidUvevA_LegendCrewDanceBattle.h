#pragma once

#include "client/rooms/modes/battle/RidUvevA_DanceBattle.h"

class LegendCrewScoreJudgementEventUI;

struct LegendCrewMadi : JudgedMadi {
    int64_t AddScore = 0;
    LegendCrewFeverState FeverState{};
    ::Judgement FeverNextJudgement{}; // the grade that counts for the next row
};

// Up to three players dance against a crew of the computer's, which stands in the slots behind theirs. The servers
// judge it with every row that a player reports, also with those that he sits out. From time to time there is a fever,
// in which only one grade counts, and nothing better either.
class RidUvevA_LegendCrewDanceBattle : public RidUvevA_DanceBattle {
    COMPONENT(RidUvevA_LegendCrewDanceBattle, RidUvevA_DanceBattle)
public:
    void RecvLegendCrewJudgementPacketData(const LegendCrewMadi& madi);
    void RecvJudgementPacketData(const JudgedMadi&) override {} // has nothing of the crew

protected:
    void OnDestroyed() override;
    void ShowSkill(int madiIndex, const ArrowSkill& skill) override;
    void SkipSkill(int madiIndex, const ArrowSkill& skill) override;
    void JudgeSkill(DancedSkill& danced) override;
    void ReportSkill(const DancedSkill& danced) override;

    void InitializeScores() override;
    void EnableScoreUI(bool enable) override;
    void ShowLateScores() override;
    void OpenResult(const RidUvevResultData& resultData) override;

private:
    void ShowMadi(const LegendCrewMadi& madi);
    void SetJudgementEvent(const LegendCrewMadi& madi);
    void ShowRequiredJudgement();
    void Report(int madiIndex, const ArrowSkill& skill, const DancedSkill* danced); // none: he sat it out

    Ref<LegendCrewScoreJudgementEventUI> _legendCrewJudgementEventUI;
    std::map<int, Judgement> _legendCrewJudgements; // the last one of each slot
    bool _isJudgementEvent = false;
    Judgement _eventJudgement = Judgement::Invalid; // the one that counts
};
