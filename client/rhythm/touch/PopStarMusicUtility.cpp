/*
 * Joins the song table to the chart loader: a song number is turned into its table row, and
 * ChartFiles does the listing, loading and closing with it.
 */
#include "client/rhythm/touch/PopStarMusicUtility.h"

#include "client/data/CSVDataManager.h"
#include "client/rhythm/touch/ChartFiles.h"

const CSVDictionary<int, PopStarMusicCSVData>& PopStarMusicUtility::PopStarMusicTable() {
    return CSVDataManager::POPSTAR_MUSIC;
}
TableRow<PopStarMusicCSVData> PopStarMusicUtility::GetPopStarMusicCSVData(int musicIndex) {
    return PopStarMusicTable().Find(musicIndex);
}
std::vector<int> PopStarMusicUtility::GetPopStarMusicIndexList() {
    return ChartFiles::VisibleSongs(PopStarMusicTable());
}

CSVList<PopStarNoteCSVData> PopStarMusicUtility::GetPopStarChartData(int musicIndex, KeyNoteDifficulty difficulty) {
    // The name of the difficulty picks the chart within the song.
    return ChartFiles::Load<PopStarNoteCSVData>(CHART_FOLDER, GetPopStarMusicCSVData(musicIndex), EnumName(difficulty));
}

void PopStarMusicUtility::ClearChartBundle(int musicIndex) {
    // Uses the same folder and row as the loading, so that both mean the same package.
    ChartFiles::Close(CHART_FOLDER, GetPopStarMusicCSVData(musicIndex));
}
