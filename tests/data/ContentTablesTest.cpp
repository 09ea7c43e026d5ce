#include "client/data/CSVDataManager.h"
#include "client/data/CSVParser.h"
#include "client/data/ChatTables.h"
#include "client/data/CostumeTables.h"
#include "client/data/MusicTables.h"
#include "client/login/AssetBundleManager.h"
#include "engine/content/Files.h"
#include "engine/content/PackageWriter.h"

#include <gmock/gmock.h>

namespace {

std::string ReadTable(const CSVDataManager::TableFile& file) {
    return Files::Read(Files::ContentFolder() + "/packages/" + file.Path()).value_or("");
}

bool CanRead(const TypeInfo& type, std::string_view cell) {
    if (type.kind == TypeKind::Bool) return cell == "TRUE" || cell == "FALSE";
    if (type.kind != TypeKind::List) return ParseText(type, cell, AnyValue(type).Data());
    while (!cell.empty()) {
        size_t end = std::min(cell.find(','), cell.size());
        if (!CanRead(type.element(), cell.substr(0, end))) return false;
        cell.remove_prefix(std::min(end + 1, cell.size()));
    }
    return true;
}

// The client passes over what it can't read, so a slip of the pen would only show in the game.
TEST(ContentTables, EveryCellCanBeRead) {
    for (const CSVDataManager::TableFile& file : CSVDataManager::TableFiles()) {
        std::string text = ReadTable(file);
        CSVParser parser(text);
        ASSERT_TRUE(parser.NextLine()) << file.Path();
        std::vector<std::string_view> header = parser.Fields();
        for (std::string_view name : header)
            EXPECT_TRUE(FindColumn(file.record(), name)) << file.Path() << " has an unknown column " << name;
        ASSERT_TRUE(parser.NextLine()) << file.Path();
        EXPECT_EQ(parser.Fields().size(), header.size()) << file.Path();
        for (int row = 1; parser.NextLine(); ++row) {
            const std::vector<std::string_view>& cells = parser.Fields();
            ASSERT_EQ(cells.size(), header.size()) << file.Path() << ", row " << row;
            for (size_t i = 0; i < cells.size(); ++i)
                if (const Member* column = FindColumn(file.record(), header[i]); column && !cells[i].empty())
                    EXPECT_TRUE(CanRead(column->type(), cells[i]))
                        << file.Path() << ", row " << row << ": " << cells[i];
        }
    }
}

class LoadTables : public testing::Test {
protected:
    // The tables as they are downloaded, some of them changed.
    void Pack(const std::map<std::string, std::string>& changes = {}) {
        PackageWriter writer;
        for (const CSVDataManager::TableFile& file : CSVDataManager::TableFiles()) {
            auto change = changes.find(std::string(file.name));
            writer.Add(file.Path(), change == changes.end() ? ReadTable(file) : change->second);
        }
        Files::Write(Files::DataFolder() + "/Bundle/tabledata.ad", writer.Finish());
        AssetBundleManager::Instance().ClearAssetBundleAll(); // as every login begins
    }
};

TEST_F(LoadTables, AllFromTheirPackage) {
    Pack();
    CSVDataManager::LoadCSVData();
    EXPECT_TRUE(CSVDataManager::LoadedDone());
    EXPECT_EQ(CSVDataManager::MUSIC.Find(2)->MusicFileName, "first_step");
    EXPECT_EQ(CSVDataManager::EMOTICON[0]->CostumeTableData, CSVDataManager::COSTUME.Find(401));
    EXPECT_TRUE(CSVDataManager::MOTION[0]->IsContainsMotioncommand("hello /wave")) << "in any language";
    EXPECT_EQ(CSVDataManager::SLANG_LOGIN.size() + CSVDataManager::SLANG_BOTH.size() +
                  CSVDataManager::SLANG_CHAT.size(),
              CSVDataManager::SLANG.Count());
}

TEST_F(LoadTables, AgainAtEveryLogin) {
    Pack();
    CSVDataManager::LoadCSVData();
    TableRow<MusicCSVData> song = CSVDataManager::MUSIC.Find(1);
    Pack({{"Music.csv", "Index,MusicFileName\n,\n1,new_song"}, {"Slang.csv", "Banword,Type\n,\na,None\nb,Chat"}});
    CSVDataManager::LoadCSVData();
    EXPECT_EQ(song->MusicFileName, "neon_walk");
    EXPECT_EQ(CSVDataManager::MUSIC.Find(1)->MusicFileName, "new_song");
    EXPECT_FALSE(CSVDataManager::MUSIC.Find(2));
    EXPECT_EQ(CSVDataManager::SLANG_CHAT.size(), 1);
    EXPECT_TRUE(CSVDataManager::SLANG_BOTH.empty());
}

TEST_F(LoadTables, UpToOneThatIsBroken) {
    Pack();
    CSVDataManager::LoadCSVData();
    Pack({{"Music.csv", "Index,Name\nint\n1,a"}, {"Language.csv", ""}});
    try {
        CSVDataManager::LoadCSVData();
        ADD_FAILURE() << "no error";
    } catch (const DataParserException& error) {
        EXPECT_THAT(error.what(), testing::HasSubstr("Music.csv"));
    }
    EXPECT_FALSE(CSVDataManager::LoadedDone());
    EXPECT_TRUE(CSVDataManager::LANGUAGE.IsEmpty()) << "came before";
    EXPECT_FALSE(CSVDataManager::SLANG.IsEmpty()) << "comes later";
}

TEST_F(LoadTables, AreEmptyWithoutTheirPackage) {
    CSVDataManager::LoadCSVData();
    EXPECT_TRUE(CSVDataManager::LoadedDone());
    EXPECT_TRUE(CSVDataManager::COSTUME.IsEmpty());
}

} // namespace
