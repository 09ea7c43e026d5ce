#pragma once

#include <vector>

// Which tutorials are done. It outlasts a new login.
struct TutorialNetData {
    std::vector<int> CompleteList; // values of TutorialType
    bool IsComplete_NewPlayer = false;
};
