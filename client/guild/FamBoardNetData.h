#pragma once

#include "protocol/Fam.h"

// The board of the fam.
struct FamBoardNetData {
    std::vector<Messages::FamDocData> FamDocumentList;
    bool HasNext = false; // there are older ones
    int RemainCount = 0;  // that the player may still write today

    void Clear() {
        FamDocumentList.clear();
        HasNext = false;
    }
};
