#pragma once

#include "client/base/ObjectPool.h"
#include "client/rhythm/touch/pop/PopStarNoteBase.h"

// Keeps the notes of a game, so that none is made while it runs.
class PopStarNoteController : public CommonBehaviour {
    COMPONENT(PopStarNoteController, CommonBehaviour)
public:
    void CreateNoteObject(const PopStarNoteCallbacks& callbacks);
    Ref<PopStarNoteBase> GetNoteObject(PopStarNoteType noteType); // none for what isn't on the field
    std::vector<Ref<PopStarNoteBase>> UseNotes() const;           // those in play, the oldest first
    void ReleaseUseNoteAll();
    int TotalCreated() const;

protected:
    void Update() override;

private:
    using Pool = ObjectPool<PopStarNoteBase>;
    std::unique_ptr<Pool> CreatePool(const Ref<PopStarNoteBase>& prefab, const PopStarNoteCallbacks& callbacks);

    Ref<PopStarNoteBase> _normalNotePrefab, _slideNotePrefab, _holdNotePrefab, _trackingNotePrefab;
    int _defaultCreateCount = 5, _expandCreateCount = 2; // of each kind
    Ref<Transform> _defaultParent, _useParent;           // of the idle ones, and of those in play

    std::map<PopStarNoteType, std::unique_ptr<Pool>> _pools;
    std::vector<Pool::Wrapper> _useNoteList;
};
