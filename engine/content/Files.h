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

// None when there is no such file. One that can't be read (no rights, a failing disk) raises an error, and so does
// every later Write of this run: it would replace what may be good with what was made without it.
std::optional<std::string> Read(const std::string& path);
// Replaces the file as a whole: after a crash there is the old one or the new one. Makes missing folders. Threads may
// write at the same time, also the same file.
void Write(const std::string& path, std::string_view bytes);
void WritePrivate(const std::string& path, std::string_view bytes); // for no other user of the machine
void Delete(const std::string& path);                      // a file or a whole folder; nothing when there is none
void Move(const std::string& path, const std::string& to); // the same; makes missing folders
bool Exists(const std::string& path);
int64_t Size(const std::string& path);                    // 0 when there is no such file
std::vector<std::string> List(const std::string& folder); // names, sorted; empty when there is no such folder

// The application's own folder for data that lasts. Tests get one of their own.
const std::string& DataFolder();
void SetDataFolder(std::string folder);
// At the start: removes what a killed game left half written there. An error names a folder that can't be written.
void PrepareDataFolder();

// Where the built-in resources lie: a folder kept by hand, and those that a build generates. Of two files with the same
// path the one in the first folder counts. The variable KIVENDO_CONTENT names other folders, divided by colons.
const std::string& ContentFolder(); // the first
const std::vector<std::string>& ContentFolders();
void SetContentFolder(std::string folder, std::vector<std::string> generated = {});

} // namespace Files
