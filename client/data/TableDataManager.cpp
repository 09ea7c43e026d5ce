/*
 * Loads two asset tables from their bundles, keeps each in a shared pointer and finds the sprite
 * of a profile by its index. LoadTable and ClearTable both take the bundle name from BundleName,
 * so a table is cleared under the name it was loaded by. A type other than SupporterMotion means
 * the NPC profiles.
 */
#include "client/data/TableDataManager.h"

#include "client/storage/packages/ResourceLoad.h"
#include "engine/scene/TemplateReader.h"

DESCRIBE(SupporterMotionData, supporterIndex, animationClip, profileSprite)
DESCRIBE_ASSET(SupporterMotionTable, SupporterMotionList)
DESCRIBE(NpcProfileData, profileIndex, profileSprite)
DESCRIBE_ASSET(NpcProfileTable, _spriteAtlas, NpcProfileList)

Shared<Sprite> NpcProfileTable::GetSprite(int profileIndex) const {
    // Walks the list in order, so of two entries with the same index the first one counts.
    auto found = std::ranges::find(NpcProfileList, profileIndex, &NpcProfileData::profileIndex);
    return found == NpcProfileList.end() ? nullptr : found->profileSprite;
}

namespace TableDataManager {

Shared<SupporterMotionTable> SupporterMotion;
Shared<NpcProfileTable> NpcProfile;

template <class T> static bool Load(Shared<T>& table, std::string_view bundleName, std::string_view assetName) {
    Shared<T> loaded = ResourceLoad::Load<T>(bundleName, assetName);
    // A failed load keeps the former table, so false doesn't mean that the pointer is null.
    if (loaded) table = loaded;
    return loaded != nullptr;
}

static std::string_view BundleName(TableType tableType) {
    return tableType == TableType::SupporterMotion ? "ResourceTable/SupporterMotiontable"
                                                   : "ResourceTable/NpcProfiletable";
}

bool LoadTable(TableType tableType) {
    return tableType == TableType::SupporterMotion
               ? Load(SupporterMotion, BundleName(tableType), "ResourceTable/SupporterMotionTable.asset")
               : Load(NpcProfile, BundleName(tableType), "ResourceTable/NpcProfileTable.asset");
}

// Clears only the bundle; SupporterMotion and NpcProfile go on holding the tables they have.
void ClearTable(TableType tableType) { ResourceLoad::ClearBundle(BundleName(tableType)); }

} // namespace TableDataManager
