/*
 * Fills the Bundle folder of the phone with links to the built packages and records their hashes,
 * as if they had been downloaded. The packages of songs that are still to be fetched are held
 * back, and the manager is restarted at the end to work from this state.
 */
#include "tests/playing/KeptPackages.h"

#include "client/data/CSVDataManager.h"
#include "client/data/tables/MusicTables.h"
#include "client/rhythm/MusicUtility.h"
#include "client/storage/packages/AssetBundleManager.h"
#include "client/storage/packages/AssetBundleUtility.h"
#include "engine/content/Content.h"
#include "engine/content/Files.h"
#include "server/GameServers.h"

#include <filesystem>

namespace {

std::set<std::string> SongsForLater() {
    auto file = std::ranges::find(CSVDataManager::TableFiles(), "Music.csv", &CSVDataManager::TableFile::name);
    // Reads the table straight from the content, so it doesn't depend on the game having loaded
    // its own tables yet.
    const CSVDictionary<int, MusicCSVData> songs(Content::ReadBytes("packages/" + file->Path()));
    std::set<std::string> packages;
    // A song with IsBGM stays out of the set, so its package isn't held back on its account.
    for (TableRow<MusicCSVData> song : songs)
        if (!song->IsBGM)
            packages.insert(AssetBundleManager::CheckBundleNameExtension(MusicUtility::GetPackageName(*song)));
    return packages;
}

} // namespace

void KeptPackages::Bring() {
    const std::filesystem::path built = GameServers::BuiltDownloads() + "/" + AssetBundleUtility::GetPlatformName();
    const std::filesystem::path here = Files::DataFolder() + "/Bundle";
    // The manifest lies in a package that bears the same name as its folder.
    auto manifest = Content::LoadFrom<AssetBundleManifest>(
        *ContentPackage::Open(built / AssetBundleUtility::GetPlatformName()), "AssetBundleManifest");
    const std::set<std::string> missing = SongsForLater();
    AssetBundleInfo records;
    for (const std::string& name : manifest->GetAllAssetBundles()) {
        // Gets neither a link nor a record, so nothing claims that the song is there.
        if (missing.contains(name)) continue;
        std::filesystem::create_directories((here / name).parent_path());
        // Throws if the name already exists, so Bring expects a folder without these packages.
        std::filesystem::create_symlink(built / name, here / name);
        records.SetBundleInfo(name, manifest->GetAssetBundleHash(name));
    }
    records.SaveBundleHashInfo();
    AssetBundleManager::Restart();
}
