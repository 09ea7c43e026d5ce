#pragma once

#include "protocol/Fam.h"

// What the player's fam has done: its coins and its rank.
struct FamNetData {
    std::vector<Messages::FamCoinTimeLineData> FamCoinTimeLine;
    std::vector<Messages::FamRankingBoardSlotInfo> FamRankingBoard;

    void Clear() { FamCoinTimeLine.clear(); }
};
