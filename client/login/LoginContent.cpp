#include "client/login/LoginContent.h"

#include "client/data/CSVDataManager.h"
#include "client/data/tables/MusicTables.h"
#include "client/login/LoginRequest.h"
#include "client/rhythm/MusicUtility.h"
#include "client/storage/packages/AssetBundleManager.h"
#include "engine/core/Text.h"

namespace {

std::string TableBundle() { return AssetBundleManager::CheckBundleNameExtension("TableData"); }

void ReadTables() {
    if (!AssetBundleManager::Instance().Load(TableBundle())) throw LoginError{LoginErrorType::BundleError};
    if (!Errors::Guard("the game tables", &CSVDataManager::LoadCSVData)) throw LoginError{LoginErrorType::BundleError};
}

// Gets the error of a download, if there is one.
struct DownloadError {
    std::shared_ptr<bool> hasFailed = std::make_shared<bool>(false);

    Action<void(std::string)> Callback() const {
        return Action<void(std::string)>::WithoutOwner(
            [hasFailed = hasFailed](const std::string&) { *hasFailed = true; });
    }
    void Check() const {
        if (*hasFailed) throw LoginError{LoginErrorType::BundleError};
    }
};

} // namespace

Task<> LoginContent::LoadTables() {
    AssetBundleManager& bundles = AssetBundleManager::Instance();
    DownloadError error;
    co_await bundles.ManifestFileInfoDownLoad(error.Callback());
    error.Check();
    co_await bundles.BundleDownLoad(TableBundle(), {}, {}, {});
    ReadTables();
}

std::vector<std::string> LoginContent::DownloadCheckBundle() {
    const AssetBundleManager& bundles = AssetBundleManager::Instance();
    std::vector<std::string> missing;
    for (const std::string& name : bundles.Manifest()->GetAllAssetBundles())
        if (Text::IndexOfIgnoreCase(name, MusicUtility::MUSIC_FOLDER + std::string("/")) != 0 &&
            !bundles.IsCached(name))
            missing.push_back(name);
    for (TableRow<MusicCSVData> music : MusicUtility::MusicTable()) // the lobby's own songs play at once
        if (music->IsBGM && !MusicUtility::IsCachedMusic(music->Index))
            missing.push_back(AssetBundleManager::CheckBundleNameExtension(MusicUtility::GetPackageName(*music)));
    return missing;
}

Task<> LoginContent::DownloadBundle(std::vector<std::string> downLoadBundleList,
                                    Action<void(int, int, float, std::string)> progressCallback) {
    AssetBundleManager& bundles = AssetBundleManager::Instance();
    DownloadError error;
    co_await bundles.BundleDownLoad(downLoadBundleList, progressCallback, error.Callback(), {});
    error.Check();
    for (const std::string& name : downLoadBundleList) bundles.ClearAssetBundle(name); // the title may use an old one
    if (std::ranges::count(downLoadBundleList, TableBundle()) > 0) ReadTables();
}
