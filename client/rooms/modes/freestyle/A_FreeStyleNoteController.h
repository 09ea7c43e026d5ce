#pragma once

#include "client/rhythm/notes/ArrowNoteController.h"
#include "client/rooms/modes/freestyle/A_FreeStyleSkillInfo.h"
#include "engine/tween/TweenHandle.h"

class A_FreeStyleNoteUI;

// What the player has entered of a board.
struct EnteredPattern {
    int Madi = 0;        // the bar in which the board was shown
    int SkillIndex = -1; // -1 when nothing fitted
    ::NoteLevel NoteLevel{};
    ::Judgement Judgement{};
    int ValidNoteCount = 0; // right keys
    bool IsLate = false;    // the judge key
};
using FreeStyleJudgeMentCallback = Event<const EnteredPattern&>; // once for each board

// A board of patterns, of which the player enters any one. At first they are hidden: every key shows those that begin
// so. At a finish all are seen. The board waits for the judge key, however long that takes.
class A_FreeStyleNoteController : public ArrowNoteController {
    COMPONENT(A_FreeStyleNoteController, ArrowNoteController)
public:
    using Patterns = std::vector<std::shared_ptr<const A_FreeStyleSkillInfo>>;

    // Opens a board, unless one is open.
    void SetNoteInfo(int madiIndex, NoteLevel noteLevel, Patterns skillInfoList, float onceBeatTime,
                     float judgeMentEndTime, bool isFreeStyleNote);
    void InputNote(NoteKey inputKey) override;
    void InputJudgeMent() override;

    FreeStyleJudgeMentCallback JudgeMentCallback;

private:
    bool Fits(const A_FreeStyleSkillInfo& skill) const { return skill.CompareInputNoteAll(_inputNoteValue); }
    void ShowPatterns();
    std::shared_ptr<const A_FreeStyleSkillInfo> Chosen() const; // what will be judged, or none

    std::vector<Ref<A_FreeStyleNoteUI>> _noteUIList;

    int _madiIndex = 0;
    NoteLevel _noteLevel{};
    bool _isFreeStyleNote = false;
    Patterns _skillInfoList, _currentSkillInfoList; // all that are offered, and those that the rows show
    std::vector<NoteKey> _inputNoteValue;
    bool _judgementTimePass = false;
    TweenHandle _judgeMentEndTween;
};
