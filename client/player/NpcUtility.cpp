/*
 * Turns table rows of computer players and supporters into what the screens need: an avatar,
 * profile data and a picture. Costumes of an NPC are checked against the costume tables before
 * they are put on, while those of a supporter are taken as the row has them.
 */
#include "client/player/NpcUtility.h"

#include "client/avatar/profile/UserProfileUI.h"
#include "client/data/CSVDataManager.h"
#include "client/data/TableDataManager.h"
#include "client/items/ObtainTableUtility.h"
#include "client/storage/pictures/DownLoadImageManager.h"

// Searches by the Index column and takes the first match; the result is empty when no row has that
// index.
TableRow<NpcCSVData> NpcUtility::GetNpcTableData(int npcIndex) {
    return CSVDataManager::NPC.First([=](const NpcCSVData& row) { return row.Index == npcIndex; });
}

// A costume with a decoration that doesn't fit it stays off as well.
static bool CanWear(GenderType gender, int64_t costumeIndex, int64_t decoIndex) {
    using ObtainTableUtility::GetObtainItemTableData;
    auto costume = GetObtainItemTableData<CostumeCSVData>(ObtainType::Costume, costumeIndex);
    if (!costume || !costume->IsValidGender(gender)) return false;
    // 0 stands for no decoration, so a costume that fits the gender is enough.
    if (decoIndex == 0) return true;
    auto deco = GetObtainItemTableData<ItemCostumeDecoCSVData>(ObtainType::Item_Costume_Deco, decoIndex);
    return deco && costume->IsValidDeco(deco->CostumeDecoType, deco->Index);
}

EquipAvatarInfo NpcUtility::GetAvatarInfo(const NpcCSVData& row) {
    EquipAvatarInfo avatar(row.Gender);
    avatar.SkinColor = row.SkinColor;
    for (size_t i = 0; i < row.EquipParts.size(); ++i) {
        // The list of decorations may be shorter than that of the parts. With three parts and the
        // decorations {5, -1}, the parts get 5, 0 and 0.
        int64_t deco = i < row.EquipCostumeDecoIds.size() ? std::max<int64_t>(row.EquipCostumeDecoIds[i], 0) : 0;
        if (CanWear(row.Gender, row.EquipParts[i], deco)) avatar.EquipCostume(row.EquipParts[i], deco);
    }
    return avatar;
}

EquipAvatarInfo NpcUtility::GetAvatarInfo(const SupporterCSVData& row) {
    EquipAvatarInfo avatar(row.Gender);
    avatar.SkinColor = row.SkinColor;
    for (int64_t costume : row.EquipParts) avatar.EquipCostume(costume);
    return avatar;
}

Messages::ProfileInfo NpcUtility::GetProfileInfo(const NpcCSVData& row) {
    return {.ImageIndex = row.ProfileIndex, .FrameIndex = row.ProfileFrameIndex};
}

// A default picture depends on gender and index. Any other comes from the NpcProfile table, and
// the result is null when that table isn't there.
Shared<Sprite> NpcUtility::GetSprite(const NpcCSVData& row) {
    if (!row.IsDefaultProfile)
        return TableDataManager::NpcProfile ? TableDataManager::NpcProfile->GetSprite(row.ProfileIndex) : nullptr;
    return DownLoadImageManager::GetDefaultProfileSprite(row.Gender, row.ProfileIndex);
}

// The frame is the caller's choice; the row's own ProfileFrameIndex isn't used here. The picture
// may be null.
void NpcUtility::ShowProfile(UserProfileUI& profile, const NpcCSVData& row, int64_t frameIndex) {
    profile.SetProfile_Custom(GetSprite(row), /*useFrame=*/true, frameIndex, /*useLevel=*/true, row.Level);
}
