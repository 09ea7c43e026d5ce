/*
 * Holds one fam's data as plain values with defaults, so that assigning a fresh one, as Clear
 * does, leaves nothing of the old fam.
 */
#pragma once

#include "engine/core/DateTime.h"
#include "protocol/Enums.h"

// One fam, as the client shows it.
struct FamInfo {
    bool IsJoined = false;
    int64_t FamSeq = 0;
    std::string FamName;
    int Level = 0;
    int64_t Exp = 0;
    std::string Comments;
    SharedDefine_Fam::FamJoinType FamJoinType{};
    int CurrUser = 0, MaxUser = 0;
    int DailyFp = 0, WeeklyFp = 0;
    DateTime RegDt;

    void Clear() { *this = {}; }
};
