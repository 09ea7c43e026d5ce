#pragma once

#include "protocol/Enums.h"

#include <string>
#include <vector>

struct RidUvevResultPlayerData {
    int64_t UserSeq = 0;
    int Rank = 0; // in teams that of the team
    std::string NickName;
    ::TeamColor TeamColor{};
    int64_t TotalScore = 0;
    int XPerfectOrComboCount = 0, PerfectCount = 0, GreatCount = 0, CoolCount = 0, BadCount = 0, MissCount = 0;
    bool IsMaxPerfect = false, IsMaxCombo = false; // in the touch modes
    bool IsCrew = false;                           // danced by the servers
};

// How a dance in a room has ended: for everybody, and what the player gets for it.
struct RidUvevResultData {
    virtual ~RidUvevResultData() = default;
    ::GameCategory GameCategory{};
    Gamemode GameMode{};
    ::TeamSetting TeamSetting{};
    int MusicIndex = 0;
    int RewardLevelExp = 0, BonusLevelExp = 0;
    int RewardDen = 0, BonusDen = 0;
    int StarCoin = 0, BonusStarCoin = 0;
    int DefaultCP = 0, BonusCP = 0; // of couples
    std::vector<RidUvevResultPlayerData> PlayerData;

    const RidUvevResultPlayerData* GetPlayerResultData(int64_t userSeq) const; // none for who didn't dance
};
