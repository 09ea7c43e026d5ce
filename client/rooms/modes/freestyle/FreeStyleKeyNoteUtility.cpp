/*
 * Looks up freestyle patterns in the note table, either one by index or a list by type, level
 * number and finish flag.
 */
#include "client/rooms/modes/freestyle/FreeStyleKeyNoteUtility.h"

#include "client/data/CSVDataManager.h"

FreeStyleKeyNoteUtility::Row FreeStyleKeyNoteUtility::GetKeyNoteInfo(int index) {
    return CSVDataManager::FREESTYLE_NOTE.First([&](const FreeStyleKeyNoteCSVData& row) { return row.Index == index; });
}

// The difficulty is accepted but not used; it has its effect through the level number that the
// caller passes. The finish flag must match too, since a finish is also asked for by a plain
// number, such as 8 at Normal. No match gives an empty list.
std::vector<FreeStyleKeyNoteUtility::Row> FreeStyleKeyNoteUtility::GetFreeStyleKeyNoteList(KeyNoteType noteType,
                                                                                           KeyNoteDifficulty,
                                                                                           int noteLevel,
                                                                                           bool isFinish) {
    std::vector<Row> rows;
    for (Row row : CSVDataManager::FREESTYLE_NOTE)
        if (row->NoteType == noteType && row->NoteLevel() == noteLevel && row->IsFinish == isFinish)
            rows.push_back(row);
    return rows;
}
