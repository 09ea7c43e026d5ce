/*
 * Opens content packages from the Bundle folder and keeps the download address that others set and
 * read.
 */
#include "client/login/AssetBundleManager.h"

#include "engine/content/Files.h"
#include "engine/core/Text.h"

namespace AssetBundleManager {

static std::string _preferenceDataDiwnloadingURL;

void SetSourceAssetBundleURL(std::string url) { _preferenceDataDiwnloadingURL = std::move(url); }
const std::string& DownloadPreferenceDataURL() { return _preferenceDataDiwnloadingURL; }

std::string CheckBundleNameExtension(std::string_view bundleName) {
    // "Shop" becomes "shop.ad". A name that has ".ad" anywhere in it is only put in lower case.
    std::string name = Text::ToLower(bundleName);
    return name.find(".ad") == name.npos ? name + ".ad" : name;
}

std::shared_ptr<ContentPackage> Load(std::string_view bundleName) {
    std::string file = Files::Join(Files::DataFolder() + "/Bundle", CheckBundleNameExtension(bundleName));
    // A missing file gives null, so callers must check before use.
    return Files::Exists(file) ? ContentPackage::Open(file) : nullptr;
}

} // namespace AssetBundleManager
