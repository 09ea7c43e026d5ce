/*
 * Checks how a text is found for a key and a language, which language a phone begins with, and how
 * values are put into a text. The fixture fills two static tables from short CSV strings, a
 * built-in one and a downloaded one, and empties both afterwards. The lookups read these tables,
 * while the choice of language reads the edition and the phone's settings.
 */
#include "client/app/language/LanguageUtility.h"
#include "client/app/language/SupportLanguageInfo.h"
#include "client/data/CSVDataManager.h"
#include "client/data/tables/TextTables.h"
#include "engine/device/local/LocalDevice.h"

#include <gtest/gtest.h>

using LanguageUtility::GetDescription;

class LanguageUtilityTest : public testing::Test {
protected:
    void SetUp() override {
        // The doubled backslash puts the two characters \n into the cell, and the lookup has to
        // turn them into a line break.
        CSVDataManager::DEFAULT_LANGUAGE = Read("both,기본,default,ค่าเริ่มต้น\nbuilt_in,둘\\n줄,two\\nlines,สอง");
        // Korean is left empty on purpose, and "built_in" is absent, so that an empty cell and a
        // missing row can be told apart.
        CSVDataManager::LANGUAGE = Read("both,,downloaded,โหลด");
    }
    void TearDown() override { CSVDataManager::LANGUAGE = CSVDataManager::DEFAULT_LANGUAGE = {}; }
    static CSVDictionary<std::string, LanguageCSVData> Read(const std::string& rows) {
        return CSVDictionary<std::string, LanguageCSVData>("Key,Korean,English,Thai\nstring,string,string,string\n" +
                                                           rows);
    }
};

// The key decides the table, not the cell. A key in neither table comes back as the text itself,
// with its line breaks put in.
TEST_F(LanguageUtilityTest, AsksTheDownloadedTableFirst) {
    using enum LanguageType;
    struct Case {
        const char* key;
        LanguageType language;
        const char* text;
    };
    // Neither Arabic nor French has a column here, yet Arabic gets the English text and French an
    // empty one.
    const Case cases[] = {
        {"both", English, "downloaded"},
        {"both", Thai, "โหลด"},
        {"both", Korean, ""}, // no other language stands in, nor the other table
        {"both", Arabic, "downloaded"},
        {"both", French, ""},
        {"built_in", English, "two\nlines"},
        {"missing", English, "missing"},
        {"a ready text\\n", English, "a ready text\n"},
        {"", English, ""},
    };
    for (const Case& c : cases) EXPECT_EQ(GetDescription(c.key, c.language), c.text) << c.key;
}

TEST_F(LanguageUtilityTest, BeginsInTheLanguageOfThePhoneWhereItIsOffered) {
    struct Case {
        LanguageTargetType edition;
        const char* phone;
        LanguageType language;
    };
    // A phone's language counts if the edition offers it; otherwise the edition's own does. French
    // thus becomes Korean in one edition and Thai in the other.
    const Case cases[] = {
        {LanguageTargetType::Korea, "fr", LanguageType::Korean}, {LanguageTargetType::Korea, "th", LanguageType::Thai},
        {LanguageTargetType::Thai, "en", LanguageType::English}, {LanguageTargetType::Thai, "ko", LanguageType::Thai},
        {LanguageTargetType::Thai, "fr", LanguageType::Thai},
    };
    for (const Case& c : cases) {
        SupportLanguageInfo::Init(c.edition);
        LocalDevice::Instance().settings.language = c.phone;
        EXPECT_EQ(LanguageUtility::GetDefaultLanguage(), c.language) << c.phone;
    }
    EXPECT_THROW(SupportLanguageInfo::Init(LanguageTargetType::Max), std::out_of_range);
}

TEST_F(LanguageUtilityTest, ShowsATextEvenWhenItsValuesDoNotFit) {
    EXPECT_EQ(LanguageUtility::GetDescriptionFormat("{0} of {1}", 2, 3), "2 of 3");
    int reports = 0;
    Errors::SetListener([&](const std::string&) { ++reports; });
    // The second brace is never closed: the pattern comes back unchanged, and the error is
    // reported once.
    EXPECT_EQ(LanguageUtility::GetDescriptionFormat("{0} of {1", 2, 3), "{0} of {1");
    EXPECT_EQ(reports, 1);
}
