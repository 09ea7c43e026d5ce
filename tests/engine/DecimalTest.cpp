/*
 * Checks decimal numbers that keep their digits exactly, from reading and arithmetic to rounding,
 * comparing and overflow. Results are mostly compared as text, because the number of places is
 * part of the result there, while comparing the numbers themselves ignores it.
 */
#include "engine/core/Decimal.h"

#include <gtest/gtest.h>

namespace {

// This is 2^96 - 1, the largest whole number that fits into the 96 bits of digits.
const char* Largest = "79228162514264337593543950335";

// For texts known to be readable; value() throws on others.
Decimal D(const char* text) { return Decimal::Parse(text).value(); }

TEST(Decimal, ReadsTexts) {
    struct Case {
        const char* text;
        const char* expected;
    };
    // At most 28 places are kept, and a half goes to the even neighbour: 5e-29 becomes 0, 1.5e-28
    // becomes 2e-28. With 28 places the digits of 7.9228... would exceed the largest number, so
    // one place more is given up. Whole digits can't be given up, so one more than the largest is
    // refused.
    for (Case c : std::initializer_list<Case>{
             {"0", "0"},
             {"-0.00", "0.00"},
             {" -1,234.50 ", "-1234.50"},
             {"+.5", "0.5"},
             {Largest, Largest},
             {"0.00000000000000000000000000005", "0.0000000000000000000000000000"},
             {"0.00000000000000000000000000015", "0.0000000000000000000000000002"},
             {"7.9228162514264337593543950335999", "7.922816251426433759354395034"},
             {"79228162514264337593543950336", "none"},
             {"1e5", "none"},
             {"1.2.3", "none"},
             {"-", "none"},
             {".", "none"},
             {"", "none"},
         }) {
        auto number = Decimal::Parse(c.text);
        EXPECT_EQ(number ? number->ToString() : "none", c.expected) << c.text;
    }
    // Very long input must neither overflow nor be refused for its length alone: too many whole
    // digits fail, too many places round to 0.
    EXPECT_EQ(Decimal::Parse(std::string(5000, '9')), std::nullopt);
    EXPECT_EQ(Decimal::Parse("0." + std::string(5000, '0') + "1"), Decimal(0));
}

TEST(Decimal, CalculatesExactly) {
    EXPECT_EQ((D("0.1") + D("0.2")).ToString(), "0.3");
    EXPECT_EQ((D("1.50") - D("1.5")).ToString(), "0.00");
    EXPECT_EQ((Decimal(999) * 15 * D("0.01")).ToString(), "149.85");
    EXPECT_EQ((Decimal(999) * 15 * D("0.01")).ToInteger(), 149);
    // Division keeps the places of the dividend, here two, and adds more only when the result
    // needs them, as in -1 / 4.
    EXPECT_EQ((D("10.00") / 4).ToString(), "2.50");
    EXPECT_EQ((Decimal(-1) / 4).ToString(), "-0.25");
    EXPECT_EQ((Decimal(2) / -3).ToString(), "-0.6666666666666666666666666667");
    EXPECT_EQ((Decimal(1) / D("0.001")).ToString(), "1000");
    // The exact square also has a 1 in the 56th place, which is rounded away.
    EXPECT_EQ((D("1.0000000000000000000000000001") * D("1.0000000000000000000000000001")).ToString(),
              "1.0000000000000000000000000002");
    EXPECT_EQ((D(Largest) / D(Largest)).ToString(), "1");
    EXPECT_EQ((Decimal(5) / 100).ToDouble(), 0.05);
    // The magnitude of INT64_MIN is one more than INT64_MAX, so the sign can't be handled by a
    // plain 64-bit negation.
    EXPECT_EQ(Decimal(INT64_MIN).ToInteger(), INT64_MIN);
}

TEST(Decimal, Rounds) {
    EXPECT_EQ(D("2.5").Round(), 2);
    EXPECT_EQ(D("3.5").Round(), 4);
    EXPECT_EQ(D("-1.005").Round(2).ToString(), "-1.00");
    // Floor goes down to -2, while ToInteger cuts towards zero and gives -1.
    EXPECT_EQ(D("-1.2").Floor(), -2);
    EXPECT_EQ(D("-1.2").ToInteger(), -1);
    EXPECT_EQ(D("1.9").Floor(), 1);
}

TEST(Decimal, Compares) {
    EXPECT_EQ(D("1.0"), D("1.00"));
    EXPECT_LT(D("-0.01"), 0);
    // Bringing both to 28 places would take far more than 96 bits, so comparing needs more room
    // than a number has.
    EXPECT_GT(D(Largest), D("0.0000000000000000000000000001"));
}

TEST(Decimal, RaisesWhatHasNoRoom) {
    EXPECT_THROW(D(Largest) + 1, std::overflow_error);
    EXPECT_THROW(D(Largest) * D(Largest), std::overflow_error);
    // Dividing by 0.1 multiplies by ten, so a quotient can overflow too.
    EXPECT_THROW(D(Largest) / D("0.1"), std::overflow_error);
    EXPECT_THROW(D(Largest).ToInteger(), std::overflow_error);
    EXPECT_THROW(Decimal(1) / 0, std::domain_error);
}

} // namespace
