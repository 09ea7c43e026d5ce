#pragma once

#include "engine/core/DateTime.h"
#include "protocol/Player.h"
#include "protocol/PveIngame.h"

#include <optional>

// The stages through which a dancer earns the next grade: what the servers have told of them. Grades below the player's
// own count as cleared. A stage that a ticket has opened closes again by itself; all times are those of the servers.
struct DancerGradePromotionNetData {
    struct PromotionStageInfo {
        PromotionStageInfo(const Messages::DancePromotionStageInfo& netData);
        int DancerGrade, StageIndex;
        bool IsClear;
        DateTime ExpireTime;
    };

    bool IsPromotionExecute = false;                        // one is open
    int PromotionOpen_DancerGrade = 0;                      // to which the list belongs
    std::vector<PromotionStageInfo> PromotionStageInfoList; // opened once, or cleared
    bool IsFirstNotification = true;                        // the player hasn't been told yet
    int CurrentPlayPromotionStageIndex = 0;                 // prepared last
    std::optional<Messages::PveIngameDancerPromotionResultRes> CurrentPlayStageResult;

    void SetPromotionData(const Messages::UserPromotion& promotion);
    void SetPromotionExecute(bool isPromotionExecute); // with every result that tells a grade
    void SetPromotionStage(const Messages::DancePromotionStageInfo& stageInfo);
    void CheckDancerGradePromotionNotification(bool isDancerGradeUp); // after a rise the player is told anew
    bool HasNotification() const { return IsPromotionExecute && IsFirstNotification; }

    const PromotionStageInfo* GetPromotionStage(int stageIndex) const; // while a promotion is open
    bool IsClearPromotion(int dancerGradeIndex) const;
    bool IsOpenPromotion(int targetDancerGrade) const;
    bool IsClearPromotionStage(int dancerGradeIndex, int promotionStageIndex) const;
    bool IsOpenPromotionStage(int dancerGradeIndex, int promotionStageIndex) const;
    void Clear() { *this = {}; }
};
