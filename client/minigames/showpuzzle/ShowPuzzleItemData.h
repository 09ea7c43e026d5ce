#pragma once

#include "engine/core/Asset.h"
#include "engine/core/Describe.h"

class Sprite;

enum class PuzzleBlockPhase : int {
    None,
    Phase_1,
    Phase_2,
    Phase_3,
    Phase_4,
    Phase_5,
    Phase_6,
    Phase_7,
    Phase_8,
    Phase_9,
    Phase_10,
    Phase_11,
    Phase_12,
    Phase_13,
    Phase_14,
    Phase_15,
    Phase_16,
    Phase_17,
    Phase_18,
    Phase_19,
    Max
};
DESCRIBED_ENUM(PuzzleBlockPhase)

// A block and its place on the board.
struct ShowPuzzleItemData {
    int Index = 0;                     // 1 to 25, row by row
    int RowIndex = 0, ColumnIndex = 0; // 1 to 5: from the left, from above
    PuzzleBlockPhase Phase{};
    Shared<Sprite> PhaseSprite;
    bool IsMerge = false; // goes up in another one
    bool IsShift = false; // has still to move to its place
};
