#pragma once

#include "engine/content/Content.h"

// Everything that is loaded by path: built in, or from a package that was downloaded.
namespace ResourceLoad {

template <class T> Shared<T> Load(std::string_view path) { return Content::Load<T>(path); }
// From a package, with the extension; it stays open. None when the package or the asset isn't there.
template <class T> Shared<T> Load(std::string_view bundleName, std::string_view assetName);
std::shared_ptr<Asset> Load(const std::type_info& type, std::string_view bundleName, std::string_view assetName);
// Closes all packages whose path begins so.
void ClearStartsWithBundle(std::string_view startsWithBundleFolder, bool unloadAllLoadedObjects);

} // namespace ResourceLoad

template <class T> Shared<T> ResourceLoad::Load(std::string_view bundleName, std::string_view assetName) {
    return std::static_pointer_cast<T>(Load(typeid(T), bundleName, assetName));
}
