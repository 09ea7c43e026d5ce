#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/NoteTables.h"

// The rows of arrows from which the bars of a song are drawn. The order of the tables is part of what all clients
// share.
class KeyNoteTables {
public:
    using Table = CSVList<KeyNoteCSVData>;
    constexpr KeyNoteTables(const Table& normal, const Table& finish)
        : NormalNoteTable(normal), FinishNoteTable(finish) {}

    const Table& NormalNoteTable;
    const Table& FinishNoteTable;

    TableRow<KeyNoteCSVData> GetKeyNoteInfo(bool isFinishNote, int index) const;
    // The indexes of all rows for the pad with so many keys. They are the same at every difficulty.
    std::vector<int> GetKeyNoteIndexList(bool isFinishNote, KeyNoteType noteType, KeyNoteDifficulty difficult,
                                         int noteLevel) const;
};

extern const KeyNoteTables KeyNoteUtility;
extern const KeyNoteTables OneSideKeyNoteUtility; // for the mode in which arrows come from one side
