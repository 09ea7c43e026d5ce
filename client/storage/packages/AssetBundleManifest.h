#pragma once

#include "engine/core/Asset.h"
#include "engine/core/Describe.h"

// Which packages the server has, in the order in which they are to be fetched, and which version of each.
class AssetBundleManifest : public Asset {
public:
    RECORD(AssetBundleManifest)
    std::vector<std::string> GetAllAssetBundles() const;
    std::string GetAssetBundleHash(std::string_view bundleName) const; // empty when it isn't there

private:
    OrderedMap<std::string, std::string> _hashes;
};
