#pragma once

#include "engine/core/DateTime.h"

#include <string>
#include <string_view>

// The patterns behind Format.h, one function for each kind of value. A bad pattern raises a FormatError.
namespace Patterns {

// The number comes as plain digits, "-12.50" or "1.25e-07"; without a pattern at most `precision` of them are shown.
std::string FormatNumber(const std::string& digits, std::string_view pattern, int precision);
std::string FormatDate(DateTime date, std::string_view pattern);
std::string FormatTimeSpan(TimeSpan span, std::string_view pattern);

// A letter with at most two digits, such as "N2"; everything else is a picture of the result, such as "#,##0.00".
struct Standard {
    char letter = 0; // in upper case; 0 for a picture
    int precision = -1;
    explicit Standard(std::string_view pattern);
};

// Moves quoted text or a character after a backslash from the front of the pattern to the end of the text. False when
// there is something else in front.
bool TakeLiteral(std::string_view& pattern, std::string& text);

} // namespace Patterns
