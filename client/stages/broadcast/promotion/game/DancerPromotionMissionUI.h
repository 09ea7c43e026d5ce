#pragma once

#include "client/rhythm/hud/MissionCountUI.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionUtility.h"

// What a promotion stage still asks for.
class DancerPromotionMissionUI : public MissionCountUI<DancerGradePromotionUtility::PromotionMissionType> {
    COMPONENT(DancerPromotionMissionUI, MissionCountUI<DancerGradePromotionUtility::PromotionMissionType>)
public:
    void Initialize(); // with the targets of the player's stage; one that it hasn't is reached

protected:
    void Wake() override;
};
