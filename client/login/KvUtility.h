#pragma once

#include "client/login/ResourceLoad.h"
#include "client/net/messages/Enums.h"

// What rows of game tables say of their art and of whom they are for.
namespace KvUtility {

// Rows name a folder and a file in it, and whether that is built in. Otherwise it lies in the package that is named like
// the folder, with the extension.
template <class T>
Shared<T> Load(const std::string& rootPath, const std::string& childFilePath, bool isDefaultResource,
               std::string_view fileExtension) {
    std::string path = rootPath.empty() ? childFilePath : rootPath + "/" + childFilePath;
    return isDefaultResource ? ResourceLoad::Load<T>(path) : ResourceLoad::Load<T>(rootPath, path.append(fileExtension));
}

// `P` is for everybody, unless it is meant as a gender of its own.
inline bool IsValidGender(GenderType myGender, GenderType targetGender, bool fixedGender = false) {
    return myGender == targetGender || (myGender == GenderType::P && !fixedGender);
}

} // namespace KvUtility
