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
std::vector<std::string> TakeDamagedFolders(); // those that were made since the last call

// False when there is no such file, or none that can be understood; one that can't be read is an error.
bool ReadData(const std::string& dataPath, const std::function<bool(const std::string& text)>& understand);
// Files may have been mixed up: the record of another one names nothing that this one has.
bool Names(const TypeInfo& record, std::string_view text);
// What the file doesn't say keeps its default.
template <class T> std::optional<T> LoadData(const std::string& dataPath) {
    std::optional<T> record;
    ReadData(dataPath, [&](const std::string& text) {
        if (Names(TypeOf<T>(), text)) record = Json::TryRead<T>(text);
        return record.has_value();
    });
    return record;
}

// Why the file couldn't be written, and is as it was; empty when it was.
std::string SaveData(const BaseLocalData& record);

} // namespace OffLineDataUtility
