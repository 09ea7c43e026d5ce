/*
 * Checks the puzzle's rules on boards written as strings of digits, without a scene or a grid.
 * Board turns the 25 digits into items, which MergeCheck and CheckPlayAblePuzzle search for
 * neighbours of the same phase. The score is checked apart from them, with plain numbers.
 */
#include "client/minigames/showpuzzle/ShowPuzzleUtility.h"

#include <gtest/gtest.h>

using namespace ShowPuzzleUtility;

namespace {

// A digit is the phase of a block, row by row.
std::vector<Item> Board(std::string_view phases) {
    std::vector<Item> board;
    // Indices start at 1 and list positions at 0: board[24] is the block with Index 25.
    for (int index = 1; index <= BlockCount; ++index)
        board.push_back(std::make_shared<ShowPuzzleItemData>(
            ShowPuzzleItemData{.Index = index,
                               .RowIndex = GetRow(index),
                               .ColumnIndex = GetColumn(index),
                               .Phase = static_cast<PuzzleBlockPhase>(phases.at(index - 1) - '0')}));
    return board;
}

} // namespace

TEST(ShowPuzzle, OnlyBlocksSideBySideMerge) {
    EXPECT_FALSE(CheckPlayAblePuzzle(Board("12345"
                                           "34512"
                                           "51234"
                                           "23451"
                                           "45123")));
    EXPECT_FALSE(CheckPlayAblePuzzle(Board("12349" // the end of a row doesn't touch the beginning of the next one
                                           "93412"
                                           "51234"
                                           "23451"
                                           "45123")));
    const std::vector<Item> board = Board("11345"
                                          "31512"
                                          "51214"
                                          "23411"
                                          "45121");
    // Two in the first row, then two more below the second of them.
    EXPECT_EQ(MergeCheck(board, board[0]).size(), 4u);
    EXPECT_EQ(MergeCheck(board, board[4]).size(), 0u); // alone
    EXPECT_EQ(MergeCheck(board, board[24]).size(), 5u);
}

TEST(ShowPuzzle, LargeGroupsEarnMore) {
    EXPECT_EQ(CalculateLikeScore(1, 2), 2);
    EXPECT_EQ(CalculateLikeScore(3, 9), 27);
    // At 10 the product counts double: 3 * 10 * 2 = 60. At 20 it counts three times: 1 * 20 * 3 =
    // 60.
    EXPECT_EQ(CalculateLikeScore(3, 10), 60);
    EXPECT_EQ(CalculateLikeScore(1, 20), 60);
}
