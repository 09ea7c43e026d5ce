/*
 * Looks songs up in the CSV table and loads, closes, downloads and sorts them. Built-in songs
 * bypass the packages: they count as cached, need no download and have nothing to close. For the
 * others GetPackageName gives the one key under which a package is downloaded, found in the cache,
 * loaded and closed. A counter shared by all downloads tells whether one is running.
 */
#include "client/rhythm/MusicUtility.h"

#include "client/data/CSVDataManager.h"
#include "client/storage/packages/AssetBundleManager.h"
#include "client/storage/packages/ResourceLoad.h"
#include "engine/task/TaskRunner.h"

static int runningDownloads = 0;

bool MusicUtility::IsMusicDownLoadDing() { return runningDownloads > 0; }

const CSVDictionary<int, MusicCSVData>& MusicUtility::MusicTable() { return CSVDataManager::MUSIC; }
TableRow<MusicCSVData> MusicUtility::GetMusicInfo(int index) { return MusicTable().Find(index); }
std::string MusicUtility::GetPackageName(const MusicCSVData& music) {
    return std::string(MUSIC_FOLDER) + "/" + music.MusicFileName;
}

Shared<AudioClip> MusicUtility::GetMusicAudioClip(int index) {
    TableRow<MusicCSVData> music = GetMusicInfo(index);
    if (!music) return nullptr;
    std::string name = GetPackageName(*music);
    // A downloaded song is named twice, as package and as file in it: "Music/first_step" and
    // "Music/first_step.ogg".
    return music->IsDefaultResource ? ResourceLoad::Load<AudioClip>(name)
                                    : ResourceLoad::Load<AudioClip>(name, name + ".ogg");
}

void MusicUtility::ClearMusicAudioClip(int index) {
    TableRow<MusicCSVData> music = GetMusicInfo(index);
    if (music && !music->IsDefaultResource) ResourceLoad::ClearBundle(GetPackageName(*music));
}

bool MusicUtility::IsCachedMusic(int index) {
    TableRow<MusicCSVData> music = GetMusicInfo(index);
    return music && (music->IsDefaultResource || ResourceLoad::IsCached(GetPackageName(*music)));
}

void MusicUtility::DownloadMusic(int index, Action<void(float)> progressCallback,
                                 Action<void(std::string)> errorCallback, Action<void()> doneCallback) {
    TableRow<MusicCSVData> music = GetMusicInfo(index);
    if (!music) return errorCallback("Null");
    if (music->IsDefaultResource) return doneCallback();
    // Counted before the task starts, so IsMusicDownLoadDing is true at once; the early returns
    // above leave the count alone. It is right only if a download ends in one of the two
    // callbacks, once. Both lower it before they call on, so the caller no longer sees this
    // download as running.
    ++runningDownloads;
    auto fail = [errorCallback](std::string error) {
        --runningDownloads;
        errorCallback(std::move(error));
    };
    auto finish = [doneCallback] {
        --runningDownloads;
        doneCallback();
    };
    StartGlobalTask(AssetBundleManager::Instance().BundleDownLoad(GetPackageName(*music), std::move(progressCallback),
                                                                  Action<void(std::string)>::WithoutOwner(fail),
                                                                  Action<void()>::WithoutOwner(finish)));
}

std::vector<int> MusicUtility::GetSortingMsuicIndexList(MusicSortingType sortingType, bool ascending) {
    struct Entry {
        int index;
        float first; // rises, whatever the order
        float bpm;
        std::string artist;
        float length;
    };
    std::vector<Entry> entries;
    for (TableRow<MusicCSVData> music : MusicTable()) {
        if (!music->IsView) continue;
        // For Hot and New the comparison gives 0 to songs with the tag and 1 to the rest, so
        // tagged ones lead when ascending; negated, 0 and -1, they come last. Tempos of 90 and 120
        // become -90 and -120, the faster first. None sorts like New.
        float first = sortingType == MusicSortingType::BPM      ? music->BPM
                      : sortingType == MusicSortingType::Length ? music->MusicTime
                      : sortingType == MusicSortingType::Hot    ? music->Tag != MusicTag::Hot
                                                                : music->Tag != MusicTag::New;
        entries.push_back(
            {music->Index, ascending ? first : -first, music->BPM, music->ArtistName(), music->MusicTime});
    }
    // When the tempo comes first, its second turn changes nothing; so does that of the length.
    std::stable_sort(entries.begin(), entries.end(), [](const Entry& a, const Entry& b) {
        // Songs equal in all four keep the order of the table, as the sort is stable.
        return std::tie(a.first, a.bpm, a.artist, a.length) < std::tie(b.first, b.bpm, b.artist, b.length);
    });
    std::vector<int> indexes;
    for (const Entry& entry : entries) indexes.push_back(entry.index);
    return indexes;
}
