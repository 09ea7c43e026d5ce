#pragma once

#include <optional>
#include <string>
#include <string_view>

// Bytes as text.
namespace Base64 {

std::string Encode(std::string_view bytes);
std::optional<std::string> Decode(std::string_view text); // none when it isn't Base64 as a whole

} // namespace Base64
