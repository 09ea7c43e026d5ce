/*
 * Describes an enumeration, two records and a class, then uses these descriptions to find fields,
 * call a method, name values and copy them at run time. The description works with untyped
 * pointers, so whoever uses it has to supply objects and arguments of the right types.
 */
#include "engine/core/Describe.h"

#include <gtest/gtest.h>

namespace {

// Has a negative value and two names for 0, the cases in which looking up a name can go wrong.
enum class Size : int8_t { Unknown = -1, Small, Large = 5, Default = Small };
DESCRIBED_ENUM(Size)
DESCRIBE_ENUM(Size, Unknown, Small, Large, Default)

struct Box {
    RECORD(Box)
    int Width = 3;
};
struct Shelf : Box {
    RECORD(Shelf, Box)
    std::string Title = "none";
    std::vector<Box> Boxes;
};
// Options stand in parentheses with their field; a field without options is named alone.
DESCRIBE(Box, Width)
DESCRIBE(Shelf, (Title, Key("title_key"), MayBeEmpty), Boxes)

class Stall : public Object {
public:
    using Base = void;
    static const TypeInfo& StaticType();
    void Sell(const std::string& what, int count) { sold = what + std::to_string(count); }
    std::string sold;
};
DESCRIBE(Stall, Sell, sold)

TEST(Describe, ListsFieldsWithTheirOptions) {
    const TypeInfo& type = TypeOf<Shelf>();
    Shelf shelf;
    const Member* title = type.Find("Title");
    // The key is separate from the name in the code, and Find goes by the latter.
    EXPECT_EQ(title->key, "title_key");
    EXPECT_TRUE(title->mayBeEmpty);
    EXPECT_EQ(title->In(&shelf), &shelf.Title);
    EXPECT_FALSE(type.Find("Boxes")->mayBeEmpty);
    // Asking the derived type also finds the field of its base, at the right address within the
    // whole object.
    EXPECT_EQ(type.Find("Width")->In(&shelf), &shelf.Width) << "a field of the base";
    EXPECT_EQ(type.Find("Height"), nullptr);
    EXPECT_EQ(TypeInfo::FindByName("Shelf"), &type);
}

TEST(Describe, CallsMethodsByName) {
    Stall stall;
    const Member* sell = TypeOf<Stall>().Find("Sell");
    std::string what = "pears";
    int count = 7;
    // Pointers to the values in the order of the parameters. They carry no type, so each variable
    // must have exactly the type that Sell takes: a std::string, not a literal.
    const void* arguments[] = {&what, &count};
    sell->call(&stall, sell->method, arguments);
    EXPECT_EQ(stall.sold, "pears7");
}

TEST(Describe, NamesEnumerationsBothWays) {
    EXPECT_EQ(EnumName(Size::Large), "Large");
    EXPECT_EQ(EnumName(Size::Default), "Small") << "the first name of a value counts";
    // A value without a name is written as its number, not as the character that an int8_t would
    // print.
    EXPECT_EQ(EnumName(static_cast<Size>(77)), "77");
    EXPECT_EQ(ParseEnum<Size>("Unknown"), Size::Unknown);
    EXPECT_EQ(ParseEnum<Size>("Huge"), std::nullopt);
}

TEST(Describe, CopiesValues) {
    Shelf shelf;
    shelf.Boxes.resize(2);
    shelf.Width = 9;
    AnyValue copy = AnyValue::Of(shelf).Copy();
    // The copy has its own storage of the same type, so the cast is valid as long as copy lives.
    auto& copied = *static_cast<Shelf*>(copy.Data());
    EXPECT_EQ(copied.Boxes.size(), 2);
    EXPECT_EQ(copied.Width, 9);
}

} // namespace
