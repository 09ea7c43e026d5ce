#include "client/storage/local/OffLineDataUtility.h"

#include "client/storage/local/EncryptionUtility.h"
#include "engine/content/Files.h"
#include "engine/core/Errors.h"
#include "engine/core/Json.h"

std::string OffLineDataUtility::OfflineDataFolder() { return Files::DataFolder() + "/Data"; }

static bool Understand(const std::string& bytes, const TypeInfo& type, void* record) {
    std::optional<std::string> text = EncryptionUtility::DecryptData(bytes, EncryptType::File);
    if (!text) return false;
    try {
        Json::Read(type, *text, record);
        return true;
    } catch (const Json::Error&) {
        return false;
    }
}

bool OffLineDataUtility::ReadData(const std::string& dataPath, const TypeInfo& type, void* record) {
    const std::string path = OfflineDataFolder() + dataPath;
    std::optional<std::string> bytes = Files::Read(path);
    if (!bytes) return false;
    if (Understand(*bytes, type, record)) return true;
    Files::Delete(path);
    return false;
}

bool OffLineDataUtility::SaveData(const BaseLocalData& record) {
    return Errors::Guard("saving local data", [&] {
        const std::string text = Json::Write(record.Type(), dynamic_cast<const void*>(&record));
        if (auto bytes = EncryptionUtility::EncryptData(text, EncryptType::File))
            Files::Write(OfflineDataFolder() + record.SavePath(), *bytes);
    });
}
