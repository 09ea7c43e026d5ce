#pragma once

#include "engine/core/Decimal.h"
#include "engine/core/Describe.h"

// Values from texts, as tables write them and players type them. Blanks around a number are allowed, in numbers with a
// fraction also commas between the digits.
namespace ParseUtility {

bool TryParse(const TypeInfo& type, std::string_view text, void* value); // numbers and true or false
[[noreturn]] void Fail(std::string_view text, const TypeInfo& type);

// An error when the text is no such value. Anything but "true" is false; an enumeration goes by name or number.
template <class T> T GetValue(std::string_view value) {
    if constexpr (std::same_as<T, std::string>) return std::string(value);
    T result{};
    if (std::same_as<T, bool> && value.size() != std::string_view("true").size()) return result; // blanks don't belong
    if (!TryParse(TypeOf<T>(), value, &result) && !std::same_as<T, bool>) Fail(value, TypeOf<T>());
    return result;
}

} // namespace ParseUtility

namespace ParsingExtensions {

// `def` when the text is no such value.
template <class T> T Parse(std::string_view text, T def) {
    T value{};
    return ParseUtility::TryParse(TypeOf<T>(), text, &value) ? value : def;
}

} // namespace ParsingExtensions
