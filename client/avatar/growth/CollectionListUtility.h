#pragma once

#include "client/avatar/growth/CollectionUtility.h"

// What a page of the collection book lists, and in which order.
namespace CollectionListUtility {

enum class StateFilterType : int { None, Success, CompletionFail, All = 255 };
DESCRIBED_ENUM(StateFilterType)
// Numbered like the skills. Those for legend crews have no box of their own: they show only among all.
enum class SkillFilterType : int {
    None,
    Perfect,
    Great,
    Cool,
    Bad,
    ShowDancer = 10,
    LordOfStar,
    StarAcademy,
    All = 255
};
DESCRIBED_ENUM(SkillFilterType)

struct CollectionScrollInfo {
    int64_t index = 0;
    int addLine = 0; // lines of the cell beyond the first
    std::vector<CollectionUtility::MaterialData> materialList;
    SharedDefine_Skill::CollectionState collectionState{};
};

// Those of the rows that the player has in his book. First come those that can be registered, then those in progress,
// then the complete ones; in each group the newest first.
std::vector<CollectionScrollInfo> GetCollectionScrollList(const CollectionUtility::MasterList& rows,
                                                          StateFilterType stateFilterType,
                                                          const std::vector<SkillFilterType>& skillFilterTypes);
// A line of a cell has room for four materials or three lines of text.
int GetAddLine(int materialCount, int skillCount, SharedDefine_Skill::CollectionType collectionType);

} // namespace CollectionListUtility
