/*
 * Draws the phase of a new block, finds blocks that hang together and scores their merge.
 * CheckPlayAblePuzzle and MergeCheck both rely on CanMerge, so they agree on what a neighbour is.
 */
#include "client/minigames/showpuzzle/ShowPuzzleUtility.h"

#include "engine/core/Random.h"

DESCRIBE_ENUM(PuzzleBlockPhase, None, Phase_1, Phase_2, Phase_3, Phase_4, Phase_5, Phase_6, Phase_7, Phase_8, Phase_9,
              Phase_10, Phase_11, Phase_12, Phase_13, Phase_14, Phase_15, Phase_16, Phase_17, Phase_18, Phase_19, Max)

namespace ShowPuzzleUtility {

PuzzleBlockPhase GetDefautPhase() {
    const float draw = Random::Value();
    return draw <= 0.33f   ? PuzzleBlockPhase::Phase_1
           : draw <= 0.66f ? PuzzleBlockPhase::Phase_2
                           : PuzzleBlockPhase::Phase_3;
}

static bool CanMerge(const ShowPuzzleItemData& a, const ShowPuzzleItemData& b) {
    // Row 2, column 3 and row 2, column 4 differ by 1 and touch; a corner differs by 2, and a
    // block from itself by 0, so it never pairs with itself.
    return a.Phase == b.Phase && std::abs(a.RowIndex - b.RowIndex) + std::abs(a.ColumnIndex - b.ColumnIndex) == 1;
}

bool CheckPlayAblePuzzle(const std::vector<Item>& board) {
    return std::ranges::any_of(board, [&](const Item& a) {
        return std::ranges::any_of(board, [&](const Item& b) { return CanMerge(*a, *b); });
    });
}

static void CollectGroup(const std::vector<Item>& board, const Item& item, std::vector<Item>& group) {
    for (const Item& other : board) {
        if (other->IsMerge || !CanMerge(*item, *other)) continue;
        // Marked before going deeper, or two neighbours would call each other forever. Marks left
        // from before hide blocks, so they must be cleared before MergeCheck.
        other->IsMerge = true;
        group.push_back(other);
        CollectGroup(board, other, group);
    }
}

std::vector<Item> MergeCheck(const std::vector<Item>& board, const Item& item) {
    std::vector<Item> group;
    CollectGroup(board, item, group);
    return group;
}

int GetMergeRatio(int mergeCount) { return mergeCount < 2 ? 0 : mergeCount < 10 ? 1 : mergeCount < 20 ? 2 : 3; }
// Ten blocks of phase 3 give 3 * 10 * 2 = 60, nine give only 27.
int CalculateLikeScore(int phase, int mergeCount) { return phase * mergeCount * GetMergeRatio(mergeCount); }

} // namespace ShowPuzzleUtility
