/*
 * Builds the list for a page of the collection book from table rows and the player's own progress.
 * A row has to pass the bonus filter and then be found among the collections in progress or the
 * complete ones, depending on the state filter. Each hit becomes a CollectionScrollInfo with its
 * materials and cell size, and the result is sorted by state and index.
 */
#include "client/avatar/growth/CollectionListUtility.h"

#include "client/avatar/growth/CollectionNetData.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"

#include <cmath>

using namespace SharedDefine_Skill;

namespace CollectionListUtility {

DESCRIBE_ENUM(StateFilterType, None, Success, CompletionFail, All)
DESCRIBE_ENUM(SkillFilterType, None, Perfect, Great, Cool, Bad, ShowDancer, LordOfStar, StarAcademy, All)

static bool FitsSkills(const CollectionMasterCSVData& row, const std::vector<SkillFilterType>& wanted) {
    auto isWanted = [&](SkillFilterType type) { return std::ranges::find(wanted, type) != wanted.end(); };
    // Checked first, so that rows whose skills have no box of their own, or that have no skills,
    // are still listed under All.
    if (isWanted(SkillFilterType::All)) return true;
    return std::ranges::any_of(
        CollectionUtility::GetCollectionSkillGroupList(row.SkillGroupId),
        [&](const auto& skill) { return isWanted(static_cast<SkillFilterType>(skill->skillType)); });
}

// Takes the base type so that entries in progress and complete ones can both be passed.
static CollectionScrollInfo MakeInfo(const CollectionMasterCSVData& row, const Messages::CollectionBase& progress) {
    CollectionScrollInfo info;
    info.index = row.Index;
    info.collectionState = progress.CollectionState;
    info.materialList =
        CollectionUtility::GetCollectionMaterial(row.MaterialGroupId, NetDataManager::PlayerData().Gender);
    info.addLine = GetAddLine(static_cast<int>(info.materialList.size()),
                              static_cast<int>(CollectionUtility::GetCollectionSkillGroupList(row.SkillGroupId).size()),
                              row.collectionType);
    return info;
}

std::vector<CollectionScrollInfo> GetCollectionScrollList(const CollectionUtility::MasterList& rows,
                                                          StateFilterType stateFilterType,
                                                          const std::vector<SkillFilterType>& skillFilterTypes) {
    const CollectionNetData& book = NetDataManager::CollectionNetData();
    const bool isAll = stateFilterType == StateFilterType::All;
    std::vector<CollectionScrollInfo> list;
    for (const auto& row : rows) {
        if (!FitsSkills(*row, skillFilterTypes)) continue;
        // CompletionFail stands for what is still in progress. With All, both this lookup and the
        // next one run.
        if (isAll || stateFilterType == StateFilterType::CompletionFail)
            if (const auto* progress = book.GetCollectionInfo(row->Index)) list.push_back(MakeInfo(*row, *progress));
        if (isAll || stateFilterType == StateFilterType::Success)
            for (const Messages::CollectionBase& complete : book.CompleteCollectionList())
                if (complete.CollectionIndex == row->Index) list.push_back(MakeInfo(*row, complete));
    }
    // Sorted downwards on the pair, so the group decides first and the higher index wins within
    // it: a registrable 5 comes before a Normal 9, and that before a Normal 7.
    std::ranges::stable_sort(list, std::greater(), [](const CollectionScrollInfo& info) {
        int group = info.collectionState == CollectionState::CanRegister ? 2
                    : info.collectionState == CollectionState::Normal    ? 1
                                                                         : 0;
        return std::pair(group, info.index);
    });
    return list;
}

int GetAddLine(int materialCount, int skillCount, CollectionType collectionType) {
    int textLines = skillCount + (collectionType == CollectionType::Unlimited ? 0 : 1); // with how long it lasts
    // The larger need wins. Nine materials give 12 / 4 - 1 = 2 further lines, and four text lines
    // give 4 / 3 rounded to 1, so the cell gets 2. Without materials the first term is 0 - 1 = -1,
    // but the text term is at least 0 and keeps the result from going negative.
    return std::max((materialCount + 3) / 4 - 1, static_cast<int>(std::lrint(static_cast<float>(textLines) / 3)));
}

} // namespace CollectionListUtility
