/*
 * Checks the text made from numbers, dates and time spans, whose patterns follow those of .NET.
 * Most tests are tables of value, pattern and expected text that go through Check, which formats a
 * single FormatValue. The last two tests also call Format, which fills numbered places in a text
 * and hands each value the pattern after its colon.
 */
#include "engine/core/Format.h"

#include <gtest/gtest.h>

namespace {

struct Case {
    FormatValue value;
    const char* pattern;
    const char* expected;
};

void Check(std::initializer_list<Case> cases) {
    for (const Case& c : cases) EXPECT_EQ(c.value.ToString(c.pattern), c.expected) << "pattern " << c.pattern;
}

// The type of a value matters: -1 in hexadecimal has 8 digits as an int and 16 as an int64_t. D
// counts digits without the sign, so -7 with D3 is "-007". A # writes no zero that isn't needed,
// so 0 with "#,#" is empty.
TEST(Format, WritesWholeNumbers) {
    Check({
        {0, "", "0"},
        {INT64_MIN, "", "-9223372036854775808"},
        {UINT64_MAX, "n0", "18,446,744,073,709,551,615"},
        {1500, "n0", "1,500"},
        {999, "n0", "999"},
        {-1234567, "N2", "-1,234,567.00"},
        {7, "D2", "07"},
        {-7, "D3", "-007"},
        {123, "00", "123"},
        {5, "0000", "0005"},
        {1000, "#,##0", "1,000"},
        {0, "#,##0", "0"},
        {1234567, "#,0", "1,234,567"},
        {0, "#,#", ""},
        {0, "n0", "0"},
        {255, "X", "FF"},
        {10, "x4", "000a"},
        {-1, "X", "FFFFFFFF"},
        {int64_t(-1), "X", "FFFFFFFFFFFFFFFF"},
        {1234, "G2", "1.2E+03"},
        {true, "", "True"},
    });
}

// A double is first cut to 15 significant digits and a float to 7, and the pattern rounds what is
// left: 16777216.0f becomes 1.677722E+07 and so "16,777,220". A value that rounds to zero loses
// its minus. Without a pattern, the exponent appears from 1E+15 upwards and below 0.0001.
TEST(Format, RoundsFractionsAwayFromZeroAtTheDigitsThatAFloatCarries) {
    Check({
        {128.0f, "F0", "128"},
        {0.5, "n0", "1"},
        {2.5, "F0", "3"},
        {-2.5, "F0", "-3"},
        {-0.4, "n0", "0"},
        {1.005, "F2", "1.01"}, // a little less in binary, but not in its 15 digits
        {0.1 + 0.2, "", "0.3"},
        {0.1f, "", "0.1"},
        {16777216.0f, "", "1.677722E+07"},
        {16777216.0f, "n0", "16,777,220"},
        {1.0 / 3, "", "0.333333333333333"},
        {0.0001, "", "0.0001"},
        {0.00001, "", "1E-05"},
        {1e15, "", "1E+15"},
        {999.999, "F2", "1000.00"},
        {33.333333f, "0.###", "33.333"},
        {12.5f, "0.###", "12.5"},
        {100.0f, "0.###", "100"},
        {1.5, "##.##", "1.5"},
        {1.0, "##.##", "1"},
        {0.25, "##.##", ".25"},
        {0.004, "#.##", ""},
        {16.66, "0.0", "16.7"},
        {59.94f, "0.", "60"},
        {3.14159, "0.00", "3.14"},
        {0.05, "0.00", "0.05"},
        {12.5, ".00", "12.50"},
        {0.256, "P0", "26 %"},
        {0.5, "P", "50.00 %"},
        {0.256, "0.0%", "25.6%"},
        {12345.678, "E2", "1.23E+004"},
        {12345.678, "0.0e+0", "1.2e+4"},
        {0.0, "E1", "0.0E+000"},
        {1e300, "0.#E0", "1E300"},
        {NAN, "n0", "NaN"},
        {-INFINITY, "0.00", "-Infinity"},
    });
}

// A comma after the last digit place divides by a thousand: 1234567 becomes 1234.567 and then
// "1,235". Sections are for positive, negative and zero, chosen after rounding, so -0.2 takes the
// third. If the second is empty, the first serves with a minus.
TEST(Format, DrawsPictures) {
    Check({
        {5551234, "000-0000", "555-1234"},
        {1234567, "#,##0,K", "1,235K"},
        {1234567, "0,,.0", "1.2"},
        {5, "+0;-0;none", "+5"},
        {-5, "+0;-0;none", "-5"},
        {0, "+0;-0;none", "none"},
        {-0.2, "+0;-0;none", "none"},
        {-5, "0;;none", "-5"},
        {-5, "0 pts", "-5 pts"},
        {5, "0'0 #;'", "50 #;"},
        {5, "\\#0", "#5"},
        {5, "0개", "5개"},
    });
}

// A decimal keeps its trailing zeros unless the pattern drops them. 1234.005 is held exactly, so
// it is a true half and rounds up to .01.
TEST(Format, WritesDecimalsExactly) {
    Check({
        {*Decimal::Parse("79228162514264337593543950335"), "", "79228162514264337593543950335"},
        {*Decimal::Parse("1.50"), "", "1.50"},
        {*Decimal::Parse("1.50"), "0.##", "1.5"},
        {*Decimal::Parse("1234.005"), "N2", "1,234.01"},
    });
}

TEST(Format, WritesDates) {
    // The added ticks are 0.12 seconds, which "ff" writes as 12. "FFFF" drops trailing zeros, and
    // for a whole second the point before it as well.
    DateTime date = DateTime(2024, 5, 1, 13, 4, 9) + TimeSpan{1'200'000};
    Check({
        {date, "", "05/01/2024 13:04:09"},
        {date, "yyyy-MM-dd_HH-mm-ss", "2024-05-01_13-04-09"},
        {date, "yyyy/MM/dd hh:mm tt", "2024/05/01 01:04 PM"},
        {date, "yyyy년 M월 d일", "2024년 5월 1일"},
        {date, "ddd d MMM yy, H:m:s.ff", "Wed 1 May 24, 13:4:9.12"},
        {date, "dddd, MMMM", "Wednesday, May"},
        {date, "s.FFFF", "9.12"},
        {DateTime(2024, 5, 1), "s.FFFF", "0"},
        {DateTime(2024, 5, 1), "%h", "12"},
        {date, "'day' d \\d", "day 1 d"},
        {date, "d", "05/01/2024"},
        {date, "t", "13:04"},
        {date, "s", "2024-05-01T13:04:09"},
        {date, "R", "Wed, 01 May 2024 13:04:09 GMT"},
    });
}

// The percent sign makes a lone letter a pattern of its own rather than the name of a standard
// one. Custom patterns write no sign and cut fractions, so 1.25 gives "1.2". The smallest span has
// no positive counterpart in 64 bits, yet its days must come out right.
TEST(Format, WritesTimeSpans) {
    TimeSpan span{(((2 * 24 + 3) * 60 + 4) * 60 + 5) * TimeSpan::TicksPerSecond};
    Check({
        {span, "", "2.03:04:05"},
        {TimeSpan::FromSeconds(62.5), "", "00:01:02.5000000"},
        {TimeSpan::FromSeconds(-62), "", "-00:01:02"},
        {span, "g", "2:3:04:05"},
        {span, "hh\\:mm\\:ss", "03:04:05"},
        {span, "%d", "2"},
        {span, "%h", "3"},
        {span, "d'd 'h'h'", "2d 3h"},
        {span, "d\\일\\ hh\\시", "2일 03시"},
        {TimeSpan{INT64_MIN}, "d\\ hh", "10675199 02"},
        {TimeSpan::FromSeconds(1.25), "s\\.f", "1.2"},
    });
}

TEST(Format, FillsTexts) {
    EXPECT_EQ(Format("{0:n0} / {1:D2}", 1500, 7), "1,500 / 07");
    EXPECT_EQ(Format("{1}{0}{1}", "a", std::string("b")), "bab");
    EXPECT_EQ(Format("{{{0}}} {{x}}", 1), "{1} {x}");
    EXPECT_EQ(Format("[{0,4}|{0,-4}|{0, 4:00}]", 7), "[   7|7   |  07]");
    // The letter takes three bytes in UTF-8 but counts as one, so two blanks are added.
    EXPECT_EQ(Format("{0,3}", "ก"), "  ก");
    EXPECT_EQ(Format("{0:n0}", "{1}"), "{1}") << "texts ignore patterns and aren't filled in themselves";
    EXPECT_EQ(Format("{0:hh\\:mm\\:ss}", TimeSpan::FromHours(1.5)), "01:30:00");
    EXPECT_EQ(Format("no values"), "no values");
}

TEST(Format, RefusesBadPatterns) {
    // Two values are passed, so {2} is out of range. D and X are for whole numbers and fail on the
    // second value, 1.5.
    for (const char* pattern : {"{", "}", "{0", "{0}}", "{}", "{a}", "{-1}", "{2}", "{99999999999}", "{0:n0{", "{0,}",
                                "{0,1000000}", "{0,-2147483648}", "{0 1}", "{0:Q}", "{1:D2}", "{1:X}", "{0:0'}"})
        EXPECT_THROW(Format(pattern, 1, 1.5), FormatError) << pattern;
    for (const char* pattern : {"hh:mm", "q", "d", "hhh\\:mm", "fffffffff", "hh 'h"})
        EXPECT_THROW(FormatValue(TimeSpan()).ToString(pattern), FormatError) << pattern;
    // A tick is a ten-millionth of a second, so seven digits are the most a fraction can have.
    for (const char* pattern : {"q", "yyyy zzz", "ffffffff", "d 'x", "yyyy%"})
        EXPECT_THROW(FormatValue(DateTime()).ToString(pattern), FormatError) << pattern;
}

} // namespace
