/*
 * Fetches and reads the packages a login needs. LoadTables must come first, because
 * DownloadCheckBundle searches the manifest and the music table that it brings. The resulting list
 * goes to DownloadBundle, which reads the tables again if their package was in it. Failures arrive
 * as text through a callback and are turned into a LoginError once the download has ended.
 */
#include "client/login/LoginContent.h"

#include "client/app/language/LanguageUtility.h"
#include "client/data/CSVDataManager.h"
#include "client/data/tables/MusicTables.h"
#include "client/login/LoginRequest.h"
#include "client/net/NetReason.h"
#include "client/rhythm/MusicUtility.h"
#include "client/storage/packages/AssetBundleManager.h"
#include "engine/core/Text.h"

namespace {

std::string TableBundle() { return AssetBundleManager::CheckBundleNameExtension("TableData"); }

bool TryReadTables() {
    return AssetBundleManager::Instance().Load(TableBundle()) &&
           Errors::Guard("the game tables", &CSVDataManager::LoadCSVData);
}

void ReadTables() {
    if (!TryReadTables()) throw LoginError{LoginErrorType::BundleError};
}

std::string Explain(const std::string& error) {
    return LoginContent::IsDeviceFull(error) ? LanguageUtility::GetDescription("title_msg_device_full")
                                             : NetReason::Translate(error);
}

// Gets the error of a download, if there is one.
struct DownloadError {
    // Shared with the callback, which therefore still has a place to write to if it outlives the
    // waiting coroutine.
    std::shared_ptr<std::optional<std::string>> error = std::make_shared<std::optional<std::string>>();

    Action<void(std::string)> Callback() const {
        return Action<void(std::string)>::WithoutOwner([error = error](const std::string& text) { *error = text; });
    }
    void Check() const {
        // The optional tells failure from success, so even an empty error text counts as a
        // failure.
        if (*error) throw LoginError{LoginErrorType::BundleError, Explain(**error)};
    }
};

} // namespace

Task<> LoginContent::LoadTables() {
    AssetBundleManager& bundles = AssetBundleManager::Instance();
    DownloadError error;
    co_await bundles.ManifestFileInfoDownLoad(error.Callback());
    error.Check();
    // Without an error callback a failure here goes unnoticed on purpose: the read that follows
    // decides whether the copy on this device will do.
    co_await bundles.BundleDownLoad(TableBundle(), {}, {}, {});
    if (TryReadTables()) co_return;
    bundles.ClearAssetBundle(TableBundle());
    co_await bundles.BundleDownLoad(TableBundle(), {}, error.Callback(), {}); // those that were damaged here are gone
    error.Check();
    ReadTables();
}

// Looks for the system's own text for ENOSPC, so an error that words it differently isn't
// recognized.
bool LoginContent::IsDeviceFull(const std::string& error) { return error.find(std::strerror(ENOSPC)) != error.npos; }

std::vector<std::string> LoginContent::DownloadCheckBundle() {
    const AssetBundleManager& bundles = AssetBundleManager::Instance();
    std::vector<std::string> missing;
    // Index 0 means that the name begins with the music folder, in whatever case; such packages
    // are left for later.
    for (const std::string& name : bundles.Manifest()->GetAllAssetBundles())
        if (Text::IndexOfIgnoreCase(name, MusicUtility::MUSIC_FOLDER + std::string("/")) != 0 &&
            !bundles.IsCached(name))
            missing.push_back(name);
    for (TableRow<MusicCSVData> music : MusicUtility::MusicTable()) { // the lobby's own songs play at once
        const std::string name = AssetBundleManager::CheckBundleNameExtension(MusicUtility::GetPackageName(*music));
        // A song without a hash in the manifest can't be downloaded, so it isn't listed as
        // missing.
        const bool isPublished = !bundles.Manifest()->GetAssetBundleHash(name).empty();
        if (music->IsBGM && isPublished && !MusicUtility::IsCachedMusic(music->Index)) missing.push_back(name);
    }
    return missing;
}

Task<> LoginContent::DownloadBundle(std::vector<std::string> downLoadBundleList,
                                    Action<void(int, int, float, std::string)> progressCallback) {
    AssetBundleManager& bundles = AssetBundleManager::Instance();
    DownloadError error;
    co_await bundles.BundleDownLoad(downLoadBundleList, progressCallback, error.Callback(), {});
    error.Check();
    for (const std::string& name : downLoadBundleList) bundles.ClearAssetBundle(name); // the title may use an old one
    // Happens when LoadTables had to make do with an older table package.
    if (std::ranges::count(downLoadBundleList, TableBundle()) > 0) ReadTables();
}
