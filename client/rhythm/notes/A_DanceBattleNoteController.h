#pragma once

#include "client/rhythm/notes/ArrowNoteController.h"
#include "engine/tween/TweenHandle.h"

class A_DanceBattleNote;

// What the player has entered of a row. What wrong keys are worth, listeners decide.
struct EnteredRow {
    int Madi = 0; // the bar in which it was shown
    ::Judgement Judgement{};
    int ValidNoteCount = 0, ValidReverseNoteCount = 0; // right keys, and those of them that were chances
};
using DanceBattleJudgeMentCallback = Event<const EnteredRow&>; // once for each bar

// A row of arrows in each bar: the player enters them and presses the judge key when the next bar begins.
class A_DanceBattleNoteController : public ArrowNoteController {
    COMPONENT(A_DanceBattleNoteController, ArrowNoteController)
public:
    // Opens a bar, unless one is open. With the classic rule (isCompareNoteAll) a wrong key starts the row anew.
    virtual void SetNoteInfo(int madiIndex, std::shared_ptr<const ArrowSkillInfo> skillInfo, bool isCompareNoteAll,
                             float onceBeatTime, float judgeMentEndTime);
    void InputNote(NoteKey inputKey) override;
    void InputJudgeMent() override;
    void CloseBar(); // without a judgement

    bool IsEntered() const; // all keys of the open row, right or wrong

    DanceBattleJudgeMentCallback JudgeMentCallback;

protected:
    void Wake() override;
    void OpenBar(int madiIndex, std::shared_ptr<const ArrowSkillInfo> skillInfo, bool isCompareNoteAll,
                 float judgeMentEndTime);
    virtual void OnTimeOut();
    virtual void ShowNotes(); // the whole row as it was when the bar opened
    virtual void ShowNote(A_DanceBattleNote& note, const A_DanceBattleNoteInfo& info);
    virtual FXSound KeySound(int noteCount) const; // of that right key of the row, from 1 on
    const ArrowSkillInfo& CurrentSkillInfo() const { return *_currentSkillInfo; }
    bool HasPlaces() const; // for all keys of the row
    const std::vector<Ref<A_DanceBattleNote>>& NoteList() const { return _noteList; }
    void CreateNotes(int count); // makes those that are missing of so many
    void HideNotes();
    virtual Ref<A_DanceBattleNote> FindNote(int noteIndex) const; // that shows this key of the row; may be none
    void ReportTimeOut();
    bool IsEnteredRight() const { return _currentSkillInfo->CompareInputNoteAll(_inputNoteValue); } // so far

private:
    void ShowInput(int noteIndex, bool isRight);
    void Report(const EnteredRow& row);

    Ref<A_DanceBattleNote> _noteBaseObject;
    int _createNoteCount = 12; // longer rows show no key

    std::vector<Ref<A_DanceBattleNote>> _noteList;
    std::shared_ptr<const ArrowSkillInfo> _currentSkillInfo;
    int _madiIndex = 0;
    bool _isCompareNoteAll = false;
    std::vector<NoteKey> _inputNoteValue;
    TweenHandle _judgeMentEndTween;
};
