/*
 * Finds a supporter's row by index, and from there his animation clip; his picture comes from a
 * separate table with its own list. Each lookup is a fresh search, and both asset getters answer
 * null when there is nothing to find.
 */
#include "client/stages/broadcast/show/SupporterUtility.h"

#include "client/avatar/AvatarUtility.h"
#include "client/data/CSVDataManager.h"
#include "client/data/TableDataManager.h"
#include "client/data/tables/NpcTables.h"

TableRow<SupporterCSVData> SupporterUtility::GetSupportInfo(int64_t supportIndex) {
    return CSVDataManager::SUPPORTER.First([=](const SupporterCSVData& row) { return row.Index == supportIndex; });
}

Shared<Sprite> SupporterUtility::GetSupporterProfileSprite(int64_t supporterIndex) {
    // This table may be absent, and then there is no picture rather than a failure.
    if (!TableDataManager::SupporterMotion) return nullptr;
    const auto& list = TableDataManager::SupporterMotion->SupporterMotionList;
    // Compares one field of each entry in turn, so with a duplicate index the first entry wins.
    auto found = std::ranges::find(list, supporterIndex, &SupporterMotionData::supporterIndex);
    return found == list.end() ? nullptr : found->profileSprite;
}

Shared<AnimationClip> SupporterUtility::GetSupporterMotionClip(int64_t supportIndex) {
    TableRow<SupporterCSVData> row = GetSupportInfo(supportIndex);
    // Gender and motion come from the row, so without one there is nothing to look a clip up by.
    if (!row) return nullptr;
    return AvatarUtility::GetAvatarAnimationClip(row->Gender, row->Motion,
                                                 AvatarUtility::AnimationSubFolderType::DefaultMotion,
                                                 /*isDefaultResource=*/false);
}
