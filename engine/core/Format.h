#pragma once

#include "engine/core/DateTime.h"
#include "engine/core/Decimal.h"

#include <initializer_list>
#include <string>
#include <string_view>
#include <variant>

// A value to be written into a text. The kind decides which patterns it understands.
class FormatValue {
public:
    template <class T>
        requires std::is_integral_v<T>
    FormatValue(T value);
    FormatValue(float value) : _value(value) {}
    FormatValue(double value) : _value(value) {}
    FormatValue(std::string_view value) : _value(value) {}
    FormatValue(const std::string& value) : _value(std::string_view(value)) {}
    FormatValue(const char* value) : _value(std::string_view(value)) {}
    FormatValue(const DateTime& value) : _value(value) {}
    FormatValue(const TimeSpan& value) : _value(value) {}
    FormatValue(const Decimal& value) : _value(value) {}

    // With a pattern such as "n0", "D2", "0.00", "yyyy-MM-dd HH:mm" or R"(hh\:mm)"; an error when it doesn't fit the
    // kind. Halves are rounded away from zero. Texts ignore the pattern.
    std::string ToString(std::string_view pattern = {}) const;

private:
    std::variant<int64_t, uint64_t, bool, float, double, std::string_view, DateTime, TimeSpan, Decimal> _value;
    uint8_t _size = 0; // of a whole number: "X" shows its bits
};

class FormatError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

// Format("{0:n0} / {1:D2}", 1500, 7) gives "1,500 / 07", in the invariant culture. Patterns come from downloaded
// tables: a bad one raises a FormatError. "{{" and "}}" are braces; "{0,8}" and "{0,-8}" pad.
std::string FormatList(std::string_view pattern, std::initializer_list<FormatValue> values);
template <class... T> std::string Format(std::string_view pattern, const T&... values) {
    return FormatList(pattern, {FormatValue(values)...});
}

template <class T>
    requires std::is_integral_v<T>
FormatValue::FormatValue(T value) : _size(sizeof value) {
    if constexpr (std::same_as<T, bool>)
        _value = value;
    else if constexpr (std::is_signed_v<T>)
        _value = static_cast<int64_t>(value);
    else
        _value = static_cast<uint64_t>(value);
}
