/*
 * Checks how labels choose, cut and scroll their text. Sizes are measured from the font through
 * BoxOf rather than written as numbers, so the cuts fall at the same letters whatever the font.
 * The label keeps the text it was given beside the one it shows, and works the shown one out again
 * when its size changes.
 */
#include "client/ui/widgets/CommonText.h"
#include "client/app/language/LanguageUtility.h"
#include "client/app/options/OptionDataManager.h"
#include "client/data/CSVDataManager.h"
#include "client/data/tables/TextTables.h"
#include "client/ui/widgets/TextScrollAnimation.h"
#include "engine/core/Text.h"
#include "tests/engine/WidgetTest.h"

namespace {

class CommonTextTest : public WidgetTest {
protected:
    // The size is set after the label exists, so the label has to follow a change of its box.
    static CommonText& MakeLabel(const std::string& fields, Vector2 size = {1000, 1000}) {
        Make("<Rect name='text'><CommonText " + fields + "/></Rect>");
        At("text").GetRect().SetSizeDelta(size);
        return Get<CommonText>("text");
    }
    // The box is just wide enough for the given text and high enough for that many lines.
    static Vector2 BoxOf(const std::string& widest, int lines) {
        return {TextSetting::PreferredWidth(widest, {}), TextSetting::PreferredHeight("x", {}, 1000) * lines};
    }
};

TEST_F(CommonTextTest, FollowsTheLanguage) {
    CSVDataManager::LANGUAGE = CSVDictionary<std::string, LanguageCSVData>(
        "Key,English,Thai\nstring,string,string\nhello,Hello,สวัสดี\nname,Name,ชื่อ\n");
    OptionDataManager::Instance().SetLanguageType(LanguageType::English);
    CommonText& label = MakeLabel("_language='hello'");
    EXPECT_EQ(label.Text(), "Hello");
    // A text set by hand holds until the language changes; then the key of the template counts
    // again.
    label.SetText("Mina");
    OptionDataManager::Instance().SetLanguageType(LanguageType::Thai);
    EXPECT_EQ(label.Text(), "สวัสดี");
    label.SetLanguage("name");
    EXPECT_EQ(label.Text(), "ชื่อ");
    OptionDataManager::Instance().SetLanguageType(LanguageType::English);
    EXPECT_EQ(label.Text(), "Name");
    // The table is global, so it is emptied for the tests that follow.
    CSVDataManager::LANGUAGE = {};
}

// The label wakes only when its page is shown, after the text was set. Looking up its key at that
// moment must not overwrite the text.
TEST_F(CommonTextTest, KeepsWhatItWasGivenBeforeItWasSeen) {
    Make("<Rect name='page' active='false'><Rect name='text'><CommonText _language='hello'/></Rect></Rect>");
    Get<CommonText>("page/text").SetText("Mina");
    At("page").SetActive(true);
    EXPECT_EQ(Get<CommonText>("page/text").Text(), "Mina");
}

TEST_F(CommonTextTest, EndsLongTextsWithAnEllipsis) {
    struct Case {
        const char *fields, *text, *shown;
    };
    // The box holds two lines of four x. Three words don't fit, so the second line ends as
    // "xx...", with the dots counted in its width. A line that has no room is dropped and the dots
    // go to the line before it. Tags take no width, and a tag that is open at the cut is still
    // closed.
    for (const Case& each : {
             Case{"cutsLines='true'", "xxxx xxxx", "xxxx xxxx"},
             {"cutsLines='true'", "xxxx xxxx xxxx", "xxxx xx..."},
             {"cutsLines='true'", "xxxx\nx\nx", "xxxx\nx..."},
             {"cutsLines='true' markup='true'", "<size=24>xxxx</size> <size=24>xxxx xxxx</size>",
              "<size=24>xxxx</size> <size=24>xx...</size>"},
             {"cutsLines='true' _wrapMode='true'", "xx xx", "xx\u00A0xx"},
             {"cutsLines='false' _wrapMode='true'", "xxxx xxxx xxxx", "xxxx xxxx xxxx"}, // all lines are shown
             {"cutsLines='true'", "   ", "   "},
         }) {
        CommonText& label = MakeLabel(std::string("_ellipsisMode='true' ") + each.fields, BoxOf("xxxx", 2));
        label.SetText(each.text);
        EXPECT_EQ(label.Text(), each.shown) << each.fields;
        EXPECT_EQ(label.OriginalText(), each.text);
        At("text").GetRect().SetSizeDelta({1000, 1000});
        // The no-break spaces of the wrap mode stay even when there is room, so they are turned
        // back before comparing.
        EXPECT_EQ(Text::Replace(label.Text(), "\u00A0", " "), each.text) << "there is room for it now";
        DestroyNow(At("text").Parent());
    }
}

TEST_F(CommonTextTest, CutsATextFullOfTagsInTimeWithItsLength) {
    CommonText& label = MakeLabel("_ellipsisMode='true' cutsLines='true' markup='true'", BoxOf("xxxx", 2));
    auto processorTime = [&](int pairs) {
        std::string text;
        for (int i = 0; i < pairs; ++i) text += "<b>x</b>";
        // Processor time is taken, so waiting for other programs doesn't count.
        std::clock_t start = std::clock();
        label.SetText(text);
        // Makes sure that the text was really cut, as a text that fits would measure nothing.
        EXPECT_NE(label.Text().find("..."), std::string::npos);
        return std::clock() - start;
    };
    std::clock_t few = processorTime(300);
    // The limit of 100 leaves fivefold room for noise above linear growth and still lies well
    // below squared growth.
    EXPECT_LT(processorTime(6000), few * 100) << "twenty times the tags; squared, that would be four hundred times";
}

TEST_F(CommonTextTest, FillsLinesToTheLastCharacter) {
    // Lines can't break at no-break spaces, so a word no longer moves to the next line as a whole.
    EXPECT_EQ(MakeLabel("_wrapMode='true' text='one two three'").Text(), "one\u00A0two\u00A0three");
}

TEST_F(CommonTextTest, WideTextsRunInCircles) {
    Make(R"(<Rect name="mask" size="200 50"><TextScrollAnimation _originText="text"/>
        <Rect name="text" anchor="left" size="300 50"><TextLabel text="A long title"/></Rect></Rect>)");
    // Lists the children of the mask in order, each with its text and its rounded x, so the copy
    // made for the circle shows up too.
    auto places = [] {
        std::string text;
        for (SceneObject* object : At("mask").Children())
            text += object->GetComponent<TextLabel>()->Text() +
                    std::to_string(std::lround(object->GetRect().AnchoredPosition().x)) + " ";
        return text;
    };
    // The copy stands at the text's width plus the gap: 300 + 100 = 400.
    EXPECT_EQ(places(), "A long title0 A long title400 ") << "a gap of half the mask";
    Frames(100);
    EXPECT_EQ(places(), "A long title-200 A long title200 ");
    Frames(101);
    // Both move by 2 each frame. After 200 frames the first is at -400, fully past, and on the
    // next one it is placed at 400 again while the other goes on to -2.
    EXPECT_EQ(places(), "A long title400 A long title-2 ");
    Get<TextLabel>("mask/text").SetText("Another one");
    Frames(1);
    // The copy takes over the new text, and the movement goes on from where it was.
    EXPECT_EQ(places(), "Another one398 Another one-4 ");
    At("mask/text").GetRect().SetWidth(250);
    Frames(1);
    // A new width starts the circle anew, with the copy at 250 + 100 = 350.
    EXPECT_EQ(places(), "Another one0 Another one350 ");
    At("mask/text").GetRect().SetWidth(150);
    Frames(1);
    // A text of 150 fits into the mask of 200, so the copy goes and the text stands still.
    EXPECT_EQ(places(), "Another one0 ");
}

} // namespace
