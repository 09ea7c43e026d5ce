#pragma once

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
    void Clear() { *this = {}; }
};
