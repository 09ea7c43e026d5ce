/*
 * Keeps one pool of notes for each type and a list of the notes in use. CreateNoteObject has to
 * run first; GetNoteObject then takes a note and puts it on the list, and Update releases it once
 * it says that it has vanished. Taking and releasing move a note between two parents and switch it
 * on and off.
 */
#include "client/rhythm/touch/pop/PopStarNoteController.h"

DESCRIBE(PopStarNoteController, _normalNotePrefab, _slideNotePrefab, _holdNotePrefab, _trackingNotePrefab,
         _defaultCreateCount, _expandCreateCount, _defaultParent, _useParent)

void PopStarNoteController::CreateNoteObject(const PopStarNoteCallbacks& callbacks) {
    _pools[PopStarNoteType::Normal] = CreatePool(_normalNotePrefab, callbacks);
    _pools[PopStarNoteType::Slide] = CreatePool(_slideNotePrefab, callbacks);
    _pools[PopStarNoteType::Hold] = CreatePool(_holdNotePrefab, callbacks);
    _pools[PopStarNoteType::Tracking] = CreatePool(_trackingNotePrefab, callbacks);
}

static void Put(const Ref<PopStarNoteBase>& note, const Ref<Transform>& parent, bool isActive) {
    note->GetObject().SetParent(&parent->GetObject(), /*keepWorld=*/false);
    note->GetObject().SetActive(isActive);
}

std::unique_ptr<PopStarNoteController::Pool> PopStarNoteController::CreatePool(const Ref<PopStarNoteBase>& prefab,
                                                                               const PopStarNoteCallbacks& callbacks) {
    auto pool = std::make_unique<Pool>();
    pool->InitializeCreateCount = _defaultCreateCount;
    pool->ExpandCreateCount = _expandCreateCount;
    pool->OnTake = {this, [this](Ref<PopStarNoteBase> note) { Put(note, _useParent, /*isActive=*/true); }};
    pool->OnRelease = {this, [this](Ref<PopStarNoteBase> note) {
                           // Clears the note at once, so that nothing it was doing, such as the
                           // looping sound of a held one, goes on in the pool.
                           note->Initialize();
                           Put(note, _defaultParent, /*isActive=*/false);
                       }};
    // Holds copies of the prefab and the callbacks, as the pool can create notes after CreatePool
    // has returned.
    pool->SetOnCreate({this, [this, prefab, callbacks] {
                           Ref<PopStarNoteBase> note = Instantiate(prefab, &_useParent->GetObject());
                           note->SetCallbacks(callbacks);
                           note->CreateParts();
                           Put(note, _useParent, /*isActive=*/true); // wakes it now, not in the middle of the song
                           Put(note, _defaultParent, /*isActive=*/false);
                           return note;
                       }});
    return pool;
}

Ref<PopStarNoteBase> PopStarNoteController::GetNoteObject(PopStarNoteType noteType) {
    auto pool = _pools.find(noteType);
    // Null for a type without a pool. The wrapper stays on the list, since it is what gives the
    // note back.
    return pool == _pools.end() ? nullptr : _useNoteList.emplace_back(pool->second->Take()).Value();
}

std::vector<Ref<PopStarNoteBase>> PopStarNoteController::UseNotes() const {
    // A copy, because Update and ReleaseUseNoteAll change the list itself.
    std::vector<Ref<PopStarNoteBase>> notes;
    for (const Pool::Wrapper& note : _useNoteList) notes.push_back(note.Value());
    return notes;
}

void PopStarNoteController::ReleaseUseNoteAll() {
    // Takes back notes that are still in play too, without a grade.
    for (const Pool::Wrapper& note : _useNoteList) note.Release();
    _useNoteList.clear();
}

int PopStarNoteController::TotalCreated() const {
    int count = 0;
    for (const auto& [type, pool] : _pools) count += pool->TotalCreated();
    return count;
}

void PopStarNoteController::Update() {
    CommonBehaviour::Update();
    std::erase_if(_useNoteList, [](const Pool::Wrapper& note) {
        // Read before Release, which runs Initialize and so resets IsUseDone; asking afterwards
        // would leave a released note on the list.
        bool isDone = note.Value()->IsUseDone();
        if (isDone) note.Release();
        return isDone;
    });
}
