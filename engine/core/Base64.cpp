/*
 * Turns bytes into Base64 text and back with OpenSSL; Decode checks the text itself first, as the
 * library is less strict and counts padding as data.
 */
#include "engine/core/Base64.h"

#include <algorithm>
#include <openssl/evp.h>

static const unsigned char* Unsigned(std::string_view text) {
    return reinterpret_cast<const unsigned char*>(text.data());
}

std::string Base64::Encode(std::string_view bytes) {
    // Each started group of 3 bytes takes 4 characters: 4 bytes give 8.
    std::string text((bytes.size() + 2) / 3 * 4, ' '); // the library adds a zero, where the text has its own
    EVP_EncodeBlock(reinterpret_cast<unsigned char*>(text.data()), Unsigned(bytes), static_cast<int>(bytes.size()));
    return text;
}

std::optional<std::string> Base64::Decode(std::string_view text) {
    constexpr std::string_view characters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
    // When there is nothing but "=", or no text at all, npos + 1 makes end 0.
    const size_t end = std::min(text.find_last_not_of('=') + 1, text.size()), padding = text.size() - end;
    if (text.size() % 4 != 0 || padding > 2 || text.substr(0, end).find_first_not_of(characters) != text.npos)
        return std::nullopt;
    std::string bytes(text.size() / 4 * 3, ' ');
    EVP_DecodeBlock(reinterpret_cast<unsigned char*>(bytes.data()), Unsigned(text), static_cast<int>(text.size()));
    // The library wrote zeros for the padding: "QQ==" gives 3 bytes, of which 1 stays.
    bytes.resize(bytes.size() - padding);
    return bytes;
}
