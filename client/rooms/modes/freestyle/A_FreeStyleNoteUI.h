#pragma once

#include "client/rhythm/notes/A_DanceBattleNote.h"

// One of the rows that the player may enter.
class A_FreeStyleNoteUI : public CommonBehaviour {
    COMPONENT(A_FreeStyleNoteUI, CommonBehaviour)
public:
    void InitializeNoteUI(); // empty
    void SetEnableUI(bool enable);
    void SetNoteUI(const std::vector<A_DanceBattleNoteInfo>& noteList); // shows nothing new when they have no place
    Ref<A_DanceBattleNote> GetNoteInfo(int noteIndex) const;            // or none
    void ShowInput(int count); // so many keys have been entered rightly, the last one just now

protected:
    void Wake() override;

private:
    void CreateNote();

    Ref<SceneObject> _uiGroup;
    Ref<SceneObject> _emptyObject; // shows while the row is empty; may be none
    Ref<A_DanceBattleNote> _noteBaseObject;
    int _createNoteCount = 12;
    std::vector<Ref<A_DanceBattleNote>> _noteList;
    std::vector<A_DanceBattleNoteInfo> _notes; // that show
};
