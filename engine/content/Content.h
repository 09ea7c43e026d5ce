#pragma once

#include "engine/content/ContentPackage.h"

#include <typeinfo>

// Everything that is loaded by path. Built-in resources and opened packages are one tree of names, without extensions:
// "Popup/MailBox/PopMailBox". Loading the same path again gives the same asset until it is released. The content
// folders are listed at the first use; files that come later aren't seen.
namespace Content {

// None when there is no such path or it holds something of another type; an error when its file is damaged. The path
// may also have its extension, as paths in packages do; a "Bell.wav" is found when it has become a "Bell.ogg". The
// extensions ".asset" and ".anim" stand for whatever file holds a record or a clip.
std::shared_ptr<Asset> Load(const std::type_info& type, std::string_view path);
template <class T> std::shared_ptr<T> Load(std::string_view path) {
    return std::static_pointer_cast<T>(Load(typeid(T), path));
}
template <class T> std::shared_ptr<T> LoadFrom(ContentPackage& package, std::string_view path);
std::shared_ptr<Asset> LoadFrom(ContentPackage& package, const std::type_info& type, std::string_view path);
std::shared_ptr<Asset> LoadBuiltIn(const std::type_info& type, std::string_view path); // whatever packages are open

// The bytes of a file with its extension, built in or from a package; an error when there is no such file.
std::string ReadBytes(std::string_view path);
bool Exists(const std::type_info& type, std::string_view path);
bool ExistsIn(ContentPackage& package, const std::type_info& type, std::string_view path);
std::vector<std::string> Paths(const std::type_info& type); // of everything built in, sorted

// Opened packages take part in Load until they are closed: after what is built in, the newest first. That is also how
// an asset of a package finds the others that it names.
void Mount(std::shared_ptr<ContentPackage> package);
void Unmount(const ContentPackage& package);
// Forgets what was loaded from paths that begin so and is held by nobody else. Returns how many assets went.
int ReleaseUnused(std::string_view prefix = {});

// Each loader names the extensions that it understands (".png"), the preferred one first.
using Loader = AssetLoader;
// Finds an asset that is a part of a file, like a sprite of an atlas; asked when a path leads to no file itself.
using PartFinder = std::shared_ptr<Asset> (*)(ContentPackage& package, std::string_view path);
bool RegisterLoader(const std::type_info& type, std::vector<std::string> extensions, Loader loader,
                    PartFinder findPart = nullptr);
// A second way to get the type, asked when the first finds nothing. Paths doesn't list its files.
bool RegisterSecondLoader(const std::type_info& type, std::vector<std::string> extensions, Loader loader,
                          PartFinder findPart = nullptr);

} // namespace Content

template <class T> std::shared_ptr<T> Content::LoadFrom(ContentPackage& package, std::string_view path) {
    return std::static_pointer_cast<T>(LoadFrom(package, typeid(T), path));
}
