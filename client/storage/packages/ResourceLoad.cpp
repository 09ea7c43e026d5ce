/*
 * Turns a path, or a package and a name in it, into an asset, and errors into null. Built-in
 * assets come straight from Content, the others by way of AssetBundleManager, which opens the
 * package first. The templates in the header call these functions with their type and cast the
 * result.
 */
#include "client/storage/packages/ResourceLoad.h"

#include "client/storage/packages/AssetBundleManager.h"

static std::string_view PathIn(const ContentPackage& bundle, std::string_view assetName) {
    // A package without paths gets the empty name passed on.
    if (assetName.empty() && !bundle.Paths().empty()) return bundle.Paths().front();
    return assetName;
}

static std::shared_ptr<Asset> LoadFrom(const std::shared_ptr<ContentPackage>& bundle, const std::type_info& type,
                                       std::string_view assetName) {
    std::shared_ptr<Asset> asset;
    if (!bundle) return asset;
    Errors::Guard("an asset of a package", [&] {
        try {
            asset = Content::LoadFrom(*bundle, type, PathIn(*bundle, assetName));
        } catch (const ContentPackage::Damaged& error) {
            // Damage may show only when an asset is read, long after the package was opened. Its
            // file is then deleted, and the error goes on to Guard, so the asset stays null.
            AssetBundleManager::Instance().GiveUp(error.package);
            throw;
        }
    });
    return asset;
}

namespace ResourceLoad {

std::shared_ptr<Asset> Load(const std::type_info& type, std::string_view path) {
    std::shared_ptr<Asset> asset;
    Errors::Guard("a built-in asset", [&] { asset = Content::LoadBuiltIn(type, path); });
    return asset;
}

std::shared_ptr<Asset> Load(const std::type_info& type, std::string_view bundleName, std::string_view assetName) {
    return LoadFrom(AssetBundleManager::Instance().Load(bundleName), type, assetName);
}

void LoadAsync(const std::type_info& type, std::string_view bundleName, std::string assetName,
               Action<void(std::shared_ptr<Asset>)> callback) {
    // The type can be held by reference because what typeid gives lives as long as the program.
    // The name is copied, since the callback may run after this function has returned.
    auto load = [&type, assetName, callback](const std::shared_ptr<ContentPackage>& bundle) {
        callback(LoadFrom(bundle, type, assetName));
    };
    AssetBundleManager::Instance().LoadAsync(bundleName, AssetBundleManager::BundleCallback::WithoutOwner(load));
}

bool IsValidResource(const std::type_info& type, std::string_view bundleName, std::string_view assetName) {
    // Asking opens the package just as Load does, and it stays open afterwards.
    auto bundle = AssetBundleManager::Instance().Load(bundleName);
    if (!bundle) return false;
    bool exists = false;
    Errors::Guard("an asset of a package",
                  [&] { exists = Content::ExistsIn(*bundle, type, PathIn(*bundle, assetName)); });
    return exists;
}

bool IsCached(std::string_view bundleName) { return AssetBundleManager::Instance().IsCached(bundleName); }
void DeleteCachingData(std::string_view bundleName) { AssetBundleManager::Instance().DeleteCachingData(bundleName); }
void ClearBundle(std::string_view bundleName) { AssetBundleManager::Instance().ClearAssetBundle(bundleName); }

void ClearStartsWithBundle(std::string_view startsWithBundleFolder) {
    AssetBundleManager::Instance().ClearClearStartsWithAssetBundle(startsWithBundleFolder);
}

} // namespace ResourceLoad
