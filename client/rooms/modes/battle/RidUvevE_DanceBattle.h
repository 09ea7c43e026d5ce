#pragma once

#include "client/rhythm/ExtremeGame.h"
#include "client/rooms/modes/battle/RidUvevA_DanceBattle.h"

// The battle with extreme sections.
class RidUvevE_DanceBattle : public ExtremeGame<RidUvevA_DanceBattle> {
    COMPONENT(RidUvevE_DanceBattle, ExtremeGame<RidUvevA_DanceBattle>)
public:
    void RecvRidUvevResult(const RidUvevResultData& resultData, bool isPlayer) override;

protected:
    void SkillDanced(const DancedSkill& danced) override;
    void ObserveSkill(const ArrowSkill& skill, int noteViewMadi, Judgement judgement) override;

private:
    int _observerExtremeCheckMadi = 0; // the last bar whose extreme finish or skipped finish an observer has seen
};
