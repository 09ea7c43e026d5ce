#pragma once

#include "client/base/ObjectPool.h"
#include "client/data/tables/NoteTables.h"
#include "client/rhythm/touch/pop/editor/PopStarMidiToolNote.h"

// Keeps the notes that the chart editor shows.
class PopStarMidiToolNoteController : public CommonBehaviour {
    COMPONENT(PopStarMidiToolNoteController, CommonBehaviour)
public:
    Ref<PopStarMidiToolNote> GetNoteObject(PopStarNoteType noteType); // none for an unknown kind
    void ReleaseUseNoteAll();
    Ref<PopStarMidiToolNote> FindAt(Vector2 world) const; // the one under the pointer
    Ref<PopStarMidiToolNote> Find(int noteIndex) const;

protected:
    void Wake() override;

private:
    using Pool = ObjectPool<PopStarMidiToolNote>;

    std::vector<Ref<PopStarMidiToolNote>> _prefabs; // in the order of the kinds
    Ref<Transform> _defaultParent, _useParent;
    std::vector<std::unique_ptr<Pool>> _pools;
    std::vector<Pool::Wrapper> _useNoteList;
};
