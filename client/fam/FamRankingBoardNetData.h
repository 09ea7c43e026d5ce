#pragma once

#include "protocol/Fam.h"

// The best fams, in the order of the servers.
struct FamRankingBoardNetData {
    std::vector<Messages::FamRankingBoardSlotInfo> FamRankingList;

    void SetData(std::vector<Messages::FamRankingBoardSlotInfo> fams) { FamRankingList = std::move(fams); }
    void Clear() { FamRankingList.clear(); }
    const Messages::FamRankingBoardSlotInfo* GetRankingBoardSlotInfo(int64_t famSeq) const { // none: not on the board
        auto found = std::ranges::find(FamRankingList, famSeq, &Messages::FamRankingBoardSlotInfo::FamSeq);
        return found == FamRankingList.end() ? nullptr : &*found;
    }
};
