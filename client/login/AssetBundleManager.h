#pragma once

#include "engine/content/ContentPackage.h"

// The content packages: where they come from, and those that are on this device.
namespace AssetBundleManager {

void SetSourceAssetBundleURL(std::string url);  // the servers name it at every login
const std::string& DownloadPreferenceDataURL(); // where the switches of PreferenceDataUtility lie

std::string CheckBundleNameExtension(std::string_view bundleName); // how the file of a package is called
std::shared_ptr<ContentPackage> Load(std::string_view bundleName); // none when it isn't here

} // namespace AssetBundleManager
