/*
 * Looks up songs of the falling notes in their table, and loads or closes their charts through
 * ChartFiles. Loading and closing use the same folder and table row, so that both concern the same
 * song's package.
 */
#include "client/rhythm/touch/MaxBeatMusicUtility.h"

#include "client/data/CSVDataManager.h"
#include "client/rhythm/touch/ChartFiles.h"

const CSVDictionary<int, MaxBeatMusicCSVData>& MaxBeatMusicUtility::MaxBeatMusicTable() {
    return CSVDataManager::MAXBEAT_MUSIC;
}
TableRow<MaxBeatMusicCSVData> MaxBeatMusicUtility::GetMaxBeatMusicCSVData(int musicIndex) {
    return MaxBeatMusicTable().Find(musicIndex);
}
std::vector<int> MaxBeatMusicUtility::GetMaxBeatMusicIndexList() {
    return ChartFiles::VisibleSongs(MaxBeatMusicTable());
}

CSVList<MaxBeatNoteCSVData> MaxBeatMusicUtility::GetMaxBeatChartData(int musicIndex, KeyNoteType keyNoteType,
                                                                     KeyNoteDifficulty difficulty) {
    // The name joins both enum names with an underscore, so renaming a value changes which chart
    // is looked for.
    return ChartFiles::Load<MaxBeatNoteCSVData>(CHART_FOLDER, GetMaxBeatMusicCSVData(musicIndex),
                                                EnumName(keyNoteType) + "_" + EnumName(difficulty));
}

void MaxBeatMusicUtility::ClearChartBundle(int musicIndex) {
    ChartFiles::Close(CHART_FOLDER, GetMaxBeatMusicCSVData(musicIndex));
}
