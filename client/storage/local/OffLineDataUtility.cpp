/*
 * Reads and writes local records as enciphered JSON, each through a SafeFile with its copy.
 * ReadData deciphers a file and lets the caller judge the text; if no version passes, the files
 * move to a new folder, which is noted until TakeDamagedFolders hands it over. SaveData goes the
 * opposite way and turns exceptions into a returned text.
 */
#include "client/storage/local/OffLineDataUtility.h"

#include "client/storage/local/EncryptionUtility.h"
#include "client/storage/local/SafeFile.h"
#include "engine/content/Files.h"
#include "engine/core/Errors.h"
#include "engine/core/Text.h"

static std::vector<std::string> damagedFolders;

std::string OffLineDataUtility::OfflineDataFolder() { return Files::DataFolder() + "/Data"; }

std::string OffLineDataUtility::NewDamagedFolder() {
    std::string folder;
    // The empty name lets the first round run. If Damaged1 and Damaged2 exist, the result is
    // Damaged3.
    for (int number = 1; folder.empty() || Files::Exists(folder); ++number)
        folder = Files::DataFolder() + "/Damaged" + std::to_string(number);
    damagedFolders.push_back(folder);
    return folder;
}

std::vector<std::string> OffLineDataUtility::TakeDamagedFolders() { return std::exchange(damagedFolders, {}); }

// The cipher has no checksum. A damaged part of an id is still an id, but no text any more.
static std::string ValidText(std::string_view text) { return Text::FromUtf16(Text::ToUtf16(text)); }

bool OffLineDataUtility::ReadData(const std::string& dataPath,
                                  const std::function<bool(const std::string& text)>& understand) {
    const SafeFile file(OfflineDataFolder() + dataPath);
    // Stays false when neither file nor copy exists, so a first start reports no damage.
    bool isDamaged = false;
    auto isWhole = [&](const std::string& bytes) {
        const std::optional<std::string> text = EncryptionUtility::DecryptData(bytes, EncryptType::File);
        // The order matters: understand gets nothing but text that was deciphered and is valid.
        isDamaged = !text || *text != ValidText(*text) || !understand(*text);
        return !isDamaged;
    };
    // A good copy is enough, and then nothing is moved. A read error leaves by exception, so such
    // files stay in place.
    if (file.Read(isWhole)) return true;
    if (isDamaged) {
        const std::string folder = NewDamagedFolder();
        file.MoveTo(folder + "/Data");
        Errors::Report(std::make_exception_ptr(std::runtime_error(dataPath + " is damaged, and was kept in " + folder)),
                       "the local data");
    }
    return false;
}

bool OffLineDataUtility::Names(const TypeInfo& record, std::string_view text) {
    return std::ranges::any_of(record.members, [&](const Member& member) {
        // The colon must follow the closing quote: for the key id, "id":5 counts, but "id" as a
        // value doesn't.
        return text.find('"' + std::string(member.key) + "\":") != text.npos;
    });
}

std::string OffLineDataUtility::SaveData(const BaseLocalData& record) {
    try {
        // The cast gives the address of the whole derived object, which Type() describes; that of
        // the base part might differ.
        const std::string text = ValidText(Json::Write(record.Type(), dynamic_cast<const void*>(&record)));
        if (auto bytes = EncryptionUtility::EncryptData(text, EncryptType::File))
            SafeFile(OfflineDataFolder() + record.SavePath()).Write(*bytes);
        return "";
    } catch (const std::exception& error) {
        Errors::Report(std::current_exception(), "saving local data");
        return error.what();
    }
}
