/*
 * Plays a tutorial straight from its table rows, sorted by phase, and requests completion from the
 * first step on.
 */
#include "client/tutorial/TutorialSenario_Simple.h"

#include "client/tutorial/TutorialUtility.h"

TutorialSenario_Simple::TutorialSenario_Simple(TutorialType tutorial)
    : TutorialSenario(tutorial), _curPhaseTableList(TutorialUtility::GetTutorialGroupList(tutorial)) {
    std::ranges::stable_sort(_curPhaseTableList, {}, [](const Row& row) { return row->Phase; });
    // Without rows, front() and back() would be invalid; the manager then drops this scenario.
    if (!HasPhases()) return;
    uint8_t first = _curPhaseTableList.front()->Phase, last = _curPhaseTableList.back()->Phase;
    // Rows with phases 3, 4 and 5 give start 3, complete 6 and request 3.
    Initialize(first, last + 1, first);
}

void TutorialSenario_Simple::OnPhaseStart(uint8_t phase, const Row& row) {
    TutorialSenario::OnPhaseStart(phase, row);
    if (IsCompleteRequestPhase(phase)) TutorialUtility::RequestTutorialComplete(Tutorial);
}

void TutorialSenario_Simple::UpdatePlayTutorialPhase(uint8_t) {
    // The phase asked for does not matter: the whole list is played from the start.
    for (const Row& row : _curPhaseTableList) AddPlayPhaseList(row->Phase);
}
