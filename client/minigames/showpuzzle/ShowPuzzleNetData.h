#pragma once

#include "protocol/Ingame.h"

// The broadcast puzzle.
struct ShowPuzzleNetData {
    Messages::ShowPuzzleEnterRes ShowPuzzleEnterInfo; // but for its ranks
    std::vector<Messages::ShowPuzzleRankInfo> ShowPuzzleRankInfoList;
    int ShowPuzzleKey = 0; // names the running game
    Messages::ShowPuzzleResultRes ShowPuzzleResult;
    int64_t UseItemIndex = 0; // the item that is at work

    const Messages::ShowPuzzleRankInfo* GetShowPuzzleRankInfo(int rank) const { // none when nobody has it
        auto info = std::ranges::find(ShowPuzzleRankInfoList, rank, &Messages::ShowPuzzleRankInfo::Rank);
        return info == ShowPuzzleRankInfoList.end() ? nullptr : &*info;
    }
    void Clear() { *this = {}; }
};
