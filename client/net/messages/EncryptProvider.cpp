/*
 * Encrypts and decrypts message bodies with AES in CBC mode through OpenSSL, and creates random
 * keys of letters and digits. Both directions share one routine, which throws when the key's
 * length or the body doesn't fit.
 */
#include "client/net/messages/EncryptProvider.h"

#include <openssl/evp.h>
#include <random>

namespace {

constexpr int IvLength = 16;

struct ContextDeleter {
    void operator()(EVP_CIPHER_CTX* context) const { EVP_CIPHER_CTX_free(context); }
};

// Looked up once: the library takes longer for that than for a message.
const EVP_CIPHER* CipherFor(const std::string& key) {
    static const EVP_CIPHER* const ciphers[] = {EVP_CIPHER_fetch(nullptr, "AES-128-CBC", nullptr),
                                                EVP_CIPHER_fetch(nullptr, "AES-192-CBC", nullptr),
                                                EVP_CIPHER_fetch(nullptr, "AES-256-CBC", nullptr)};
    // The length of the key picks the cipher: 16 bytes give AES-128, 24 AES-192, 32 AES-256. The
    // library gets a bare pointer and can't check the length itself, so any other must end here.
    switch (key.size()) {
    case 16: return ciphers[0];
    case 24: return ciphers[1];
    case 32: return ciphers[2];
    }
    throw std::invalid_argument("A key of " + std::to_string(key.size()) + " bytes does not fit the cipher.");
}

std::string Run(const std::string& key, std::string_view body, bool isEncrypting) {
    // Nothing stays nothing in both directions. Padding would make a whole block of it, and
    // decrypting no bytes would fail at the final step.
    if (body.empty()) return "";
    // One context for each thread, used again for every message; the init call below sets it up
    // afresh.
    thread_local std::unique_ptr<EVP_CIPHER_CTX, ContextDeleter> context(EVP_CIPHER_CTX_new());
    // Padding adds 1 to 16 bytes: 20 become 32, and 32 become 48. One spare block has room for
    // that, and the resize below cuts the rest off.
    std::string result(body.size() + IvLength, '\0');
    auto* out = reinterpret_cast<unsigned char*>(result.data());
    auto* in = reinterpret_cast<const unsigned char*>(body.data());
    auto* keyBytes = reinterpret_cast<const unsigned char*>(key.data());
    int count = 0, rest = 0;
    bool isDone = EVP_CipherInit_ex(context.get(), CipherFor(key), nullptr, keyBytes, keyBytes, isEncrypting) &&
                  EVP_CipherUpdate(context.get(), out, &count, in, static_cast<int>(body.size())) &&
                  EVP_CipherFinal_ex(context.get(), out + count, &rest);
    if (!isDone) throw std::runtime_error("A message does not fit its key.");
    result.resize(static_cast<size_t>(count + rest));
    return result;
}

} // namespace

std::string EncryptProvider::EncryptAes256(const std::string& encryptKey, std::string_view body) {
    return Run(encryptKey, body, true);
}

std::string EncryptProvider::DecryptAes256(const std::string& encryptKey, std::string_view body) {
    return Run(encryptKey, body, false);
}

std::string EncryptProvider::CreateKey() {
    constexpr std::string_view characters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";
    std::random_device random;
    // Both bounds are inclusive: the 62 characters have the places 0 to 61.
    std::uniform_int_distribution<size_t> place(0, characters.size() - 1);
    std::string key;
    for (int i = 0; i < KeyLength; ++i) key += characters[place(random)];
    return key;
}
