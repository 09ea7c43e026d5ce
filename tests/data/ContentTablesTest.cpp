/*
 * Checks the real tables and charts of the game for mistakes, and the way the tables are loaded.
 * The first test parses the table files directly. The LoadTables tests go through a package
 * instead: Pack() writes the tables into the data folder and CSVDataManager::LoadCSVData() fills
 * its static tables from there. Those tables are shared by all tests of the process, so a test
 * that wants certain contents has to pack and load before it looks at them. Charts are not in that
 * package and are read from the content folders.
 */
#include "client/data/CSVDataManager.h"
#include "client/data/CSVParser.h"
#include "client/data/tables/CampaignTables.h"
#include "client/data/tables/ChatTables.h"
#include "client/data/tables/CostumeTables.h"
#include "client/data/tables/CoupleTables.h"
#include "client/data/tables/GachaTables.h"
#include "client/data/tables/GrowthTables.h"
#include "client/data/tables/MusicTables.h"
#include "client/data/tables/NoteTables.h"
#include "client/data/tables/ShoppingMallTables.h"
#include "client/data/tables/TextTables.h"
#include "client/data/tables/TutorialTables.h"
#include "client/storage/packages/AssetBundleManager.h"
#include "engine/content/Content.h"
#include "engine/content/Files.h"
#include "engine/content/PackageWriter.h"
#include "tests/data/AllItems.h"
#include "tests/data/TableRows.h"

#include <gmock/gmock.h>
#include <regex>

namespace {

using namespace TableRows;

// Tells whether a cell is legible by parsing it into a value that is thrown away. Flags are held
// to a stricter rule than in the tables, which also take "True" and quietly turn other text into
// false. Lists are checked element by element, since a table would replace a bad element with a
// default and keep the rest.
bool CanRead(const TypeInfo& type, std::string_view cell) {
    if (type.kind == TypeKind::Bool) return cell == "TRUE" || cell == "FALSE";
    if (type.kind != TypeKind::List) return ParseText(type, cell, AnyValue(type).Data());
    while (!cell.empty()) {
        // Without another comma find() gives npos, which min() brings down to the length of the
        // rest. The cut below is limited in the same way: "1,2" shrinks to "2" and then to
        // nothing, which ends the loop.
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
        // A copy, because Fields() describes the current line and the header is needed for all the
        // rows that follow. The names are views, so the text has to stay alive as long as they are
        // used.
        std::vector<std::string_view> header = parser.Fields();
        for (std::string_view name : header)
            EXPECT_TRUE(FindColumn(file.record(), name)) << file.Path() << " has an unknown column " << name;
        // The second line isn't data, so only its length is compared with the header. Rows are
        // counted from 1 after it.
        ASSERT_TRUE(parser.NextLine()) << file.Path();
        EXPECT_EQ(parser.Fields().size(), header.size()) << file.Path();
        for (int row = 1; parser.NextLine(); ++row) {
            const std::vector<std::string_view>& cells = parser.Fields();
            // A table would fill a short row with defaults, but here it counts as a mistake. The
            // test has to stop, since a longer row would reach past the end of the header below.
            ASSERT_EQ(cells.size(), header.size()) << file.Path() << ", row " << row;
            // Empty cells are left out because they mean the default of their field. Unknown
            // columns were already reported above and have no type to check against.
            for (size_t i = 0; i < cells.size(); ++i)
                if (const Member* column = FindColumn(file.record(), header[i]); column && !cells[i].empty())
                    EXPECT_TRUE(CanRead(column->type(), cells[i]))
                        << file.Path() << ", row " << row << ": " << cells[i];
        }
    }
}

// A test may call Pack() again to play a newer download, but the tables only change with the next
// LoadCSVData().
class LoadTables : public testing::Test {
protected:
    // The tables as they are downloaded, some of them changed.
    void Pack(const std::map<std::string, std::string>& changes = {}) {
        PackageWriter writer;
        for (const CSVDataManager::TableFile& file : CSVDataManager::TableFiles()) {
            // Changes go by the bare file name, such as "Music.csv", and replace the whole text of
            // that table. A name that belongs to no table has no effect.
            auto change = changes.find(std::string(file.name));
            writer.Add(file.Path(), change == changes.end() ? ReadTable(file) : change->second);
        }
        Files::Write(Files::DataFolder() + "/Bundle/tabledata.ad", writer.Finish());
        AssetBundleManager::Instance().ClearAssetBundleAll(); // as every login begins
    }
};

// Where a row names something that isn't there, the game would show an empty slot, a key or nothing at all.
TEST_F(LoadTables, NameOnlyWhatIsThere) {
    Pack();
    CSVDataManager::LoadCSVData();
    // Columns whose names match hold keys of LANGUAGE. The search looks anywhere in a name, so
    // only the parts with ^ or $ are tied to its beginning or end. A new column with keys is
    // checked only if its name fits one of these.
    std::regex texts(
        "[Ll]anguage|DescriptionCode|NameKey|NickNameDescription|MessageDescription|MotionCommand$|SponsorName|"
        "^Buff(Name|Description)|MusicName|ArtistName|Crew_group_des|NpcText|VIPPointDes");
    ForEachRow([&](const CSVDataManager::TableFile& file, Row& row) {
        for (const NamedItem& item : ItemsIn(file, row))
            EXPECT_TRUE(ObtainTableUtility::GetObtainItemTableData(item.type, item.index))
                << item.place << " " << EnumName(item.type) << " " << item.index;
        // LanguageValueArray would match the pattern and is therefore excepted by name. A cell may
        // hold several keys, and each of them is looked up.
        for (const auto& [name, cell] : row)
            if (TypeOfCell(file, name).kind == TypeKind::Text && std::regex_search(name, texts) &&
                name != "LanguageValueArray")
                for (const std::string& key : Split(cell))
                    EXPECT_TRUE(CSVDataManager::LANGUAGE.Contains(key))
                        << file.Path() << ", " << row.begin()->second << ": " << key;
    });
}

// Without it a "?" does nothing.
TEST_F(LoadTables, HaveARowForEachHelp) {
    Pack();
    CSVDataManager::LoadCSVData();
    // GUIDE is keyed by the name of the enumerator, so a new GuideType fails here until the table
    // has a row of the same name. The value 0 is excused.
    for (const EnumValue& guide : TypeOf<GuideType>().values)
        EXPECT_TRUE(guide.value == 0 || CSVDataManager::GUIDE.Contains(std::string(guide.name))) << guide.name;
}

// What everybody has from the beginning, buys in a store, makes, or earns by what he does.
bool NeedsNoReward(const ObtainTableUtility::ItemRow& item) {
    using enum ItemMainCategoryType;
    if (item->MainCategory() == Money || item->MainCategory() == Point) return true;
    // As() gives an empty row for an item of another kind, so the kinds are tried in turn and the
    // first that fits decides alone.
    if (auto costume = item.As<CostumeCSVData>())
        return costume->IsDefaultCostume() || costume->IsStoreView() || costume->IsTutorialItem();
    if (auto costume = item.As<Couple_CostumeCSVData>()) return costume->IsDefaultCostume() || costume->IsStoreView();
    if (auto membership = item.As<ItemShoppingMallFunctionalCSVData>())
        return membership->FuncType == ItemShopFuncType::WelcomeMembership;
    if (auto skin = item.As<ItemGameRoomSkinCSVData>())
        return skin->SkinObtainType != SharedDefine_Store::GameRoomSkinObtainType::Sale;
    // What is left is excused only as a decoration for which at least one piece of the same
    // CostumeDecoType exists. For every other kind deco is empty and the answer is false.
    auto deco = item.As<ItemCostumeDecoCSVData>();
    return deco && CSVDataManager::ITEM_COSTUME_DECOPIECE.First(
                       [&](const auto& piece) { return piece.CostumeDecoType == deco->CostumeDecoType; });
}

// The other way round: what can be collected, used or worn comes from somewhere, or players would look for it in vain.
TEST_F(LoadTables, GiveEverythingASource) {
    Pack();
    CSVDataManager::LoadCSVData();
    // The index alone wouldn't do, as it doesn't say which kind of item is meant.
    std::set<std::pair<ObtainType, int64_t>> given;
    for (const NamedItem& item : GivenItems()) given.emplace(item.type, item.index);
    // These columns hold bare box numbers, so the type is supplied here.
    for (TableRow<CoupleGradeCSVData> grade : CSVDataManager::COUPLE_GRADE) // after a party
        for (int box : {grade->RewardEventBoxCouple, grade->RewardEventBoxObserver})
            given.emplace(ObtainType::Item_Event_Box, box);
    for (const ObtainTableUtility::ItemRow& item : AllItems())
        EXPECT_TRUE(given.contains({item->ObtainType, item->Index}) || NeedsNoReward(item))
            << "nobody gets " << EnumName(item->ObtainType) << " " << item->Index << ", " << item->ItemName();
}

// What a player reads who touches a piece that he hasn't got.
std::string HintFor(const CollectionMaterialCSVData& piece) {
    if (piece.obtainType == ObtainType::Couple_Costume) return "collection_hint_couple";
    if (piece.obtainType != ObtainType::Costume) return "collection_hint_event";
    // Only reached for costumes, whose ObtainId is an index of COSTUME. The store is asked before
    // the machines, so a costume that is in both gets the hint of the mall. A piece that names a
    // missing costume throws here.
    if (CSVDataManager::COSTUME.Find(piece.ObtainId)->IsStoreView()) return "collection_hint_mall";
    // A machine counts if it ends in the future and has the piece among its prizes; when it starts
    // isn't looked at. The expected hint depends on the current time: once the last such machine
    // has ended it turns from gacha to book, and the table has to follow.
    const auto openMachine = CSVDataManager::COSTUME_GACHA_MASTER.First([&](const auto& machine) {
        return machine.ToDt > DateTime::UtcNow() &&
               CSVDataManager::COSTUME_GACHA_PROB_REWARD.First([&](const auto& prize) {
                   return prize.CostumeGachaMasterIndex == machine.MasterIndex && prize.ObtainId == piece.ObtainId;
               });
    });
    return openMachine ? "collection_hint_gacha" : "collection_hint_book";
}

TEST_F(LoadTables, SayWhereThePiecesOfCollectionsComeFrom) {
    Pack();
    CSVDataManager::LoadCSVData();
    for (TableRow<CollectionMaterialCSVData> piece : CSVDataManager::COLLECTION_MATERIAL)
        EXPECT_EQ(piece->languageKeySnack, HintFor(*piece)) << piece->Index;
}

TEST_F(LoadTables, AskForClothesThatCanBeWornTogether) {
    Pack();
    CSVDataManager::LoadCSVData();
    // Grouped by dress code and gender, since only clothes of the same outfit can get in each
    // other's way.
    std::map<std::pair<int, GenderType>, std::vector<TableRow<CostumeCSVData>>> dressCodes;
    for (TableRow<StarAcademyDressCodeCSVData> row : CSVDataManager::STARACADEMY_DRESSCODE) {
        TableRow<CostumeCSVData> costume = CSVDataManager::COSTUME.Find(row->CostumeIndex);
        ASSERT_TRUE(costume) << row->CostumeIndex;
        EXPECT_TRUE(costume->IsValidGender(row->GenderType)) << costume->Index;
        // Each costume is compared with those that came before it in its group and then joins
        // them, so every pair is checked once.
        auto& others = dressCodes[{row->DressCodeIndex, row->GenderType}];
        for (const TableRow<CostumeCSVData>& other : others)
            EXPECT_FALSE(costume->CheckOverlabSlot(*other)) << costume->Index << " takes the place of " << other->Index;
        others.push_back(costume);
    }
}

TEST_F(LoadTables, AllFromTheirPackage) {
    Pack();
    CSVDataManager::LoadCSVData();
    EXPECT_TRUE(CSVDataManager::LoadedDone());
    EXPECT_EQ(CSVDataManager::MUSIC.Find(2)->MusicFileName, "first_step");
    // The emoticon must lead to the row that COSTUME itself has for 401.
    EXPECT_EQ(CSVDataManager::EMOTICON[0]->CostumeTableData, CSVDataManager::COSTUME.Find(401));
    EXPECT_TRUE(CSVDataManager::MOTION[0]->IsContainsMotioncommand("hello /wave")) << "in any language";
    // The three lists divide the table between them, so their sizes have to add up to its count.
    EXPECT_EQ(CSVDataManager::SLANG_LOGIN.size() + CSVDataManager::SLANG_BOTH.size() +
                  CSVDataManager::SLANG_CHAT.size(),
              CSVDataManager::SLANG.Count());
}

TEST_F(LoadTables, AgainAtEveryLogin) {
    Pack();
    CSVDataManager::LoadCSVData();
    TableRow<MusicCSVData> song = CSVDataManager::MUSIC.Find(1);
    // Music shrinks to one row, so song 2 has to vanish. Of the two words only b is meant for
    // chat; a has the type None and lands in neither of the lists checked below. The lists must
    // also start afresh, or the words of the first load would still be counted.
    Pack({{"Music.csv", "Index,MusicFileName\n,\n1,new_song"}, {"Slang.csv", "Banword,Type\n,\na,None\nb,Chat"}});
    CSVDataManager::LoadCSVData();
    // A row held from the first load keeps its old values, while a new lookup sees the new ones.
    EXPECT_EQ(song->MusicFileName, "neon_walk");
    EXPECT_EQ(CSVDataManager::MUSIC.Find(1)->MusicFileName, "new_song");
    EXPECT_FALSE(CSVDataManager::MUSIC.Find(2));
    EXPECT_EQ(CSVDataManager::SLANG_CHAT.size(), 1);
    EXPECT_TRUE(CSVDataManager::SLANG_BOTH.empty());
}

TEST_F(LoadTables, UpToOneThatIsBroken) {
    Pack();
    CSVDataManager::LoadCSVData();
    // The second line of Music has one cell for two names, which makes loading fail. The empty
    // Language is valid and serves to show how far loading got.
    Pack({{"Music.csv", "Index,Name\nint\n1,a"}, {"Language.csv", ""}});
    try {
        CSVDataManager::LoadCSVData();
        ADD_FAILURE() << "no error";
    } catch (const DataParserException& error) {
        EXPECT_THAT(error.what(), testing::HasSubstr("Music.csv"));
    }
    // Tables are replaced one after the other and nothing is taken back on an error. LANGUAGE has
    // already become empty, while SLANG still has its rows from the first load, so after a failure
    // old and new tables stand side by side and LoadedDone() is what tells.
    EXPECT_FALSE(CSVDataManager::LoadedDone());
    EXPECT_TRUE(CSVDataManager::LANGUAGE.IsEmpty()) << "came before";
    EXPECT_FALSE(CSVDataManager::SLANG.IsEmpty()) << "comes later";
}

TEST_F(LoadTables, OnlyWhileTheyHaveRoomTogether) {
    std::string text = "Index\nint\n";
    for (int row = 0; row < 600'000; ++row) text += "a\n"; // is packed into a kilobyte
    // 600,000 rows are accepted in one table. Two such tables are refused together, although each
    // stays below the million that a single one may have.
    Pack({{"Music.csv", text}});
    CSVDataManager::LoadCSVData();
    Pack({{"Music.csv", text}, {"Slang.csv", text}});
    EXPECT_THROW(CSVDataManager::LoadCSVData(), DataParserException);
}

TEST_F(LoadTables, AreEmptyWithoutTheirPackage) {
    // Nothing is packed here. A missing package is no error: loading counts as done and leaves the
    // tables empty.
    CSVDataManager::LoadCSVData();
    EXPECT_TRUE(CSVDataManager::LoadedDone());
    EXPECT_TRUE(CSVDataManager::COSTUME.IsEmpty());
}

// One for each difficulty.
std::vector<std::string> ChartEndings(const std::vector<std::string>& keys) {
    // An empty key gives endings of just an underscore and the difficulty. The difficulty with the
    // value 0 is left out, as it has no chart.
    std::vector<std::string> endings;
    for (const std::string& key : keys)
        for (const EnumValue& difficulty : TypeOf<KeyNoteDifficulty>().values)
            if (difficulty.value != 0) endings.push_back(key + "_" + std::string(difficulty.name));
    return endings;
}

// The charts that the build makes of the music, for all modes of all songs.
template <class Note>
CSVList<Note> ReadChart(const ChartMusicCSVData& song, const std::string& mode, const std::string& ending) {
    // Uses the second content folder, so at least two have to be set up. Songs that aren't default
    // resources lie in its packages folder. A file that can't be read becomes an empty list, so a
    // missing chart shows up as a count of 0 in the test.
    std::string path = "/Chart/" + mode + "/" + song.Folder + "/" + song.ChartFileName + ending + ".csv";
    return CSVList<Note>(
        Files::Read(Files::ContentFolders()[1] + (song.IsDefaultResource ? "" : "/packages") + path).value_or(""));
}

TEST_F(LoadTables, GiveEverySongItsCharts) {
    Pack();
    CSVDataManager::LoadCSVData();
    for (TableRow<ChartMusicCSVData> song : CSVDataManager::MAXBEAT_MUSIC)
        for (const std::string& ending : ChartEndings({"_Key_2", "_Key_4"})) {
            auto music = CSVDataManager::MUSIC.Find(song->MusicIndex);
            auto chart = ReadChart<MaxBeatNoteCSVData>(*song, "Maxbeat", ending);
            EXPECT_GT(chart.Count(), 50) << song->Folder << ending;
            // A unit of StartMadi and EndMadi is 1920 positions long: with a StartMadi of 2 no
            // note may come before 3840. From there last follows the notes, which checks their
            // order as well; notes at the same position are allowed.
            int last = music->StartMadi * 1920;
            for (TableRow<MaxBeatNoteCSVData> note : chart) {
                EXPECT_TRUE(note->InputKeyType != MaxBeatInputKeyType::None &&
                            note->MajorNoteType != MaxBeatMajorNoteType::None);
                EXPECT_GE(note->StartPosition, last) << song->Folder << ending << " " << note->Index;
                last = note->StartPosition;
            }
            // After the loop last is the position of the final note, or still the start if there
            // were none.
            EXPECT_LE(last, music->EndMadi * 1920) << song->Folder << ending;
        }
    for (TableRow<ChartMusicCSVData> song : CSVDataManager::POPSTAR_MUSIC)
        for (const std::string& ending : ChartEndings({""})) {
            auto chart = ReadChart<PopStarNoteCSVData>(*song, "Popstar", ending);
            EXPECT_GT(chart.Count(), 50) << song->Folder << ending;
            for (TableRow<PopStarNoteCSVData> note : chart) {
                EXPECT_TRUE(note->XPos > 0 && note->XPos < 1 && note->NoteType != PopStarNoteType::None);
                // Only Tracking notes have a track, made of exactly two positions with a midi
                // position for each. For other notes both lists must be empty.
                EXPECT_EQ(note->TrackingPosition.size(), note->NoteType == PopStarNoteType::Tracking ? 2 : 0);
                EXPECT_EQ(note->TrackingPosition.size(), note->TrackingMidiPosition.size());
            }
        }
}

} // namespace
