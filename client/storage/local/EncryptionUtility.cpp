/*
 * Enciphers and deciphers local data with one key, kept in memory for the run. FindKey tries the
 * stored key, then the one of the deployment settings, and makes a new one if that is empty; a key
 * is tested on the records already there. Initialize keeps either the key or the exception that
 * prevented it, and FileKey returns the one or throws the other again.
 */
#include "client/storage/local/EncryptionUtility.h"

#include "client/base/DeploymentSettings.h"
#include "client/storage/local/OffLineDataUtility.h"
#include "client/storage/local/SafeFile.h"
#include "engine/content/Files.h"
#include "engine/core/Aes.h"
#include "engine/core/Errors.h"
#include "engine/core/Text.h"

namespace {

constexpr size_t KeyLength = 32;

std::string fileKey;
std::exception_ptr whyNoKey;

// Somebody who still has the key can open them there.
void KeepAside(const SafeFile& keyFile) {
    // The records and the key file go into the same folder, so that an old key stays with what it
    // may open.
    const std::string folder = OffLineDataUtility::NewDamagedFolder();
    Files::Move(OffLineDataUtility::OfflineDataFolder(), folder + "/Data");
    keyFile.MoveTo(folder);
    std::runtime_error problem("there is no key for the local records. They were kept in " + folder +
                               ", and the game begins as on a new phone.");
    Errors::Report(std::make_exception_ptr(problem), "the local data");
}

// A wrong key gives nonsense, if anything.
bool Opens(const std::string& key, const std::string& record) {
    const std::optional<std::string> text = EncryptionUtility::Decrypt(record, key);
    // Records are JSON objects: {"a":1} passes, while [1] or an empty text doesn't.
    return text && text->starts_with('{') && text->ends_with('}');
}

// One record is enough, since others may be damaged; what can't be read says nothing against the key.
bool Fits(const std::string& key) {
    bool hasRecords = false;
    const std::string folder = OffLineDataUtility::OfflineDataFolder();
    for (const std::string& name : Files::List(folder)) {
        std::optional<std::string> record;
        Errors::Guard("looking for the key", [&] { record = Files::Read(folder + "/" + name); });
        if (record && Opens(key, *record)) return true;
        hasRecords |= record.has_value();
    }
    // With no readable record, any key fits. A single readable one that doesn't open makes this
    // false, unless another opens.
    return !hasRecords;
}

// A key that was once used here counts for ever: no other one opens the files.
std::string FindKey() {
    const SafeFile file(Files::DataFolder() + "/FileKey", SafeFile::Readers::Owner);
    std::string key;
    // Read may call this for the file and then for its copy. Each call overwrites key, so after a
    // success it holds the accepted one.
    auto isWhole = [&](const std::string& bytes) {
        key = Text::Trim(bytes);
        return key.size() == KeyLength && Fits(key);
    };
    // When a file can't be read and no whole one is found, this throws. That way no new key takes
    // the place of one that may be readable next time.
    if (file.Read(isWhole)) return key;

    key = DeploymentSettings::Get().FileKey;
    if (!key.empty() && key.size() != KeyLength)
        throw std::runtime_error("FileKey in Settings/Deployment.xml must have 32 characters");
    // This has to happen before the key is written below, which would replace the old key file.
    if (!Fits(key)) KeepAside(file);
    const bool isGiven = !key.empty();
    if (!isGiven) key = Aes::CreateKey();
    const bool isStored = Errors::Guard("keeping the key", [&] { file.Write(key); });
    // A given key can be taken from the settings again in the next run. A new one that isn't
    // stored would be lost, and with it whatever it had enciphered.
    if (!isStored && !isGiven) throw std::runtime_error("no new key can be kept in " + Files::DataFolder());
    return key;
}

const std::string& FileKey() {
    if (fileKey.empty() && !whyNoKey) EncryptionUtility::Initialize();
    if (whyNoKey) std::rethrow_exception(whyNoKey);
    return fileKey;
}

// Turns the errors of a cipher that refuses its data or key into none; exceptions of other kinds
// pass through.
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
    // Forgets an earlier failure, so that calling this again is a real second try.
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
    // FileKey runs outside of OrNone, so a missing key is thrown and not mistaken for data that
    // doesn't fit.
    return type == EncryptType::File ? Encrypt(data, FileKey()) : std::string(data);
}

std::optional<std::string> EncryptionUtility::DecryptData(std::string_view data, EncryptType type) {
    return type == EncryptType::File ? Decrypt(data, FileKey()) : std::string(data);
}
