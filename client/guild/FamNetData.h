#pragma once

#include "client/guild/FamCoinTimeLineNetData.h"
#include "client/guild/FamRankingBoardNetData.h"

// What the player's fam has done: its coins and its rank.
struct FamNetData {
    FamCoinTimeLineNetData FamCoinTimeLine;
    FamRankingBoardNetData FamRankingBoard;

    void Clear() { FamCoinTimeLine.Clear(); }
};
