#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/NoteTables.h"

namespace FreeStyleKeyNoteUtility {

using Row = TableRow<FreeStyleKeyNoteCSVData>;

Row GetKeyNoteInfo(int index);
// In their order, the same at every difficulty.
std::vector<Row> GetFreeStyleKeyNoteList(KeyNoteType noteType, KeyNoteDifficulty difficult, int noteLevel,
                                         bool isFinish);

} // namespace FreeStyleKeyNoteUtility
