/*
 * Sets an arrow up like any other, then gives the partner's keys the OtherUser sprite.
 */
#include "client/rooms/modes/couple/A_CoupleDanceNote.h"

DESCRIBE(A_CoupleDanceNote)

void A_CoupleDanceNote::SetNoteInfo(const A_CoupleDanceNoteInfo& noteInfo) {
    A_DanceBattleNote::SetNoteInfo({.NoteType = noteInfo.NoteType, .Key = noteInfo.Key});
    if (!noteInfo.IsMyNote) SetNoteSprite(NoteState::OtherUser);
}
