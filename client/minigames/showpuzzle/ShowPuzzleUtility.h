#pragma once

#include "client/minigames/showpuzzle/ShowPuzzleItemData.h"

// The rules of the puzzle: which blocks merge, and what that earns.
namespace ShowPuzzleUtility {

constexpr int GridValue = 5; // blocks in a row, and rows
constexpr int BlockCount = GridValue * GridValue;
constexpr int MaxScore = 999'999'999;

constexpr int GetIndex(int row, int column) { return row + GridValue * (column - 1); }
constexpr int GetRow(int index) { return (index - 1) % GridValue + 1; }
constexpr int GetColumn(int index) { return (index - 1) / GridValue + 1; }

using Item = Shared<ShowPuzzleItemData>;

PuzzleBlockPhase GetDefautPhase(); // of a new block

// Whether two neighbours of one phase are there. Corners don't touch.
bool CheckPlayAblePuzzle(const std::vector<Item>& board);
// Marks all that hangs together with the item and has its phase, itself among them; none when it is alone.
std::vector<Item> MergeCheck(const std::vector<Item>& board, const Item& item);

int GetMergeRatio(int mergeCount);
int CalculateLikeScore(int phase, int mergeCount);

} // namespace ShowPuzzleUtility
