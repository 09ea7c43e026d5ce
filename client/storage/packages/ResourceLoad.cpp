#include "client/storage/packages/ResourceLoad.h"

#include "client/storage/packages/AssetBundleManager.h"

static std::shared_ptr<Asset> LoadFrom(const std::shared_ptr<ContentPackage>& bundle, const std::type_info& type,
                                       std::string_view assetName) {
    std::shared_ptr<Asset> asset;
    if (!bundle) return asset;
    if (assetName.empty()) assetName = bundle->Paths().front();
    Errors::Guard("an asset of a package", [&] { asset = Content::LoadFrom(*bundle, type, assetName); });
    return asset;
}

namespace ResourceLoad {

std::shared_ptr<Asset> Load(const std::type_info& type, std::string_view bundleName, std::string_view assetName) {
    return LoadFrom(AssetBundleManager::Instance().Load(bundleName), type, assetName);
}

void LoadAsync(const std::type_info& type, std::string_view bundleName, std::string assetName,
               Action<void(std::shared_ptr<Asset>)> callback) {
    auto load = [&type, assetName, callback](const std::shared_ptr<ContentPackage>& bundle) {
        callback(LoadFrom(bundle, type, assetName));
    };
    AssetBundleManager::Instance().LoadAsync(bundleName, AssetBundleManager::BundleCallback::WithoutOwner(load));
}

bool IsValidResource(std::string_view bundleName, std::string_view assetName) {
    auto bundle = AssetBundleManager::Instance().Load(bundleName);
    return bundle && (assetName.empty() || bundle->Contains(assetName));
}

bool IsCached(std::string_view bundleName) { return AssetBundleManager::Instance().IsCached(bundleName); }
void DeleteCachingData(std::string_view bundleName) { AssetBundleManager::Instance().DeleteCachingData(bundleName); }
void ClearBundle(std::string_view bundleName) { AssetBundleManager::Instance().ClearAssetBundle(bundleName); }

void ClearStartsWithBundle(std::string_view startsWithBundleFolder) {
    AssetBundleManager::Instance().ClearClearStartsWithAssetBundle(startsWithBundleFolder);
}

} // namespace ResourceLoad
