#pragma once

#include "client/storage/packages/AssetBundleInfo.h"
#include "client/storage/packages/AssetBundleManifest.h"
#include "engine/content/ContentPackage.h"
#include "engine/core/Action.h"
#include "engine/task/Task.h"

// The content packages: which ones the server has, those that are on this device, and those of them that are open.
//
// The server names them in its manifest. What is here lies in the folder "Bundle", exactly as it was sent. It counts
// only when its record has the hash that the manifest wants, and the record is written last: a download that ends
// anywhere before leaves nothing that is taken for a package.
class AssetBundleManager {
public:
    using ErrorCallback = Action<void(std::string error)>;
    using BundleCallback = Action<void(std::shared_ptr<ContentPackage> bundle)>; // none: it isn't here or is damaged

    static AssetBundleManager& Instance();
    static void Restart(); // forgets what is in memory, as a new start of the game does

    // How the file of a package is called. All operations take its name with or without that.
    static std::string CheckBundleNameExtension(std::string_view bundleName);

    void SetSourceAssetBundleURL(std::string url); // the servers name it at every login
    const std::string& DownloadPreferenceDataURL() const { return _preferenceDataDiwnloadingURL; }

    // The manifest, and the sizes of the packages.
    Task<> ManifestFileInfoDownLoad(ErrorCallback errorCallback);
    bool IsManifestLoaded() const { return _manifestLoaded; }
    const Shared<AssetBundleManifest>& Manifest() const { return _assetBundleManifest; } // none before it is loaded
    const AssetBundleInfo& BundleInfo() const { return _bundleInfo; }

    // Each ends with one call of its error or done callback; a package that is here already is done at once. A list
    // ends with its first error. `current` counts from 1 and is the package that is being fetched.
    Task<> BundleDownLoad(std::string bundleName, Action<void(float progress)> progressCallback,
                          ErrorCallback errorCallback, Action<void()> doneCallback);
    Task<> BundleDownLoad(std::vector<std::string> downList,
                          Action<void(int current, int max, float rate, std::string name)> downloadCallback,
                          ErrorCallback errorCallback, Action<void()> doneCallback);

    bool IsCached(std::string_view bundleName) const; // in the version that the manifest wants, if there is one
    void DeleteCachingData(std::string_view bundleName);
    void GiveUp(const std::string& file); // of an open package that is damaged: the next login fetches it anew
    void HashCachingDataDelete();         // of all packages that the server no longer has

    // Opened packages stay open. Their assets can also be found with Content::Load, after those that are built in.
    std::shared_ptr<ContentPackage> Load(std::string_view bundleName); // none when it isn't here or is damaged
    void LoadAsync(std::string_view bundleName, BundleCallback callback);
    void ClearAssetBundle(std::string_view bundleName);
    void ClearClearStartsWithAssetBundle(std::string_view startsWithBundleFolder); // whose names begin so
    void ClearAssetBundleAll();

private:
    AssetBundleManager();

    // Why the server can't be asked; none when its answer is here, good or not.
    Task<std::string> ManifestDownload();
    Task<std::string> BundleFileSizeInfoDownload();
    std::shared_ptr<ContentPackage> FindLoaded(const std::string& name) const;
    std::shared_ptr<ContentPackage> Keep(const std::string& name, std::shared_ptr<ContentPackage> bundle);
    void FinishLoadAsync(const std::string& name, std::shared_ptr<ContentPackage> bundle);
    void DeleteDamaged(const std::string& name, const std::string& error); // the next login fetches it anew

    std::string _baseDownloadingURL, _preferenceDataDiwnloadingURL;
    Shared<AssetBundleManifest> _assetBundleManifest;
    bool _manifestLoaded = false; // with the sizes
    AssetBundleInfo _bundleInfo;
    std::map<std::string, std::shared_ptr<ContentPackage>, std::less<>> _loadedAssetBundles;
    std::map<std::string, std::vector<BundleCallback>> _asyncloadingBundle; // who waits for each
};
