#pragma once

#include "client/data/tables/RewardLine.h"
#include "engine/core/Vector.h"

// A dancer whom the computer plays.
struct NpcCSVData {
    RECORD(NpcCSVData)
    int Index = 0;
    std::string _npcNameLanguageKey;
    GenderType Gender{};
    int DancerGrade = 0, Level = 0;
    Color SkinColor{0, 0, 0, 0};
    std::vector<int64_t> EquipParts, EquipCostumeDecoIds; // a decoration for each costume, 0 for none
    int ProfileIndex = 0;
    bool IsDefaultProfile = false; // among the default pictures of the gender, not those of these dancers
    int64_t ProfileFrameIndex = 0;

    std::string NpcName() const;
};

// Helps the player in a broadcast. The grade shown follows that of the player.
struct SupporterCSVData {
    RECORD(SupporterCSVData)
    int Index = 0;
    std::vector<int> _userDancerGrade, _supporterDancerGrade;
    std::string _npcNameLanguageKey;
    GenderType Gender{};
    Color SkinColor{0, 0, 0, 0};
    std::vector<int64_t> EquipParts;
    int EmoticonIndex = 0;
    std::string Motion;

    std::string NpcName() const;
    int GetSupporterDancerGrade(int dancerGrade) const;
};

// A team against which a whole room dances, at one difficulty. Rows of a group are the same team.
struct LegendCrewCSVData {
    RECORD(LegendCrewCSVData)
    int64_t Index = 0, CrewGroupId = 0;
    std::string Banner, CrewGroupDes, CrewThumbnail;
    std::vector<int> NpcIndexs;
    LegendCrewDifficulty Difficulty{};
    int Level = 0;
    ::GameCategory GameCategory{};
    ::Gamemode Gamemode{};
    int MusicBpm = 0; // a class of tempo
    int Condition = 0, TicketCount = 0;
    std::vector<ObtainType> RewardObtainTypes;
    std::vector<int64_t> RewardIds;
    std::vector<int> RewardQtys;

    std::vector<EventRewardInfo> RewardInfoList() const;
};
