#pragma once

#include <string>
#include <string_view>

// The AES cipher with PKCS#7 padding. A key has 16, 24 or 32 bytes. With a start value of 16 bytes every block depends
// on the one before it (CBC); without one equal blocks look equal (ECB). A key that doesn't fit raises an error.
namespace Aes {

std::string Encrypt(std::string_view bytes, std::string_view key, std::string_view start = {});
std::string Decrypt(std::string_view bytes, std::string_view key, std::string_view start = {});

std::string CreateKey(); // 32 letters and digits that nobody can guess

} // namespace Aes
