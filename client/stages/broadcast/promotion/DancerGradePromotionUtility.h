#pragma once

#include "client/data/CSVTable.h"

struct DancerGradePromotionStageCSVData;

// The stages of a promotion and their targets.
namespace DancerGradePromotionUtility {

enum class PromotionMissionType { None, Score, Perfect, Great };
DESCRIBED_ENUM(PromotionMissionType)
struct MissionInfo {
    PromotionMissionType MissionType{};
    int64_t Value = 0;
    friend bool operator==(const MissionInfo&, const MissionInfo&) = default;
};

TableRow<DancerGradePromotionStageCSVData> GetPromotionStageTableData(int promotionStageIndex);
std::vector<TableRow<DancerGradePromotionStageCSVData>> GetPromotionStageList(int dancerGradeIndex);
std::vector<MissionInfo> GetStageMissionList(const DancerGradePromotionStageCSVData& stage); // always in that order
std::string GetLanguage_MissionType(PromotionMissionType mission);
std::string GetMusicTitle(const DancerGradePromotionStageCSVData& stage); // these are empty without the song
std::string GetMusicTempo(const DancerGradePromotionStageCSVData& stage);
void MoveDancerGradePromotionScene();

} // namespace DancerGradePromotionUtility
