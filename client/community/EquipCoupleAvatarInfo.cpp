#include "client/community/EquipCoupleAvatarInfo.h"

#include "client/data/CSVDataManager.h"
#include "client/data/tables/CoupleTables.h"

void EquipCoupleAvatarInfo::EquipCostume(int64_t costumeIndex) {
    TableRow<Couple_CostumeCSVData> costume = CSVDataManager::COUPLE_COSTUME.Find(costumeIndex);
    if (!costume || costume->IsDefaultCostume() || std::ranges::count(_equipParts, costumeIndex)) return;
    std::erase_if(_equipParts, [&](int64_t worn) {
        TableRow<Couple_CostumeCSVData> other = CSVDataManager::COUPLE_COSTUME.Find(worn);
        return other && other->CoupleCostumeSlotType == costume->CoupleCostumeSlotType;
    });
    _equipParts.push_back(costumeIndex);
}
