#include "client/player/NpcUtility.h"

#include "client/data/CSVDataManager.h"
#include "client/data/TableDataManager.h"
#include "client/storage/pictures/DownLoadImageManager.h"

TableRow<NpcCSVData> NpcUtility::GetNpcTableData(int npcIndex) {
    return CSVDataManager::NPC.First([=](const NpcCSVData& row) { return row.Index == npcIndex; });
}

EquipAvatarInfo NpcUtility::GetAvatarInfo(const NpcCSVData& row) {
    EquipAvatarInfo avatar(row.Gender);
    avatar.SkinColor = row.SkinColor;
    for (size_t i = 0; i < row.EquipParts.size(); ++i)
        avatar.EquipCostume(row.EquipParts[i], i < row.EquipCostumeDecoIds.size() ? row.EquipCostumeDecoIds[i] : 0);
    return avatar;
}

EquipAvatarInfo NpcUtility::GetAvatarInfo(const SupporterCSVData& row) {
    EquipAvatarInfo avatar(row.Gender);
    avatar.SkinColor = row.SkinColor;
    for (int64_t costume : row.EquipParts) avatar.EquipCostume(costume);
    return avatar;
}

Shared<Sprite> NpcUtility::GetSprite(const NpcCSVData& row) {
    if (!row.IsDefaultProfile)
        return TableDataManager::NpcProfile ? TableDataManager::NpcProfile->GetSprite(row.ProfileIndex) : nullptr;
    const auto& pictures = DownLoadImageManager::GetDefaultProfileSpriteList(row.Gender);
    bool isThere = row.ProfileIndex >= 0 && row.ProfileIndex < std::ssize(pictures);
    return isThere ? pictures[row.ProfileIndex] : nullptr;
}
