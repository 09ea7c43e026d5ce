#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/base/ObjectPool.h"
#include "client/rhythm/touch/MaxBeatNoteBase.h"

// The notes of a game: those that fly, and pools of those that wait.
class MaxBeatNoteController : public CommonBehaviour {
    COMPONENT(MaxBeatNoteController, CommonBehaviour)
public:
    void CreatenoteObject(MaxBeatJudgeMentCallback judged, MaxBeatLongMiddleJudgeMentCallback held);
    Ref<MaxBeatNoteBase> GetNoteObject(MaxBeatMajorNoteType majorNoteType); // none of an unknown kind
    // The one that a touch on the lane is for: the first that takes it.
    Ref<MaxBeatNoteBase> GetInputValidNote(MaxBeatInputKeyType inputKeyType) const;
    bool IsIncludedFinishNote() const;
    const std::vector<ObjectPoolWrapper<MaxBeatNoteBase>>& UseNotes() const { return _useNoteList; }
    void Go(float songTime); // moves all, and takes back those that are done
    void ReleaseUseNoteAll();

    MaxBeatSameLinePool& SameLinePool() { return _sameLineRendererPool; }
    ObjectPool<SceneObject>& InputButtonPool() { return _inputButtonPool; }

private:
    template <class T> void Fill(ObjectPool<T>& pool, const Ref<T>& original, int initializeCount, int expandCount);
    static void GiveBack(const ObjectPoolWrapper<MaxBeatNoteBase>& note);

    Ref<MaxBeatNoteBase> _shortNote, _longNote; // templates, like the two below
    Ref<LineRenderer> _sameLineRendererInstantiateObject;
    Ref<SceneObject> _inputButtonInstantiateObject; // what stays in the place of a button that moves
    int _defaultCreateCount = 5, _expandCreateCount = 2;
    int _sameLineCreateCount = 10, _inputButtonCreateCount = 3;
    Ref<Transform> _defaultParent, _useParent; // of what waits, and of what is used

    MaxBeatJudgeMentCallback _judgedCallback;
    MaxBeatLongMiddleJudgeMentCallback _heldCallback;
    ObjectPool<MaxBeatNoteBase> _shortNotePool, _longNotePool;
    MaxBeatSameLinePool _sameLineRendererPool;
    ObjectPool<SceneObject> _inputButtonPool;
    std::vector<ObjectPoolWrapper<MaxBeatNoteBase>> _useNoteList; // in the order in which they were taken
};
