/*
 * Lends out editor notes from one pool for each prefab, and finds those in use by place or by
 * number. A note from GetNoteObject moves below _useParent and stays in _useNoteList until
 * ReleaseUseNoteAll gives them all back together, so nobody should hold on to one beyond that
 * call.
 */
#include "client/rhythm/touch/pop/editor/PopStarMidiToolNoteController.h"

#include "engine/input/Colliders.h"

DESCRIBE(PopStarMidiToolNoteController, _prefabs, _defaultParent, _useParent)

void PopStarMidiToolNoteController::Wake() {
    CommonBehaviour::Wake();
    for (const Ref<PopStarMidiToolNote>& prefab : _prefabs) {
        auto pool = std::make_unique<Pool>();
        pool->InitializeCreateCount = 5;
        pool->ExpandCreateCount = 2;
        pool->OnTake = {this, [this](Ref<PopStarMidiToolNote> note) {
                            note->GetObject().SetParent(&_useParent->GetObject(), /*keepWorld=*/false);
                        }};
        pool->OnRelease = {this, [this](Ref<PopStarMidiToolNote> note) {
                               note->Release();
                               note->GetObject().SetParent(&_defaultParent->GetObject(), /*keepWorld=*/false);
                           }};
        // The prefab is captured by value, because the callback outlives the loop's reference.
        pool->SetOnCreate({this, [this, prefab] { return Instantiate(prefab, &_defaultParent->GetObject()); }});
        _pools.push_back(std::move(pool));
    }
}

Ref<PopStarMidiToolNote> PopStarMidiToolNoteController::GetNoteObject(PopStarNoteType noteType) {
    // Kinds count from 1 and pools from 0: kind 1 takes from the first pool, while 0 becomes -1
    // and gives no note.
    int kind = static_cast<int>(noteType) - 1;
    return kind < 0 || kind >= std::ssize(_pools) ? nullptr : _useNoteList.emplace_back(_pools[kind]->Take()).Value();
}

void PopStarMidiToolNoteController::ReleaseUseNoteAll() {
    for (const Pool::Wrapper& note : _useNoteList) note.Release();
    _useNoteList.clear();
}

Ref<PopStarMidiToolNote> PopStarMidiToolNoteController::FindAt(Vector2 world) const {
    Ref<SceneObject> hit = Colliders::PointHit(world, 1u << Layers::Index("InputObject"));
    // The collider may lie below the note, so the note is looked for upwards. Faint notes have
    // their collider switched off and are not hit.
    return hit ? hit->GetComponentInParent<PopStarMidiToolNote>() : nullptr;
}

Ref<PopStarMidiToolNote> PopStarMidiToolNoteController::Find(int noteIndex) const {
    for (const Pool::Wrapper& note : _useNoteList)
        if (note.Value()->NoteIndex() == noteIndex) return note.Value();
    return nullptr;
}
