/*
 * Runs texts through StringFilterUtility::Check and compares both the result and the text that it
 * hands back. SetUp puts banned words into three static lists of CSVDataManager, which Check then
 * consults according to the kind of text: one for both, one for chat and one for names. The cases
 * show where a kind refuses a text, where it changes it and where it lets it through.
 */
#include "client/data/StringFilterUtility.h"

#include "client/data/CSVDataManager.h"
#include "tests/data/MakeRow.h"

#include <gtest/gtest.h>

namespace {

using enum StringFilterUtility::ResultCode;
using Filter = StringFilterUtility::FilterType;

class StringFilter : public testing::Test {
protected:
    void SetUp() override {
        for (const char* word : {"", "  ", "♡♡", "a.b", "Badword"}) // the first three would be found in every text
            CSVDataManager::SLANG_BOTH.push_back(MakeRow<SlangCSVData>(std::string("Banword=") + word));
        // Only chat kinds look here: "meanie" passes as a name but empties a chat macro.
        CSVDataManager::SLANG_CHAT.push_back(MakeRow<SlangCSVData>("Banword=meanie"));
        // Found within a word and whatever the case, so "TheAdmin" is refused as a name.
        CSVDataManager::SLANG_LOGIN.push_back(MakeRow<SlangCSVData>("Banword=admin"));
    }
};

TEST_F(StringFilter, EachKindOfTextHasItsRules) {
    struct Case {
        Filter filter;
        const char* text;
        StringFilterUtility::ResultCode result;
        // Compared for refused texts as well; most come back as they were, but a chat line of
        // nothing but emoji comes back empty.
        const char* changed;
    };
    // Chat loses its emoji before it is judged, while a board message is refused for them. Each
    // character of a banned word becomes one heart, so "BADWORD" gives seven. The dot in "a.b" is
    // a plain character, or "axb" would be replaced too. A macro with a banned word succeeds with
    // an empty text, and a title is refused.
    for (const Case& c :
         std::initializer_list<Case>{{Filter::Name, "Dancer1234", Success, "Dancer1234"},
                                     {Filter::Name, "น้ำหวาน", Success, "น้ำหวาน"},
                                     {Filter::Name, "Dancer12345", LengthError, "Dancer12345"},
                                     {Filter::Name, " ", EmptyError, " "},
                                     {Filter::Name, "two words", CommonError, "two words"},
                                     {Filter::Name, "a|b", CommonError, "a|b"},
                                     {Filter::Name, "hi😀", CommonError, "hi😀"},
                                     {Filter::Name, "ㄱ", CommonError, "ㄱ"},
                                     {Filter::Name, "𠀀", CommonError, "𠀀"},
                                     {Filter::Name, "a\u200B", CommonError, "a\u200B"},
                                     {Filter::Name, "TheAdmin", SlangError, "TheAdmin"},
                                     {Filter::Name, "meanie", Success, "meanie"},
                                     {Filter::Chat, "Hi 😀!", Success, "Hi !"},
                                     {Filter::Chat, "👨‍👩‍👧", EmptyError, ""},
                                     {Filter::Chat, "  ", EmptyError, "  "},
                                     {Filter::ChatMacro, "  ", EmptyError, "  "},
                                     {Filter::Chat, "a BADWORD, badword", Success, "a ♡♡♡♡♡♡♡, ♡♡♡♡♡♡♡"},
                                     {Filter::Chat, "a.b axb", Success, "♡♡♡ axb"},
                                     {Filter::ChatMacro, "you meanie", Success, ""},
                                     {Filter::BoardMessage, "  ", Success, "  "},
                                     {Filter::BoardMessage, "😀", EmojiError, "😀"},
                                     {Filter::BoardMessageCannotNewLine, "a\nb", NewLineError, "a\nb"},
                                     {Filter::Title, "", EmptyError, ""},
                                     {Filter::Title, "badword", SlangError, "badword"}}) {
        std::string changed;
        // Ten characters pass and eleven don't. The Thai name takes more than ten bytes in UTF-8
        // and passes, so bytes aren't what is counted. With -1 the length refuses nothing.
        const int limit = c.filter == Filter::Name ? 10 : -1;
        EXPECT_EQ(StringFilterUtility::Check(c.filter, c.text, changed, {.limitLength = limit}), c.result) << c.text;
        EXPECT_EQ(changed, c.changed);
    }
}

// The same word that chat replaces with hearts by default gives SlangError once replacing is
// disabled.
TEST_F(StringFilter, ALineCanBeRefusedInsteadOfChanged) {
    std::string changed;
    EXPECT_EQ(StringFilterUtility::Check(Filter::Chat, "badword", changed, {.disableReplaceText = true}), SlangError);
}

} // namespace
