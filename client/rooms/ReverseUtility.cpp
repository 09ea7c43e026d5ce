/*
 * Answers out of the client's own REVERSENOTE table; the bonus is that of the first row with the
 * level, or 0 if no row has it.
 */
#include "client/rooms/ReverseUtility.h"

#include "client/data/CSVDataManager.h"
#include "client/rooms/ReverseLevels.h"

int ReverseUtility::GetReverseValueUI(int level) {
    auto row =
        CSVDataManager::REVERSENOTE.First([level](const ReverseNoteCSVData& each) { return each.Level == level; });
    return row ? row->ValueUI : 0;
}

bool ReverseUtility::IsValidReverse(GameCategory category) {
    return ReverseLevels::AreOffered(CSVDataManager::REVERSENOTE, category);
}
