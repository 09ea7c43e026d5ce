/*
 * Looks up and reads the files of a zip archive or a folder, and keeps the assets that loaders
 * make of them. The factories list the paths, and the base class maps the key of each path to its
 * index, which from then on stands for the file in ReadAt and in the asset map. Reading from a zip
 * takes a lock; the asset map has none.
 */
#include "engine/content/ContentPackage.h"

#include "engine/content/AssetLoads.h"
#include "engine/content/Files.h"

#include <filesystem>
#include <zip.h>

std::function<void(const std::string& path)> onAssetLoad;

namespace {

// Makes one form of all spellings: "/Popup/Bell.PNG" gives "popup/bell.png". Other bytes, such as
// those of UTF-8 letters, stay as they are.
std::string Key(std::string_view path) {
    if (path.starts_with('/')) path.remove_prefix(1);
    std::string key(path);
    for (char& c : key)
        if (c >= 'A' && c <= 'Z') c += 'a' - 'A';
    return key;
}

class ZipPackage : public ContentPackage {
public:
    using Archive = std::unique_ptr<zip_t, decltype(&zip_discard)>;

    static std::shared_ptr<ContentPackage> Make(zip_source_t* source, const std::string& name) {
        zip_error_t error{};
        // A successful open takes over the source. After a failed one it is still ours, so it is
        // freed below, once the reason has been copied out of the error.
        Archive zip(source ? zip_open_from_source(source, ZIP_RDONLY, &error) : nullptr, zip_discard);
        if (!zip) {
            std::string reason = source ? zip_error_strerror(&error) : "out of memory";
            zip_error_fini(&error);
            zip_source_free(source);
            throw std::runtime_error("can't open the package " + name + ": " + reason);
        }
        std::vector<std::string> paths;
        std::vector<zip_uint64_t> entries;
        for (zip_int64_t i = 0; i < zip_get_num_entries(zip.get(), 0); ++i) {
            const char* path = zip_get_name(zip.get(), i, ZIP_FL_ENC_GUESS);
            // Folder entries are left out, so the indices differ: with a folder as entry 0 and a
            // file as entry 1, the file is path 0 and _entries[0] is 1.
            if (!path || !*path || std::string_view(path).ends_with('/')) continue;
            paths.push_back(path);
            entries.push_back(i);
        }
        if (paths.empty()) throw std::runtime_error("the package " + name + " is empty");
        return std::shared_ptr<ContentPackage>(
            new ZipPackage(name, std::move(paths), std::move(entries), std::move(zip)));
    }

private:
    ZipPackage(const std::string& name, std::vector<std::string> paths, std::vector<zip_uint64_t> entries, Archive zip)
        : ContentPackage(name, std::move(paths)), _entries(std::move(entries)), _zip(std::move(zip)) {}

    std::string ReadAt(size_t index) const override {
        // Two threads can't read through one archive handle at once. The file is declared after
        // the lock and so closes before the lock goes.
        std::lock_guard lock(_reading);
        zip_stat_t entry;
        // The size is what the package states, so it is checked before memory is taken for it.
        if (zip_stat_index(_zip.get(), _entries[index], 0, &entry) || !(entry.valid & ZIP_STAT_SIZE) ||
            entry.size > LargestFile)
            Fail(index);
        std::unique_ptr<zip_file_t, decltype(&zip_fclose)> file(zip_fopen_index(_zip.get(), _entries[index], 0),
                                                                zip_fclose);
        if (!file) Fail(index);
        std::string bytes(entry.size, '\0');
        char beyond; // the checksum is tested where the file ends
        // Reading one byte more must give 0: 1 would mean a file longer than stated, and -1 a
        // wrong checksum.
        if (zip_fread(file.get(), bytes.data(), bytes.size()) != static_cast<zip_int64_t>(bytes.size()) ||
            zip_fread(file.get(), &beyond, 1) != 0)
            Fail(index);
        return bytes;
    }

    [[noreturn]] void Fail(size_t index) const { throw Damaged(Paths()[index], File()); }

    static constexpr zip_uint64_t LargestFile = 256 << 20;
    std::vector<zip_uint64_t> _entries;
    Archive _zip;
    mutable std::mutex _reading;
};

class FolderPackage : public ContentPackage {
public:
    explicit FolderPackage(const std::string& folder) : ContentPackage(folder, FilesIn(folder)) {}

private:
    static std::vector<std::string> FilesIn(const std::string& folder) {
        std::vector<std::string> paths;
        std::error_code error;
        // A folder that can't be opened gives an empty list, not an error.
        for (const auto& entry : std::filesystem::recursive_directory_iterator(folder, error)) {
            const std::string& path = entry.path().native();
            // Files whose names begin with a dot are left out. The cut starts at the folder's
            // length and skips slashes, so both "content" and "content/" turn "content/ui/a.png"
            // into "ui/a.png".
            if (entry.is_regular_file() && path[path.rfind('/') + 1] != '.')
                paths.push_back(path.substr(path.find_first_not_of('/', folder.size())));
        }
        std::ranges::sort(paths);
        return paths;
    }

    std::string ReadAt(size_t index) const override {
        std::string path = Files::Join(File(), Paths()[index]);
        if (std::optional<std::string> bytes = Files::Read(path)) return std::move(*bytes);
        throw std::runtime_error(path + " is no longer there");
    }
};

} // namespace

std::shared_ptr<ContentPackage> ContentPackage::Open(const std::string& file) {
    return ZipPackage::Make(zip_source_file_create(file.c_str(), 0, 0, nullptr), file);
}

std::shared_ptr<ContentPackage> ContentPackage::FromBytes(std::string_view bytes, const std::string& name) {
    // The archive reads these bytes as long as it lives, which may be longer than the caller's
    // view, hence the copy.
    void* copy = bytes.empty() ? nullptr : std::malloc(bytes.size()); // the source frees it
    if (copy) std::memcpy(copy, bytes.data(), bytes.size());
    return ZipPackage::Make(zip_source_buffer_create(copy, bytes.size(), 1, nullptr), name);
}

std::shared_ptr<ContentPackage> ContentPackage::FromFolder(const std::string& folder) {
    return std::make_shared<FolderPackage>(folder);
}

ContentPackage::ContentPackage(std::string file, std::vector<std::string> paths)
    : _file(std::move(file)), _paths(std::move(paths)) {
    // Bell.png and bell.PNG share a key, so a lookup couldn't tell them apart.
    for (size_t i = 0; i < _paths.size(); ++i)
        if (!_places.emplace(Key(_paths[i]), i).second)
            throw std::runtime_error(_file + " holds " + _paths[i] + " twice (case doesn't count)");
}

size_t ContentPackage::Find(std::string_view path) const {
    auto place = _places.find(Key(path));
    return place == _places.end() ? None : place->second;
}

std::string ContentPackage::Read(std::string_view path) const {
    size_t index = Find(path);
    if (index == None) throw std::runtime_error("there is no " + std::string(path) + " in " + _file);
    return ReadAt(index);
}

std::shared_ptr<Asset> ContentPackage::Load(const std::type_info& type, std::string_view path, AssetLoader loader) {
    size_t index = Find(path);
    if (index == None) return nullptr;
    // Puts in an empty entry as a mark before the loader runs. If one asset needs a second and
    // that needs the first, the next request for the first finds the mark and throws instead of
    // going round forever. Iterators of a map survive the insertions of nested loads.
    auto [entry, isNew] = _assets.try_emplace({index, type});
    if (!isNew && !entry->second) throw std::runtime_error(_paths[index] + " needs itself to be loaded");
    if (!isNew) return entry->second;
    if (onAssetLoad) onAssetLoad(_paths[index]);
    std::shared_ptr<Asset> asset;
    try {
        asset = loader(ReadAt(index), _paths[index]);
    } catch (...) {
        // Otherwise the mark would stay, and the next attempt would be taken for a cycle.
        _assets.erase(entry);
        throw;
    }
    if (asset) asset->SetPath(_paths[index].substr(0, _paths[index].rfind('.')));
    if (asset)
        entry->second = asset;
    else
        _assets.erase(entry);
    return asset;
}

int ContentPackage::ReleaseUnused(std::string_view prefix) {
    std::vector<std::shared_ptr<Asset>> released; // ends after the walk, since an asset can hold others
    std::string start = Key(prefix);
    for (auto entry = _assets.begin(); entry != _assets.end();) {
        // A count of 1 means that only this map holds it. The mark of a running load counts 0 and
        // stays.
        bool isReleased = entry->second.use_count() == 1 && Key(_paths[entry->first.first]).starts_with(start);
        if (isReleased) released.push_back(std::move(entry->second));
        entry = isReleased ? _assets.erase(entry) : std::next(entry);
    }
    return static_cast<int>(released.size());
}
