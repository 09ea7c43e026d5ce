/*
 * Runs one board from opening to judgement. SetNoteInfo opens it, each arrow key narrows down the
 * patterns that fit the keys so far, and the judge key closes it and reports the outcome through
 * JudgeMentCallback. The keys entered and the list of shown patterns are the shared state, and
 * ShowPatterns redraws the rows from them after each change.
 */
#include "client/rooms/modes/freestyle/A_FreeStyleNoteController.h"

#include "client/app/sound/SoundManager.h"
#include "client/rooms/modes/freestyle/A_FreeStyleNoteUI.h"
#include "engine/tween/Tween.h"

#include <ranges>

DESCRIBE(A_FreeStyleNoteController, _noteUIList)

void A_FreeStyleNoteController::SetNoteInfo(int madiIndex, NoteLevel noteLevel, Patterns skillInfoList, float,
                                            float judgeMentEndTime, bool isFreeStyleNote) {
    if (IsIng()) return;
    SetIng(true);
    _madiIndex = madiIndex;
    _noteLevel = noteLevel;
    _isFreeStyleNote = isFreeStyleNote;
    _skillInfoList = std::move(skillInfoList);
    // A freestyle board starts with nothing shown; a finish shows its patterns from the start and
    // keeps them.
    _currentSkillInfoList = isFreeStyleNote ? Patterns() : _skillInfoList;
    _inputNoteValue.clear();
    ShowPatterns();
    ShowLevel(noteLevel);
    _judgementTimePass = false;
    _judgeMentEndTween.Cancel();
    _judgeMentEndTween = Tween::DelayedCall(this, judgeMentEndTime, [this] { _judgementTimePass = true; });
}

// Hidden patterns leave empty rows.
void A_FreeStyleNoteController::ShowPatterns() {
    for (size_t i = 0; i < _noteUIList.size(); ++i) {
        A_FreeStyleNoteUI& row = *_noteUIList[i];
        if (i < _currentSkillInfoList.size()) {
            const A_FreeStyleSkillInfo& skill = *_currentSkillInfoList[i];
            row.SetEnableUI(true);
            row.SetNoteUI(skill.NoteInfoList);
            row.ShowInput(Fits(skill) ? static_cast<int>(_inputNoteValue.size()) : 0);
        } else {
            // With no pattern to show, a freestyle board keeps its rows visible but empty. Once
            // some fit, the rows left over are hidden.
            row.SetEnableUI(_isFreeStyleNote && _currentSkillInfoList.empty());
            row.InitializeNoteUI();
        }
    }
}

void A_FreeStyleNoteController::InputNote(NoteKey inputKey) {
    if (!IsIng()) return;
    _inputNoteValue.push_back(inputKey);
    int count = static_cast<int>(_inputNoteValue.size());
    Patterns fitting;
    // The search covers the whole offer, not just the shown rows, so a pattern cut off for lack of
    // rows can still appear after a later key.
    std::ranges::copy_if(_skillInfoList, std::back_inserter(fitting),
                         [this](const auto& skill) { return Fits(*skill); });
    SoundManager::Instance().Play(fitting.empty() ? FXSound::Ingame_KeyNote_Fail
                                                  : KeySoundOf(FXSound::Ingame_KeyNote_Level_1, count));
    if (fitting.empty()) _inputNoteValue.clear(); // the player begins anew
    // The pattern is complete, so further arrows are shut off; one more key would fit nothing and
    // wipe the entry.
    if (!fitting.empty() && count >= fitting.front()->NoteCount()) SetArrowKeysValid(false);
    if (fitting.size() > _noteUIList.size()) fitting.resize(_noteUIList.size());
    if (_isFreeStyleNote) _currentSkillInfoList = std::move(fitting);
    ShowPatterns();
}

std::shared_ptr<const A_FreeStyleSkillInfo> A_FreeStyleNoteController::Chosen() const {
    if (_currentSkillInfoList.empty()) return nullptr;
    if (_isFreeStyleNote || _inputNoteValue.empty()) return _currentSkillInfoList.front();
    // At a finish, the lowest fitting pattern wins. The search can't come up empty: the list is
    // the whole offer, and InputNote clears keys that fit none of it.
    auto last = std::ranges::find_if(_currentSkillInfoList | std::views::reverse,
                                     [this](const auto& skill) { return Fits(*skill); });
    return *last; // a key with which none fits is forgotten at once
}

void A_FreeStyleNoteController::InputJudgeMent() {
    if (!IsIng()) return;
    _judgeMentEndTween.Cancel();
    std::shared_ptr<const A_FreeStyleSkillInfo> skill = Chosen();
    EnteredPattern entered{
        .Madi = _madiIndex, .NoteLevel = _noteLevel, .Judgement = Judgement::Miss, .IsLate = _judgementTimePass};
    if (skill) {
        entered.SkillIndex = skill->SkillIndex;
        entered.Judgement = GetCurrentJudgement();
        entered.ValidNoteCount = skill->GetValidNoteCount(_inputNoteValue);
    }
    // The board is closed before the callback runs, so a handler finds it ready for the next
    // SetNoteInfo.
    SetIng(false);
    for (const Ref<A_FreeStyleNoteUI>& row : _noteUIList) row->InitializeNoteUI();
    JudgeMentCallback(entered);
}
