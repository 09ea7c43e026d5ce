#pragma once

#include "client/rooms/modes/couple/CoupleGameSystem.h"

class CoupleDanceLoveLoveTime;

struct CoupleDanceMadi : JudgedMadi {
    bool IsActivatedLoveTime = false;
    float LoveTimeGauge = 0; // percent
};

// The couple dance of rooms. What partners dance well together fills their gauge; when it is full, their love-love time
// begins: for a while they get longer rows, while the gauge runs out.
class RidUvevA_CoupleDance : public CoupleGameSystem {
    COMPONENT(RidUvevA_CoupleDance, CoupleGameSystem)
public:
    using CoupleGameSystem::RecvJudgementPacketData;
    void RecvJudgementPacketData(const CoupleDanceMadi& madi);
    void RecvLoveLoveState(const std::vector<uint8_t>& slotIndexList, bool isLoveLoveTime);

protected:
    void InitializeScores() override;
    void ShowLateScores() override;
    void OpenResult(const RidUvevResultData& resultData) override;

    void RowsDrawn(KeyNoteDraw& notes, CoupleRowDraw& rows) override;
    void ShowSkill(int madiIndex, const ArrowSkill& skill) override;
    int GetShownNoteCount(const ArrowSkill& skill) const override;
    void SkillDanced(const DancedSkill& danced) override;
    void ReportSkill(const DancedSkill& danced) override;

private:
    void SetLoveLoveGauge(bool isLoveLoveTime, TeamColor teamColor, float gaugeRate); // percent
    Task<> LoveLoveGaugeDecrease(TeamColor teamColor);
    void GoToNextLoveLoveSkill();

    static constexpr NoteLevel LoveLoveTimeNoteLevel = NoteLevel::Level_6;

    Ref<CoupleDanceLoveLoveTime> _coupleLoveLoveTimeUI;

    std::vector<CoupleRowDraw::Row> _loveloveSkillList; // in rotation
    size_t _checkLoveLoveSkillIndex = 0;
    int _loveloveEndMadi = 0;      // before that bar the player's couple has love-love time
    bool _isLoveLoveSkill = false; // the row that was shown last
    std::map<TeamColor, TaskHandle> _gaugeDecreases;
};
