#pragma once

#include "client/storage/local/BaseLocalData.h"

#include <optional>

// One file of the local data: JSON, enciphered as a whole.
namespace OffLineDataUtility {

std::string OfflineDataFolder();

// False when there is no such file. One that can't be understood is deleted; one that can't be read stays.
bool ReadData(const std::string& dataPath, const TypeInfo& type, void* record);
// What the file doesn't say keeps its default.
template <class T> std::optional<T> LoadData(const std::string& dataPath) {
    std::optional<T> record(std::in_place);
    if (!ReadData(dataPath, T::StaticType(), &*record)) record.reset();
    return record;
}

// A file that can't be written leaves the old one as it was: false.
bool SaveData(const BaseLocalData& record);

} // namespace OffLineDataUtility
