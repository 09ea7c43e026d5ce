#pragma once

#include "client/fam/FamCoinTimeLineNetData.h"
#include "client/fam/FamRankingBoardNetData.h"

// What the player's fam has done: its coins and its rank.
struct FamNetData {
    FamCoinTimeLineNetData FamCoinTimeLine;
    FamRankingBoardNetData FamRankingBoard;

    void Clear() { FamCoinTimeLine.Clear(); }
};
