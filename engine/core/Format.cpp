#include "engine/core/Format.h"

#include "engine/core/Patterns.h"
#include "engine/core/Text.h"

#include <charconv>

namespace {

constexpr int MaxWidth = 999; // a pattern from outside can't ask for more memory than it has reason to

std::string FormatFraction(double value, std::string_view pattern, int precision) {
    if (std::isnan(value)) return "NaN";
    if (std::isinf(value)) return value < 0 ? "-Infinity" : "Infinity";
    char digits[64];
    char* end = std::to_chars(digits, std::end(digits), value, std::chars_format::scientific, precision - 1).ptr;
    return Patterns::FormatNumber({digits, end}, pattern, precision);
}

std::string PadDigits(std::string digits, int length) {
    bool isNegative = digits.starts_with('-');
    int missing = length + isNegative - static_cast<int>(digits.size());
    return missing > 0 ? digits.insert(isNegative, missing, '0') : digits;
}

std::string FormatHexadecimal(uint64_t bits, int size, char letter) {
    if (size < 8) bits &= (1ull << size * 8) - 1;
    char digits[16];
    std::string text(digits, std::to_chars(digits, std::end(digits), bits, 16).ptr);
    return letter == 'X' ? Text::ToUpper(text) : text;
}

template <class T> std::string FormatWhole(T value, int size, std::string_view pattern) {
    std::string digits = std::to_string(value);
    Patterns::Standard standard(pattern);
    if (pattern.empty()) return digits;
    if (standard.letter == 'D') return PadDigits(digits, standard.precision);
    if (standard.letter == 'X')
        return PadDigits(FormatHexadecimal(static_cast<uint64_t>(value), size, pattern[0]), standard.precision);
    return Patterns::FormatNumber(digits, pattern, static_cast<int>(digits.size()));
}

[[noreturn]] void Fail(std::string_view pattern, const std::string& reason) {
    throw FormatError("the text \"" + std::string(pattern) + "\" can't be filled in: " + reason);
}

// "0", "0,-8", "0:n0" or "0,8:n0"
std::string FormatItem(std::string_view item, std::initializer_list<FormatValue> values, std::string_view whole) {
    size_t colon = std::min(item.find(':'), item.size());
    std::string_view head = item.substr(0, colon);
    auto takeNumber = [&](int& number) {
        while (head.starts_with(' ')) head.remove_prefix(1);
        auto [end, error] = std::from_chars(head.data(), head.data() + head.size(), number);
        head.remove_prefix(end - head.data());
        while (head.starts_with(' ')) head.remove_prefix(1);
        return error == std::errc();
    };
    int index = 0, width = 0;
    bool isGood = takeNumber(index) && index >= 0;
    if (isGood && head.starts_with(',')) {
        head.remove_prefix(1);
        isGood = takeNumber(width) && width >= -MaxWidth && width <= MaxWidth;
    }
    if (!isGood || !head.empty()) Fail(whole, "{" + std::string(item) + "} names no value");
    if (index >= static_cast<int>(values.size()))
        Fail(whole, "there are only " + std::to_string(values.size()) + " values for {" + std::to_string(index) + "}");

    std::string text = values.begin()[index].ToString(item.substr(std::min(colon + 1, item.size())));
    int missing = std::abs(width) - Text::Length(text);
    if (missing > 0) text.insert(width < 0 ? text.size() : 0, missing, ' ');
    return text;
}

} // namespace

bool Patterns::TakeLiteral(std::string_view& pattern, std::string& text) {
    char mark = pattern[0];
    if (mark != '\\' && mark != '\'' && mark != '"') return false;
    size_t end = 0;
    if (mark == '\\') {
        end = std::min<size_t>(2, pattern.size());
        while (end < pattern.size() && (pattern[end] & 0xC0) == 0x80) ++end; // the rest of the character
        text += pattern.substr(1, end - 1);
    } else {
        end = pattern.find(mark, 1);
        if (end == pattern.npos) throw FormatError("a quotation mark is missing in \"" + std::string(pattern) + "\"");
        text += pattern.substr(1, end++ - 1);
    }
    pattern.remove_prefix(end);
    return true;
}

std::string FormatValue::ToString(std::string_view pattern) const {
    return std::visit(
        [&]<class T>(const T& value) -> std::string {
            if constexpr (std::same_as<T, bool>)
                return value ? "True" : "False";
            else if constexpr (std::same_as<T, std::string_view>)
                return std::string(value);
            else if constexpr (std::same_as<T, float>)
                return FormatFraction(value, pattern, 7);
            else if constexpr (std::same_as<T, double>)
                return FormatFraction(value, pattern, 15);
            else if constexpr (std::same_as<T, DateTime>)
                return Patterns::FormatDate(value, pattern);
            else if constexpr (std::same_as<T, TimeSpan>)
                return Patterns::FormatTimeSpan(value, pattern);
            else if constexpr (std::same_as<T, Decimal>)
                return pattern.empty() ? value.ToString() : Patterns::FormatNumber(value.ToString(), pattern, 29);
            else
                return FormatWhole(value, _size, pattern);
        },
        _value);
}

std::string FormatList(std::string_view pattern, std::initializer_list<FormatValue> values) {
    std::string text;
    for (size_t i = 0; i < pattern.size(); ++i) {
        char c = pattern[i];
        if (c != '{' && c != '}') {
            text += c;
        } else if (pattern.substr(i + 1).starts_with(c)) {
            text += c;
            ++i;
        } else {
            size_t end = c == '{' ? pattern.find_first_of("{}", i + 1) : pattern.npos;
            if (end == pattern.npos || pattern[end] == '{') Fail(pattern, "a brace stands alone");
            text += FormatItem(pattern.substr(i + 1, end - i - 1), values, pattern);
            i = end;
        }
    }
    return text;
}
