/*
 * Turns plain decimal digits into text by a pattern. FormatNumber lets Standard tell a letter such
 * as N2 from a picture and rewrites the letters it knows as pictures, so every number is written
 * by FormatPicture. There Sections splits the pattern by sign, Layout counts the places in a first
 * pass, Number is shifted and rounded to fit, and Draw walks the same picture again to write the
 * digits. Layout and Draw must therefore agree on what each character of a picture means.
 */
#include "engine/core/Format.h"
#include "engine/core/Patterns.h"

namespace Patterns {

namespace {

// 0.digits times 10^point, without zeros at either end. No digits are 0.
struct Number {
    std::string digits;
    int point = 0;
    bool isNegative = false;

    Number() = default;
    // "-12.50" becomes the digits 125 with point 2, and "0.05" the digit 5 with point -1: a zero
    // before the first other digit only moves the point.
    explicit Number(const std::string& plain) : isNegative(plain.starts_with('-')) {
        bool hasPoint = false;
        for (size_t i = isNegative; i < plain.size(); ++i) {
            if (plain[i] == 'e') {
                point += std::atoi(&plain[i + 1]);
                break;
            }
            if (plain[i] == '.') {
                hasPoint = true;
                continue;
            }
            point += !hasPoint;
            if (plain[i] == '0' && digits.empty())
                --point;
            else
                digits += plain[i];
        }
        Round(static_cast<int>(digits.size()));
    }

    bool IsZero() const { return digits.empty(); }
    int Count() const { return static_cast<int>(digits.size()); }
    // The digit at that place, 1 for the units, 0 for the tenths.
    char At(int place) const {
        int i = point - place;
        return i >= 0 && i < Count() ? digits[i] : '0';
    }
    // Keeps that many digits; halves go away from zero.
    void Round(int count) {
        // A negative count keeps nothing and never rounds up, as the number is then less than a
        // tenth of the last place kept.
        bool isUp = count >= 0 && count < Count() && digits[count] >= '5';
        digits.resize(std::clamp(count, 0, Count()));
        while (isUp && digits.ends_with('9')) digits.pop_back();
        // The carry ran through all the digits that were kept, so it needs a place in front: 996
        // rounded to two digits becomes 1, with the point one further.
        if (isUp && digits.empty()) {
            digits = "0";
            ++point;
        }
        if (isUp) ++digits.back();
        while (digits.ends_with('0')) digits.pop_back();
        // Zero also loses its sign and its point, so -0 is written like 0.
        if (digits.empty()) *this = Number();
    }
};

// "E+00" and the like at the front of a pattern; its length, or 0.
size_t ExponentLength(std::string_view pattern) {
    if (pattern[0] != 'E' && pattern[0] != 'e') return 0;
    size_t zeros = pattern.size() > 1 && (pattern[1] == '+' || pattern[1] == '-') ? 2 : 1;
    size_t end = std::min(pattern.find_first_not_of('0', zeros), pattern.size());
    return end > zeros ? end : 0;
}

// The zeros give the least number of digits, and a plus needs one in the pattern: 7 becomes E+07
// for E+00, but E07 for E00.
std::string FormatExponent(int exponent, std::string_view pattern) {
    std::string digits = std::to_string(std::abs(exponent));
    size_t zeros = std::count(pattern.begin(), pattern.end(), '0');
    if (digits.size() < zeros) digits.insert(0, zeros - digits.size(), '0');
    return pattern[0] + std::string(exponent < 0 ? "-" : pattern[1] == '+' ? "+" : "") + digits;
}

// What a picture says of the number as a whole.
struct Layout {
    int whole = 0, fraction = 0;       // places for digits before and behind the point
    int minWhole = 0, minFraction = 0; // as many are written at least
    int shift = 0;                     // percent, or commas at the end: by thousands
    bool isGrouped = false, hasExponent = false;

    explicit Layout(std::string_view picture) {
        std::string literal;
        bool hasPoint = false;
        int commas = 0;
        while (!picture.empty()) {
            if (TakeLiteral(picture, literal)) continue;
            char c = picture[0];
            size_t length = 1;
            if ((c == '0' || c == '#') && hasPoint) {
                ++fraction;
                if (c == '0') minFraction = fraction;
            } else if (c == '0' || c == '#') {
                ++whole;
                // Behind the first 0 every whole place is required, so 0## asks for three digits.
                if (c == '0' || minWhole) ++minWhole;
                // A comma between two places means grouping. Commas with no whole place behind
                // them scale instead: 0,, ends with a shift of -6.
                isGrouped |= commas > 0;
                commas = 0;
            } else if (c == ',') {
                commas += whole > 0 && !hasPoint;
            } else if (c == '.') {
                hasPoint = true;
            } else if (c == '%') {
                shift += 2;
            } else if (size_t exponent = ExponentLength(picture)) {
                hasExponent = true;
                length = exponent;
            }
            picture.remove_prefix(length);
        }
        shift -= 3 * commas;
    }
};

std::string Draw(const Number& number, int exponent, const Layout& layout, std::string_view picture) {
    std::string text;
    const int highest = std::max(number.point, layout.minWhole); // the first place that is written
    // Places count down through the point. The digits 125 with point 2 and no required fraction
    // give 1 - 1 = 0, the tenths.
    const int lowest = 1 - std::max(number.Count() - number.point, layout.minFraction);
    int place = std::max(highest, layout.whole), placesLeft = layout.whole;
    auto writeWhole = [&](int last) { // the digits that have no place of their own stand at the first one
        for (; place >= last; --place) {
            if (place > highest) continue;
            text += number.At(place);
            if (layout.isGrouped && place > 1 && place % 3 == 1) text += ',';
        }
    };
    bool hasPoint = false;
    while (!picture.empty()) {
        if (TakeLiteral(picture, text)) continue;
        char c = picture[0];
        size_t length = 1;
        if ((c == '0' || c == '#') && !hasPoint) {
            // For 1234567 in #,##0 the first # stands for place 4 but writes places 7 to 4, which
            // gives "1,234,"; the other three write one digit each.
            writeWhole(placesLeft--);
        } else if (c == '0' || c == '#') {
            if (place >= lowest) text += number.At(place);
            --place;
        } else if (c == '.') {
            // Writes the whole digits even when the picture has no place for them: .00 shows 12.5
            // as 12.50.
            if (!hasPoint) writeWhole(1);
            if (!hasPoint && lowest < 1) text += '.';
            hasPoint = true;
        } else if (size_t exponentLength = ExponentLength(picture)) {
            length = exponentLength;
            text += FormatExponent(exponent, picture.substr(0, length));
        } else if (c != ',') {
            text += c;
        }
        picture.remove_prefix(length);
    }
    return text;
}

// "positive;negative;zero"; the first also serves for those that are missing.
std::array<std::string_view, 3> Sections(std::string_view pattern) {
    std::array<std::string_view, 3> sections;
    std::string literal;
    for (std::string_view& section : sections) {
        std::string_view rest = pattern;
        // Literals are passed over whole, so a quoted semicolon doesn't end a section.
        while (!rest.empty() && rest[0] != ';')
            if (!TakeLiteral(rest, literal)) rest.remove_prefix(1);
        section = pattern.substr(0, pattern.size() - rest.size());
        pattern = rest.substr(rest.empty() ? 0 : 1);
    }
    return sections;
}

std::string FormatPicture(const Number& number, std::string_view pattern) {
    auto sections = Sections(pattern);
    int section = number.IsZero() ? 2 : number.isNegative ? 1 : 0;
    if (sections[section].empty()) section = 0;

    Layout layout(sections[section]);
    Number shown = number;
    int exponent = 0;
    shown.point += layout.shift;
    // Must come before the exponent is taken, so that a carry counts: 9.96 in 0.0E+00 becomes
    // 1.0E+01.
    shown.Round((layout.hasExponent ? layout.whole : shown.point) + layout.fraction);
    // What rounds to nothing is written as a true zero: -0.004 in 0.00 gives 0.00 without a minus,
    // or the third section if there is one. The inner call gets a zero, so it can't recurse again.
    if (shown.IsZero() && !number.IsZero()) return FormatPicture(Number(), pattern);
    if (layout.hasExponent && !shown.IsZero()) {
        exponent = shown.point - layout.whole;
        shown.point = layout.whole;
    }
    // A negative section has to bring its own sign: -5 in 0;(0) gives (5).
    return (shown.isNegative && section == 0 ? "-" : "") + Draw(shown, exponent, layout, sections[section]);
}

// As many digits as the number has, and an exponent only for very large and very small ones.
std::string FormatGeneral(Number number, int precision, char exponentLetter) {
    number.Round(precision);
    // 0.0001 has point -3 and stays plain; 0.00001 has point -4 and becomes 1E-05.
    if (number.point > precision || number.point < -3)
        return FormatPicture(number, "0." + std::string(precision, '#') + exponentLetter + "+00");
    return FormatPicture(number, "0." + std::string(std::max(number.Count() - number.point, 0), '#'));
}

} // namespace

Standard::Standard(std::string_view pattern) {
    auto isDigit = [](char c) { return c >= '0' && c <= '9'; };
    if (pattern.empty() || pattern.size() > 3 || !std::all_of(pattern.begin() + 1, pattern.end(), isDigit)) return;
    char upper = pattern[0] & ~0x20;
    if (upper < 'A' || upper > 'Z') return;
    letter = upper;
    if (pattern.size() > 1) precision = std::stoi(std::string(pattern.substr(1)));
}

std::string FormatNumber(const std::string& digits, std::string_view pattern, int precision) {
    Number number(digits);
    if (pattern.empty()) return FormatGeneral(number, precision, 'E');
    Standard standard(pattern);
    if (!standard.letter) return FormatPicture(number, pattern);

    auto decimals = [&](int usual) {
        int count = standard.precision < 0 ? usual : standard.precision;
        // Without decimals the point goes too: N0 becomes #,##0.
        return count ? "." + std::string(count, '0') : "";
    };
    switch (standard.letter) {
    case 'N': return FormatPicture(number, "#,##0" + decimals(2));
    case 'F': return FormatPicture(number, "0" + decimals(2));
    case 'P': return FormatPicture(number, "#,##0" + decimals(2) + " %");
    case 'E': return FormatPicture(number, "0" + decimals(6) + pattern[0] + "+000");
    case 'G':
        // G and G0 both keep the caller's precision.
        if (standard.precision > 0) precision = standard.precision;
        return FormatGeneral(number, precision, pattern[0] == 'G' ? 'E' : 'e');
    default: throw FormatError("\"" + std::string(pattern) + "\" is no pattern for this kind of number");
    }
}

} // namespace Patterns
