/*
 * Shows a resting note with its number, its values and a mark when it is selected. ActiveToolNote
 * sets up the whole look, and MoveNote goes through it again with the new place and the alpha kept
 * from before. Wake has to run first, as it finds the note base that the other methods work on.
 */
#include "client/rhythm/touch/pop/editor/PopStarMidiToolNote.h"

#include "engine/core/Format.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopStarMidiToolNote, _marks, _collider, _selectObject, _noteIndexText, _noteInfoText)

void PopStarMidiToolNote::Wake() {
    CommonBehaviour::Wake();
    _popStarNoteBase = GetComponentInChildren<PopStarNoteBase>();
    _popStarNoteBase->CreateParts();
}

void PopStarMidiToolNote::ActiveToolNote(const PopStarNoteStart& note, float alpha) {
    _alpha = alpha;
    _popStarNoteBase->ActiveToolNote(note);
    for (const Ref<SpriteRenderer>& sprite : _popStarNoteBase->GetObject().GetComponentsInChildren<SpriteRenderer>()) {
        Color color = sprite->GetColor();
        color.a = alpha;
        sprite->SetColor(color);
    }
    _marks->SetPosition(Vector3(note.Position));
    _noteIndexText->SetText(std::to_string(note.NoteIndex));
    _collider->SetActive(alpha >= 1); // what is only hinted at can't be touched
    SelectNote(false);
}

void PopStarMidiToolNote::MoveNote(Vector2 position) {
    PopStarNoteStart note = _popStarNoteBase->StartInfo();
    note.Position = position;
    ActiveToolNote(note, _alpha);
    // ActiveToolNote has just taken the mark away, but a note that is being moved stays selected.
    SelectNote(true);
}

void PopStarMidiToolNote::SelectNote(bool isSelected) { _selectObject->SetActive(isSelected); }

void PopStarMidiToolNote::SetNoteInfo(float x, int tick) {
    _noteInfoText->SetText(Format("X({0:0.00}),Y({1})", x, tick));
}

void PopStarMidiToolNote::Release() {
    SelectNote(false);
    _popStarNoteBase->Initialize();
}
