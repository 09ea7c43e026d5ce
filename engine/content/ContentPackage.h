#pragma once

#include "engine/core/Asset.h"

#include <map>
#include <string>
#include <string_view>
#include <typeindex>
#include <unordered_map>
#include <vector>

// How a type is read from the bytes of a file; none when the file holds another type. The path is for its messages.
using AssetLoader = std::shared_ptr<Asset> (*)(const std::string& bytes, const std::string& path);

// A set of files by path: one package file or a folder of built-in content. Paths are looked up without regard to case
// (of Latin letters), and with or without a leading slash. A package file is a zip, written by PackageWriter; the
// extension of a path tells what it is. A damaged package raises an error and does no further harm.
//
// Packages can be opened, and their bytes read, on any thread; assets belong to the main thread.
class ContentPackage {
public:
    // The file isn't as it was written. An asset that its reader doesn't understand is another error.
    struct Damaged : std::runtime_error {
        Damaged(const std::string& path, const std::string& package)
            : runtime_error(path + " in the package " + package + " is damaged"), package(package) {}
        std::string package; // its file
    };

    static std::shared_ptr<ContentPackage> Open(const std::string& file);
    static std::shared_ptr<ContentPackage> FromBytes(std::string_view bytes, const std::string& name);
    static std::shared_ptr<ContentPackage> FromFolder(const std::string& folder);
    virtual ~ContentPackage() = default;

    const std::string& File() const { return _file; }
    const std::vector<std::string>& Paths() const { return _paths; } // in the order in which they were written
    bool Contains(std::string_view path) const { return Find(path) != None; }
    std::string Read(std::string_view path) const; // an error when there is no such file

    // The asset that the loader makes of a file: the same one every time, until it is released. All are released with
    // the package; whoever holds one keeps it.
    std::shared_ptr<Asset> Load(const std::type_info& type, std::string_view path, AssetLoader loader);
    int ReleaseUnused(std::string_view prefix);

protected:
    ContentPackage(std::string file, std::vector<std::string> paths);
    virtual std::string ReadAt(size_t index) const = 0; // of Paths()

private:
    static constexpr size_t None = -1;
    size_t Find(std::string_view path) const;

    std::string _file;
    std::vector<std::string> _paths;
    std::unordered_map<std::string, size_t> _places;
    std::map<std::pair<size_t, std::type_index>, std::shared_ptr<Asset>> _assets; // none: being loaded
};
