#pragma once

#include "client/rhythm/notes/A_DanceBattleNote.h"
#include "client/rooms/modes/couple/A_CoupleDanceSkillInfo.h"

// An arrow of a couple's row. The partner's are only to be seen.
class A_CoupleDanceNote : public A_DanceBattleNote {
    COMPONENT(A_CoupleDanceNote, A_DanceBattleNote)
public:
    void SetNoteInfo(const A_CoupleDanceNoteInfo& noteInfo);
};
