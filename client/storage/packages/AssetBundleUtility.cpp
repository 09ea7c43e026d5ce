/*
 * Helpers for showing downloads: the size of a list of packages, that size as text, and the
 * progress over a whole list.
 */
#include "client/storage/packages/AssetBundleUtility.h"

#include "client/storage/packages/AssetBundleManager.h"
#include "engine/core/Format.h"
#include "engine/core/Vector.h"

namespace AssetBundleUtility {

std::string GetPlatformName() { return "Android"; }

int64_t BundleFileSizeToLong(const std::vector<std::string>& bundleSizeList) {
    return AssetBundleManager::Instance().BundleInfo().GetBundleFileSize(bundleSizeList);
}

std::string FileSizeToString(int64_t byteSize) {
    if (byteSize < 1) return "0 Bytes";
    // The limits are powers of 1024: 1023 stays "1023 Bytes", and 1536 becomes "1.5 KB".
    if (byteSize < 1 << 10) return std::to_string(byteSize) + " Bytes";
    auto divided = [byteSize](int64_t unit, const char* name) {
        return Format("{0:##.##}", static_cast<double>(byteSize) / static_cast<double>(unit)) + name;
    };
    if (byteSize < 1 << 20) return divided(1 << 10, " KB");
    return byteSize < 1 << 30 ? divided(1 << 20, " MB") : divided(1 << 30, " GB");
}

float DownloadProgress(int currentCount, int maxCount, float downloadRate) {
    // The second of four packages at half its rate gives (2 - 1 + 0.5) / 4 = 0.375. An empty list
    // divides by 1 instead of 0.
    return Clamp01((currentCount - 1 + downloadRate) / std::max(maxCount, 1));
}

} // namespace AssetBundleUtility
