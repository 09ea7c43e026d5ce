/*
 * Types into input fields with different template settings and checks what is left when the
 * editing ends. SetUp puts banned words into the global lists of CSVDataManager, sorted by type,
 * and TearDown empties them again, so that other tests don't meet them. The filters work at
 * EndEdit; until then the field shows what was typed.
 */
#include "client/ui/widgets/CommonInputField.h"
#include "client/data/CSVDataManager.h"
#include "engine/ui/TextLabel.h"
#include "tests/engine/WidgetTest.h"

namespace {

class CommonInputFieldTest : public WidgetTest {
protected:
    void SetUp() override {
        WidgetTest::SetUp();
        // The second row gives the types of the columns. The last word is made of the sign that
        // hides banned letters, so a filter that searched its own output would find a match again.
        static const CSVList<SlangCSVData> words(
            "Banword,Type\nstring,SlangType\nfoo,Both\nbar,Chat\nadmin,Login\n♡♡,Chat\n");
        for (const TableRow<SlangCSVData>& word : words) {
            if (word->Slangtype == SlangType::Both) CSVDataManager::SLANG_BOTH.push_back(word);
            if (word->Slangtype == SlangType::Chat) CSVDataManager::SLANG_CHAT.push_back(word);
            if (word->Slangtype == SlangType::Login) CSVDataManager::SLANG_LOGIN.push_back(word);
        }
    }
    void TearDown() override {
        CSVDataManager::SLANG_BOTH = CSVDataManager::SLANG_CHAT = CSVDataManager::SLANG_LOGIN = {};
        WidgetTest::TearDown();
    }
};

TEST_F(CommonInputFieldTest, KeepsOutWhatItsTemplateForbids) {
    struct Case {
        const char *fields, *typed, *text;
    };
    // Words of type Both are banned in chat and login alike, while "bar" and "admin" count only in
    // their own place; capitals make no difference. Each banned letter becomes one heart. Removing
    // goes on until nothing banned is left: "fofooo" without "foo" is "foo", which goes too.
    // Without a slang type the filter has no effect.
    for (const Case& each : {
             Case{"", "Foo <3 😀", "Foo <3 😀"},
             {"_useEmoji='false'", "Hi 😀!", "Hi !"},
             {"_useRemoveSpace='true'", "a b  c", "abc"},
             {"_useRemoveSpecialCharacter='true'", "a_b-1 ก้ <😀>", "ab1 ก้ "},
             {"_slangType='Chat' _useSlangFilter='true'", "FOO, foobar admin", "♡♡♡, ♡♡♡♡♡♡ admin"},
             {"_slangType='Login' _useSlangFilter='true'", "foobar Admin", "♡♡♡bar ♡♡♡♡♡"},
             {"_slangType='Chat' _useRemoveSlang='true'", "a fofooo b", "a  b"}, // what is left is banned, too
             {"_useSlangFilter='true'", "foo", "foo"},
         }) {
        Make("<Rect name='field'><Image/><CommonInputField label='Text' " + std::string(each.fields) +
             "/><Rect name='Text'><TextLabel/></Rect></Rect>");
        auto& field = Get<InputField>("field");
        field.onEndEdit.Add(
            Action<void(const std::string&)>::WithoutOwner([&](const std::string& text) { heard = text; }));
        field.Focus();
        Input::Feed({.kind = Kind::Text, .text = each.typed});
        Frames(2);
        EXPECT_EQ(field.Text(), each.typed) << "the player is still typing";
        field.EndEdit();
        EXPECT_EQ(TakeHeard(), each.text) << each.fields;
        EXPECT_EQ(field.Text(), each.text);
        // The whole tree goes, or the next case would find two objects named "field".
        DestroyNow(At("field").Parent());
    }
}

TEST_F(CommonInputFieldTest, TellsEachTimeThatItHasTheFocus) {
    Make("<Rect name='field'><Image/><CommonInputField label='Text'/><Rect name='Text'><TextLabel/></Rect></Rect>");
    Get<CommonInputField>("field").OnSelectInputField = Action<void()>::WithoutOwner([&] { Hear("focus"); });
    // The tap at the corner lies outside the field and takes the focus away, so that the third tap
    // can give it anew.
    for (Vector2 place : {Place("field"), Vector2{10, 10}, Place("field")}) Tap(place);
    EXPECT_EQ(TakeHeard(), "focus focus");
}

} // namespace
