/*
 * Builds a pattern for one level and can turn its keys back into plain ones. Whether it counts as
 * a finish follows from the level alone, and that flag later decides which plain type
 * ClearChangeKey restores.
 */
#include "client/rooms/modes/freestyle/A_FreeStyleSkillInfo.h"

A_FreeStyleSkillInfo::A_FreeStyleSkillInfo(int skillIndex, int noteIndex, ::NoteLevel noteLevel,
                                           std::vector<A_DanceBattleNoteInfo> noteInfoList, int danceIndex)
    : ArrowSkillInfo(skillIndex, std::move(noteInfoList), noteLevel >= NoteLevel::Level_Finish, danceIndex),
      NoteIndex(noteIndex),
      _noteLevel(noteLevel) {}

void A_FreeStyleSkillInfo::ClearChangeKey() {
    for (A_DanceBattleNoteInfo& note : NoteInfoList) note.NoteType = IsFinish ? NoteType::Finish : NoteType::Default;
}
