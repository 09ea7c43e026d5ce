#pragma once

#include <cstdint>
#include <string>
#include <vector>

// The outfits that the player has saved. They outlast a new login.
struct MyCoordiNetData {
    struct MyCoordiInfo {
        int slotIndex = 0; // from 1
        std::string titleMsg, contentsMsg;
        std::vector<int64_t> registPartsList; // costumes
    };
    std::vector<MyCoordiInfo> myCoordiInfoList;
};
