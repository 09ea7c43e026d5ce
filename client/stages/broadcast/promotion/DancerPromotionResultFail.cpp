/*
 * Fills and plays the result popup for a promotion dance that missed its targets. Show loads the
 * judgement counts, writes one row per mission and hands over to Begin. Reveal then counts the
 * judgements, and after them each mission row from zero up to what was reached. It works only from
 * the values SetMissions stored in the rows, so these have to be set before Begin.
 */
#include "client/stages/broadcast/promotion/DancerPromotionResultFail.h"

#include "client/data/tables/PlayerTables.h"
#include "client/stages/JudgementCountsUI.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionUtility.h"
#include "engine/core/Format.h"
#include "engine/tween/Tween.h"
#include "engine/ui/TextLabel.h"
#include "protocol/PveIngame.h"

using DancerGradePromotionUtility::MissionInfo;
using enum DancerGradePromotionUtility::PromotionMissionType;

DESCRIBE(DancerPromotionResultFail::MissionUIInfo, _group, _title, _value, _succTextColor, _failTextColor)
DESCRIBE(DancerPromotionResultFail, _judgements, _missionValueInfos, _scoreApearDelay, _subTxtNumberAniDuration,
         _subTxtNumberAniInterval)

Ref<DancerPromotionResultFail> DancerPromotionResultFail::CreatePopup() {
    return CreateFrom<DancerPromotionResultFail>("Popup/InGameResult/Pop_DancerGradePromotionResultFailUI");
}

void DancerPromotionResultFail::Show(GameCategory gameCategory,
                                     const Messages::PveIngameDancerPromotionResultRes& result) {
    _judgements->Initialize(gameCategory, result.JudgementData);
    SetMissions(result);
    Begin(/*isSuccess=*/false);
}

// Perfect and Great missions are measured by their judgement counts. Each other type falls through
// to the total score.
static int64_t ReachedValue(const MissionInfo& mission, const Messages::PveIngameDancerPromotionResultRes& result) {
    switch (mission.MissionType) {
    case Perfect: return result.JudgementData.PerfectCount;
    case Great: return result.JudgementData.GreatCount;
    default: return result.ResultData.TotalScore;
    }
}

void DancerPromotionResultFail::SetMissions(const Messages::PveIngameDancerPromotionResultRes& result) {
    std::vector<MissionInfo> missions;
    // If the table has no row for the stage, the list stays empty and the loop below hides each
    // row.
    if (auto stage = DancerGradePromotionUtility::GetPromotionStageTableData(result.ResultData.StageId))
        missions = DancerGradePromotionUtility::GetStageMissionList(*stage);
    // Runs over the rows of the popup, not over the missions: with three rows and two missions the
    // third is hidden, and missions beyond the last row aren't shown.
    for (size_t i = 0; i < _missionValueInfos.size(); ++i) {
        MissionUIInfo& row = _missionValueInfos[i];
        row._isActive = i < missions.size();
        row._group->SetActive(row._isActive);
        if (!row._isActive) continue;
        row._resultValue = ReachedValue(missions[i], result);
        row._maxValue = missions[i].Value;
        row._title->SetText(DancerGradePromotionUtility::GetLanguage_MissionType(missions[i].MissionType));
        row.ShowValue(0);
    }
}

void DancerPromotionResultFail::MissionUIInfo::ShowValue(int64_t value) const {
    _value->SetText(Format("{0:n0}/{1:n0}", value, _maxValue));
    // Reaching the target exactly counts as success: 999 of 1,000 has the fail colour, 1,000 has
    // the other. A row can therefore change colour in the middle of its count.
    _value->SetColor(value < _maxValue ? _failTextColor : _succTextColor);
}

Task<> DancerPromotionResultFail::Reveal() {
    co_await Wait::Seconds(_scoreApearDelay);
    co_await _judgements->Count();
    for (const MissionUIInfo& row : _missionValueInfos) {
        if (!row._isActive) continue;
        // The callback keeps a reference into _missionValueInfos, so that vector must not be
        // resized while a count runs. Half way, a result of 5,000 shows 2,500; the last step takes
        // the stored value itself, so rounding can't leave it short.
        Tween::Value(this, {0, 1}, _subTxtNumberAniDuration, [&row](float part) {
            row.ShowValue(part < 1 ? static_cast<int64_t>(static_cast<double>(row._resultValue) * part)
                                   : row._resultValue);
        });
        // Waits for the interval, not for the count: with the defaults the second row starts after
        // 0.12 s, while the first still runs until 0.5 s.
        co_await Wait::Seconds(_subTxtNumberAniInterval);
    }
}

void DancerPromotionResultFail::LeaveStage() { DancerGradePromotionUtility::MoveDancerGradePromotionScene(); }
