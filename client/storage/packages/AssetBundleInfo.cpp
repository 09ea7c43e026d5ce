/*
 * Keeps two tables in memory, hashes by package name and sizes by package path, and mirrors both
 * as JSON in two files of the data folder. InitializeBundleInfo fills them from disk. Afterwards
 * the hashes change one by one and reach the disk with SaveBundleHashInfo, while the sizes are
 * replaced as a whole and written in the same call. The records in the unnamed namespace give the
 * JSON its shape.
 */
#include "client/storage/packages/AssetBundleInfo.h"

#include "client/storage/packages/AssetBundleUtility.h"
#include "engine/content/Files.h"
#include "engine/core/Describe.h"
#include "engine/core/Errors.h"
#include "engine/core/Json.h"
#include "engine/core/Text.h"

namespace {

// What the two files hold.
struct HashInfo {
    RECORD(HashInfo)
    std::string _bundleName, _bundleHash;
};
struct BundleHash {
    RECORD(BundleHash)
    std::vector<HashInfo> _bundleHashInfo;
};
struct Filesizeinfo {
    RECORD(Filesizeinfo)
    std::string _bundlePath;
    int64_t _bundleSize = 0;
};
struct BundleFileInfo {
    RECORD(BundleFileInfo)
    std::vector<Filesizeinfo> _bundleFileinfoList;
};
DESCRIBE(HashInfo, _bundleName, _bundleHash)
DESCRIBE(BundleHash, _bundleHashInfo)
DESCRIBE(Filesizeinfo, _bundlePath, _bundleSize)
DESCRIBE(BundleFileInfo, _bundleFileinfoList)

std::string HashPath() { return Files::DataFolder() + AssetBundleUtility::BundleInfoPath; }
std::string SizePath() { return Files::DataFolder() + AssetBundleUtility::BundleFileSizeInfoPath; }

} // namespace

void AssetBundleInfo::InitializeBundleInfo() {
    // The two files are read apart, so that a damaged one costs its own table and the other still
    // gets filled. When there is no file, the table stays empty.
    auto read = [this](const std::string& path, void (AssetBundleInfo::*take)(std::string_view)) {
        try {
            if (std::optional<std::string> file = Files::Read(path)) (this->*take)(*file);
        } catch (const std::exception&) {
            // The packages are fetched once more.
            Errors::Guard("the deletion of a damaged file", [&] { Files::Delete(path); });
        }
    };
    read(HashPath(), &AssetBundleInfo::ReadBundleInfo);
    read(SizePath(), &AssetBundleInfo::ReadBundleSizeFile);
}

void AssetBundleInfo::ReadBundleInfo(std::string_view file) {
    for (HashInfo& info : Json::Read<BundleHash>(file)._bundleHashInfo)
        _bundleHash[info._bundleName] = std::move(info._bundleHash);
}

std::string AssetBundleInfo::GetBundleHash(std::string_view bundleName) const {
    auto found = _bundleHash.find(bundleName);
    return found == _bundleHash.end() ? "" : found->second;
}

std::vector<std::string> AssetBundleInfo::GetBundleNames() const {
    std::vector<std::string> names;
    for (const auto& [name, hash] : _bundleHash) names.push_back(name);
    return names;
}

void AssetBundleInfo::SetBundleInfo(const std::string& bundleName, std::string hash) {
    _bundleHash[bundleName] = std::move(hash);
}

bool AssetBundleInfo::RemoveBundleInfo(const std::string& bundleName) { return _bundleHash.erase(bundleName) != 0; }

void AssetBundleInfo::SaveBundleHashInfo() const {
    // Without hashes there is no file at all, rather than one with an empty list.
    if (_bundleHash.empty()) return Files::Delete(HashPath());
    BundleHash file;
    for (const auto& [name, hash] : _bundleHash) file._bundleHashInfo.push_back({name, hash});
    Files::Write(HashPath(), Json::Write(file));
}

int64_t AssetBundleInfo::GetBundleFileSize(const std::vector<std::string>& bundleNames) const {
    // Unsigned numbers wrap where signed ones would overflow, which is undefined in C++. Ordinary
    // sums come out the same after the cast, even with a negative size: 5 and -2 give 3. A name
    // without a size adds nothing.
    uint64_t sum = 0; // a server may say anything
    for (const std::string& name : bundleNames)
        if (auto found = _bundleFileinfo.find(Text::ToLower(name)); found != _bundleFileinfo.end())
            sum += found->second;
    return static_cast<int64_t>(sum);
}

void AssetBundleInfo::SetBundleSizeFile(std::string_view file) {
    // Parsing comes before writing: a text that can't be read throws here, and the file on disk
    // keeps the former sizes.
    ReadBundleSizeFile(file);
    Errors::Guard("keeping the sizes of the packages", [&] { Files::Write(SizePath(), file); });
}

void AssetBundleInfo::ReadBundleSizeFile(std::string_view file) {
    // The list is complete before the old table is cleared, so an error leaves the old sizes in
    // place. Of a path that comes twice the last size counts.
    auto list = Json::Read<BundleFileInfo>(file)._bundleFileinfoList;
    _bundleFileinfo.clear();
    for (const Filesizeinfo& info : list) _bundleFileinfo[info._bundlePath] = info._bundleSize;
}
