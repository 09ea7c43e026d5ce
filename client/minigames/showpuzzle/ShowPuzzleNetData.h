#pragma once

#include "protocol/Ingame.h"

// The broadcast puzzle.
struct ShowPuzzleNetData {
    std::vector<Messages::ShowPuzzleRankInfo> ShowPuzzleRankInfoList;
    int64_t UseItemIndex = 0; // the item that is at work

    void Clear() { *this = {}; }
};
