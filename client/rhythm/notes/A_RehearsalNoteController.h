#pragma once

#include "client/rhythm/notes/A_DanceBattleNoteController.h"

class TweenScale;

// Teaches how to dance before it lets the player dance: first the arrows of a row, until they are right; then the judge
// key, for which the cursor waits at the perfect mark.
class A_RehearsalNoteController : public A_DanceBattleNoteController {
    COMPONENT(A_RehearsalNoteController, A_DanceBattleNoteController)
public:
    void SetEnableUI(bool enable) override { SetActiveUI(enable); } // without sliding in
    // Begins anew when a bar is open.
    void SetNoteInfo(int madiIndex, std::shared_ptr<const ArrowSkillInfo> skillInfo, bool isCompareNoteAll,
                     float onceBeatTime, float judgeMentEndTime) override;
    void InputNote(NoteKey inputKey) override;
    void InputJudgeMent() override;
    void UpdateBeat(float beat, float quarterBeat) override;

    // Point at the keys.
    void ActiveArrowAni(bool active);
    void ActiveJudgementAni(bool active);

    Event<bool> NoteInputResult;  // whether the row was right; wrong as well when its time ran out
    Event<> JudgementInputResult; // the judge key was pressed

protected:
    void Wake() override;
    void OnTimeOut() override;

private:
    Ref<TweenScale> _leftArrowAni, _rightArrowAni, _judgementAni;
};
