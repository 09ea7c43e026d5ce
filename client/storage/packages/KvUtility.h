#pragma once

#include "client/storage/packages/ResourceLoad.h"
#include "protocol/Enums.h"

// What rows of game tables have in common: the art that they name, and whom they suit.
namespace KvUtility {

// Rows name a folder, a file in it, and whether that is built in. Otherwise it lies in the package that is named
// like the folder, with the extension.
template <class T> Shared<T> Load(const std::string& rootPath, const std::string& childFilePath, bool isDefaultResource,
                                  std::string_view fileExtension) {
    std::string path = rootPath.empty() ? childFilePath : rootPath + "/" + childFilePath;
    return isDefaultResource ? ResourceLoad::Load<T>(path)
                             : ResourceLoad::Load<T>(rootPath, path.append(fileExtension));
}

// Whether something made for `myGender` suits an avatar. P suits both, unless the gender is fixed.
constexpr bool IsValidGender(GenderType myGender, GenderType targetGender, bool fixedGender = false) {
    return myGender == targetGender || (myGender == GenderType::P && !fixedGender);
}

} // namespace KvUtility
