#pragma once

#include <cstdint>
#include <vector>

// The couple costumes that a user wears, in the order in which they were put on: one of each kind at most.
class EquipCoupleAvatarInfo {
public:
    const std::vector<int64_t>& EquipParts() const { return _equipParts; }
    void EquipCostume(int64_t costumeIndex); // not one that everybody wears anyway
    void Clear() { _equipParts.clear(); }

private:
    std::vector<int64_t> _equipParts;
};
