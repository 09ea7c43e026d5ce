#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/MusicTables.h"

// Which dances can be danced with how many arrows turned around, for the game and its servers: each asks with its own
// table.
namespace ReverseLevels {

bool AreOffered(const CSVList<ReverseNoteCSVData>& levels, GameCategory category);
// The highest one, 0 where there is none: the longest row of such a dance has so many arrows.
int GetMost(const CSVList<ReverseNoteCSVData>& levels, Gamemode mode);

} // namespace ReverseLevels
