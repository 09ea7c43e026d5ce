/*
 * Writes dates and lengths of time as text, following a pattern of letters. An empty pattern
 * becomes a default and a single letter stands for a whole standard pattern; Draw then walks the
 * pattern, copies literals and hands each run of one letter to a lambda that appends the field.
 * Patterns that can't be followed end in a FormatError from Fail.
 */
#include "engine/core/Format.h"
#include "engine/core/Patterns.h"

namespace Patterns {

namespace {

constexpr std::string_view DayNames[] = {"Sunday", "Monday", "Tuesday", "Wednesday", "Thursday", "Friday", "Saturday"};
constexpr std::string_view MonthNames[] = {"January", "February", "March",     "April",   "May",      "June",
                                           "July",    "August",   "September", "October", "November", "December"};

[[noreturn]] void Fail(std::string_view pattern, const char* kind) {
    throw FormatError("\"" + std::string(pattern) + "\" is no pattern for a " + kind);
}

// Only fills up with zeros and never cuts: 5 at length 2 is "05", but 2024 at length 2 stays
// "2024".
std::string Padded(int number, size_t length) {
    std::string digits = std::to_string(number);
    return digits.size() < length ? std::string(length - digits.size(), '0') + digits : digits;
}

// Three letters ask for the short name, "Mon"; the callers come here only from length 3 on, and a
// longer run gives the full name.
std::string_view Name(std::string_view name, size_t length) { return length == 3 ? name.substr(0, 3) : name; }

// 'f' gives that many digits of the fraction of a second; 'F' leaves out the zeros at the end.
std::string Fraction(int64_t ticks, char letter, size_t digits) {
    // The padding to seven digits keeps zeros after the point: 0.05 seconds are 500,000 ticks,
    // "0500000", and two digits of that are "05". Further digits are cut off, not rounded.
    // Negative spans have a negative rest, hence the absolute value.
    std::string text = Padded(static_cast<int>(std::abs(ticks % TimeSpan::TicksPerSecond)), 7).substr(0, digits);
    while (letter == 'F' && text.ends_with('0')) text.pop_back();
    return text;
}

// Calls `write` for every run of one letter, as "yyyy".
template <class F> std::string Draw(std::string_view pattern, F write) {
    std::string text;
    while (!pattern.empty()) {
        if (TakeLiteral(pattern, text)) continue;
        if (pattern[0] == '%' && pattern.size() > 1) pattern.remove_prefix(1); // marks a field that stands alone: "%d"
        // A run that reaches the end of the pattern has no next letter to find; the search then
        // gives npos, which the minimum turns into the length that is left.
        size_t length = std::min(pattern.find_first_not_of(pattern[0]), pattern.size());
        write(text, pattern[0], length);
        pattern.remove_prefix(length);
    }
    return text;
}

const char* StandardDate(char letter) {
    switch (letter) {
    case 'd': return "MM/dd/yyyy";
    case 'D': return "dddd, dd MMMM yyyy";
    case 'f': return "dddd, dd MMMM yyyy HH:mm";
    case 'F': return "dddd, dd MMMM yyyy HH:mm:ss";
    case 'g': return "MM/dd/yyyy HH:mm";
    case 'G': return "MM/dd/yyyy HH:mm:ss";
    case 'm':
    case 'M': return "MMMM dd";
    case 'o':
    case 'O': return "yyyy-MM-ddTHH:mm:ss.fffffff";
    case 'r':
    case 'R': return "ddd, dd MMM yyyy HH:mm:ss 'GMT'";
    case 's': return "yyyy-MM-ddTHH:mm:ss";
    case 't': return "HH:mm";
    case 'T': return "HH:mm:ss";
    case 'u': return "yyyy-MM-dd HH:mm:ss'Z'";
    case 'y':
    case 'Y': return "yyyy MMMM";
    default: return nullptr;
    }
}

// FormatTimeSpan drops the sign, so it is put in front here: minus 90 minutes with 'c' give
// "-01:30:00". The patterns built here are longer than one letter, which keeps FormatTimeSpan from
// calling back into this function.
std::string StandardTimeSpan(TimeSpan span, char letter) {
    bool hasDays = span.Days() != 0, hasFraction = span.ticks % TimeSpan::TicksPerSecond != 0;
    std::string sign = span.ticks < 0 ? "-" : "";
    auto format = [&](const char* days, const char* clock, const char* fraction) {
        return sign + FormatTimeSpan(span, std::string(days) + clock + fraction);
    };
    switch (letter) {
    case 'c':
    case 't':
    case 'T': return format(hasDays ? "d\\." : "", "hh\\:mm\\:ss", hasFraction ? "\\.fffffff" : "");
    case 'g': return format(hasDays ? "d\\:" : "", "h\\:mm\\:ss", hasFraction ? "\\.FFFFFFF" : "");
    case 'G': return format("d\\:", "hh\\:mm\\:ss", "\\.fffffff");
    default: Fail({&letter, 1}, "time span");
    }
}

} // namespace

std::string FormatDate(DateTime date, std::string_view pattern) {
    if (pattern.empty()) pattern = "G";
    // One letter alone is a standard pattern, not a field: "d" gives the whole date, while "%d"
    // has two characters, gets past this test and gives just the day.
    if (pattern.size() == 1) {
        const char* standard = StandardDate(pattern[0]);
        if (!standard) Fail(pattern, "date");
        pattern = standard;
    }
    return Draw(pattern, [&](std::string& text, char letter, size_t length) {
        // Longer runs of the clock's letters count as two, so "HHH" writes the same as "HH".
        size_t digits = std::min<size_t>(length, 2);
        switch (letter) {
        // One or two letters give the year within its century, 2005 as "5" or "05"; from three on
        // the whole year is written.
        case 'y': text += Padded(length < 3 ? date.Year() % 100 : date.Year(), length); break;
        case 'M': text += length < 3 ? Padded(date.Month(), length) : Name(MonthNames[date.Month() - 1], length); break;
        case 'd': text += length < 3 ? Padded(date.Day(), length) : Name(DayNames[int(date.WeekDay())], length); break;
        case 'H': text += Padded(date.Hour(), digits); break;
        // Maps 0 to 12 and 13 to 1: (0 + 11) % 12 + 1 is 12, (13 + 11) % 12 + 1 is 1.
        case 'h': text += Padded((date.Hour() + 11) % 12 + 1, digits); break;
        case 'm': text += Padded(date.Minute(), digits); break;
        case 's': text += Padded(date.Second(), digits); break;
        case 't': text += std::string_view(date.Hour() < 12 ? "AM" : "PM", digits); break;
        case 'f':
        case 'F': {
            std::string fraction = Fraction(date.ticks, letter, length);
            if (length > 7) Fail(pattern, "date");
            // With 'F' a whole second leaves no digits, and the point already written before them
            // has to go: "ss.FFF" gives "15", not "15.".
            if (fraction.empty() && text.ends_with('.')) text.pop_back();
            text += fraction;
            break;
        }
        case 'g':
        case 'K':
        case 'z':
        case '%': Fail(pattern, "date"); // an era or a zone, which a date doesn't have
        default: text.append(length, letter);
        }
    });
}

// Without a sign: texts say "in …" or "… ago". Other characters than fields need quotes or a backslash.
std::string FormatTimeSpan(TimeSpan span, std::string_view pattern) {
    if (pattern.empty()) pattern = "c";
    if (pattern.size() == 1) return StandardTimeSpan(span, pattern[0]);
    return Draw(pattern, [&](std::string& text, char letter, size_t length) {
        auto write = [&](int number, size_t longest) {
            // The limit is on the letters in the pattern, not on the number: 12 hours with "h" are
            // still written as "12".
            if (length > longest) Fail(pattern, "time span");
            text += Padded(std::abs(number), length);
        };
        switch (letter) {
        case 'd': return write(span.Days(), 8);
        case 'h': return write(span.Hours(), 2);
        case 'm': return write(span.Minutes(), 2);
        case 's': return write(span.Seconds(), 2);
        case 'f':
        case 'F':
            if (length > 7) Fail(pattern, "time span");
            text += Fraction(span.ticks, letter, length);
            return;
        default: Fail(pattern, "time span");
        }
    });
}

} // namespace Patterns
