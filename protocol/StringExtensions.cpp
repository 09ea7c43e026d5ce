#include "protocol/StringExtensions.h"

std::vector<uint8_t> StringExtensions::DeserializeData(std::string_view digits) {
    constexpr std::string_view known = "0123456789ABCDEF";
    std::vector<uint8_t> values;
    for (char digit : digits) {
        size_t value = known.find(digit);
        values.push_back(value == known.npos ? 0 : static_cast<uint8_t>(value));
    }
    return values;
}
