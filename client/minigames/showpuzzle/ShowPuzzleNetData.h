#pragma once

#include "protocol/Ingame.h"

// The broadcast puzzle.
struct ShowPuzzleNetData {
    Messages::ShowPuzzleEnterRes ShowPuzzleEnterInfo; // but for its ranks
    std::vector<Messages::ShowPuzzleRankInfo> ShowPuzzleRankInfoList;
    int ShowPuzzleKey = 0; // names the running game
    Messages::ShowPuzzleResultRes ShowPuzzleResult;

    void Clear() { *this = {}; }
};
