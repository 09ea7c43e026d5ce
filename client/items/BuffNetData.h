#pragma once

#include "protocol/Models.h"

// The player's timed buffs.
struct BuffNetData {
    std::vector<Messages::UserBuff> BuffInfoDataList;

    void Clear() { *this = {}; }
};
