/*
 * Lays out short texts with TextSetting::LayOut and compares the lines, characters, glyphs and
 * size of the result with expected values. Line starts and character entries are counted in UTF-16
 * units of the original text, tags included, and WithLines and FromLeft use these indices to turn
 * a layout back into a string that can be compared. Widths and heights come from the same font
 * through PreferredWidth and PreferredHeight, so few measures are written as numbers. The glyph
 * pages, their version and the pixels per unit are shared by the tests; the last tests change them
 * on purpose.
 */
#include "engine/text/TextLayout.h"

#include "engine/core/Text.h"
#include "engine/render/Texture.h"
#include "engine/text/TextPlaces.h"

#include <gtest/gtest.h>

namespace {

using TextSetting::LayOut;
// So large that the short texts laid out in it neither wrap nor lose lines, which leaves one line
// unless the text breaks itself.
constexpr Vector2 AmpleBox{10000, 10000};

TextStyle Marked() {
    TextStyle style;
    style.hasMarkup = true;
    return style;
}

std::string Repeat(std::string_view part, int times) {
    std::string text;
    while (times-- > 0) text += part;
    return text;
}

// "a|b|c": the text with a stroke where a line ends.
std::string WithLines(const std::string& text, const TextLayout& layout) {
    // A line knows just its start, so its end is the start of the next line or, for the last one,
    // the length of the text. Spaces and line breaks stay with the line they end: starts 0, 4 and
    // 5 in "two\n\nlines below" give "two\n|\n|lines below".
    std::string result;
    for (size_t i = 0; i < layout.lines.size(); ++i) {
        int start = layout.lines[i].start;
        int end = i + 1 < layout.lines.size() ? layout.lines[i + 1].start : Text::Length(text);
        result += (i ? "|" : "") + Text::Substring(text, start, end - start);
    }
    return result;
}

TEST(TextLayout, BreaksLinesAsReadersOfTheScriptExpect) {
    for (std::string lines : {
             "The quick |brown fox |jumps",
             "ระบบจะทำการ|บันทึกข้อมูล",
             "句読点は行頭に|来ません、「は|い」。",
             "춤을 추는 |사람들",
             "Donaudampf|schifffahrt",
             "1/20\u00a0people\u00a0a|re\u00a0in\u00a0the\u00a0room",
             "two\n|\n|lines below",
         }) {
        // The strokes are the expectation and not part of the text. They come out before the
        // layout and must come back at the same places.
        std::string text = Text::Replace(lines, "|", "");
        // The box is just as wide as the widest expected line. Each line is trimmed before it is
        // measured, because a space at a line's end may hang over the edge; counting it could make
        // room for another letter and move the break.
        float width = 0;
        for (const std::string& line : Text::Split(lines, "|"))
            width = std::max(width, TextSetting::PreferredWidth(Text::Trim(line), {}));
        TextLayout layout = LayOut(text, {}, {width, 1000});
        EXPECT_EQ(WithLines(text, layout), lines);
        EXPECT_LE(layout.size.x, width);
        EXPECT_FLOAT_EQ(layout.size.y, TextSetting::PreferredHeight(text, {}, width));
    }
}

// The seven units are one for the letter, two for the emoji, one each for the Thai consonant and
// its tone mark, and one for each broken byte.
TEST(TextLayout, GivesEachUtf16UnitItsPlace) {
    // A letter, one outside the basic plane (two units), a tone mark, two broken bytes.
    std::string text = "a\U0001F600ก้\xff\xfe";
    TextLayout layout = LayOut(text, {}, AmpleBox);
    ASSERT_EQ(layout.characters.size(), 7);
    std::vector<bool> hasWidth;
    float x = 0;
    // Positions must be the running sum of the widths. The second half of a pair and the tone mark
    // have width 0, so they stand at the right edge of what they belong to and push nothing along.
    for (const auto& character : layout.characters) {
        EXPECT_FLOAT_EQ(character.position.x, x);
        x += character.width;
        hasWidth.push_back(character.width > 0);
    }
    EXPECT_EQ(hasWidth, (std::vector<bool>{true, true, false, true, false, true, true}));
    EXPECT_FLOAT_EQ(layout.end.x, x);
    EXPECT_FLOAT_EQ(TextSetting::PreferredWidth(text, {}), x);
}

TEST(TextLayout, TagsTakeNoRoom) {
    // Four letters fill the box exactly. If the characters of a tag took any width, there would be
    // more than two lines.
    Vector2 box{TextSetting::PreferredWidth("xxxx", {}), 1000};
    TextLayout layout = LayOut("<i>xxxx</i> <size=24>xx x</size>", Marked(), box);
    ASSERT_EQ(layout.lines.size(), 2);
    // The size in the tag has to equal the default font size for this to hold, as the comparison
    // uses the default style.
    EXPECT_EQ(layout.lines[1].width, TextSetting::PreferredWidth("xx x", {}));
}

// The characters of the text as they stand from left to right.
std::string FromLeft(const std::string& text, const TextLayout& layout) {
    // Only x is compared, so the layout must have a single line.
    std::vector<std::pair<float, std::string>> places;
    for (int i = 0; i < Text::Length(text); ++i)
        places.push_back({layout.characters[i].position.x, Text::Substring(text, i, 1)});
    // The sort is stable so that characters at the same x, such as those without width, keep their
    // order in the text.
    std::ranges::stable_sort(places, {}, &std::pair<float, std::string>::first);
    std::string result;
    for (const auto& [x, character] : places) result += character;
    return result;
}

TEST(TextLayout, SetsWordsInTheDirectionInWhichTheyAreRead) {
    struct {
        std::string text, fromLeft;
    } cases[] = {
        {"to אבג (x)", "to גבא (x)"}, {"אבג 12!", "!12 גבא"}, // the first letter decides about the whole line
    };
    // In the first case only the Hebrew word is turned round. In the second the whole line runs
    // from the right, so the exclamation mark lands at the far left, yet the digits of 12 keep
    // their order.
    for (const auto& [text, fromLeft] : cases) EXPECT_EQ(FromLeft(text, LayOut(text, {}, AmpleBox)), fromLeft);

    // The caret stands where a character begins, and at the end of the text to the left of the last one.
    TextLayout layout = LayOut("אב", {}, AmpleBox);
    // Index 0 is at the right edge and index 2, behind the last letter, at x = 0. A point at x = 1
    // is therefore nearest to 2, and the selection of both letters is a single rectangle over the
    // full width.
    EXPECT_FLOAT_EQ(TextPlaces::Caret(layout, 0).x, layout.size.x);
    EXPECT_FLOAT_EQ(TextPlaces::Caret(layout, 2).x, 0);
    EXPECT_EQ(TextPlaces::Nearest(layout, u"אב", {1, 0}), 2);
    ASSERT_EQ(TextPlaces::Between(layout, 0, 2).size(), 1);
    EXPECT_FLOAT_EQ(TextPlaces::Between(layout, 0, 2)[0].width, layout.size.x);

    // Lines follow each other in the order in which they are read.
    layout = LayOut("אבג דהו", {}, {TextSetting::PreferredWidth("אבג", {}) + 1, 100});
    // One unit more than the first word is too little for the second. Characters 0 to 2 are the
    // first word, 3 is the space and 4 begins the second word; y falls from line to line.
    ASSERT_EQ(layout.lines.size(), 2);
    EXPECT_FLOAT_EQ(layout.characters[2].position.x, 0) << "the space at the end of the line takes no room";
    EXPECT_LT(layout.characters[4].position.y, layout.characters[0].position.y);
}

// A tag counts only if it is closed in the right order and its value can be read; otherwise its
// characters are shown. In the crossed case the outer pair is taken and the inner tags, which
// cross it, stay as text.
TEST(TextLayout, ReadsMarkupAndShowsWhatIsNone) {
    struct {
        std::string text, shown;
    } cases[] = {
        {"<color=#ff5656>1</color>/<b>2</b>", "1/2"},
        {"<i><size=30>x</size></i><color=Red>y</color>", "xy"},
        {"<b>open", "<b>open"},
        {"<b><i>crossed</b></i>", "<i>crossed</i>"},
        {"<color=#12>a</color> <size=x>b</size> <u>c</u> 1<2", "<color=#12>a</color> <size=x>b</size> <u>c</u> 1<2"},
        {TextSetting::WithoutMarkup("<b>name</b>"), "<b>name</b>"},
    };
    for (const auto& [text, shown] : cases) {
        TextLayout layout = LayOut(text, Marked(), AmpleBox);
        std::string visible;
        // Characters of a tag keep their entries but have width 0, which is how shown characters
        // are told from hidden ones.
        for (size_t i = 0; i < layout.characters.size(); ++i)
            if (layout.characters[i].width > 0) visible += Text::Substring(text, i, 1);
        EXPECT_EQ(visible, shown) << text;
    }

    TextStyle style = Marked();
    // The alpha of the tag is multiplied by that of the style: 0x80 is 128, and half of it is 64.
    // The first glyph is outside the tag and keeps the style's colour.
    style.color = {0, 0, 1, 0.5f};
    TextLayout layout = LayOut("a<color=#ff000080>b</color>", style, AmpleBox);
    ASSERT_EQ(layout.glyphs.size(), 2);
    EXPECT_EQ(layout.glyphs[0].color, style.color);
    EXPECT_EQ(Color32(layout.glyphs[1].color), Color32(255, 0, 0, 64)) << "it fades with the label";
    EXPECT_GT(TextSetting::PreferredWidth("<b>wide</b>", Marked()), TextSetting::PreferredWidth("wide", Marked()));
    EXPECT_FLOAT_EQ(TextSetting::PreferredWidth("<size=48>x</size>", Marked()),
                    2 * TextSetting::PreferredWidth("x", Marked()));
}

TEST(TextLayout, AlignsInTheBoxAndLeavesOutWhatDoesNotFit) {
    TextStyle style;
    float height = TextSetting::PreferredHeight("x", style, 100), width = TextSetting::PreferredWidth("x", style);
    for (TextAnchor anchor : {TextAnchor::UpperLeft, TextAnchor::MiddleCenter, TextAnchor::LowerRight}) {
        style.alignment = anchor;
        // The three anchors lie on the diagonal of the box, so one factor serves both directions:
        // 0, 0.5 and 1. It is the share of the free room left of the text and above it; top is
        // negative because y points up.
        float part = static_cast<int>(anchor) / 8.0f;
        TextLayout layout = LayOut("x", style, {200, 100});
        EXPECT_NEAR(layout.characters[0].position.x, (200 - width) * part, 0.01f);
        EXPECT_NEAR(layout.lines[0].top, -(100 - height) * part, 0.01f);
    }
    style.cutsLines = true;
    // Two lines fit and the third is cut. Its character still has an entry, as have both line
    // breaks, so there are five characters but two glyphs.
    TextLayout layout = LayOut("1\n2\n3", style, {200, height * 2});
    EXPECT_EQ(layout.lines.size(), 2);
    EXPECT_EQ(layout.glyphs.size(), 2);
    EXPECT_EQ(layout.characters.size(), 5);
    EXPECT_EQ(LayOut("1\n2", style, {200, 1}).lines.size(), 1) << "the first line always stays";
}

TEST(TextLayout, FindsTheLargestSizeThatFits) {
    TextStyle style;
    style.bestFit = true;
    Vector2 box{140, 70};
    for (std::string text : {"Confirm reservation", "Reservations", "ยืนยันการจองห้องเต้นรำ"}) {
        TextLayout layout = LayOut(text, style, box);
        // The fitted size must lie strictly between the limits; otherwise a limit and not the box
        // would have decided, and the checks below would prove nothing.
        EXPECT_GT(layout.fontSize, style.minSize);
        EXPECT_LT(layout.fontSize, style.maxSize);
        TextStyle plain;
        plain.fontSize = layout.fontSize;
        // A fitted layout must equal a plain one of the same size. One size more has to fail,
        // which shows that the size is the largest.
        EXPECT_EQ(WithLines(text, LayOut(text, plain, box)), WithLines(text, layout));
        EXPECT_LE(TextSetting::PreferredHeight(text, plain, box.x), box.y);
        ++plain.fontSize;
        // Texts of several words fail by height. A single word could still be broken to fit the
        // height, so for that one the width must be the reason.
        bool isTooHigh = TextSetting::PreferredHeight(text, plain, box.x) > box.y;
        bool isTooWide = TextSetting::PreferredWidth(text, plain) > box.x;
        EXPECT_TRUE(text == "Reservations" ? isTooWide : isTooHigh) << text << ": words are not divided";
    }
    EXPECT_EQ(LayOut("x", style, {1, 1}).fontSize, style.minSize);
    EXPECT_EQ(LayOut("x", style, AmpleBox).fontSize, style.maxSize);
}

TEST(TextLayout, DrawsGlyphsOnThePixelsOfTheScreen) {
    TextStyle style;
    style.alignment = TextAnchor::MiddleCenter;
    // The scale belongs to the whole program, and 1 comes last so that the tests that follow find
    // it at 1. Each change must raise a new version, since layouts made before it no longer match
    // the pages.
    for (float scale : {1.5f, 1.0f}) {
        uint32_t before = TextSetting::Version();
        TextSetting::SetPixelsPerUnit(scale);
        EXPECT_NE(TextSetting::Version(), before);
        // Centring in a box of odd size gives fractions of a pixel, which the layout has to round
        // away.
        for (const auto& glyph : LayOut("Tanz ปี่ 漢", style, {301, 77}).glyphs) {
            auto page = TextSetting::Page(glyph.page);
            ASSERT_TRUE(page);
            float left = glyph.rect.x * scale, bottom = glyph.rect.y * scale;
            EXPECT_NEAR(left, std::round(left), 0.001f);
            EXPECT_NEAR(bottom, std::round(bottom), 0.001f);
            // Texture rectangles are fractions of the page, so multiplying by its size gives
            // pixels. A glyph must cover as many pixels on the screen as on the page, or it would
            // be blurred.
            EXPECT_NEAR(glyph.rect.width * scale, glyph.texture.width * page->Width(), 0.001f);
            int darkest = 0;
            // Looks for the highest alpha in the glyph's part of the page. An empty part fails, so
            // the spaces in the text may not yield glyphs.
            for (int y = 0; y < glyph.texture.height * page->Height(); ++y)
                for (int x = 0; x < glyph.texture.width * page->Width(); ++x)
                    darkest = std::max<int>(
                        darkest,
                        page->Pixels().At(glyph.texture.x * page->Width() + x, glyph.texture.y * page->Height() + y).a);
            EXPECT_GT(darkest, 100);
        }
    }
}

TEST(TextLayout, MakesRoomWhenThePagesAreFull) {
    uint32_t before = TextSetting::Version();
    TextStyle style;
    TextLayout layout;
    LayOut("x", style, AmpleBox);
    Shared<Texture> oldPage = TextSetting::Page(0);
    // Each new size needs new pictures of the same letters, which fills the pages until the
    // version changes. The limit of 200 ends the loop if that doesn't happen, and the next check
    // then fails.
    for (style.fontSize = 100; TextSetting::Version() == before && style.fontSize < 200; ++style.fontSize)
        layout = LayOut("永字八法 The quick brown fox jumps over the lazy dog", style, AmpleBox);
    ASSERT_NE(TextSetting::Version(), before);
    // Four Chinese characters and 35 letters; the spaces have no glyphs. The layout during which
    // the pages were emptied must not refer to places from before.
    EXPECT_EQ(layout.glyphs.size(), 4 + 35) << "set again as a whole";
    for (const auto& glyph : layout.glyphs) EXPECT_TRUE(TextSetting::Page(glyph.page));
    EXPECT_NE(TextSetting::Page(0), oldPage) << "who still draws the old one sees no change";
}

TEST(TextLayout, SurvivesEveryText) {
    // Long runs of what is hard to divide or to nest: marks without a letter, broken bytes,
    // joiners, open and stray tags, enormous sizes.
    const std::pair<const char*, int> parts[] = {
        {"a", 300000},           {"a ", 300000},    {"\n", 100000},   {"\u0301", 100000},
        {"ก้", 100000},           {"กกก ", 50000},   {"\xff", 100000}, {"\U0001F468\u200d", 50000},
        {"<", 100000},           {"<b>", 100000},   {"</b>", 100000}, {"<size=999999>x</size>", 1000},
        {"\u1780\u17d2", 20000}, {"\u200b", 100000}};
    for (const auto& [part, times] : parts) {
        std::string text = Repeat(part, times);
        for (bool isFitted : {false, true}) {
            TextStyle style = Marked();
            style.bestFit = style.cutsLines = isFitted;
            // The first round has a box of width 0, narrower than any letter; the second fits the
            // size and cuts lines. Entries must match the text's length in both, even for lines
            // left out.
            TextLayout layout = LayOut(text, style, {isFitted ? 300.0f : 0.0f, 100});
            EXPECT_EQ(layout.characters.size(), Text::Length(text)) << part;
        }
    }
    TextLayout empty = LayOut("", {}, {100, 100});
    EXPECT_EQ(empty.lines.size(), 1) << "where the caret stands";
    EXPECT_GT(empty.size.y, 0);
}

} // namespace
