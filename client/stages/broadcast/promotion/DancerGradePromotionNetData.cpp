/*
 * Keeps the promotion state told by the servers and answers what is open or cleared. The Set
 * methods write the flag, the grade and the stage list; the queries combine these with the
 * player's current grade and the server time. The list holds stages of one grade, so questions
 * about a grade are settled before a stage is looked up.
 */
#include "client/stages/broadcast/promotion/DancerGradePromotionNetData.h"

#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"

using namespace Messages;

// A cleared stage has no time limit left, so its expiry becomes 0.
DancerGradePromotionNetData::PromotionStageInfo::PromotionStageInfo(const DancePromotionStageInfo& netData)
    : DancerGrade(netData.DancerGrade),
      StageIndex(netData.StageIndex),
      IsClear(netData.IsClear),
      ExpireTime(netData.IsClear ? 0 : netData.StageExpireDtTicks) {}

static int PlayersGrade() { return NetDataManager::PlayerData().DancerGrade; }

void DancerGradePromotionNetData::SetPromotionData(const UserPromotion& promotion) {
    IsPromotionExecute = promotion.IsPromotionExecute;
    PromotionOpen_DancerGrade = promotion.PromotionInfo.PromotionGrade;
    const auto& stages = promotion.PromotionInfo.PromotionStageInfos;
    PromotionStageInfoList.assign(stages.begin(), stages.end());
}

void DancerGradePromotionNetData::SetPromotionExecute(bool isPromotionExecute) {
    IsPromotionExecute = isPromotionExecute;
    // The exchange stores the player's grade and yields the old one, so stages of another grade
    // are dropped. With a stored 3 and a player now at 4, the field becomes 4 and the list is
    // emptied. The player data must hold the new grade before this call.
    if (isPromotionExecute && std::exchange(PromotionOpen_DancerGrade, PlayersGrade()) != PlayersGrade())
        PromotionStageInfoList.clear();
}

void DancerGradePromotionNetData::SetPromotionStage(const DancePromotionStageInfo& stageInfo) {
    // Replacing a known entry keeps one per stage index.
    auto known = std::ranges::find(PromotionStageInfoList, stageInfo.StageIndex, &PromotionStageInfo::StageIndex);
    if (known == PromotionStageInfoList.end())
        PromotionStageInfoList.push_back(stageInfo);
    else
        *known = stageInfo;
}

void DancerGradePromotionNetData::CheckDancerGradePromotionNotification(bool isDancerGradeUp) {
    if (isDancerGradeUp) IsFirstNotification = true;
}

const DancerGradePromotionNetData::PromotionStageInfo*
DancerGradePromotionNetData::GetPromotionStage(int stageIndex) const {
    // The pointer returned below leads into the list, so don't keep it across a call that changes
    // the list.
    if (!IsPromotionExecute) return nullptr;
    auto found = std::ranges::find(PromotionStageInfoList, stageIndex, &PromotionStageInfo::StageIndex);
    return found == PromotionStageInfoList.end() ? nullptr : &*found;
}

bool DancerGradePromotionNetData::IsClearPromotion(int dancerGradeIndex) const {
    // At grade 5, grade 4 is cleared but 5 is not.
    return dancerGradeIndex < PlayersGrade();
}

bool DancerGradePromotionNetData::IsOpenPromotion(int targetDancerGrade) const {
    return IsPromotionExecute && targetDancerGrade == PlayersGrade();
}

bool DancerGradePromotionNetData::IsClearPromotionStage(int dancerGradeIndex, int promotionStageIndex) const {
    // Passed grades come first, as their stages need not be in the list.
    if (IsClearPromotion(dancerGradeIndex)) return true;
    if (!IsOpenPromotion(dancerGradeIndex)) return false;
    const PromotionStageInfo* stage = GetPromotionStage(promotionStageIndex);
    return stage && stage->IsClear;
}

bool DancerGradePromotionNetData::IsOpenPromotionStage(int dancerGradeIndex, int promotionStageIndex) const {
    if (!IsOpenPromotion(dancerGradeIndex)) return false;
    const PromotionStageInfo* stage = GetPromotionStage(promotionStageIndex);
    // A stage is still open at the very moment of its expiry.
    return stage && !stage->IsClear && stage->ExpireTime >= NetDataManager::ServerTime();
}
