#pragma once

#include <optional>
#include <string>
#include <string_view>

enum class EncryptType {
    None, // the data stays as it is
    File, // with the key of this installation
};

// The cipher of the files on this device. None when something doesn't fit the key.
namespace EncryptionUtility {

// Finds the key of this run. Records that it doesn't open are kept aside with its file, in a folder "Damaged…" of the
// data folder. When it can't be read, EncryptData and DecryptData raise an error for the rest of the run.
void Initialize();

std::optional<std::string> EncryptData(std::string_view data, EncryptType type);
std::optional<std::string> DecryptData(std::string_view data, EncryptType type);
std::optional<std::string> Encrypt(std::string_view data, const std::string& key);
std::optional<std::string> Decrypt(std::string_view data, const std::string& key);

} // namespace EncryptionUtility
