#pragma once

#include "engine/core/OrderedMap.h"
#include "protocol/SeasonPass.h"

#include <optional>

// The season pass.
struct SeasonPassNetData {
    struct SeasonPassDetailInfo {
        int SeasonPassIndex = 0;
        std::vector<uint8_t> FreeState, PaidState; // EventItemState of each line
        int Point = 0;
    };
    int CurrentSeasonIndex = 0, CurrentDaliyMissionIndex = 0, CurrentSeasonMissionIndex = 0;
    int TotalExpPoint = 0, LimitExp = 0, SeasonMaxLevel = 0;
    bool IsBuyPass = false;
    std::vector<Messages::SeasonPassInfo> ProgressSeasonPassInfo;
    std::optional<SeasonPassDetailInfo> SeasonPassDetail;
    OrderedMap<int, std::vector<Messages::SeasonPassMissionItem>> SeasonPassDaliyMission, SeasonPassSeasonMission;

    void AddExpPoint(int point) { TotalExpPoint += point; }
    void UpdateSeasonPassBuy() { IsBuyPass = true; }
    void Clear() { *this = {.SeasonMaxLevel = SeasonMaxLevel, .IsBuyPass = IsBuyPass}; }
};
