#pragma once

#include <string>
#include <string_view>

// The key-value store of the application. A value is read back as the kind it was written as; for another kind, or a
// missing key, the default is given.
namespace Preferences {

int GetInt(std::string_view key, int otherwise = 0);
float GetFloat(std::string_view key, float otherwise = 0);
std::string GetText(std::string_view key, std::string_view otherwise = {});
void SetInt(std::string_view key, int value);
void SetFloat(std::string_view key, float value);
void SetText(std::string_view key, std::string_view value);
bool HasKey(std::string_view key);
void DeleteKey(std::string_view key);
void DeleteAll();
// Writes the file now. Otherwise that happens at the end of the frame, when something changed.
void Save();
void Reload(); // forgets what is in memory, as a new start does

} // namespace Preferences
