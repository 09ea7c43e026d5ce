#pragma once

#include "engine/core/Asset.h"

#include <functional>
#include <string>
#include <string_view>
#include <typeinfo>
#include <vector>

// The content of one package file: assets by path, looked up without regard to case. The file is a zip; every read is
// bounds-checked, so a damaged one raises an error and never more.
class ContentPackage {
public:
    static std::shared_ptr<ContentPackage> Open(const std::string& file); // an error when it can't be read
    virtual ~ContentPackage() = default;
    virtual const std::string& File() const = 0;
    virtual std::vector<std::string> Paths() const = 0;
    virtual bool Contains(std::string_view path) const = 0;
    virtual std::string Read(std::string_view path) const = 0; // the raw bytes; an error when there are none
};

// Everything that is loaded by path. Built-in resources and opened packages are one tree of names, without extensions:
// "Popup/MailBox/PopMailBox". Loading the same path again gives the same asset while somebody holds it.
namespace Content {

// None when there is no such path or it holds something of another type; an error when its file is damaged.
std::shared_ptr<Asset> Load(const std::type_info& type, std::string_view path);
template <class T> std::shared_ptr<T> Load(std::string_view path) {
    return std::static_pointer_cast<T>(Load(typeid(T), path));
}
template <class T> std::shared_ptr<T> LoadFrom(ContentPackage& package, std::string_view path);
std::shared_ptr<Asset> LoadFrom(ContentPackage& package, const std::type_info& type, std::string_view path);

// The bytes of a file with its extension, built in or from a package.
std::string ReadBytes(std::string_view path);
bool Exists(const std::type_info& type, std::string_view path);
std::vector<std::string> Paths(const std::type_info& type); // of everything built in

// Opened packages take part in Load until they are closed, the newest first.
void Mount(std::shared_ptr<ContentPackage> package);
void Unmount(const ContentPackage& package);
// Forgets what was loaded below a path and is held by nobody else. Returns how many assets went.
int ReleaseUnused(std::string_view prefix = {});

// How a type is read: each loader names the extensions that it understands (".png").
using Loader = std::shared_ptr<Asset> (*)(const std::string& bytes, const std::string& path);
bool RegisterLoader(const std::type_info& type, std::vector<std::string> extensions, Loader loader);

} // namespace Content

template <class T> std::shared_ptr<T> Content::LoadFrom(ContentPackage& package, std::string_view path) {
    return std::static_pointer_cast<T>(LoadFrom(package, typeid(T), path));
}
