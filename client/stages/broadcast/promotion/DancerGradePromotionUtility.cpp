/*
 * Looks up promotion stages in the tables and turns their targets and songs into what the UI
 * shows. A grade leads to its stages through the promotion group that both rows name, and a stage
 * leads to its song through the music index. No state is kept here, so the calls need no order.
 */
#include "client/stages/broadcast/promotion/DancerGradePromotionUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/data/CSVDataManager.h"
#include "client/data/tables/PlayerTables.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "client/rhythm/MusicUtility.h"

namespace DancerGradePromotionUtility {

using CSVDataManager::DANCERGRADEPROMOTIONSTAGE;

DESCRIBE_ENUM(PromotionMissionType, None, Score, Perfect, Great)

TableRow<DancerGradePromotionStageCSVData> GetPromotionStageTableData(int promotionStageIndex) {
    // The search covers the whole table rather than one group, so it relies on an index belonging
    // to a single stage.
    return DANCERGRADEPROMOTIONSTAGE.First([=](const auto& row) { return row.Index == promotionStageIndex; });
}

std::vector<TableRow<DancerGradePromotionStageCSVData>> GetPromotionStageList(int dancerGradeIndex) {
    TableRow<DancerGradeMasterCSVData> grade = DancerGradeUtility::GetDancerGradeInfo(dancerGradeIndex);
    // An unknown grade has no group to compare with and gives an empty list.
    if (!grade) return {};
    return DANCERGRADEPROMOTIONSTAGE.Where(
        [&](const auto& row) { return row.PromotionGroupId == grade->PromotionGroupId; });
}

std::vector<MissionInfo> GetStageMissionList(const DancerGradePromotionStageCSVData& stage) {
    std::vector<MissionInfo> missions = {{PromotionMissionType::Score, stage.Score},
                                         {PromotionMissionType::Perfect, stage.Perfect},
                                         {PromotionMissionType::Great, stage.Great}};
    // A target of 0 or less means that the stage doesn't ask for it. Score 5000, Perfect 0 and
    // Great 20 leave Score and Great, in that order.
    std::erase_if(missions, [](const MissionInfo& mission) { return mission.Value <= 0; });
    return missions;
}

std::string GetLanguage_MissionType(PromotionMissionType mission) {
    // The name of the enum value is part of the text key: Score asks for
    // "dancergrade_promotion_mission_Score". Whoever renames a value must rename its key as well.
    const std::string key = "dancergrade_promotion_mission_" + EnumName(mission);
    return LanguageUtility::GetDescription(key);
}

std::string GetMusicTitle(const DancerGradePromotionStageCSVData& stage) {
    TableRow<MusicCSVData> music = MusicUtility::GetMusicInfo(stage.MusicIndex);
    // The artist is the first argument of the text and the song the second, so translations must
    // number them that way.
    return music ? LanguageUtility::GetDescriptionFormat("dancergrade_promotion_popup_music", music->ArtistName(),
                                                         music->MusicName())
                 : "";
}

std::string GetMusicTempo(const DancerGradePromotionStageCSVData& stage) {
    TableRow<MusicCSVData> music = MusicUtility::GetMusicInfo(stage.MusicIndex);
    return music ? LanguageUtility::GetDescriptionFormat("dancergrade_promotion_music_bpm", music->BPMString()) : "";
}

void MoveDancerGradePromotionScene() { SceneLoader::SceneLoad(SceneType::DancerGradePromotion); }

} // namespace DancerGradePromotionUtility
