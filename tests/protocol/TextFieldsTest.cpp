/*
 * Pins the edge cases of reading separated fields and strings of digits. The readers share a
 * position that the caller owns and that each call may move on, so the order of calls decides
 * which field comes next.
 */
#include "protocol/SpanUtility.h"
#include "protocol/StringExtensions.h"

#include <gtest/gtest.h>

TEST(TextFields, MoveThePositionOnlyPastASeparatorOrTheEnd) {
    struct Case {
        int from;
        std::string_view field;
        int to;
    };
    // The last field leaves the position where it is: "b" is read at 2 and stays at 2. Reading at
    // the end, 3, gives an empty field and moves to 4, where it stays.
    for (Case c : {Case{0, "a", 2}, {1, "", 2}, {2, "b", 2}, {3, "", 4}, {4, "", 4}}) {
        int position = c.from;
        EXPECT_EQ(SpanUtility::ReadSplitData("a|b", '|', position), c.field) << c.from;
        EXPECT_EQ(position, c.to) << c.from;
    }
}

TEST(TextFields, AreReadAsNumbersAndTexts) {
    std::string_view text = "255|skipped|-9000000000|a|b";
    int position = 0;
    EXPECT_EQ(SpanUtility::ReadByte(text, '|', position), 255);
    SpanUtility::Skip(text, '|', position);
    EXPECT_EQ(SpanUtility::ReadLong(text, '|', position), -9000000000);
    EXPECT_EQ(SpanUtility::ReadStringAll(text, position), "a|b");
    for (const char* bad : {"256", "", "1x"}) EXPECT_THROW(SpanUtility::ReadByteAll(bad, 0), std::invalid_argument);
    position = 0;
    SpanUtility::Skip("abc", '|', position);
    // Unlike reading, skipping a last field does move, to the end of the text.
    EXPECT_EQ(position, 3);
    EXPECT_THROW(SpanUtility::ReadStringAll("a", 2), std::out_of_range);
}

TEST(TextFields, HoldListsOfDigits) {
    using Lists = std::vector<std::vector<uint8_t>>;
    // Only capital letters count as digits above 9; the small f gives 0, as does the byte FF
    // below.
    EXPECT_EQ(StringExtensions::DeserializeData("0F3f"), (std::vector<uint8_t>{0, 15, 3, 0}));
    // Empty fields give empty lists, also after the last comma, but a lone blank gives no list at
    // all.
    EXPECT_EQ(StringExtensions::DeserializeData("FF00,,1\xFF,", ','), (Lists{{15, 15, 0, 0}, {}, {1, 0}, {}}));
    EXPECT_EQ(StringExtensions::DeserializeData(" ", ','), Lists{});
    for (uint8_t value = 0; value < 16; ++value)
        EXPECT_EQ(StringExtensions::CharToIntMap(StringExtensions::ByteToCharMap(value)), value);
}
