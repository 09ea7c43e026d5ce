#pragma once

#include <string>
#include <string_view>

// The cipher of everything that travels over sockets: AES in CBC mode. A key is a text of 32 letters and digits; its
// first 16 also begin the chain. Equal bodies thus look equal under one key, but the servers speak it so.
namespace EncryptProvider {

// An empty body stays empty. An error when the key or, in deciphering, the body is no good.
std::string EncryptAes256(const std::string& encryptKey, std::string_view body);
std::string DecryptAes256(const std::string& encryptKey, std::string_view body);

std::string CreateKey();

} // namespace EncryptProvider
