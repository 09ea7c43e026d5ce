/*
 * Tests the CSV writer, the lookup of values by key, and the columns of a few record types, with
 * small tables written in place. The lookup test changes the shared KeyValueInfoTable and the
 * loaded state of CSVDataManager, so its steps depend on their order.
 */
#include "client/data/CSVDataManager.h"
#include "client/data/CSVWrite.h"
#include "client/data/KeyValueInfoUtility.h"
#include "engine/content/Files.h"
#include "engine/core/Json.h"

#include <gtest/gtest.h>

TEST(CSVWrite, WritesWholeRowsOnly) {
    CSVWrite writer;
    EXPECT_FALSE(writer.SetColume({}));
    std::string text = writer.SetColume({"Key", "Value"}).value();
    // One cell for two columns is refused, and the writer goes on with the next row as if nothing
    // had been given.
    EXPECT_FALSE(writer.SetData({"alone"}, /*isLast=*/false));
    text += writer.SetData({"string", "string"}, /*isLast=*/false).value();
    text += writer.SetData({"Lives", "3"}, /*isLast=*/true).value();

    const std::string path = Files::DataFolder() + "/Rules" + CSVWrite::Extension;
    EXPECT_TRUE(CSVWrite::SaveCSVFile(path, text));
    EXPECT_EQ(Files::Read(path), "Key,Value\nstring,string\nLives,3\n");
    // The path leads through a file that was just written, where no folder can be, so saving must
    // report failure.
    EXPECT_FALSE(CSVWrite::SaveCSVFile(path + "/in a file", text));
}

TEST(KeyValueInfoUtility, GivesValuesOnceTheTablesAreLoaded) {
    using namespace KeyValueInfoUtility;
    KeyValueInfoTable() =
        CSVDictionary<std::string, KeyValueInfoCSVData>("Key,Value\nstring,string\nLives,3\nOpen,TRUE");
    // The table already has its row, yet the answer is the default of the type until LoadCSVData
    // has run.
    EXPECT_EQ(GetValue<int>("Lives"), 0);
    CSVDataManager::LoadCSVData();
    EXPECT_EQ(GetValue<int>("Lives"), 3);
    EXPECT_TRUE(GetValue<bool>("Open"));
    EXPECT_EQ(GetValue<std::string>("Missing"), "");
}

TEST(SpareTables, KnowTheirColumns) {
    // Columns are matched by name and not by position: index stands second in the text and first
    // in the JSON.
    EXPECT_EQ(Json::Write(*CSVList<BundleDownloadInfoCSVData>("assetBundleName,index\n,\nEvent,4")[0]),
              R"({"index":4,"assetBundleName":"Event"})");
    EXPECT_TRUE((CSVDictionary<std::string, PublisherAccountCSVData>("Valid,ID\n,\nTRUE,qa1").Find("qa1")->Valid));
    // The header's Piece_ObTainId differs from the member's name in one capital and must still
    // fill it.
    auto recipe = CSVList<Material_CombineCSVDaata>("Piece_ObTainId,PriceType\n,\n12,Den")[0];
    EXPECT_EQ(recipe->Piece_ObtainId, 12);
    EXPECT_EQ(recipe->PriceType, MonetaryType::Den);
}
