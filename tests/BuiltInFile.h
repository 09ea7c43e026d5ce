#pragma once

#include "engine/content/Files.h"

// For the rest of the test the game has this file built in, in place of any other of that path.
inline void WriteBuiltInFile(const std::string& path, const std::string& bytes) {
    std::string folder = Files::DataFolder() + "/BuiltIn/" + std::to_string(Files::ContentFolders().size());
    Files::Write(folder + "/" + path, bytes);
    Files::SetContentFolder(folder, Files::ContentFolders());
}
