#include "client/app/options/OptionDataManager.h"
#include "client/data/CSVRows.h"
#include "client/data/tables/CampaignTables.h"
#include "client/data/tables/SeasonPassTables.h"
#include "client/events/missions/EventMissionUtility.h"
#include "client/stages/story/academy/StarAcademyUtility.h"
#include "client/stages/story/episode/LordOfStarUtility.h"
#include "tests/Player.h"
#include "tests/data/LoadTable.h"
#include "tests/data/TableRows.h"

#include <gtest/gtest.h>

namespace {

template <class Row> const Row& As(const void* row) { return *static_cast<const Row*>(row); }

// What a player reads of a row; none when its table has no missions.
std::optional<std::string> Describe(const TypeInfo& record, const void* row) {
    if (record.DerivesFrom(TypeOf<BaseEventMissionCSVData>()))
        return EventMissionUtility::Description(As<BaseEventMissionCSVData>(row));
    if (&record == &TypeOf<SeasonPassMissionCSVData>()) {
        const auto& mission = As<SeasonPassMissionCSVData>(row);
        return EventMissionUtility::GetLanguage_Description(mission.MissionType, mission._languageCode,
                                                            mission.LanguageValueArray);
    }
    if (&record == &TypeOf<LordOfStar_GameMissionCSVData>())
        return LordOfStarUtility::GameMissionLanguageKey(As<LordOfStar_GameMissionCSVData>(row));
    if (&record == &TypeOf<StarAcademyRoundMissionCSVData>()) {
        const auto& mission = As<StarAcademyRoundMissionCSVData>(row);
        return StarAcademyUtility::GetRoundMissionDesc(mission.RoundMissionType, mission.ValueArray);
    }
    return {};
}

// The missions that are shown together.
std::string GroupOf(const TypeInfo& record, const void* row) {
    std::string group;
    for (const char* column : {"EventIndex", "Day", "SeasonPassIndex", "LordOfStarIndex", "StarAcademyRoundIndex"})
        if (const Member* member = FindColumn(record, column))
            group += std::to_string(ReadInteger(member->type(), member->In(row))) + " ";
    return group;
}

// A kind without a text of its own, or with other values than its text wants, would read as nothing, as a key or as a
// note to the author; two that read alike can't be told apart.
TEST(MissionTables, DescribeEachMissionInItsOwnWords) {
    Player player;
    player.Do("signed in"); // that loads all that they name
    std::set<std::string> tables;
    for (LanguageType language : AllLanguages()) {
        OptionDataManager::Instance().SetLanguageType(language);
        for (const CSVDataManager::TableFile& file : CSVDataManager::TableFiles()) {
            const TypeInfo& record = file.record();
            const CSVRows rows(record, Content::ReadBytes("packages/" + file.Path()));
            std::map<std::string, std::string> known;
            for (size_t i = 0; i < rows.Count(); ++i) {
                const std::optional<std::string> text = Describe(record, rows.At(i));
                if (!text) break;
                const std::string place = file.Path() + ", row " + std::to_string(i + 1) + ": " + *text;
                tables.insert(file.Path());
                const bool isForPlayers = text->find_first_of("{_") == text->npos && text->find(" : ") == text->npos;
                EXPECT_TRUE(!text->empty() && isForPlayers) << place;
                const auto [other, isNew] = known.emplace(GroupOf(record, rows.At(i)) + *text, place);
                EXPECT_TRUE(isNew) << place << "\nas " << other->second;
            }
        }
    }
    EXPECT_GE(tables.size(), 10);
}

// The text has its number from its values, and the mission is done at its count.
TEST(MissionTables, AskForTheNumberThatTheyName) {
    int missions = 0;
    TableRows::ForEachRow([&](const CSVDataManager::TableFile& file, TableRows::Row& row) {
        if (!row.contains("LanguageValueArray")) return;
        const std::vector<std::string> values = TableRows::Split(row["LanguageValueArray"]);
        ASSERT_FALSE(values.empty());
        EXPECT_EQ(values.back(), row["Count"]) << file.Path() << ", " << row.begin()->second;
        ++missions;
    });
    EXPECT_GT(missions, 60);
}

// Who hits Perfects has no Greats, who has all clothes can't buy another, which alone brings shopping points, and each
// broadcast is won once.
TEST(MissionTables, AskForNothingThatTheBestCantDo) {
    int judgements = 0;
    TableRows::ForEachRow([&](const CSVDataManager::TableFile& file, TableRows::Row& row) {
        const std::string place = file.Path() + ", " + row.begin()->second;
        const bool comesBack = !file.Path().ends_with("EventAchievementMission.csv");
        for (const auto& [column, cell] : row) {
            EXPECT_FALSE(cell == "BuyCostume" || cell == "RentCostume" || cell.starts_with("ShoppingPoint,")) << place;
            EXPECT_FALSE(column.ends_with("MissionType") && cell == "ClearShowDancer" && comesBack) << place;
            if (!column.ends_with("MissionType") || cell.find("Judgement") == cell.npos) continue;
            const std::vector<std::string> wanted = TableRows::Split(row["ValueArray"]);
            if (wanted.empty()) continue; // no finish at all
            EXPECT_EQ(wanted[0], cell.starts_with("Under") ? "Miss" : "Perfect") << place;
            ++judgements;
        }
        if (row.contains("Great")) EXPECT_EQ(row["Great"], "0") << place;
    });
    EXPECT_GT(judgements, 20);
}

} // namespace
