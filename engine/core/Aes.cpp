/*
 * Enciphers and deciphers whole strings of bytes through OpenSSL. Encrypt and Decrypt differ only
 * in the direction they give to Run, which picks the cipher by the key's length and by whether
 * there is a start value. CreateKey makes a key that fits the longest of the three lengths.
 */
#include "engine/core/Aes.h"

#include <openssl/evp.h>
#include <random>

namespace {

constexpr int BlockLength = 16;

struct ContextDeleter {
    void operator()(EVP_CIPHER_CTX* context) const { EVP_CIPHER_CTX_free(context); }
};

// Looked up once: the library takes longer for that than for a short text.
const EVP_CIPHER* CipherFor(size_t keyLength, bool isChained) {
    auto fetch = [](const char* name) { return EVP_CIPHER_fetch(nullptr, name, nullptr); };
    // Static locals are initialised once, also when threads arrive together. The ciphers are kept
    // until the program ends.
    static const EVP_CIPHER* const chained[] = {fetch("AES-128-CBC"), fetch("AES-192-CBC"), fetch("AES-256-CBC")};
    static const EVP_CIPHER* const plain[] = {fetch("AES-128-ECB"), fetch("AES-192-ECB"), fetch("AES-256-ECB")};
    if (keyLength != 16 && keyLength != 24 && keyLength != 32)
        throw std::invalid_argument("a key of " + std::to_string(keyLength) + " bytes does not fit the cipher");
    // 16, 24 and 32 bytes give the places 0, 1 and 2; the check above keeps other lengths out.
    return (isChained ? chained : plain)[keyLength / 8 - 2];
}

const unsigned char* Bytes(std::string_view text) { return reinterpret_cast<const unsigned char*>(text.data()); }

enum class Direction { Decrypt = 0, Encrypt = 1 }; // as the library counts them

std::string Run(std::string_view in, std::string_view key, std::string_view start, Direction direction) {
    // The library gets a bare pointer and reads a full block from it, so a shorter value would be
    // read past its end.
    if (!start.empty() && start.size() != BlockLength) throw std::invalid_argument("a start value has 16 bytes");
    // One context for each thread, set up anew by the first step of every call, also after one
    // that failed.
    thread_local std::unique_ptr<EVP_CIPHER_CTX, ContextDeleter> context(EVP_CIPHER_CTX_new());
    // Padding adds 1 to 16 bytes: 5 bytes become 16, and 16 become 32.
    std::string result(in.size() + BlockLength, '\0');
    auto* out = reinterpret_cast<unsigned char*>(result.data());
    int count = 0, rest = 0;
    // The steps must run in this order, and the first failure ends the chain. When deciphering,
    // the last one fails if the length is no multiple of 16 or the padding is malformed, which is
    // how a wrong key usually shows.
    bool isDone = EVP_CipherInit_ex(context.get(), CipherFor(key.size(), !start.empty()), nullptr, Bytes(key),
                                    start.empty() ? nullptr : Bytes(start), static_cast<int>(direction)) &&
                  EVP_CipherUpdate(context.get(), out, &count, Bytes(in), static_cast<int>(in.size())) &&
                  EVP_CipherFinal_ex(context.get(), out + count, &rest);
    if (!isDone) throw std::runtime_error("enciphered bytes don't fit their key");
    result.resize(static_cast<size_t>(count + rest));
    return result;
}

} // namespace

std::string Aes::Encrypt(std::string_view bytes, std::string_view key, std::string_view start) {
    return Run(bytes, key, start, Direction::Encrypt);
}

std::string Aes::Decrypt(std::string_view bytes, std::string_view key, std::string_view start) {
    return Run(bytes, key, start, Direction::Decrypt);
}

std::string Aes::CreateKey() {
    constexpr std::string_view characters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";
    std::random_device random;
    // Both bounds are included, hence the - 1.
    std::uniform_int_distribution<size_t> place(0, characters.size() - 1);
    std::string key;
    for (int i = 0; i < 32; ++i) key += characters[place(random)];
    return key;
}
