#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

// What is known of packages beside the manifest: which version of each lies on this device, and how large those of the
// server are. Names are those of AssetBundleManager::CheckBundleNameExtension.
class AssetBundleInfo {
public:
    void InitializeBundleInfo(); // from the files of this device; one that can't be read is deleted

    std::string GetBundleHash(std::string_view bundleName) const; // empty when there is none
    std::vector<std::string> GetBundleNames() const;              // those with a hash
    void SetBundleInfo(const std::string& bundleName, std::string hash);
    bool RemoveBundleInfo(const std::string& bundleName);
    void SaveBundleHashInfo() const; // the changes last only from here on

    int64_t GetBundleFileSize(const std::vector<std::string>& bundleNames) const; // of all together
    void SetBundleSizeFile(std::string_view file); // keeps it, too, if it can; an error when it can't be read

private:
    void ReadBundleInfo(std::string_view file);
    void ReadBundleSizeFile(std::string_view file);

    std::map<std::string, std::string, std::less<>> _bundleHash;
    std::map<std::string, int64_t, std::less<>> _bundleFileinfo;
};
