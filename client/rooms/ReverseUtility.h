#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/MusicTables.h"

// The option that turns arrows around, for a bonus. Level 0 is without it.
namespace ReverseUtility {

int GetReverseValueUI(int level);           // the bonus in percent
bool IsValidReverse(GameCategory category); // whether that can be danced with it
// The highest level for such a dance, 0 where there is none: its longest row has so many arrows. The servers ask with
// their own table.
int GetMostLevel(const CSVList<ReverseNoteCSVData>& levels, Gamemode mode);

} // namespace ReverseUtility
