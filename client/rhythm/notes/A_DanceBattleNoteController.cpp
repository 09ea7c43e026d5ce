/*
 * Runs one bar of arrow entry at a time. OpenBar shows the row and starts a timer, InputNote
 * compares each key with the row, and the bar ends either with InputJudgeMent or with the timer,
 * which reports a Miss. Both ends go through Report, which closes the bar and then calls back. The
 * notes are made at Wake and used again for every bar.
 */
#include "client/rhythm/notes/A_DanceBattleNoteController.h"

#include "client/app/sound/SoundManager.h"
#include "client/rhythm/notes/A_DanceBattleNote.h"
#include "engine/tween/Tween.h"

DESCRIBE(A_DanceBattleNoteController, _noteBaseObject, _createNoteCount)

void A_DanceBattleNoteController::Wake() {
    ArrowNoteController::Wake();
    // The pattern for the copies is hidden itself and isn't part of _noteList.
    _noteBaseObject->InitNote();
    CreateNotes(_createNoteCount);
}

void A_DanceBattleNoteController::CreateNotes(int count) {
    // Only adds what is lacking; a smaller count removes nothing.
    while (std::ssize(_noteList) < count)
        _noteList.push_back(Instantiate(_noteBaseObject, _noteBaseObject->GetObject().Parent()));
}

void A_DanceBattleNoteController::HideNotes() {
    for (const Ref<A_DanceBattleNote>& note : _noteList) note->InitNote();
}

void A_DanceBattleNoteController::SetNoteInfo(int madiIndex, std::shared_ptr<const ArrowSkillInfo> skillInfo,
                                              bool isCompareNoteAll, float, float judgeMentEndTime) {
    // While a bar is open a new one is dropped, not queued.
    if (!IsIng()) OpenBar(madiIndex, std::move(skillInfo), isCompareNoteAll, judgeMentEndTime);
}

void A_DanceBattleNoteController::OpenBar(int madiIndex, std::shared_ptr<const ArrowSkillInfo> skillInfo,
                                          bool isCompareNoteAll, float judgeMentEndTime) {
    SetIng(true);
    _inputNoteValue.clear();
    _madiIndex = madiIndex;
    _currentSkillInfo = std::move(skillInfo);
    _isCompareNoteAll = isCompareNoteAll;
    ShowNotes();
    ShowLevel(_currentSkillInfo->NoteLevel());
    _judgeMentEndTween.Cancel();
    // If no judgement comes within this time, the bar is reported as missed.
    _judgeMentEndTween = Tween::DelayedCall(this, judgeMentEndTime, &A_DanceBattleNoteController::OnTimeOut);
}

void A_DanceBattleNoteController::ShowNotes() {
    HideNotes();
    // A row longer than the list shows no notes at all: 9 notes with 8 places leave it empty. Keys
    // are still compared, because that needs only the skill info.
    if (!HasPlaces()) return;
    for (int i = 0; i < _currentSkillInfo->NoteCount(); ++i)
        ShowNote(*_noteList[i], *_currentSkillInfo->GetNoteInfo(i));
}

void A_DanceBattleNoteController::ShowNote(A_DanceBattleNote& note, const A_DanceBattleNoteInfo& info) {
    note.SetNoteInfo(info);
}

bool A_DanceBattleNoteController::HasPlaces() const {
    return _currentSkillInfo->NoteCount() <= static_cast<int>(_noteList.size());
}

FXSound A_DanceBattleNoteController::KeySound(int noteCount) const {
    return KeySoundOf(FXSound::Ingame_KeyNote_Level_1, noteCount);
}

void A_DanceBattleNoteController::InputNote(NoteKey inputKey) {
    if (!IsIng()) return;
    _inputNoteValue.push_back(inputKey);
    int count = static_cast<int>(_inputNoteValue.size());
    // Notes count from 0 and key sounds from 1, so the first key is compared at 0 and sounds as 1.
    bool isRight = _currentSkillInfo->CompareKey(count - 1, inputKey);
    SoundManager::Instance().Play(isRight ? KeySound(count) : FXSound::Ingame_KeyNote_Fail);
    // In this mode a mistake empties the entry and draws the row afresh, and the player begins
    // again with the first note. Otherwise a wrong key stays in the entry, takes its place and
    // shows as Fail.
    if (_isCompareNoteAll && !IsEnteredRight()) {
        _inputNoteValue.clear();
        return ShowNotes();
    }
    ShowInput(count - 1, isRight);
    // The row is full; a further key would be compared at an index behind the last note.
    if (IsEntered()) SetArrowKeysValid(false);
}

void A_DanceBattleNoteController::ShowInput(int noteIndex, bool isRight) {
    if (Ref<A_DanceBattleNote> note = FindNote(noteIndex))
        note->ChangeState(isRight ? NoteState::Succ : NoteState::Fail, _currentSkillInfo->GetNoteType(noteIndex));
}

Ref<A_DanceBattleNote> A_DanceBattleNoteController::FindNote(int noteIndex) const {
    // Returns nothing for a note that has no place, which happens with rows longer than the list.
    return noteIndex < std::ssize(_noteList) ? _noteList[noteIndex] : nullptr;
}

bool A_DanceBattleNoteController::IsEntered() const {
    return static_cast<int>(_inputNoteValue.size()) >= _currentSkillInfo->NoteCount();
}

void A_DanceBattleNoteController::InputJudgeMent() {
    // Once the bar is closed a late judgement is ignored, so it can't follow a Miss.
    if (!IsIng()) return;
    // The row needn't be full: the counts are taken from whatever has been entered so far.
    Report({.Madi = _madiIndex,
            .Judgement = GetCurrentJudgement(),
            .ValidNoteCount = _currentSkillInfo->GetValidNoteCount(_inputNoteValue),
            .ValidReverseNoteCount = _currentSkillInfo->GetValidReverseNoteCount(_inputNoteValue)});
}

void A_DanceBattleNoteController::OnTimeOut() { ReportTimeOut(); }
void A_DanceBattleNoteController::ReportTimeOut() { Report({.Madi = _madiIndex, .Judgement = Judgement::Miss}); }

void A_DanceBattleNoteController::CloseBar() {
    // A timer left running would report a Miss for whichever bar is open when it fires, since it
    // reads _madiIndex only then.
    _judgeMentEndTween.Cancel();
    SetIng(false);
    HideNotes();
}

// The bar is closed before anybody hears of it: nothing that they do can report it again.
void A_DanceBattleNoteController::Report(const EnteredRow& row) {
    CloseBar();
    JudgeMentCallback(row);
}
