/*
 * Turns texts of hexadecimal digits into lists of small numbers and back, one digit for each
 * number. The position of a digit in Digits is its value, and both directions rely on that order.
 */
#include "protocol/StringExtensions.h"

#include "engine/core/Text.h"

namespace StringExtensions {

static constexpr std::string_view Digits = "0123456789ABCDEF";

uint8_t CharToByteMap(char digit) {
    size_t value = Digits.find(digit);
    return value == Digits.npos ? 0 : static_cast<uint8_t>(value);
}

// The checked access throws std::out_of_range from 16 on.
char ByteToCharMap(uint8_t value) { return Digits.at(value); }

std::vector<uint8_t> DeserializeData(std::string_view digits) {
    std::vector<uint8_t> values;
    for (char digit : digits) values.push_back(CharToByteMap(digit));
    return values;
}

std::vector<std::vector<uint8_t>> DeserializeData(std::string_view text, char separatorChar) {
    std::vector<std::vector<uint8_t>> lists;
    // Tested first, so that a blank text gives no list at all instead of one made from an empty
    // piece.
    if (Text::IsEmptyOrBlank(text)) return lists;
    // "FF00,0101" becomes {15, 15, 0, 0} and {0, 1, 0, 1}. The separator is passed as a view of
    // one char, which needs no closing zero.
    for (const std::string& piece : Text::Split(text, {&separatorChar, 1})) lists.push_back(DeserializeData(piece));
    return lists;
}

} // namespace StringExtensions
