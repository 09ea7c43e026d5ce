#pragma once

#include <string>
#include <vector>

namespace AssetBundleUtility {

constexpr const char* BundleInfoPath = "/bundleInfo.data";             // versions of the packages that are here
constexpr const char* BundleFileSizeInfoPath = "/bundlefileInfo.data"; // sizes of all packages of the server
constexpr const char* Bundle_Extension = ".ad";

std::string GetPlatformName(); // names the folder of the server that has the packages for this device

int64_t BundleFileSizeToLong(const std::vector<std::string>& bundleSizeList); // bytes of all together
std::string FileSizeToString(int64_t byteSize);                               // "1.5 MB"
// How much of a download is here, 0 to 1. The package that is coming counts from 1, and is here by its rate.
float DownloadProgress(int currentCount, int maxCount, float downloadRate);

} // namespace AssetBundleUtility
