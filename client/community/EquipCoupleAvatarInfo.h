#pragma once

#include "client/data/tables/CoupleTables.h"
#include "protocol/Models.h"

// A couple costume and the place that it takes.
struct CoupleCostumeTypeIndexPair {
    ::CoupleCostumeSlotType CoupleCostumeSlotType{};
    int64_t TypeIndex = 0;
};

// The couple costumes that a user wears, in the order in which they were put on: one of each kind at most. Those that
// every couple has anyway are never named here.
class EquipCoupleAvatarInfo {
public:
    const std::vector<int64_t>& EquipParts() const { return _equipParts; }
    void EquipCostume(int64_t costumeIndex); // in place of the one of its kind
    void EquipCostume(const Messages::CostumeSimple& costume) { EquipCostume(costume.CostumeId); }
    void RemoveCostume(int64_t costumeIndex) { std::erase(_equipParts, costumeIndex); }
    void Clear() { _equipParts.clear(); }

    bool ContainsCostume(int64_t costumeIndex) const { return std::ranges::count(_equipParts, costumeIndex) > 0; }
    TableRow<Couple_CostumeCSVData> GetEquipCostumeInfo(CoupleCostumeSlotType slotType) const; // may be none
    std::vector<CoupleCostumeTypeIndexPair> GetEquipAllCostumeList() const;
    // What a costume would take off.
    std::vector<TableRow<Couple_CostumeCSVData>> GetOverlapPartsList(int64_t costumeIndex) const;
    bool AvatarCompare(const EquipCoupleAvatarInfo& other) const; // the same costumes, in any order

private:
    std::vector<int64_t> _equipParts;
};
