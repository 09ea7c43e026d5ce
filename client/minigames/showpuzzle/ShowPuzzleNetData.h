#pragma once

#include "protocol/Ingame.h"

// The broadcast puzzle.
struct ShowPuzzleNetData {
    Messages::ShowPuzzleEnterRes ShowPuzzleEnterInfo; // but for its ranks
    std::vector<Messages::ShowPuzzleRankInfo> ShowPuzzleRankInfoList;
    int ShowPuzzleKey = 0; // names the running game
    Messages::ShowPuzzleResultRes ShowPuzzleResult;
    int64_t UseItemIndex = 0; // the item that is at work

    void Clear() { *this = {}; }
};
