/*
 * Ties the tables of computer dancers, supporters and legend crews to their columns and derives
 * what can't be read straight from a field. Names go through the language lookup, a supporter's
 * grade comes from two parallel lists, and crew rewards are joined from three.
 */
#include "client/data/tables/NpcTables.h"

#include "client/app/language/LanguageUtility.h"

DESCRIBE(NpcCSVData, Index, (_npcNameLanguageKey, Key("Name")), Gender, (DancerGrade, Key("DancerGradeIndex")), Level,
         SkinColor, EquipParts, (EquipCostumeDecoIds, Key("EquipCostumeDeco")), ProfileIndex, IsDefaultProfile,
         ProfileFrameIndex)
DESCRIBE(SupporterCSVData, Index, (_userDancerGrade, Key("UserDancerGrade")),
         (_supporterDancerGrade, Key("SupporterDancerGrade")), (_npcNameLanguageKey, Key("Name")), Gender, SkinColor,
         EquipParts, EmoticonIndex, Motion)
DESCRIBE(LegendCrewCSVData, Index, (CrewGroupId, Key("Crew_group_id")), (Banner, Key("Crew_banner")),
         (CrewGroupDes, Key("Crew_group_des")), (CrewThumbnail, Key("Crew_Thumbnail")), (NpcIndexs, Key("NpcIndex")),
         Difficulty, Level, GameCategory, (Gamemode, Key("GameMode")), (MusicBpm, Key("Music")), Condition,
         (TicketCount, Key("Ticket")), (RewardObtainTypes, Key("RewardType")), (RewardIds, Key("RewardId")),
         (RewardQtys, Key("RewardQty")))

std::string NpcCSVData::NpcName() const { return LanguageUtility::GetDescription(_npcNameLanguageKey); }
std::string SupporterCSVData::NpcName() const { return LanguageUtility::GetDescription(_npcNameLanguageKey); }

// Each user grade is an upper bound, and the first one not below the player's grade wins, so the
// bounds must ascend. With bounds 5, 10 and results 3, 7, grade 5 gives 3 and grade 6 gives 7.
int SupporterCSVData::GetSupporterDancerGrade(int dancerGrade) const {
    // The shorter list sets the limit, so a bound without a result is never read.
    for (size_t i = 0; i < std::min(_userDancerGrade.size(), _supporterDancerGrade.size()); ++i)
        if (_userDancerGrade[i] >= dancerGrade) return _supporterDancerGrade[i];
    // Reached when the lists are empty or the player is above the last bound, such as 11 in that
    // example.
    return 0;
}

std::vector<EventRewardInfo> LegendCrewCSVData::RewardInfoList() const {
    // This overload fills in a period of 0 for each line, so crew rewards are for good.
    return MakeLines<EventRewardInfo>(RewardObtainTypes, RewardIds, RewardQtys);
}
