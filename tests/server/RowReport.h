#pragma once

#include "server/RoomRows.h"

// What a client tells of a row of arrows that was danced like that, in the record of its content.
template <class Madi> Madi ReportOf(const RoomRow& row, Judgement judgement) {
    Madi madi;
    madi.NoteViewMadi = row.Place.madi;
    madi.SkillIndex = row.Place.skillIndex;
    madi.NoteLevel = static_cast<uint8_t>(row.Place.level);
    madi.IsFinish = row.IsFinish();
    madi.SuccessNoteCount = judgement == Judgement::Miss ? 0 : static_cast<uint8_t>(row.KeyCount);
    madi.Judgement = static_cast<uint8_t>(judgement);
    return madi;
}
