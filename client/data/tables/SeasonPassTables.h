#pragma once

#include "engine/core/DateTime.h"
#include "protocol/Enums.h"

// A season, or a set of its missions.
struct SeasonPassCSVData {
    RECORD(SeasonPassCSVData)
    int64_t SeasonPassIndex = 0;
    int SeasonId = 0;
    SeasonPassEventType TableType{};
    EventCycleType MissionCycleType{}; // NoCycle: the missions of the season, Daily: those of a day
    int Repeat = 0;
    DateTime StartDate, EndDate;
    std::string LanguageCode;
    int SeasonType = 0, MaxLevel = 0;
    int MaxExp = 0; // points for a level
    int MaxRewardCount = 0;

    std::string TitleDescription() const;
    bool IsMasterTable() const { return TableType == SeasonPassEventType::SeasonDetail; }
};

// What a mission says: EventMissionUtility.
struct SeasonPassMissionCSVData {
    RECORD(SeasonPassMissionCSVData)
    int Index = 0, SeasonPassIndex = 0;
    ::MissionType MissionType{};
    std::vector<std::string> LanguageValueArray;
    int Count = 0;
    std::string _languageCode;
    int SeasonPassPoint = 0; // the reward
};

struct SeasonPassRewardCSVData {
    RECORD(SeasonPassRewardCSVData)
    int64_t Index = 0, SeasonPassIndex = 0;
    int ConditionLevel = 0;
    SeasonPassRewardType SlotType{};
    ObtainType RewardType{};
    int64_t RewardId = 0;
    int RewardQty = 0;
};

struct SeasonPassTicketProductCSVData {
    RECORD(SeasonPassTicketProductCSVData)
    int64_t Index = 0;
    int SeasonPassIndex = 0;
    SeasonPassType SeasonPassCategory{};
    std::vector<ObtainType> RewardType; // given at once, one element of each list for an item
    std::vector<int64_t> RewardId;
    std::vector<int> RewardQty, RewardPeriod;
    MonetaryType PriceType{};
    int Price = 0;
};
