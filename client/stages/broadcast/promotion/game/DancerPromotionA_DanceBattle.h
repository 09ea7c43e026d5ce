#pragma once

#include "client/rhythm/ExtremeGame.h"
#include "client/stages/story/games/PveGame.h"

// The dance battle of a promotion stage.
class DancerPromotionA_DanceBattle : public PveArrowGame {
    COMPONENT(DancerPromotionA_DanceBattle, PveArrowGame)
public:
    void RecvDancerPromotionJudgementPacketData(const JudgedMadi& madi);

protected:
    void ReportSkill(const DancedSkill& danced) override;
};

// The same with one hand.
class DancerPromotionO_DanceBattle : public DancerPromotionA_DanceBattle {
    COMPONENT(DancerPromotionO_DanceBattle, DancerPromotionA_DanceBattle)
};

// With extreme sections.
class DancerPromotionE_DanceBattle : public ExtremeGame<DancerPromotionA_DanceBattle> {
    COMPONENT(DancerPromotionE_DanceBattle, ExtremeGame<DancerPromotionA_DanceBattle>)
};
