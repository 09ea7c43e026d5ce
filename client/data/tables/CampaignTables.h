#pragma once

#include "client/data/tables/RewardLine.h"
#include "engine/core/Vector.h"

// The academy: stages are paths of rounds

enum class StarAcademyStageType : uint8_t { None, Star_A, Star_B, Star_C }; // the scenery
DESCRIBED_ENUM(StarAcademyStageType)

struct StarAcademyStageCSVData {
    RECORD(StarAcademyStageCSVData)
    int Index = 0;
    std::string StageThumbName, _stageName, _stageDesc;
    int DressCodeId = 0;
    std::vector<int> DressCodeBuffIds;
    StarAcademyStageType StageType{};
    StarAcademyStageConditionType ConditionType{}; // what opens the stage
    std::vector<std::string> ConditionValueArray;
    std::vector<int> StageResetPriceIndexArray, BuffResetPriceIndexArray; // a price for each time
    ObtainType FirstClearRewardType{};
    int64_t FirstClearRewardId = 0;
    int FirstClearRewardQty = 0;

    std::string StageName() const;
    std::string StageDesc() const;
};

// Rows with the same stage and position are the choices of one round.
struct StarAcademyRoundCSVData {
    RECORD(StarAcademyRoundCSVData)
    int Index = 0, StarAcademyIndex = 0;
    int RoundIndex = 0; // the position, from 1
    StarAcademyRoundType RoundType{};
    ::GameCategory GameCategory{};
    Gamemode GameMode{};
    int MusicIndex = 0;
    ::TeamFormationType TeamFormationType{};
    std::vector<int> SupporterIndexArray, NpcIndexArray; // with the player and against him
    ObtainType FirstClearRewardType{};
    int64_t FirstClearRewardId = 0;
    int FirstClearRewardQty = 0, StageIndex = 0;

    Vector3 RoundPosition() const { return {(RoundIndex - 1) * 300.0f, 0, -50}; }
};

struct StarAcademyRoundMissionCSVData {
    RECORD(StarAcademyRoundMissionCSVData)
    int Index = 0, RoundIndex = 0;
    StarAcademyRoundMissionType RoundMissionType{};
    std::vector<std::string> ValueArray;
};

// For the stars of a stage.
struct StarAcademyStarMissionCSVData {
    RECORD(StarAcademyStarMissionCSVData)
    int Index = 0, StageIndex = 0, StarCount = 0;
    std::vector<ObtainType> RewardTypeArray;
    std::vector<int64_t> RewardIdArray;
    std::vector<int> RewardQtyArray;

    std::vector<EventRewardInfo> RewardInfoList() const;
};

struct StarAcademyBuffCSVData {
    RECORD(StarAcademyBuffCSVData)
    int Index = 0, BuffIndex = 0;
    StarAcademyBuffType BuffType{};
    std::vector<std::string> ValueArray; // what the description is filled with
    std::string BuffBgName, BuffIconName, _buffName, _buffDescription, BuffBigBgName;

    std::string BuffName() const;
    std::string BuffDescription() const;
};

struct StarAcademyDressCodeCSVData {
    RECORD(StarAcademyDressCodeCSVData)
    int Index = 0, DressCodeIndex = 0;
    int64_t CostumeIndex = 0;
    ::GenderType GenderType{};
};

struct StarAcademyResetPriceCSVData {
    RECORD(StarAcademyResetPriceCSVData)
    int Index = 0;
    ::MonetaryType MonetaryType{};
    int Value = 0;
};

// Star episodes: seasons, difficulties, episodes, stages

struct LordOfStarCSVData {
    RECORD(LordOfStarCSVData)
    int Index = 0, Season = 0;
    LordOfStarDifficulty Difficulty{};
    int Episode = 0, Stage = 0;
    ::GameCategory GameCategory{};
    Gamemode GameModeType{};
    int MusicIndex = 0, StageIndex = 0, Condition = 0;
    TeamFormationType TeamType{};
    std::vector<int> SupprotNpcIndex, NpcIndex; // offered to the player, and those against him
    std::string NpcDescriptionCode;
    bool Scenario = false; // begins with a dialogue
    ObtainType FirstClearRewardType{};
    int64_t RewardId = 0;
    int Qty = 0, RewardPeriod = 0;

    int PlayerTeamCount() const; // with the player
};

struct LordOfStar_GameMissionCSVData {
    RECORD(LordOfStar_GameMissionCSVData)
    int Index = 0, LordOfStarIndex = 0;
    ::LordOfStarGameMissionType LordOfStarGameMissionType{};
    std::vector<std::string> ValueArray;
};

// For the stars of an episode.
struct LordOfStar_StarMissionCSVData {
    RECORD(LordOfStar_StarMissionCSVData)
    int Index = 0, Season = 0;
    LordOfStarDifficulty Difficulty{};
    int Episode = 0, Star = 0;
    ::ObtainType ObtainType{};
    int64_t RewardId = 0;
    int RewardQty = 0, RewardPeriod = 0;
};
