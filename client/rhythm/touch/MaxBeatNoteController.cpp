/*
 * Lends notes, same-line renderers and button objects out of four pools, and drives the notes in
 * use. CreatenoteObject has to come first, since it stores the callbacks and sets up the pools;
 * GetNoteObject then takes a note, hands it those callbacks and appends it to _useNoteList. Go
 * moves the listed notes with the song time and gives the finished ones back, and
 * GetInputValidNote searches the same list for the note that a touch belongs to.
 */
#include "client/rhythm/touch/MaxBeatNoteController.h"

DESCRIBE(MaxBeatNoteController, _shortNote, _longNote, _sameLineRendererInstantiateObject,
         _inputButtonInstantiateObject, _defaultCreateCount, _expandCreateCount, _sameLineCreateCount,
         _inputButtonCreateCount, _defaultParent, _useParent)

static SceneObject& ObjectOf(SceneObject& object) { return object; }
static SceneObject& ObjectOf(Component& component) { return component.GetObject(); }

template <class T>
void MaxBeatNoteController::Fill(ObjectPool<T>& pool, const Ref<T>& original, int initializeCount, int expandCount) {
    pool.InitializeCreateCount = initializeCount;
    pool.ExpandCreateCount = expandCount;
    pool.OnTake = {this, [this](const Ref<T>& taken) {
                       ObjectOf(*taken).SetParent(&_useParent->GetObject(), /*keepWorld=*/false);
                       ObjectOf(*taken).SetActive(true);
                   }};
    pool.OnRelease = {this, [this](const Ref<T>& released) {
                          if (!released) return;
                          ObjectOf(*released).SetActive(false);
                          ObjectOf(*released).SetParent(&_defaultParent->GetObject(), /*keepWorld=*/false);
                      }};
    pool.SetOnCreate({this, [this, original]() -> Ref<T> {
                          Ref<T> made = nullptr;
                          // Instantiate yields a reference for a SceneObject but a Ref for a
                          // component, so the two cases are stored differently.
                          if constexpr (std::is_same_v<T, SceneObject>)
                              made = &Instantiate(*original, &_defaultParent->GetObject());
                          else
                              made = Instantiate(original, &_defaultParent->GetObject());
                          ObjectOf(*made).SetActive(false);
                          return made;
                      }});
}

void MaxBeatNoteController::CreatenoteObject(MaxBeatJudgeMentCallback judged, MaxBeatLongMiddleJudgeMentCallback held) {
    _judgedCallback = std::move(judged);
    _heldCallback = std::move(held);
    Fill(_shortNotePool, _shortNote, _defaultCreateCount, _expandCreateCount);
    Fill(_longNotePool, _longNote, _defaultCreateCount, _expandCreateCount);
    Fill(_sameLineRendererPool, _sameLineRendererInstantiateObject, _sameLineCreateCount, 1);
    Fill(_inputButtonPool, _inputButtonInstantiateObject, _inputButtonCreateCount, 1);
}

Ref<MaxBeatNoteBase> MaxBeatNoteController::GetNoteObject(MaxBeatMajorNoteType majorNoteType) {
    if (majorNoteType == MaxBeatMajorNoteType::None) return nullptr;
    // Anything but None and ShortNote comes from the long pool.
    bool isShort = majorNoteType == MaxBeatMajorNoteType::ShortNote;
    Ref<MaxBeatNoteBase> note = _useNoteList.emplace_back((isShort ? _shortNotePool : _longNotePool).Take()).Value();
    note->SetCallbacks(_judgedCallback, _heldCallback);
    return note;
}

Ref<MaxBeatNoteBase> MaxBeatNoteController::GetInputValidNote(MaxBeatInputKeyType inputKeyType) const {
    // Of two valid notes on a lane the one taken earlier wins, because new notes are appended.
    for (const auto& wrapper : _useNoteList)
        if (Ref<MaxBeatNoteBase> note = wrapper.Value();
            note->InputKeyType() == inputKeyType && note->ValidJudgementNote())
            return note;
    return nullptr;
}

bool MaxBeatNoteController::IsIncludedFinishNote() const {
    return std::ranges::any_of(
        _useNoteList, [](const auto& wrapper) { return wrapper.Value()->NoteType() == MaxBeatNoteType::Finish; });
}

void MaxBeatNoteController::Go(float songTime) {
    // The index and the copied Ref stay usable even if a note's callback makes the list grow.
    for (size_t i = 0; i < _useNoteList.size(); ++i)
        if (Ref<MaxBeatNoteBase> note = _useNoteList[i].Value(); !note->IsUseDone()) note->Go(songTime);
    // A second pass, so a note that finishes during this call is also given back in it.
    std::erase_if(_useNoteList, [](const auto& wrapper) {
        bool isDone = wrapper.Value()->IsUseDone();
        if (isDone) GiveBack(wrapper);
        return isDone;
    });
}

void MaxBeatNoteController::GiveBack(const ObjectPoolWrapper<MaxBeatNoteBase>& note) {
    // The note lets go of its own things while it is still lent out; only then does it return to
    // the pool.
    note.Value()->Release();
    note.Release();
}

void MaxBeatNoteController::ReleaseUseNoteAll() {
    // The list is emptied first, so code run by a release no longer finds these notes in it.
    for (const auto& note : std::exchange(_useNoteList, {})) GiveBack(note);
}
