/*
 * Calculates with decimal numbers exactly and rounds once at the end. An operation brings its
 * operands to 384-bit whole numbers, combines them and hands numerator, divisor and scale to Fit,
 * which keeps as many decimals as 96 bits of digits allow. What doesn't fit even without decimals
 * becomes an exception in the arithmetic and an empty result in Parse.
 */
#include "engine/core/Decimal.h"

#include "engine/core/Describe.h"

#include <charconv>

// Works with whole numbers that have room for every intermediate result, so that only the end is rounded.
struct Decimal::Exact {
    using Wide = _BitInt(384);
    static constexpr int MaxScale = 28;
    // 2^96 - 1 has 29 digits, so a number with 28 decimals has room for just one digit before the
    // point.
    static constexpr Wide MaxDigits = (Wide(1) << 96) - 1;

    static Wide PowerOf10(int exponent) {
        Wide power = 1;
        while (exponent-- > 0) power *= 10;
        return power;
    }

    // The number times 10^scale.
    static Wide Scaled(const Decimal& number, int scale) {
        // The scale must not be below the number's own, since a negative exponent gives a power of
        // 1 and the value would be wrong. 1.5 is 15 with scale 1; at scale 3 it becomes 1500.
        Wide digits = static_cast<Wide>(number._digits) * PowerOf10(scale - number._scale);
        return number._isNegative ? -digits : digits;
    }

    // numerator / divisor / 10^scale, with as many digits behind the point as there is room for, up to `scale`. None
    // when there is none even for the whole part.
    static std::optional<Decimal> Fit(Wide numerator, Wide divisor, int scale) {
        Wide magnitude = numerator < 0 ? -numerator : numerator;
        // Each turn gives up one decimal by making the divisor ten times larger. It divides the
        // full magnitude anew instead of shortening the last result, so nothing is rounded twice.
        // The divisor has to be positive, as only the numerator's sign is taken off.
        for (; scale >= 0; --scale, divisor *= 10) {
            if (scale > MaxScale) continue;
            Wide digits = magnitude / divisor, twiceRest = magnitude % divisor * 2;
            // A tie goes to the even digit: 25 / 10 leaves 2 with a doubled rest of 10, equal to
            // the divisor, and stays 2, while 35 / 10 goes from 3 to 4. The test for room comes
            // after this, because rounding up can exceed the limit.
            if (twiceRest > divisor || (twiceRest == divisor && digits % 2 != 0)) ++digits;
            if (digits > MaxDigits) continue;
            Decimal result;
            result._digits = static_cast<Digits>(digits);
            result._scale = static_cast<uint8_t>(scale);
            // A small negative number that rounds to 0 loses its sign, so there is no negative
            // zero.
            result._isNegative = numerator < 0 && digits != 0;
            return result;
        }
        return std::nullopt;
    }

    static Decimal FitOrThrow(Wide numerator, Wide divisor, int scale) {
        if (std::optional<Decimal> result = Fit(numerator, divisor, scale)) return *result;
        throw std::overflow_error("the result is too large for a decimal number");
    }
};

// Negates in unsigned arithmetic, since the opposite of INT64_MIN has no room in int64_t.
Decimal::Decimal(int64_t value)
    : _digits(value < 0 ? 0 - static_cast<uint64_t>(value) : static_cast<uint64_t>(value)), _isNegative(value < 0) {}

std::optional<Decimal> Decimal::Parse(std::string_view text) {
    while (text.starts_with(' ')) text.remove_prefix(1);
    while (text.ends_with(' ')) text.remove_suffix(1);
    bool isNegative = text.starts_with('-');
    if (isNegative || text.starts_with('+')) text.remove_prefix(1);

    constexpr int MaxRead = 60; // digits beyond don't change the result
    const Exact::Wide full = Exact::PowerOf10(MaxRead);
    Exact::Wide digits = 0;
    int scale = 0;
    bool hasDigits = false, hasPoint = false;
    for (char c : text) {
        if (c == '.' && !hasPoint) {
            hasPoint = true;
        } else if (c >= '0' && c <= '9') {
            hasDigits = true;
            // Another digit before the point would take the number far beyond 96 bits. The test
            // looks at the value, so leading zeros don't count towards it.
            if (digits >= full && !hasPoint) return std::nullopt;
            // Skipped decimals must not raise the scale either, or the digits already read would
            // shift.
            if (digits >= full || scale == MaxRead) continue;
            digits = digits * 10 + (c - '0');
            scale += hasPoint;
        } else if (c != ',' || hasPoint || !hasDigits) {
            // Commas are passed over only after a first digit and before the point. Their distance
            // isn't checked, so "12,34" reads as 1234.
            return std::nullopt;
        }
    }
    if (!hasDigits) return std::nullopt;
    return Exact::Fit(isNegative ? -digits : digits, 1, scale);
}

Decimal Decimal::Round(int digits) const {
    digits = std::max(digits, 0);
    // Doesn't add zeros: 1.5 rounded to three digits stays 1.5.
    if (digits >= _scale) return *this;
    return Exact::FitOrThrow(Exact::Scaled(*this, _scale), Exact::PowerOf10(_scale - digits), digits);
}

Decimal Decimal::Floor() const {
    Exact::Wide number = Exact::Scaled(*this, _scale), unit = Exact::PowerOf10(_scale);
    // Division cuts towards zero, so a negative number with a rest needs one less: -15 / 10 is -1
    // with rest -5, which makes the floor of -1.5 a -2.
    return Exact::FitOrThrow(number / unit - (number % unit < 0 ? 1 : 0), 1, 0);
}

int64_t Decimal::ToInteger() const {
    Exact::Wide whole = Exact::Scaled(*this, _scale) / Exact::PowerOf10(_scale);
    if (whole < INT64_MIN || whole > INT64_MAX) throw std::overflow_error(ToString() + " has no room in 64 bits");
    return static_cast<int64_t>(whole);
}

double Decimal::ToDouble() const {
    std::string text = ToString();
    double value = 0;
    std::from_chars(text.data(), text.data() + text.size(), value);
    return value;
}

std::string Decimal::ToString() const {
    std::string text;
    // Writes the digits backwards and goes on with zeros until one stands before the point: 5 with
    // scale 2 gives "500", then "50.0" with the point, and reversed "0.05".
    for (Digits rest = _digits; rest != 0 || text.size() <= _scale; rest /= 10) text += char('0' + rest % 10);
    if (_scale) text.insert(_scale, ".");
    if (_isNegative) text += '-';
    std::reverse(text.begin(), text.end());
    return text;
}

Decimal Decimal::operator-() const {
    Decimal result = *this;
    result._isNegative = !_isNegative && _digits != 0;
    return result;
}

Decimal operator+(const Decimal& a, const Decimal& b) {
    int scale = std::max(a._scale, b._scale);
    return Decimal::Exact::FitOrThrow(Decimal::Exact::Scaled(a, scale) + Decimal::Exact::Scaled(b, scale), 1, scale);
}

Decimal operator-(const Decimal& a, const Decimal& b) { return a + -b; }

Decimal operator*(const Decimal& a, const Decimal& b) {
    // The scales add up, to 56 at most; Fit passes over those above 28 and still rounds only once.
    // 1.5 * 0.25 is 15 * 25 = 375 with scale 3, or 0.375.
    return Decimal::Exact::FitOrThrow(Decimal::Exact::Scaled(a, a._scale) * Decimal::Exact::Scaled(b, b._scale), 1,
                                      a._scale + b._scale);
}

Decimal operator/(const Decimal& a, const Decimal& b) {
    using Exact = Decimal::Exact;
    if (b._digits == 0) throw std::domain_error("a decimal number was divided by 0");
    int scale = std::max(a._scale, b._scale);
    Exact::Wide divisor = Exact::Scaled(b, scale);
    // The extra 28 digits become the decimals of the quotient. Even with the largest operands the
    // product stays below 300 bits.
    Exact::Wide numerator = Exact::Scaled(a, scale) * Exact::PowerOf10(Exact::MaxScale);
    // Fit needs a positive divisor, so both signs are turned, which leaves the quotient the same.
    Decimal result = divisor < 0 ? Exact::FitOrThrow(-numerator, -divisor, Exact::MaxScale)
                                 : Exact::FitOrThrow(numerator, divisor, Exact::MaxScale);
    // 1 / 4 is 0.25, but 10.00 / 4 stays 2.50.
    const int usual = std::max(a._scale - b._scale, 0);
    for (; result._scale > usual && result._digits % 10 == 0; --result._scale) result._digits /= 10;
    return result;
}

std::strong_ordering operator<=>(const Decimal& a, const Decimal& b) {
    int scale = std::max(a._scale, b._scale);
    return Decimal::Exact::Scaled(a, scale) <=> Decimal::Exact::Scaled(b, scale);
}

template <> const TypeInfo& TypeOf<Decimal>() {
    static const TypeInfo type = Describing::MakeValueType<Decimal>(
        "Decimal",
        [](std::string_view text, void* value) {
            std::optional<Decimal> number = Decimal::Parse(text);
            // On a failure the target keeps its old value.
            if (number) *static_cast<Decimal*>(value) = *number;
            return number.has_value();
        },
        [](const void* value) { return static_cast<const Decimal*>(value)->ToString(); });
    return type;
}
