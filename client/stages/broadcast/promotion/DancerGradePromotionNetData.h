#pragma once

#include "protocol/Player.h"
#include "protocol/PveIngame.h"

#include <optional>

// The stages through which a dancer earns the next grade.
struct DancerGradePromotionNetData {
    bool IsPromotionExecute = false; // one is open
    int PromotionOpen_DancerGrade = 0;
    std::vector<Messages::DancePromotionStageInfo> PromotionStageInfoList;
    bool IsFirstNotification = true; // the player hasn't been told yet
    int CurrentPlayPromotionStageIndex = 0;
    std::optional<Messages::PveIngameDancerPromotionResultRes> CurrentPlayStageResult;

    void SetPromotionStage(const Messages::DancePromotionStageInfo& stageInfo) { // in place of what was known of it
        std::erase_if(PromotionStageInfoList,
                      [&](const auto& known) { return known.StageIndex == stageInfo.StageIndex; });
        PromotionStageInfoList.push_back(stageInfo);
    }
    void SetPromotionData(const Messages::UserPromotion& promotion) {
        IsPromotionExecute = promotion.IsPromotionExecute;
        PromotionOpen_DancerGrade = promotion.PromotionInfo.PromotionGrade;
        PromotionStageInfoList = promotion.PromotionInfo.PromotionStageInfos;
    }
    void CheckDancerGradePromotionNotification(bool isDancerGradeUp) { // after a rise the player is told anew
        if (isDancerGradeUp) IsFirstNotification = true;
    }
    void Clear() { *this = {}; }
};
