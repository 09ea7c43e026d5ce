#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/MusicTables.h"
#include "client/data/tables/NoteTables.h"

// The songs and charts of the notes that pop up on a field. What is asked of a song that has none gives none.
namespace PopStarMusicUtility {

constexpr const char* CHART_FOLDER = "Chart/Popstar";

const CSVDictionary<int, PopStarMusicCSVData>& PopStarMusicTable();
TableRow<PopStarMusicCSVData> GetPopStarMusicCSVData(int musicIndex);
std::vector<int> GetPopStarMusicIndexList(); // the numbers of the songs that players may choose
CSVList<PopStarNoteCSVData> GetPopStarChartData(int musicIndex, KeyNoteDifficulty difficulty);
void ClearChartBundle(int musicIndex); // closes the package that a chart has opened

} // namespace PopStarMusicUtility
