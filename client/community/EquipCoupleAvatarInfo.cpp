/*
 * Keeps a couple's outfit as a list of costume indexes and looks up their rows whenever it is
 * asked. EquipCostume is where the rules are kept: it refuses unknown, default and already worn
 * costumes and takes off what the new one overlaps. An index without a row is passed over in the
 * answers about slots and overlaps.
 */
#include "client/community/EquipCoupleAvatarInfo.h"

#include "client/data/CSVDataManager.h"

using CostumeRow = TableRow<Couple_CostumeCSVData>;

static CostumeRow Row(int64_t costumeIndex) { return CSVDataManager::COUPLE_COSTUME.Find(costumeIndex); }

void EquipCoupleAvatarInfo::EquipCostume(int64_t costumeIndex) {
    const CostumeRow costume = Row(costumeIndex);
    // A refused costume changes nothing, so putting on a default one doesn't take off what is worn
    // in its slot.
    if (!costume || costume->IsDefaultCostume() || ContainsCostume(costumeIndex)) return;
    // The overlaps come as a list of their own, so _equipParts can shrink during the loop.
    for (const CostumeRow& worn : GetOverlapPartsList(costumeIndex)) RemoveCostume(worn->Index);
    _equipParts.push_back(costumeIndex);
}

CostumeRow EquipCoupleAvatarInfo::GetEquipCostumeInfo(CoupleCostumeSlotType slotType) const {
    for (int64_t worn : _equipParts)
        if (CostumeRow costume = Row(worn); costume && costume->ContainsSlotType(slotType)) return costume;
    return {};
}

std::vector<CoupleCostumeTypeIndexPair> EquipCoupleAvatarInfo::GetEquipAllCostumeList() const {
    std::vector<CoupleCostumeTypeIndexPair> list;
    for (int64_t worn : _equipParts)
        if (const CostumeRow costume = Row(worn)) list.push_back({costume->CoupleCostumeSlotType, worn});
    return list;
}

std::vector<CostumeRow> EquipCoupleAvatarInfo::GetOverlapPartsList(int64_t costumeIndex) const {
    std::vector<CostumeRow> overlaps;
    const CostumeRow costume = Row(costumeIndex);
    if (!costume) return overlaps;
    // A worn costume overlaps when its slots include that of the new one. The costume itself is
    // left out, so it is never listed as its own rival.
    for (int64_t worn : _equipParts)
        if (CostumeRow other = Row(worn);
            other && worn != costumeIndex && other->ContainsSlotType(costume->CoupleCostumeSlotType))
            overlaps.push_back(std::move(other));
    return overlaps;
}

bool EquipCoupleAvatarInfo::AvatarCompare(const EquipCoupleAvatarInfo& other) const {
    // The order in which things were put on doesn't matter: 5, 7 equals 7, 5, but not 5 alone.
    return std::ranges::is_permutation(_equipParts, other._equipParts);
}
