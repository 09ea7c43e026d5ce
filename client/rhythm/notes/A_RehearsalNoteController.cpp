/*
 * Wraps the usual bar in a lesson of two steps. The base class handles each key first; then the
 * overrides here look at the row, switch the hints and tell the listeners. Progress is kept in the
 * flags of RehearsalUtility, not in the controller, so it outlasts a bar.
 */
#include "client/rhythm/notes/A_RehearsalNoteController.h"

#include "client/rhythm/notes/RehearsalUtility.h"
#include "client/ui/motion/BaseTween.h"

DESCRIBE(A_RehearsalNoteController, _leftArrowAni, _rightArrowAni, _judgementAni)

void A_RehearsalNoteController::Wake() {
    A_DanceBattleNoteController::Wake();
    ActiveArrowAni(false);
    ActiveJudgementAni(false);
}

static void Point(const Ref<TweenScale>& hint, bool active) {
    hint->GetObject().SetActive(active);
    if (active) hint->Play();
}

void A_RehearsalNoteController::ActiveArrowAni(bool active) {
    Point(_leftArrowAni, active);
    Point(_rightArrowAni, active);
}

void A_RehearsalNoteController::ActiveJudgementAni(bool active) { Point(_judgementAni, active); }

void A_RehearsalNoteController::SetNoteInfo(int madiIndex, std::shared_ptr<const ArrowSkillInfo> skillInfo,
                                            bool isCompareNoteAll, float, float judgeMentEndTime) {
    OpenBar(madiIndex, std::move(skillInfo), isCompareNoteAll, judgeMentEndTime);
}

void A_RehearsalNoteController::InputNote(NoteKey inputKey) {
    if (!IsIng()) return;
    A_DanceBattleNoteController::InputNote(inputKey);
    // A row that is not yet full reports nothing, and once the judge key is learnt rows are no
    // longer reported here.
    if (RehearsalUtility::IsRehearsalJudgement || !IsEntered()) return;
    if (!IsEnteredRight()) return NoteInputResult(/*isRight=*/false);
    // Set before the event, so that listeners already find the step passed. The arrow hints go off
    // after it, whatever a listener did to them.
    RehearsalUtility::IsRehearsalNotePass = true;
    ActiveJudgementAni(true);
    NoteInputResult(/*isRight=*/true);
    ActiveArrowAni(false);
}

void A_RehearsalNoteController::InputJudgeMent() {
    if (!IsIng()) return;
    A_DanceBattleNoteController::InputJudgeMent();
    if (!RehearsalUtility::IsJudgementPending()) return;
    RehearsalUtility::IsRehearsalJudgement = true;
    ActiveJudgementAni(false);
    JudgementInputResult();
}

// While the player learns, the bar stays open.
void A_RehearsalNoteController::OnTimeOut() {
    // A right row without the judge key still counts as failed here, since both flags are needed
    // for the usual time-out.
    if (RehearsalUtility::IsRehearsalNotePass && RehearsalUtility::IsRehearsalJudgement)
        ReportTimeOut();
    else
        NoteInputResult(/*isRight=*/false);
}

void A_RehearsalNoteController::UpdateBeat(float beat, float quarterBeat) {
    // Skipping the update holds the cursor, the pulse and the stored beat. GetCurrentJudgement
    // reads that stored beat, not the new one, so it stays Perfect until the judge key ends the
    // wait.
    if (RehearsalUtility::IsJudgementPending() && GetCurrentJudgement() == Judgement::Perfect) return;
    A_DanceBattleNoteController::UpdateBeat(beat, quarterBeat);
}
