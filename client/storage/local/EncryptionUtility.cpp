#include "client/storage/local/EncryptionUtility.h"

#include "client/base/DeploymentSettings.h"
#include "engine/content/Files.h"
#include "engine/core/Aes.h"

namespace {

constexpr size_t KeyLength = 32;

// A key that was once made here counts for ever: no other one opens the files.
std::string FileKey() {
    const std::string path = Files::DataFolder() + "/FileKey";
    if (std::optional<std::string> kept = Files::Read(path)) return *kept;
    const std::string& given = DeploymentSettings::Get().FileKey;
    if (given.size() == KeyLength) return given;
    if (!given.empty()) throw std::runtime_error("FileKey in Settings/Deployment.xml must have 32 characters");
    std::string key = Aes::CreateKey();
    Files::WritePrivate(path, key);
    return key;
}

template <class F> std::optional<std::string> OrNone(F&& cipher) {
    try {
        return cipher();
    } catch (const std::runtime_error&) {
        return std::nullopt;
    } catch (const std::invalid_argument&) {
        return std::nullopt;
    }
}

} // namespace

std::optional<std::string> EncryptionUtility::Encrypt(std::string_view data, const std::string& key) {
    return OrNone([&] { return Aes::Encrypt(data, key); });
}

std::optional<std::string> EncryptionUtility::Decrypt(std::string_view data, const std::string& key) {
    return OrNone([&] { return Aes::Decrypt(data, key); });
}

std::optional<std::string> EncryptionUtility::EncryptData(std::string_view data, EncryptType type) {
    return type == EncryptType::File ? Encrypt(data, FileKey()) : std::string(data);
}

std::optional<std::string> EncryptionUtility::DecryptData(std::string_view data, EncryptType type) {
    return type == EncryptType::File ? Decrypt(data, FileKey()) : std::string(data);
}
