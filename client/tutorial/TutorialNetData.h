#pragma once

#include "protocol/Player.h"

// Which tutorials are done, as the server counts. It outlasts a new login.
class TutorialNetData {
public:
    void SetData(const Messages::UserTutorialInfo& info);
    void SetComplete(TutorialType tutorial); // the last one of a new player also sets the mark NewPlayer_End
    bool IsComplete(TutorialType tutorial) const;
    bool IsComplete_NewPlayer() const { return _isComplete_NewPlayer; } // until then no scene greets him with popups

private:
    std::vector<TutorialType> _completeList;
    bool _isComplete_NewPlayer = false;
};
