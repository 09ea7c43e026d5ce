#pragma once

#include "client/rhythm/notes/SkillInfo.h"

// A row of arrows that the player may enter: one of several that his level offers.
struct A_FreeStyleSkillInfo : ArrowSkillInfo {
    A_FreeStyleSkillInfo(int skillIndex, int noteIndex, ::NoteLevel noteLevel,
                         std::vector<A_DanceBattleNoteInfo> noteInfoList, int danceIndex);
    ::NoteLevel NoteLevel() const override { return _noteLevel; }
    void ClearChangeKey(); // no key is a chance any more

    int NoteIndex;       // of the table's row
    bool IsUsed = false; // has been danced since the level began

private:
    ::NoteLevel _noteLevel;
};
