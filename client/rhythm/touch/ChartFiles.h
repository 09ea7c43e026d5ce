#pragma once

#include "client/data/CSVUtility.h"
#include "client/data/tables/MusicTables.h"
#include "client/storage/packages/ResourceLoad.h"

// Where the charts of both touch modes lie: a folder for each song, built in or a package of its own.
namespace ChartFiles {

inline std::vector<int> VisibleSongs(const CSVDictionary<int, ChartMusicCSVData>& songs) {
    std::vector<int> indexes;
    for (TableRow<ChartMusicCSVData> song : songs)
        if (song->IsView) indexes.push_back(song->MusicIndex);
    return indexes;
}

inline std::string Package(const std::string& folder, const ChartMusicCSVData& song) {
    return folder + "/" + song.Folder;
}

// The ending tells apart the charts of a song.
template <class Note>
CSVList<Note> Load(const std::string& folder, const TableRow<ChartMusicCSVData>& song, const std::string& ending) {
    if (!song) return {};
    std::string package = Package(folder, *song), path = package + "/" + song->ChartFileName + "_" + ending;
    if (!song->IsDefaultResource) path += ".csv";
    return CSVUtility::LoadListOtherPath<Note>(path, package, !song->IsDefaultResource);
}

inline void Close(const std::string& folder, const TableRow<ChartMusicCSVData>& song) {
    if (song && !song->IsDefaultResource) ResourceLoad::ClearBundle(Package(folder, *song));
}

} // namespace ChartFiles
