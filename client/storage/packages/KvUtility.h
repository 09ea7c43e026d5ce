#pragma once

#include "client/storage/packages/ResourceLoad.h"

// Art that a row of a game table names.
namespace KvUtility {

// Rows name a folder, a file in it, and whether that is built in. Otherwise it lies in the package that is named
// like the folder, with the extension.
template <class T> Shared<T> Load(const std::string& rootPath, const std::string& childFilePath, bool isDefaultResource,
                                  std::string_view fileExtension) {
    std::string path = rootPath.empty() ? childFilePath : rootPath + "/" + childFilePath;
    return isDefaultResource ? ResourceLoad::Load<T>(path)
                             : ResourceLoad::Load<T>(rootPath, path.append(fileExtension));
}

} // namespace KvUtility
