/*
 * Feeds bytes to an OpenSSL SHA-256 context piece by piece and writes half of the result as text,
 * throwing when OpenSSL reports a failure.
 */
#include "engine/content/ContentHash.h"

#include <openssl/evp.h>

static void Check(int isDone) {
    if (!isDone) throw std::runtime_error("can't compute the hash of a file");
}

ContentHash::ContentHash() : _state(EVP_MD_CTX_new(), EVP_MD_CTX_free) {
    Check(_state && EVP_DigestInit_ex(_state.get(), EVP_sha256(), nullptr));
}

void ContentHash::Add(std::string_view bytes) { Check(EVP_DigestUpdate(_state.get(), bytes.data(), bytes.size())); }

std::string ContentHash::Finish() {
    std::array<unsigned char, EVP_MAX_MD_SIZE> hash;
    Check(EVP_DigestFinal_ex(_state.get(), hash.data(), nullptr));
    std::string text;
    // Two digits for each of 16 bytes, the high half first: 167 gives a7.
    for (size_t i = 0; i < 16; ++i)
        for (int digit : {hash[i] >> 4, hash[i] & 15}) text += "0123456789abcdef"[digit];
    return text;
}
