#pragma once

#include <cstdint>
#include <string>
#include <vector>

// An outfit that the player has saved: parts only, without decorations.
struct MyCoordiInfo {
    int slotIndex = 0; // from 1 to MyCoordiNetData::SlotCount
    std::string titleMsg, contentsMsg;
    std::vector<int64_t> registPartsList; // costumes
};

// The outfits that the player has saved. A login replaces them all.
struct MyCoordiNetData {
    static constexpr int SlotCount = 10;
    std::vector<MyCoordiInfo> myCoordiInfoList;

    const MyCoordiInfo* GetMyCoordiInfo(int slotIndex) const; // or none; good until the next change
    MyCoordiInfo* GetMyCoordiInfo(int slotIndex);
    void AddMyCoordiInfo(MyCoordiInfo info); // in place of the one in the same slot
    void RemoveMyCoordiInfo(int slotIndex);
};
