#include "client/storage/local/EncryptionUtility.h"

#include "client/base/DeploymentSettings.h"
#include "client/storage/local/OffLineDataUtility.h"
#include "engine/content/Files.h"
#include "engine/core/Aes.h"
#include "engine/core/Errors.h"
#include "engine/core/Text.h"

namespace {

constexpr size_t KeyLength = 32;

std::string fileKey;
std::exception_ptr whyNoKey;

// Somebody who still has the key can open them there. The records go first: without the file they would be deleted.
void KeepAside(const std::string& keyPath) {
    std::string folder;
    for (int number = 1; folder.empty() || Files::Exists(folder); ++number)
        folder = Files::DataFolder() + "/Damaged" + std::to_string(number);
    Files::Move(OffLineDataUtility::OfflineDataFolder(), folder + "/Data");
    Files::Move(keyPath, folder + "/FileKey");
    std::runtime_error problem(keyPath + " holds no key. It was kept with the local records in " + folder +
                               ", and the game begins as on a new phone.");
    Errors::Report(std::make_exception_ptr(problem), "the local data");
}

// A key that was once made here counts for ever: no other one opens the files.
std::string FindKey() {
    const std::string path = Files::DataFolder() + "/FileKey";
    if (std::optional<std::string> kept = Files::Read(path)) {
        if (std::string key = Text::Trim(*kept); key.size() == KeyLength) return key;
        KeepAside(path);
    }
    const std::string& given = DeploymentSettings::Get().FileKey;
    if (given.size() == KeyLength) return given;
    if (!given.empty()) throw std::runtime_error("FileKey in Settings/Deployment.xml must have 32 characters");
    std::string key = Aes::CreateKey();
    Files::WritePrivate(path, key);
    return key;
}

const std::string& FileKey() {
    if (fileKey.empty() && !whyNoKey) EncryptionUtility::Initialize();
    if (whyNoKey) std::rethrow_exception(whyNoKey);
    return fileKey;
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

void EncryptionUtility::Initialize() {
    whyNoKey = nullptr;
    try {
        fileKey = FindKey();
    } catch (const std::exception&) {
        whyNoKey = std::current_exception();
    }
}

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
