/*
 * Runs the life of a note by the time since its start: StartNote shows it and opens it to touches,
 * Update finds out when its time is over, Judge asks the game for a grade, and Finish closes it
 * and plays the effect or the fade. Finish also sets _doneTime; from then on Update only waits for
 * that time and sets _isUseDone, by which the owner knows that the note can go.
 */
#include "client/rhythm/touch/pop/PopStarNoteBase.h"

#include "client/app/sound/SoundManagerEntryExtension.h"
#include "client/rhythm/notes/InputManager.h"
#include "engine/animation/Animator.h"
#include "engine/core/Clock.h"
#include "engine/render/SortingGroup.h"

DESCRIBE(PopStarNoteBase, _directionAnimator, _judgementAnimator, _noteGroupObject, _inputCheckObject, _sortingGroup,
         _notePostiionObject, _judgeMentMaxAnimationTime)

void PopStarNoteBase::Initialize() {
    _isStarted = _isOver = _playsItself = _judgeMentValid = _isUseDone = false;
    _judgeMent = Judgement::Invalid;
    _inputDownPos = {};
    _finger = -1;
    _doneTime = 0;
}

void PopStarNoteBase::Place(const PopStarNoteStart& start) {
    constexpr int FirstSortingOrder = 30000;
    // Virtual, so a derived note clears its own state as well.
    Initialize();
    _start = start;
    _startTime = Clock::Time();
    // Note 0 gets 30000 and note 5 gets 29995, so earlier ones are drawn on top.
    _sortingGroup->SetSortingOrder(FirstSortingOrder - start.NoteIndex);
    _notePostiionObject->SetPosition(Vector3(start.Position));
    ShowNote(true);
}

void PopStarNoteBase::StartNote(const PopStarNoteStart& start) {
    Place(start);
    _isStarted = _judgeMentValid = true;
    // Where notes overlap, the touch goes to the earlier one.
    _inputCheckObject->GetTransform().SetLocalPosition({0, 0, static_cast<float>(start.NoteIndex)});
    _inputCheckObject->SetActive(true);
    _directionAnimator->SetSpeed(start.BpmSpeed);
    _directionAnimator->Play("Appear");
}

void PopStarNoteBase::ActiveToolNote(const PopStarNoteStart& note) {
    Place(note);
    _directionAnimator->Play("Rest");
}

void PopStarNoteBase::ToolNoteAnimation(const PopStarNoteStart& note) {
    StartNote(note);
    _playsItself = true;
}

// Subtracted as double first, since a large clock value would lose its fractions in a float.
float PopStarNoteBase::Elapsed() const { return static_cast<float>(Clock::Time() - _startTime); }

float PopStarNoteBase::JudgeMentTime() const { return _start.FrontJudgementTime + _start.BackJudgementTime; }

float PopStarNoteBase::JudgeMentRate() const {
    // With a delay of 1 and 0.5 seconds on either side, 1.25 seconds after the start give 0.25,
    // and the exact time gives 0.5.
    return std::clamp((Elapsed() - _start.JudgementDelayTime) / JudgeMentTime(), 0.0f, 1.0f);
}

static int CurrentFinger() { return InputManager::Instance() ? InputManager::Instance()->CurrentFinger() : -1; }

bool PopStarNoteBase::IsOwnFinger() const { return _judgeMentValid && _finger == CurrentFinger(); }

void PopStarNoteBase::InputDown(Vector3 pos) {
    _finger = CurrentFinger();
    _inputDownPos = pos.XY();
    SetInputDown();
}

void PopStarNoteBase::Update() {
    ObjectInputBase::Update();
    if (!_isStarted) return;
    if (_doneTime > 0) {
        _isUseDone = Elapsed() >= _doneTime;
        return;
    }
    // Comes before the check below, so that in a long frame the editor's note is touched before it
    // can be missed.
    if (_playsItself && Elapsed() >= _start.ExactTime()) {
        _playsItself = false;
        TouchItself();
    }
    if (!_isOver && Elapsed() >= _start.JudgementDelayTime + JudgeMentTime()) {
        _isOver = true;
        // The grade may be open although the note was touched, as with one that is still held;
        // JudgeMentOut has to tell the two apart.
        if (_judgeMent == Judgement::Invalid) JudgeMentOut();
    }
    // Tested again, because the calls above may have finished the note.
    if (_doneTime <= 0) UpdateNote();
}

void PopStarNoteBase::Judge(PopStarNoteJudgeMentType judgeMentType, bool judgementOut) {
    if (_judgeMent != Judgement::Invalid) return;
    _judgeMent = _callbacks.JudgeMent(_start.NoteIndex, judgeMentType, JudgeMentRate(), judgementOut, _start.Position);
}

void PopStarNoteBase::ShowNote(bool isShown) { _noteGroupObject->SetActive(isShown); }

void PopStarNoteBase::Finish(Judgement judgement, FXSound sound) {
    _judgeMentValid = false;
    _inputCheckObject->SetActive(false); // a later note may lie below it
    if (judgement == Judgement::Miss) {
        // Undoes the speed of the earlier animations, so that Length can be added to Elapsed as
        // seconds.
        _directionAnimator->SetSpeed(1);
        _directionAnimator->Play("Disappear");
        _doneTime = Elapsed() + _directionAnimator->Length();
        return;
    }
    ShowNote(false);
    _judgementAnimator->Play(EnumName(judgement));
    SoundManagerEntryExtension::Play(sound);
    _doneTime = Elapsed() + _judgeMentMaxAnimationTime;
}
