#pragma once

#include "engine/content/Content.h"
#include "engine/core/Action.h"

// Everything that is loaded by path: built in, or from a package that was downloaded. Packages are opened when they are
// needed and stay open until whoever uses them closes them; what was loaded from them stays as long as it is held.
//
// None is what comes of a package that isn't here, of an asset that isn't in it and of one that is damaged.
namespace ResourceLoad {

// Built in, without the extension; never from a package.
template <class T> Shared<T> Load(std::string_view path);
std::shared_ptr<Asset> Load(const std::type_info& type, std::string_view path);

// From a package, with the extension (an object template needs none); without a name its first asset.
template <class T> Shared<T> Load(std::string_view bundleName, std::string_view assetName);
std::shared_ptr<Asset> Load(const std::type_info& type, std::string_view bundleName, std::string_view assetName);
// The same without a frame that waits for the package to open.
template <class T> void LoadAsync(std::string_view bundleName, std::string assetName, Action<void(Shared<T>)> callback);
void LoadAsync(const std::type_info& type, std::string_view bundleName, std::string assetName,
               Action<void(std::shared_ptr<Asset>)> callback);
// Whether the package has a file that Load would take.
template <class T> bool IsValidResource(std::string_view bundleName, std::string_view assetName);
bool IsValidResource(const std::type_info& type, std::string_view bundleName, std::string_view assetName);

bool IsCached(std::string_view bundleName);
void DeleteCachingData(std::string_view bundleName);
void ClearBundle(std::string_view bundleName);                       // closes it
void ClearStartsWithBundle(std::string_view startsWithBundleFolder); // closes all whose names begin so

} // namespace ResourceLoad

template <class T> Shared<T> ResourceLoad::Load(std::string_view path) {
    return std::static_pointer_cast<T>(Load(typeid(T), path));
}

template <class T> Shared<T> ResourceLoad::Load(std::string_view bundleName, std::string_view assetName) {
    return std::static_pointer_cast<T>(Load(typeid(T), bundleName, assetName));
}

template <class T>
void ResourceLoad::LoadAsync(std::string_view bundleName, std::string assetName, Action<void(Shared<T>)> callback) {
    auto load = [callback](std::shared_ptr<Asset> asset) { callback(std::static_pointer_cast<T>(std::move(asset))); };
    LoadAsync(typeid(T), bundleName, std::move(assetName), Action<void(std::shared_ptr<Asset>)>::WithoutOwner(load));
}

template <class T> bool ResourceLoad::IsValidResource(std::string_view bundleName, std::string_view assetName) {
    return IsValidResource(typeid(T), bundleName, assetName);
}
