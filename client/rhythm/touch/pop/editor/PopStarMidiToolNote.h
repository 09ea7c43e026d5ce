#pragma once

#include "client/rhythm/touch/pop/PopStarNoteBase.h"

class TextLabel;

// A note of the game at rest, to be picked and moved in the chart editor.
class PopStarMidiToolNote : public CommonBehaviour {
    COMPONENT(PopStarMidiToolNote, CommonBehaviour)
public:
    void ActiveToolNote(const PopStarNoteStart& note, float alpha);
    void MoveNote(Vector2 position);
    void SelectNote(bool isSelected);
    void SetNoteInfo(float x, int tick); // writes them beside it
    void Release();
    int NoteIndex() const { return _popStarNoteBase->NoteIndex(); }
    Vector2 Position() const { return _popStarNoteBase->StartInfo().Position; }

protected:
    void Wake() override;

private:
    Ref<PopStarNoteBase> _popStarNoteBase;
    Ref<Transform> _marks; // what lies around the note
    Ref<SceneObject> _collider, _selectObject;
    Ref<TextLabel> _noteIndexText, _noteInfoText;
    float _alpha = 1;
};
