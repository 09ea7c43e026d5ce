/*
 * Tests the reading of table texts as numbers, bools, strings and enums. GetValue throws on a bad
 * number or enum, while Parse gives back the default it was handed.
 */
#include "client/base/ParseUtility.h"
#include "protocol/Enums.h"

#include <gtest/gtest.h>

using ParseUtility::GetValue;
using ParsingExtensions::Parse;

TEST(ParseUtility, ReadsValuesAsTablesWriteThem) {
    EXPECT_EQ(GetValue<int>(" +12 "), 12);
    EXPECT_EQ(GetValue<int64_t>("-9223372036854775808"), INT64_MIN);
    // The comma groups thousands: 1234.5 times 10.
    EXPECT_EQ(GetValue<float>("1,234.5e1"), 12345.0f);
    EXPECT_TRUE(GetValue<bool>("TRUE"));
    // Other words give false without an exception. Spaces aren't cut off for a bool, as they are
    // for an int.
    for (const char* other : {"yes", " true "}) EXPECT_FALSE(GetValue<bool>(other));
    EXPECT_EQ(GetValue<std::string>(" a "), " a ");
    EXPECT_EQ(GetValue<GenderType>("F"), GenderType::F);
    // An enum is read by its exact name or by its number.
    EXPECT_EQ(GetValue<GenderType>("1"), GenderType::M);
}

TEST(ParseUtility, FailsLoudlyOrFallsBack) {
    // 3000000000 is a proper number but too large for an int.
    for (const char* text : {"", "12a", "1 2", "3000000000", "1.5", "+-5"}) {
        EXPECT_THROW(GetValue<int>(text), std::invalid_argument) << text;
        EXPECT_EQ(Parse(text, 7), 7) << text;
    }
    for (const char* text : {"", "inf", "nan", "1.2.3"})
        EXPECT_THROW(GetValue<float>(text), std::invalid_argument) << text;
    EXPECT_THROW(GetValue<uint8_t>("256"), std::invalid_argument);
    EXPECT_THROW(GetValue<GenderType>("f"), std::invalid_argument);
    EXPECT_EQ(Parse(" 42 ", 7), 42);
    EXPECT_TRUE(Parse(" tRuE ", /*def=*/false));
    EXPECT_TRUE(Parse("yes", /*def=*/true));
}
