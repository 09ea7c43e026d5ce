#pragma once

#include <cstdint>
#include <string_view>
#include <vector>

// Some records hold a list of small numbers as a text, one digit of 0 to F for each: "0F3" are 0, 15 and 3. Whatever
// else stands there counts as 0, small letters too.
namespace StringExtensions {

uint8_t CharToByteMap(char digit);
inline int CharToIntMap(char digit) { return CharToByteMap(digit); }
char ByteToCharMap(uint8_t value); // an error above 15

std::vector<uint8_t> DeserializeData(std::string_view digits);
// Several such lists, "FF00,0101"; none in a blank text.
std::vector<std::vector<uint8_t>> DeserializeData(std::string_view text, char separatorChar);

} // namespace StringExtensions
