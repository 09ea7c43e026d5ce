/*
 * Looks up rows of arrows in a pair of tables, one for normal rows and one for finishes.
 */
#include "client/rhythm/notes/KeyNoteUtility.h"

#include "client/data/CSVDataManager.h"

// constinit binds the table references at compile time, so the order of static initialization
// doesn't matter to them.
constinit const KeyNoteTables KeyNoteUtility(CSVDataManager::NORMAL_NOTE, CSVDataManager::FINISH_NOTE);
constinit const KeyNoteTables OneSideKeyNoteUtility(CSVDataManager::ONESIDE_NORMAL_NOTE,
                                                    CSVDataManager::ONESIDE_FINISH_NOTE);

TableRow<KeyNoteCSVData> KeyNoteTables::GetKeyNoteInfo(bool isFinishNote, int index) const {
    const Table& table = isFinishNote ? FinishNoteTable : NormalNoteTable;
    return table.First([&](const KeyNoteCSVData& row) { return row.Index == index; });
}

// The difficulty takes no part in the choice. The indexes keep the order of the table, on which
// seeded draws depend because they pick by position.
std::vector<int> KeyNoteTables::GetKeyNoteIndexList(bool isFinishNote, KeyNoteType noteType, KeyNoteDifficulty,
                                                    int noteLevel) const {
    std::vector<int> indexes;
    for (TableRow<KeyNoteCSVData> row : isFinishNote ? FinishNoteTable : NormalNoteTable)
        if (row->NoteType == noteType && row->NoteLevel() == noteLevel) indexes.push_back(row->Index);
    return indexes;
}
