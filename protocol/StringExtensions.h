#pragma once

#include <cstdint>
#include <string_view>
#include <vector>

namespace StringExtensions {

// Some records hold a list of small numbers as a text, one digit of 0 to F for each: "0F3" are 0, 15 and 3. Whatever
// else stands there counts as 0.
std::vector<uint8_t> DeserializeData(std::string_view digits);

} // namespace StringExtensions
