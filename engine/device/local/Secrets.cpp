/*
 * Makes random keys, password hashes and signatures with OpenSSL and turns their bytes into text
 * through ToHex. Each function throws when the library fails, so no half-filled buffer is
 * returned.
 */
#include "engine/device/local/Secrets.h"

#include <openssl/evp.h>
#include <openssl/hmac.h>
#include <openssl/rand.h>

namespace {

// The high half of a byte comes first and zeros are kept: 10 becomes "0a", so N bytes always give
// 2N digits.
template <size_t N> std::string ToHex(const std::array<unsigned char, N>& bytes) {
    std::string text;
    for (unsigned char byte : bytes) {
        text += "0123456789abcdef"[byte >> 4];
        text += "0123456789abcdef"[byte & 15];
    }
    return text;
}

} // namespace

std::string Secrets::RandomKey() {
    std::array<unsigned char, 16> key;
    if (RAND_bytes(key.data(), key.size()) != 1) throw std::runtime_error("The system gives no random numbers.");
    return ToHex(key);
}

std::string Secrets::HashPassword(const std::string& password, const std::string& salt) {
    std::array<unsigned char, 32> hash;
    // The result depends on this number: with another one, hashes that were kept earlier no longer
    // match.
    const int rounds = 20'000;
    if (!PKCS5_PBKDF2_HMAC(password.data(), static_cast<int>(password.size()),
                           reinterpret_cast<const unsigned char*>(salt.data()), static_cast<int>(salt.size()), rounds,
                           EVP_sha256(), hash.size(), hash.data()))
        throw std::runtime_error("A password couldn't be hashed.");
    return ToHex(hash);
}

std::string Secrets::Sign(const std::string& text, const std::string& key) {
    std::array<unsigned char, 32> signature;
    // The key goes in as the characters of its text; hexadecimal digits are not turned back into
    // bytes.
    if (!HMAC(EVP_sha256(), key.data(), static_cast<int>(key.size()),
              reinterpret_cast<const unsigned char*>(text.data()), text.size(), signature.data(), nullptr))
        throw std::runtime_error("A token couldn't be signed.");
    return ToHex(signature);
}
