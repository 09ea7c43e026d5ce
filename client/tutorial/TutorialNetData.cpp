/*
 * Keeps the list of finished tutorials, filled whole by SetData and extended by SetComplete, with
 * a flag that saves searching for the new player's mark.
 */
#include "client/tutorial/TutorialNetData.h"

#include "client/tutorial/TutorialUtility.h"

void TutorialNetData::SetData(const Messages::UserTutorialInfo& info) {
    _completeList = info.TutorialProgression;
    _isComplete_NewPlayer = IsComplete(TutorialType::NewPlayer_End);
}

void TutorialNetData::SetComplete(TutorialType tutorial) {
    // Added before the check below, so that the tutorial just finished counts too. If A and B make
    // up the list and A is done, finishing B adds B and then NewPlayer_End.
    if (!IsComplete(tutorial)) _completeList.push_back(tutorial);
    // Keeps the mark from being added a second time.
    if (_isComplete_NewPlayer) return;
    std::vector<TutorialType> newPlayer = TutorialUtility::GetNewPlayerTutorialList();
    _isComplete_NewPlayer = std::ranges::all_of(newPlayer, [this](TutorialType part) { return IsComplete(part); });
    if (_isComplete_NewPlayer) _completeList.push_back(TutorialType::NewPlayer_End);
}

bool TutorialNetData::IsComplete(TutorialType tutorial) const {
    return std::ranges::find(_completeList, tutorial) != _completeList.end();
}
