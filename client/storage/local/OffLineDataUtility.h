#pragma once

#include "client/storage/local/BaseLocalData.h"
#include "engine/core/Json.h"

#include <functional>
#include <optional>

// One file of the local data: JSON, enciphered as a whole.
namespace OffLineDataUtility {

std::string OfflineDataFolder();
// A new one in the data folder, for files that nobody can open: somebody may still get something out of them.
std::string NewDamagedFolder();

// False when there is no such file, or none that can be understood; one that can't be read is an error.
bool ReadData(const std::string& dataPath, const std::function<bool(const std::string& text)>& understand);
// What the file doesn't say keeps its default.
template <class T> std::optional<T> LoadData(const std::string& dataPath) {
    std::optional<T> record;
    ReadData(dataPath, [&](const std::string& text) { return (record = Json::TryRead<T>(text)).has_value(); });
    return record;
}

// A file that can't be written leaves the old one as it was: false.
bool SaveData(const BaseLocalData& record);

} // namespace OffLineDataUtility
