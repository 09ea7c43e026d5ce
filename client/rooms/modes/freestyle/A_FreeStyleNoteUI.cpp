/*
 * Draws one row of a board with a fixed set of notes that are created once in Wake and reused for
 * each pattern. SetNoteUI fills them, ShowInput marks the keys already entered, and
 * InitializeNoteUI empties the row again.
 */
#include "client/rooms/modes/freestyle/A_FreeStyleNoteUI.h"

DESCRIBE(A_FreeStyleNoteUI, _uiGroup, _emptyObject, _noteBaseObject, _createNoteCount)

void A_FreeStyleNoteUI::Wake() {
    CommonBehaviour::Wake();
    CreateNote();
}

void A_FreeStyleNoteUI::CreateNote() {
    _noteBaseObject->InitNote();
    for (int i = 0; i < _createNoteCount; ++i)
        _noteList.push_back(Instantiate(_noteBaseObject, _noteBaseObject->GetObject().Parent()));
}

void A_FreeStyleNoteUI::InitializeNoteUI() {
    _notes.clear();
    for (const Ref<A_DanceBattleNote>& note : _noteList) note->InitNote();
    if (_emptyObject) _emptyObject->SetActive(true);
}

void A_FreeStyleNoteUI::SetEnableUI(bool enable) { _uiGroup->SetActive(enable); }

// A pattern that is empty or longer than the created notes is refused, and the row stays as it
// was.
void A_FreeStyleNoteUI::SetNoteUI(const std::vector<A_DanceBattleNoteInfo>& noteList) {
    if (noteList.empty() || noteList.size() > _noteList.size()) return;
    _notes = noteList;
    if (_emptyObject) _emptyObject->SetActive(false);
    for (size_t i = 0; i < noteList.size(); ++i) _noteList[i]->SetNoteInfo(noteList[i]);
}

Ref<A_DanceBattleNote> A_FreeStyleNoteUI::GetNoteInfo(int noteIndex) const {
    return noteIndex >= 0 && noteIndex < static_cast<int>(_noteList.size()) ? _noteList[noteIndex] : nullptr;
}

void A_FreeStyleNoteUI::ShowInput(int count) {
    // Capped at the shown notes, so an empty row marks nothing. With a count of 3, notes 0 and 1
    // just get the sprite, and note 2, the newest, goes through ChangeState.
    count = std::min(count, static_cast<int>(_notes.size()));
    for (int i = 0; i < count - 1; ++i) _noteList[i]->SetNoteSprite(NoteState::Succ);
    if (count > 0) _noteList[count - 1]->ChangeState(NoteState::Succ, _notes[count - 1].NoteType);
}
