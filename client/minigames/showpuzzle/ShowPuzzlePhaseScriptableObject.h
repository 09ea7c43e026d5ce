#pragma once

#include "client/minigames/showpuzzle/ShowPuzzleItemData.h"

struct ShowPuzzlePhaseInfo {
    RECORD(ShowPuzzlePhaseInfo)
    PuzzleBlockPhase _puzzleBlockPhase{};
    Shared<Sprite> _showPuzzlePhaseSprite;
};

// How the blocks look.
class ShowPuzzlePhaseScriptableObject : public Asset {
public:
    RECORD(ShowPuzzlePhaseScriptableObject)
    // The last picture also stands for whatever is higher; none for a phase that the list leaves out.
    Shared<Sprite> GetShowPuzzleSphaseSprite(PuzzleBlockPhase phase) const;

private:
    std::vector<ShowPuzzlePhaseInfo> _puzzlePhaseList;
};
