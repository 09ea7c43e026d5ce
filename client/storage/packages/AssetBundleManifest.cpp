/*
 * Reads the hashes of the packages from the key "packages" and answers by name. The lookup is
 * exact, so callers pass names as CheckBundleNameExtension makes them.
 */
#include "client/storage/packages/AssetBundleManifest.h"

#include "engine/content/Content.h"
#include "engine/scene/TemplateReader.h"

DESCRIBE_ASSET(AssetBundleManifest, (_hashes, Key("packages")))

std::vector<std::string> AssetBundleManifest::GetAllAssetBundles() const {
    std::vector<std::string> names;
    for (const auto& [name, hash] : _hashes) names.push_back(name);
    return names;
}

std::string AssetBundleManifest::GetAssetBundleHash(std::string_view bundleName) const {
    const std::string* hash = _hashes.Find(std::string(bundleName));
    return hash ? *hash : "";
}
