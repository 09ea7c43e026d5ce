/*
 * Checks the text helpers, which take and return UTF-8 but count positions and lengths in UTF-16
 * units, and then the random draws. The expected indices follow from that count: an emoji takes
 * two units and a byte that isn't valid UTF-8 takes one. The text tests are independent of each
 * other, while the Random tests draw from a shared generator that one of them seeds.
 */
#include "engine/core/Text.h"
#include "engine/core/Random.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;

const std::string Smile = "😀"; // two UTF-16 units

TEST(Text, CountsUtf16Units) {
    EXPECT_EQ(Text::Length("aกé" + Smile), 5);
    EXPECT_EQ(Text::Length("a\xff\xe0\xb8"), 4) << "an invalid byte is a unit";
    // Length must agree with the real conversion also for a cut sequence and for a surrogate
    // encoded in UTF-8, or indices from one would be wrong in the other.
    for (const std::string& text : {"a" + Smile, std::string("\xe0\xb8z\xff"), std::string("\xed\xa0\x80")})
        EXPECT_EQ(Text::ToUtf16(text).size(), static_cast<size_t>(Text::Length(text)));
    // The Thai letter is unit 0 and the emoji units 1 and 2, so the first b is at 3. A search from
    // 4 finds the second, and a start behind the end finds nothing.
    EXPECT_EQ(Text::IndexOf("ก" + Smile + "bb", "b"), 3);
    EXPECT_EQ(Text::IndexOf("ก" + Smile + "bb", "b", 4), 4);
    EXPECT_EQ(Text::IndexOf("ab", "c"), -1);
    EXPECT_EQ(Text::IndexOf("ab", "a", 9), -1);
}

TEST(Text, NeverCutsACharacter) {
    struct Case {
        int start, length;
        std::string expected;
    };
    // The units are a at 0, the emoji at 1 and 2, b at 3 and the Thai letter at 4. A range that
    // ends or begins inside the emoji drops it whole: {0, 2} gives "a" and {2, 2} gives "b". A
    // length of -1 means up to the end. A negative start uses up length before the text, so {-1,
    // 2} leaves one unit. INT32_MAX with start 9 must not overflow when the two are added.
    for (const Case& c : std::initializer_list<Case>{{0, 1, "a"},
                                                     {0, 2, "a"},
                                                     {0, 3, "a" + Smile},
                                                     {1, 2, Smile},
                                                     {2, 2, "b"},
                                                     {3, -1, "bก"},
                                                     {0, INT32_MAX, "a" + Smile + "bก"},
                                                     {9, INT32_MAX, ""},
                                                     {-1, 2, "a"}})
        EXPECT_EQ(Text::Substring("a" + Smile + "bก", c.start, c.length), c.expected) << c.start << ", " << c.length;
}

TEST(Text, ConvertsBothWays) {
    EXPECT_EQ(Text::FromUtf16(Text::ToUtf16("aก" + Smile)), "aก" + Smile);
    // Half of a pair can't be written in UTF-8, so it becomes the replacement character; the same
    // holds for a surrogate given as a code point.
    EXPECT_EQ(Text::FromUtf16(std::u16string{u'a', 0xD83D}), "a\uFFFD");
    EXPECT_EQ(Text::ToCodePoints("a" + Smile), U"a😀");
    EXPECT_EQ(Text::FromCodePoint(0xD800), "\uFFFD");
}

TEST(Text, SplitsJoinsAndReplaces) {
    // There is one part more than there are separators, empty ones included, so even an empty text
    // gives one part.
    EXPECT_THAT(Text::Split("a,,b,", ","), ElementsAre("a", "", "b", ""));
    EXPECT_THAT(Text::Split("", ","), ElementsAre(""));
    EXPECT_THAT(Text::Split("a|SEL|b", "|SEL|"), ElementsAre("a", "b"));
    EXPECT_EQ(Text::Join({"a", "", "b"}, "--"), "a----b");
    EXPECT_EQ(Text::Replace("a\\nb\\n", "\\n", "\n"), "a\nb\n");
    // The search goes on behind what was put in. The first two letters become one, the third is
    // left over, and the result isn't shortened again.
    EXPECT_EQ(Text::Replace("aaa", "aa", "a"), "aa");
    EXPECT_EQ(Text::Trim("\u3000\t a b\u00A0\n"), "a b");
    EXPECT_TRUE(Text::IsEmptyOrBlank(" \u3000"));
    EXPECT_FALSE(Text::IsEmptyOrBlank(" \u200B")) << "has no width, but is no white space";
}

TEST(Text, FindsTheCharactersThatReadersSee) {
    // The three Thai signs form one character. The family is three emoji of two units and two
    // joiners, 8 units in all, so it reaches from 4 to 12; the e and its accent end at 14.
    EXPECT_THAT(Text::Boundaries(u"กี่a👨‍👩‍👧e\u0301"), ElementsAre(0, 3, 4, 12, 14));
    EXPECT_THAT(Text::Boundaries(u""), ElementsAre(0));
}

TEST(Text, ComparesWithoutCase) {
    // The sharp s stays as it is instead of becoming two letters.
    EXPECT_EQ(Text::ToUpper("straße éก"), "STRAßE Éก");
    EXPECT_EQ(Text::ToLower("ÉI"), "éi");
    EXPECT_TRUE(Text::EqualsIgnoreCase("ÉTÉ", "été"));
    // The result is an index in units: two for the emoji and one for the x.
    EXPECT_EQ(Text::IndexOfIgnoreCase(Smile + "xÉTÉ", "été"), 3);
    EXPECT_EQ(Text::IndexOfIgnoreCase("Bad bad", "BAD", 1), 4);
}

TEST(Text, OrdersByLanguage) {
    EXPECT_LT(Text::Compare("แก", "ขา", "th"), 0) << "a vowel written in front counts behind its consonant";
    EXPECT_LT(Text::Compare("a", "B", "en"), 0);
    // The same two letters change their order with the language: Swedish puts ö behind z, German
    // beside o. An unknown language must still give an answer.
    EXPECT_LT(Text::Compare("z", "ö", "sv"), 0);
    EXPECT_GT(Text::Compare("z", "ö", "de"), 0);
    EXPECT_EQ(Text::Compare("same", "same", "no-such-language"), 0);
}

TEST(Text, KnowsClassesOfCharacters) {
    using enum Text::CharacterClass;
    struct Case {
        char32_t c;
        Text::CharacterClass expected;
    };
    // Digits of other scripts count as digits, but a raised two doesn't. Half of a pair has a
    // class of its own.
    const Case cases[] = {{U'a', Letter}, {U'ก', Letter},      {U'한', Letter}, {U'\u0E31', NonSpacingMark},
                          {U'7', Digit},  {U'๗', Digit},       {U'²', Other},   {U'\u3000', Space},
                          {U'\n', Space}, {0xD83D, Surrogate}, {U'!', Other},   {U'😀', Other}};
    for (Case c : cases) EXPECT_EQ(Text::ClassOf(c.c), c.expected) << std::hex << static_cast<uint32_t>(c.c);
}

TEST(Random, RepeatsAfterTheSameSeed) {
    // Seeds anew in each call, so both calls start from the same state and must give the same
    // whole number, fraction and float.
    auto draw = [] {
        Random::Seed(7);
        return std::tuple(Random::Range(0, 1000000), Random::Value(), Random::Range(5.0f, 6.0f));
    };
    EXPECT_EQ(draw(), draw());
}

TEST(Random, StaysInItsRange) {
    std::set<int> drawn;
    for (int i = 0; i < 1000; ++i) drawn.insert(Random::Range(-2, 2));
    // The upper bound is left out for whole numbers. A thousand draws from four values make a
    // missing one practically impossible, and the set sorts them.
    EXPECT_THAT(drawn, ElementsAre(-2, -1, 0, 1));
    // An empty or reversed range gives its first bound.
    EXPECT_EQ(Random::Range(3, 3), 3);
    EXPECT_EQ(Random::Range(3, -3), 3);
    // The distance between these bounds, 2^32 - 1, doesn't fit in an int.
    EXPECT_GE(Random::Range(INT32_MIN, INT32_MAX), INT32_MIN);
    EXPECT_THROW(Random::Pick(std::vector<int>()), std::out_of_range);
}

} // namespace
