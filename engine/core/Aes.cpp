#include "engine/core/Aes.h"

#include <openssl/evp.h>
#include <random>

namespace {

constexpr int BlockLength = 16;

struct ContextDeleter {
    void operator()(EVP_CIPHER_CTX* context) const { EVP_CIPHER_CTX_free(context); }
};

const EVP_CIPHER* CipherFor(size_t keyLength, bool isChained) {
    switch (keyLength) {
    case 32: return isChained ? EVP_aes_256_cbc() : EVP_aes_256_ecb();
    case 24: return isChained ? EVP_aes_192_cbc() : EVP_aes_192_ecb();
    case 16: return isChained ? EVP_aes_128_cbc() : EVP_aes_128_ecb();
    }
    throw std::invalid_argument("a key of " + std::to_string(keyLength) + " bytes does not fit the cipher");
}

const unsigned char* Bytes(std::string_view text) { return reinterpret_cast<const unsigned char*>(text.data()); }

std::string Run(std::string_view in, std::string_view key, std::string_view start, bool isEncrypting) {
    if (!start.empty() && start.size() != BlockLength) throw std::invalid_argument("a start value has 16 bytes");
    thread_local std::unique_ptr<EVP_CIPHER_CTX, ContextDeleter> context(EVP_CIPHER_CTX_new());
    std::string result(in.size() + BlockLength, '\0');
    auto* out = reinterpret_cast<unsigned char*>(result.data());
    int count = 0, rest = 0;
    bool isDone = EVP_CipherInit_ex(context.get(), CipherFor(key.size(), !start.empty()), nullptr, Bytes(key),
                                    start.empty() ? nullptr : Bytes(start), isEncrypting) &&
                  EVP_CipherUpdate(context.get(), out, &count, Bytes(in), static_cast<int>(in.size())) &&
                  EVP_CipherFinal_ex(context.get(), out + count, &rest);
    if (!isDone) throw std::runtime_error("enciphered bytes don't fit their key");
    result.resize(static_cast<size_t>(count + rest));
    return result;
}

} // namespace

std::string Aes::Encrypt(std::string_view bytes, std::string_view key, std::string_view start) {
    return Run(bytes, key, start, true);
}

std::string Aes::Decrypt(std::string_view bytes, std::string_view key, std::string_view start) {
    return Run(bytes, key, start, false);
}

std::string Aes::CreateKey() {
    constexpr std::string_view characters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";
    std::random_device random;
    std::uniform_int_distribution<size_t> place(0, characters.size() - 1);
    std::string key;
    for (int i = 0; i < 32; ++i) key += characters[place(random)];
    return key;
}
