#pragma once

#include "engine/core/TypeInfo.h"

#include <compare>
#include <concepts>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

// An exact decimal number, for prices: a 96-bit whole number divided by a power of ten up to 10^28. An error when a
// result has no room. Division and parsing round the last digit half to even.
class Decimal {
public:
    constexpr Decimal() = default;
    Decimal(int64_t value);
    Decimal(std::floating_point auto) = delete;                 // isn't exact: a cent is Decimal(1) / 100
    static std::optional<Decimal> Parse(std::string_view text); // "-1,234.50", blanks around it allowed

    Decimal Round(int digits = 0) const; // half to even
    Decimal Floor() const;
    int64_t ToInteger() const; // towards zero; an error when it has no room
    double ToDouble() const;
    std::string ToString() const; // with all its digits, trailing zeros included

    friend Decimal operator+(const Decimal& a, const Decimal& b);
    friend Decimal operator-(const Decimal& a, const Decimal& b);
    friend Decimal operator*(const Decimal& a, const Decimal& b);
    friend Decimal operator/(const Decimal& a, const Decimal& b);
    Decimal operator-() const;
    friend std::strong_ordering operator<=>(const Decimal& a, const Decimal& b); // 1.0 and 1.00 are equal
    friend bool operator==(const Decimal& a, const Decimal& b) { return (a <=> b) == 0; }

private:
    struct Exact;
    __extension__ typedef unsigned __int128 Digits;
    Digits _digits = 0;
    uint8_t _scale = 0;
    bool _isNegative = false;
};

template <> const TypeInfo& TypeOf<Decimal>();
