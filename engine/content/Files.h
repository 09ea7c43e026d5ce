#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Files {

// Joins a folder and a relative part, which may come from outside. One leading slash of the part is dropped; "..",
// drive letters, backslashes and control characters raise an error.
std::string Join(std::string_view folder, std::string_view part);

std::optional<std::string> Read(const std::string& path); // none when there is no such file
// Replaces the file as a whole: after a crash there is the old one or the new one. Makes missing folders. Threads may
// write at the same time, also the same file.
void Write(const std::string& path, std::string_view bytes);
void WritePrivate(const std::string& path, std::string_view bytes); // for no other user of the machine
void Delete(const std::string& path); // a file or a whole folder; nothing when there is none
bool Exists(const std::string& path);
int64_t Size(const std::string& path);                    // 0 when there is no such file
std::vector<std::string> List(const std::string& folder); // names, sorted; empty when there is no such folder

// The application's own folder for data that lasts. Tests get one of their own.
const std::string& DataFolder();
void SetDataFolder(std::string folder);

// Where the built-in resources lie: a folder kept by hand, and those that a build generates. Of two files with the same
// path the one in the first folder counts. The variable KIVENDO_CONTENT names other folders, divided by colons.
const std::string& ContentFolder(); // the first
const std::vector<std::string>& ContentFolders();
void SetContentFolder(std::string folder, std::vector<std::string> generated = {});

} // namespace Files
