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
// Writes the file now. Otherwise that happens by itself, soon after a change.
void Save();
void Reload(); // forgets what is in memory, as a new start does
// Called by the engine at the end of every frame. Writes in the first frame without a change, so that a slider that is
// being dragged doesn't write sixty times a second.
void SaveWhenSettled();

} // namespace Preferences
