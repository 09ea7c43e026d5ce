#pragma once

#include "client/guild/FamInfo.h"

#include <optional>

// Fams that the player may join.
struct FamFindNetData {
    std::vector<FamInfo> RecommandFamList, FreeTypeFamList;
    std::vector<int64_t> JoinRequestFamList; // asked
    std::optional<FamInfo> FindFamInfo;      // found by name
    bool IsFreeTypeFamJoinSuccess = false;

    void Clear() { *this = {}; }
};
