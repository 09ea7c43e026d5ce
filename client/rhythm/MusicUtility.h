#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/MusicTables.h"
#include "engine/audio/AudioClip.h"
#include "engine/core/Action.h"

enum class MusicSortingType : int { None, New, Hot, BPM, Length };

// The songs. Those that aren't built in have a package each, which is downloaded before they are danced to. What is
// asked of a song that the table doesn't have gives none.
namespace MusicUtility {

constexpr const char* MUSIC_FOLDER = "Music";
inline bool MusicDownLoadFail = false; // a dance ended because its song isn't there; the lobby tells the player
bool IsMusicDownLoadDing();            // whether a song is on its way: a dance that starts waits for it

const CSVDictionary<int, MusicCSVData>& MusicTable();
TableRow<MusicCSVData> GetMusicInfo(int index);
std::string GetPackageName(const MusicCSVData& music); // "Music/first_step"

Shared<AudioClip> GetMusicAudioClip(int index); // its package stays open …
void ClearMusicAudioClip(int index);            // … until this closes it
bool IsCachedMusic(int index);                  // whether it can be played without a download
void DownloadMusic(int index, Action<void(float progress)> progressCallback,
                   Action<void(std::string error)> errorCallback, Action<void()> doneCallback);

// The numbers of the songs that players may choose. Only the first criterion turns around when it isn't ascending.
std::vector<int> GetSortingMsuicIndexList(MusicSortingType sortingType, bool ascending);

} // namespace MusicUtility
