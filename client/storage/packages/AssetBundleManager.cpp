/*
 * Brings packages from the server to this device and opens them for Content.
 * SetSourceAssetBundleURL comes first, then ManifestFileInfoDownLoad, because downloads take their
 * address from the one and the wanted hashes from the other. BundleDownLoad skips what IsCached
 * accepts, and Load and LoadAsync open what lies in the cache and share one table of open
 * packages. Names go through CheckBundleNameExtension on the way in, so the tables, the files and
 * the manifest are asked with the same spelling.
 */
#include "client/storage/packages/AssetBundleManager.h"

#include "client/base/CommonDebug.h"
#include "client/base/WebRequestUtility.h"
#include "client/storage/packages/AssetBundleUtility.h"
#include "engine/app/AskWorker.h"
#include "engine/content/Content.h"
#include "engine/content/ContentHash.h"
#include "engine/content/Files.h"
#include "engine/content/NewFile.h"
#include "engine/core/Text.h"

namespace {

// Names come from servers and tables: an error when one leads out of the folder.
std::string CachePath(std::string_view name) { return Files::Join(Files::DataFolder() + "/Bundle", name); }
// Nobody takes what lies here for a package, and the next start deletes it.
std::string DownloadFolder() { return Files::DataFolder() + "/BundleDownload"; }

// CachePath throws for a name that leads out of the folder. Here such a name simply counts as not
// cached, and so DeleteFromCache leaves it alone.
bool IsInCache(const std::string& name) {
    try {
        return Files::Exists(CachePath(name));
    } catch (const std::exception&) {
        return false;
    }
}

void DeleteFromCache(const std::string& name) {
    if (IsInCache(name)) Errors::Guard("the deletion of a package", [&] { Files::Delete(CachePath(name)); });
}

// One download under way. The callback that takes the pieces and the worker that moves the file
// share it, so it lives until the last of them is done.
struct BundleDownload {
    std::string path;
    NewFile file{DownloadFolder()};
    ContentHash hash;
};

// The package lies in its place afterwards; otherwise an error says why not.
Task<> Fetch(std::string url, std::string name, std::string hash, Action<void(float)> progressCallback) {
    // CachePath runs before the download is made, so a bad name ends here, before a file is begun
    // or the server is asked.
    auto download = std::make_shared<BundleDownload>(CachePath(name));
    auto take = [download](const std::string& piece) {
        download->hash.Add(piece);
        download->file.Write(piece);
    };
    auto fail = [](const std::string& error) { throw std::runtime_error(error); };
    co_await WebRequestUtility::Request(std::move(url), {}, fail, 0, std::move(progressCallback),
                                        Action<void(std::string)>::WithoutOwner(take));
    // The hash grew with the pieces as they were written, so the file needn't be read again. The
    // check comes before the move: a file with another hash doesn't get into the cache folder.
    if (download->hash.Finish() != hash) throw std::runtime_error("The file is damaged.");
    co_await AskWorker([download] { download->file.MoveTo(download->path); });
}

std::shared_ptr<ContentPackage> Open(const std::string& name) {
    // Null means that the package isn't here, an error that it can't be opened. Load and LoadAsync
    // pass on the first and delete the package for the second.
    return IsInCache(name) ? ContentPackage::Open(CachePath(name)) : nullptr;
}

} // namespace

AssetBundleManager& AssetBundleManager::Instance() {
    static AssetBundleManager instance;
    return instance;
}

void AssetBundleManager::Restart() {
    // Open packages are unmounted first, since the assignment below would drop the table without
    // telling Content. The instance keeps its address, so callbacks that hold `this` still point
    // to a living object.
    Instance().ClearAssetBundleAll();
    Instance() = AssetBundleManager();
}

AssetBundleManager::AssetBundleManager() {
    Errors::Guard("the deletion of old downloads", [] { Files::Delete(DownloadFolder()); });
    _bundleInfo.InitializeBundleInfo();
}

std::string AssetBundleManager::CheckBundleNameExtension(std::string_view bundleName) {
    // "Hero" becomes "hero.ad", and "hero.ad" stays as it is. A name may therefore pass through
    // here several times, as it does when BundleDownLoad calls IsCached.
    std::string name = Text::ToLower(bundleName);
    return name.find(AssetBundleUtility::Bundle_Extension) == name.npos ? name + AssetBundleUtility::Bundle_Extension
                                                                        : name;
}

void AssetBundleManager::SetSourceAssetBundleURL(std::string url) {
    // Nothing is put between the URL and the platform name, so the URL has to bring its own slash
    // at the end. It is moved in the second line because the first still reads it.
    _baseDownloadingURL = url + AssetBundleUtility::GetPlatformName() + "/";
    _preferenceDataDiwnloadingURL = std::move(url);
}

Task<> AssetBundleManager::ManifestFileInfoDownLoad(ErrorCallback errorCallback) {
    // The flag is set again by the callback in BundleFileSizeInfoDownload, once the sizes are
    // read. Those are asked for only when the manifest is there.
    _manifestLoaded = false;
    std::string error = co_await ManifestDownload();
    if (_assetBundleManifest) error = co_await BundleFileSizeInfoDownload();
    if (_manifestLoaded) co_return;
    // An empty error means that an answer came but couldn't be used. The manifest then tells which
    // of the two steps failed.
    if (error.empty()) error = _assetBundleManifest ? "FilesizeInfo Download Fail" : "Manifest Download Fail";
    errorCallback(error);
}

static Task<std::string> FetchBytes(std::string url, std::function<void(const std::string&)> load) {
    constexpr float Patience = 30;
    // Shared with the fail callback, which fills it while this coroutine waits.
    auto error = std::make_shared<std::string>();
    auto take = [load = std::move(load)](const std::string& bytes) {
        try {
            load(bytes);
        } catch (const std::exception&) { // the caller sees that it isn't there
        }
    };
    auto fail = [error](std::string text) { *error = std::move(text); };
    co_await WebRequestUtility::RequestBytes(std::move(url), Action<void(std::string)>::WithoutOwner(take),
                                             Action<void(std::string)>::WithoutOwner(fail), Patience);
    co_return *error;
}

Task<std::string> AssetBundleManager::ManifestDownload() {
    // The old manifest goes before the request, so a failure leaves none instead of an outdated
    // one. Until a new one is here, IsCached accepts a package by its file alone.
    _assetBundleManifest = nullptr;
    return FetchBytes(_baseDownloadingURL + AssetBundleUtility::GetPlatformName(), [this](const std::string& bytes) {
        auto package = ContentPackage::FromBytes(bytes, "of the manifest");
        _assetBundleManifest = Content::LoadFrom<AssetBundleManifest>(*package, "AssetBundleManifest");
    });
}

Task<std::string> AssetBundleManager::BundleFileSizeInfoDownload() {
    return FetchBytes(_baseDownloadingURL + "bundlefileInfo.data", [this](const std::string& bytes) {
        _bundleInfo.SetBundleSizeFile(bytes);
        // Not reached when SetBundleSizeFile throws, so unreadable sizes leave the flag false.
        _manifestLoaded = true;
    });
}

Task<> AssetBundleManager::BundleDownLoad(std::string bundleName, Action<void(float)> progressCallback,
                                          ErrorCallback errorCallback, Action<void()> doneCallback) {
    if (!_assetBundleManifest) {
        errorCallback("Manifest Download Fail");
        co_return;
    }
    std::string name = CheckBundleNameExtension(bundleName), error;
    std::string hash = _assetBundleManifest->GetAssetBundleHash(name);
    try {
        if (!IsCached(name)) {
            co_await Fetch(_baseDownloadingURL + name, name, hash, std::move(progressCallback));
            // The record follows the file, which lies in its place by now. The worker gets a copy
            // of the records, because the table here may change while it writes.
            _bundleInfo.SetBundleInfo(name, hash);
            co_await AskWorker([records = _bundleInfo] { records.SaveBundleHashInfo(); });
        }
    } catch (const std::exception& failure) {
        error = failure.what() + (" / " + name);
    }
    // The callbacks stand outside the try: an error from doneCallback isn't taken for a failed
    // download and doesn't lead to a second callback.
    if (error.empty())
        doneCallback();
    else
        errorCallback(error);
}

Task<> AssetBundleManager::BundleDownLoad(std::vector<std::string> downList,
                                          Action<void(int, int, float, std::string)> downloadCallback,
                                          ErrorCallback errorCallback, Action<void()> doneCallback) {
    int count = static_cast<int>(downList.size());
    for (int i = 1; i <= count; ++i) {
        // The download of one package reports failure through its callback and not by an
        // exception, so this flag carries it back to the loop. When the second of three fails, the
        // third isn't requested and doneCallback isn't called. An empty list goes straight to
        // doneCallback.
        auto isFailed = std::make_shared<bool>(false);
        auto progress = [=](float rate) { downloadCallback(i, count, rate, ""); };
        auto fail = [=](std::string error) {
            *isFailed = true;
            errorCallback(std::move(error));
        };
        co_await BundleDownLoad(downList[i - 1], Action<void(float)>::WithoutOwner(progress),
                                ErrorCallback::WithoutOwner(fail), {});
        if (*isFailed) co_return;
        // A package that was cached already reports no progress of its own, so its full rate is
        // told here.
        downloadCallback(i, count, 1, "");
    }
    doneCallback();
}

bool AssetBundleManager::IsCached(std::string_view bundleName) const {
    std::string name = CheckBundleNameExtension(bundleName);
    if (!IsInCache(name)) return false;
    return !_assetBundleManifest || _assetBundleManifest->GetAssetBundleHash(name) == _bundleInfo.GetBundleHash(name);
}

void AssetBundleManager::DeleteCachingData(std::string_view bundleName) {
    std::string name = CheckBundleNameExtension(bundleName);
    // The file goes before its record. If the game ends in between, a record without a file is
    // left, which IsCached doesn't accept.
    DeleteFromCache(name);
    if (_bundleInfo.RemoveBundleInfo(name))
        Errors::Guard("the list of packages", [this] { _bundleInfo.SaveBundleHashInfo(); });
}

void AssetBundleManager::DeleteDamaged(const std::string& name, const std::string& error) {
    CommonDebug::LogWarning("The package " + name + " can't be opened, and is deleted: " + error);
    DeleteCachingData(name);
}

void AssetBundleManager::GiveUp(const std::string& file) {
    // Open packages are the way from a file back to a name. The package stays in the table, as its
    // users still hold it; that also keeps this loop valid while DeleteCachingData runs.
    for (const auto& [name, bundle] : _loadedAssetBundles)
        if (bundle->File() == file) DeleteCachingData(name);
}

void AssetBundleManager::HashCachingDataDelete() {
    // Without a manifest nobody knows what the server dropped, so nothing is deleted.
    if (!_assetBundleManifest) return;
    // GetBundleNames returns a copy, so records can be removed during the walk. They change in
    // memory here and reach the disk with the next SaveBundleHashInfo.
    for (const std::string& name : _bundleInfo.GetBundleNames()) {
        if (!_assetBundleManifest->GetAssetBundleHash(name).empty()) continue;
        DeleteFromCache(name);
        _bundleInfo.RemoveBundleInfo(name);
    }
}

std::shared_ptr<ContentPackage> AssetBundleManager::Load(std::string_view bundleName) {
    std::string name = CheckBundleNameExtension(bundleName);
    if (auto loaded = FindLoaded(name)) return loaded;
    try {
        return Keep(name, Open(name));
    } catch (const std::exception& error) {
        DeleteDamaged(name, error.what());
        return nullptr;
    }
}

void AssetBundleManager::LoadAsync(std::string_view bundleName, BundleCallback callback) {
    std::string name = CheckBundleNameExtension(bundleName);
    if (auto loaded = FindLoaded(name)) return callback(loaded);
    std::vector<BundleCallback>& waiting = _asyncloadingBundle[name];
    waiting.push_back(std::move(callback));
    // The first caller starts the worker and later ones just join the list. Three calls for one
    // package before it is open make the list 1, 2 and 3 long, but open it once.
    if (waiting.size() > 1) return;
    auto finish = [this, name](std::shared_ptr<ContentPackage> bundle) { FinishLoadAsync(name, std::move(bundle)); };
    auto fail = [this, name](const std::string& error) {
        DeleteDamaged(name, error);
        // Those who wait get their answer after an error, too: null.
        FinishLoadAsync(name, nullptr);
    };
    Worker::Run<std::shared_ptr<ContentPackage>>([name] { return Open(name); }, BundleCallback::WithoutOwner(finish),
                                                 ErrorCallback::WithoutOwner(fail));
}

void AssetBundleManager::FinishLoadAsync(const std::string& name, std::shared_ptr<ContentPackage> bundle) {
    // Load may have opened the same package meanwhile. Then that one is given out and the one from
    // the worker is dropped without being mounted.
    auto loaded = FindLoaded(name); // somebody may have been faster
    if (!loaded) loaded = Keep(name, std::move(bundle));
    // The list leaves the table before the callbacks run. One that calls LoadAsync again can't
    // change the vector that is being walked. There is no list when Restart has replaced the
    // tables in the meantime.
    auto waiting = _asyncloadingBundle.extract(name);
    if (waiting.empty()) return;
    for (const BundleCallback& callback : waiting.mapped())
        Errors::Guard("a loaded package", [&] { callback(loaded); });
}

std::shared_ptr<ContentPackage> AssetBundleManager::FindLoaded(const std::string& name) const {
    auto found = _loadedAssetBundles.find(name);
    return found == _loadedAssetBundles.end() ? nullptr : found->second;
}

std::shared_ptr<ContentPackage> AssetBundleManager::Keep(const std::string& name,
                                                         std::shared_ptr<ContentPackage> bundle) {
    // A package that isn't here is not remembered as such, so the next Load looks again and finds
    // it after a download.
    if (!bundle) return nullptr;
    Content::Mount(bundle);
    return _loadedAssetBundles[name] = std::move(bundle);
}

void AssetBundleManager::ClearAssetBundle(std::string_view bundleName) {
    auto bundle = _loadedAssetBundles.extract(CheckBundleNameExtension(bundleName));
    if (!bundle.empty()) Content::Unmount(*bundle.mapped());
}

void AssetBundleManager::ClearClearStartsWithAssetBundle(std::string_view startsWithBundleFolder) {
    std::string start = Text::ToLower(startsWithBundleFolder);
    // Every name starts with an empty text, so this would close all packages; ClearAssetBundleAll
    // is there for that.
    if (start.empty()) return;
    std::erase_if(_loadedAssetBundles, [&](const auto& bundle) {
        // "ui/" closes "ui/menu.ad" and leaves "uikit.ad" open. Content lets go of a package
        // before its entry is erased, while the entry still holds it.
        if (!bundle.first.starts_with(start)) return false;
        Content::Unmount(*bundle.second);
        return true;
    });
}

void AssetBundleManager::ClearAssetBundleAll() {
    for (const auto& [name, bundle] : _loadedAssetBundles) Content::Unmount(*bundle);
    _loadedAssetBundles.clear();
}
