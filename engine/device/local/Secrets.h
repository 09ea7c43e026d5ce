#pragma once

#include <string>

// Keys, hashes and signatures, all as hexadecimal digits.
namespace Secrets {

// 128 bits that nobody can guess.
std::string RandomKey();
// Slow on purpose.
std::string HashPassword(const std::string& password, const std::string& salt);
std::string Sign(const std::string& text, const std::string& key);

} // namespace Secrets
