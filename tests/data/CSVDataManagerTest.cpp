/*
 * Loads the texts built into the client and checks that none of them lacks its Korean, English or
 * Thai wording.
 */
#include "client/data/CSVDataManager.h"

#include "client/data/tables/TextTables.h"

#include <gtest/gtest.h>

TEST(CSVDataManager, BuiltInTextsHaveEveryLanguage) {
    CSVDataManager::DefaultLoadCSVData();
    EXPECT_EQ(CSVDataManager::DEFAULT_LANGUAGE.Find("msg_btn_confirm")->English, "OK");
    for (TableRow<LanguageCSVData> row : CSVDataManager::DEFAULT_LANGUAGE)
        EXPECT_TRUE(!row->Korean.empty() && !row->English.empty() && !row->Thai.empty()) << row->Key;
}
