/*
 * Passes bodies to the Aes helper, with the chain always started from the key itself and empty
 * bodies kept away from the cipher.
 */
#include "protocol/EncryptProvider.h"

#include "engine/core/Aes.h"

// A view into the key and not a copy, valid only while that string lives.
static std::string_view StartOf(const std::string& key) { return std::string_view(key).substr(0, 16); }

std::string EncryptProvider::EncryptAes256(const std::string& encryptKey, std::string_view body) {
    return body.empty() ? "" : Aes::Encrypt(body, encryptKey, StartOf(encryptKey));
}

std::string EncryptProvider::DecryptAes256(const std::string& encryptKey, std::string_view body) {
    return body.empty() ? "" : Aes::Decrypt(body, encryptKey, StartOf(encryptKey));
}

std::string EncryptProvider::CreateKey() { return Aes::CreateKey(); }
