#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/MusicTables.h"
#include "client/data/tables/NoteTables.h"

// The songs and charts of the falling notes. What is asked of a song that has none gives none.
namespace MaxBeatMusicUtility {

constexpr const char* CHART_FOLDER = "Chart/Maxbeat";

const CSVDictionary<int, MaxBeatMusicCSVData>& MaxBeatMusicTable();
TableRow<MaxBeatMusicCSVData> GetMaxBeatMusicCSVData(int musicIndex);
std::vector<int> GetMaxBeatMusicIndexList(); // the numbers of the songs that players may choose
CSVList<MaxBeatNoteCSVData> GetMaxBeatChartData(int musicIndex, KeyNoteType keyNoteType, KeyNoteDifficulty difficulty);
void ClearChartBundle(int musicIndex); // closes the package that a chart has opened

} // namespace MaxBeatMusicUtility
