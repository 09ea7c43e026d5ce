/*
 * Checks what single rows work out from their cells, such as discounts, limits, reward lists,
 * formatted times and filled texts. MakeRow() builds a row from pairs of column and value with
 * semicolons between them, so no table files are needed. Only the texts depend on a table: the
 * FeatureTables fixture fills the shared LANGUAGE for them. Sales depend on the server time, which
 * their test sets before it asks.
 */
#include "client/data/CSVDataManager.h"
#include "client/data/tables/BroadcastTables.h"
#include "client/data/tables/CampaignTables.h"
#include "client/data/tables/EventTables.h"
#include "client/data/tables/FamTables.h"
#include "client/data/tables/GachaTables.h"
#include "client/data/tables/GrowthTables.h"
#include "client/data/tables/MusicTables.h"
#include "client/data/tables/NoteTables.h"
#include "client/data/tables/NpcTables.h"
#include "client/data/tables/StoreTables.h"
#include "client/data/tables/TextTables.h"
#include "client/net/NetDataManager.h"
#include "tests/data/MakeRow.h"

#include <gtest/gtest.h>

namespace {

// The same text in every language.
class FeatureTables : public testing::Test {
protected:
    void SetUp() override {
        // One text has a single placeholder and the other has two, for rows that fill in one value
        // and rows that fill in a list.
        CSVDataManager::LANGUAGE = CSVDictionary<std::string, LanguageCSVData>(
            "Key,Korean,English,Thai\n,,,\nhello,Hi {0}!,Hi {0}!,Hi {0}!\nscore,{0} to {1},{0} to {1},{0} to {1}");
    }
    // LANGUAGE is static, so these texts would otherwise still be there for later tests in the
    // same process.
    void TearDown() override { CSVDataManager::LANGUAGE = {}; }
};

TEST(StoreTables, SalesHaveATime) {
    // Ends in an open SaleValue, so that the rows differ in nothing but the number added to it.
    // With 0 there is no sale, even when the switch is on and the time is right.
    std::string sale = "OnSale=TRUE;Sale_Fr=2024-05-01 10:00;Sale_To=2024-05-02;SaleValue=";
    auto item = MakeRow<StoreItemCSVData>(sale + "20"), nothing = MakeRow<StoreItemCSVData>(sale + "0");
    // The same row is asked again after each change of the clock, so the answer has to be worked
    // out on every call and not when the row is read.
    auto salePer = [&](DateTime now) {
        NetDataManager::SetServerTime(now);
        return item->SalePer();
    };
    // The start belongs to the sale. Sale_To has no time of day and means midnight at the
    // beginning of 2 May, so one second later the sale is over.
    EXPECT_EQ(salePer(DateTime(2024, 5, 1, 9, 59)), 0);
    EXPECT_EQ(salePer(DateTime(2024, 5, 1, 10)), 20);
    EXPECT_EQ(salePer(DateTime(2024, 5, 2, 0, 0, 1)), 0);
    NetDataManager::SetServerTime(DateTime(2024, 5, 1, 12));
    EXPECT_FALSE(nothing->IsOnSale());
}

TEST(StoreTables, PackagesChooseWhoSeesThem) {
    auto gender = [](const char* row, GenderType player) {
        return MakeRow<StorePackageRelayCSVData>(std::string("Gender=") + row)->IsValidGender(player);
    };
    // P lets a known gender in, but not a player whose gender is None. That player is refused even
    // where the row says None too.
    EXPECT_TRUE(gender("P", GenderType::F));
    EXPECT_TRUE(gender("F", GenderType::F));
    EXPECT_FALSE(gender("M", GenderType::F));
    EXPECT_FALSE(gender("P", GenderType::None));
    EXPECT_FALSE(gender("None", GenderType::None));
    // Both ends of the range belong to it, so a range from 3 to 3 admits just grade 3.
    auto grade3 = MakeRow<StorePackageDailyCSVData>("StarGrade_Min=3;StarGrade_Max=3");
    EXPECT_TRUE(grade3->IsValidStarGrade(3) && !grade3->IsValidStarGrade(2) && !grade3->IsValidStarGrade(4));
}

TEST(FamTables, StoresLimitInTheirOwnWays) {
    auto normal = [](const char* limit) {
        return MakeRow<FamStore_NormalProductCSVData>(std::string("LimitMaxCount=1;FamLevel=3;LimitType=") + limit);
    };
    // Both rows have a LimitMaxCount of 1, so it is LimitType alone that makes the difference.
    EXPECT_TRUE(normal("UnLimit")->UseCustomQty());
    EXPECT_FALSE(normal("Day")->UseCustomQty());
    // The season row fills only the limit of the fam, which must not count as one for the user.
    // FamLevel isn't given and reads as 1.
    TableRow<IFamStoreProduct> season = MakeRow<FamStore_SeasonProductCSVData>("FamLimitMaxCount=5");
    EXPECT_TRUE(season->IsLimitFamCount() && !season->IsLimitUserCount());
    EXPECT_EQ(season->FamLevel, 1);
}

TEST(GachaTables, ColoursOfPeriodsAreBlueUnlessTheTableSaysSo) {
    EXPECT_EQ(MakeRow<CostumeGachaMasterCSVData>("PeriodTextColorCode=")->PeriodTextColor, (Color{0, 0, 1, 1}));
    EXPECT_EQ(MakeRow<CostumeGachaMasterCSVData>("PeriodTextColorCode=#F00")->PeriodTextColor, (Color{1, 0, 0, 1}));
}

TEST(EventTables, RewardLinesNeedAllTheirValues) {
    // The lists are joined by position. The third reward has a type, an id and a period but no
    // quantity, so it is dropped and two lines remain. The id 5000000000 doesn't fit into 32 bits.
    std::string rewards = "RewardTypeArray=Monetary_Money,Costume,Monetary_Point;RewardIdArray=2,5000000000,3;"
                          "RewardQtyArray=100,1;RewardPeriodArray=0,1440,0";
    std::vector<EventRewardInfo> lines = {{ObtainType::Monetary_Money, 2, 100, 0},
                                          {ObtainType::Costume, 5'000'000'000, 1, 1440}};
    EXPECT_EQ(MakeRow<EventDailyMissionCSVData>(rewards)->RewardInfoList(), lines);
    EXPECT_TRUE(MakeRow<EventMissionCSVData>("Index=1")->RewardInfoList().empty());

    std::string free = "FreeRewardTypeArray=Costume;FreeRewardIdArray=1;FreeRewardQtyArray=1;FreeRewardPeriodArray=0";
    // The same lists count only while UseFreeReward is set; without it the result is empty,
    // however complete they are.
    EXPECT_EQ(MakeRow<EventPremiumAttendanceMissionCSVData>(free + ";UseFreeReward=TRUE")->FreeRewardInfoList().size(),
              1);
    EXPECT_TRUE(MakeRow<EventPremiumAttendanceMissionCSVData>(free)->FreeRewardInfoList().empty());
    // Only two weights are given, and the one for a draw comes out as 0.
    EXPECT_EQ(MakeRow<EventRockScissorPaperCSVData>("Prob_Weight=3,4")->DrawProbWeight(), 0);
}

TEST(GrowthTables, PeriodsAreShownInDays) {
    // 47 hours are one day and 23 hours; the rest is cut off and not rounded up.
    EXPECT_EQ(MakeRow<CollectionMasterCSVData>("Period_Hour=47")->PeriodHour(), 1);
    EXPECT_EQ(MakeRow<CollectionMasterCSVData>("to_dt=2024-05-01 10:00")->EndTime, DateTime(2024, 5, 1, 10));
}

TEST(MusicTables, WriteTempoAndLength) {
    // The tempo is rounded, 127.6 to 128, while the length loses its fraction: 125.9 seconds are
    // 02:05, and 59.99 don't become a full minute.
    EXPECT_EQ(MakeRow<MusicCSVData>("BPM=127.6")->BPMString(), "128");
    for (auto [seconds, text] : {std::pair("125.9", "02:05"), {"59.99", "00:59"}, {"600", "10:00"}})
        EXPECT_EQ(MakeRow<MusicCSVData>(std::string("Time=") + seconds)->MusicTimeToString(), text);
}

TEST(NoteTables, EachDigitIsAKey) {
    using enum NoteKey;
    // The digits are taken from left to right, so 8426 gives the keys 8, 4, 2 and 6 in that order.
    auto note = MakeRow<FreeStyleKeyNoteCSVData>("Note=8426;KeyNoteType=Key_4");
    EXPECT_EQ(note->KeyNoteList(), (std::vector<NoteKey>{Key_8, Key_4, Key_2, Key_6}));
    EXPECT_EQ(note->NoteLevel(), 4);
    // The number 4 stands for Key_M and 1 for Key_Z. Within a list, numbers and names may be
    // mixed.
    auto chart = MakeRow<MaxBeatNoteCSVData>("NoteKey=4;NoteType=Slide;MoveLongNotePath=1,Key_M");
    EXPECT_EQ(chart->InputKeyType, MaxBeatInputKeyType::Key_M) << "charts use numbers, too";
    EXPECT_EQ(chart->MoveLongNotePath, (std::vector{MaxBeatInputKeyType::Key_Z, MaxBeatInputKeyType::Key_M}));
}

TEST(NpcTables, SupportersFollowTheGradeOfThePlayer) {
    // The player's grade picks a position in the first list and the answer is taken from the same
    // position in the second. For 5 the next higher grade is 6, the second entry, which gives 7.
    // For 8 it is 9, the third, which has no partner, and for 12 there is none at all.
    auto supporter = MakeRow<SupporterCSVData>("UserDancerGrade=3,6,9;SupporterDancerGrade=4,7");
    EXPECT_EQ(supporter->GetSupporterDancerGrade(5), 7);
    EXPECT_EQ(supporter->GetSupporterDancerGrade(8), 0) << "a list that ends early";
    EXPECT_EQ(supporter->GetSupporterDancerGrade(12), 0);
}

TEST(CampaignTables, FormationsGiveTheSizeOfATeam) {
    auto count = [](const char* team) {
        return MakeRow<LordOfStarCSVData>(std::string("TeamFormationType=") + team)->PlayerTeamCount();
    };
    // The first word of the formation is the number of players. NONE gives 3, the same as a team
    // of three.
    EXPECT_EQ(count("ONE_THREE"), 1);
    EXPECT_EQ(count("TWO_ONE"), 2);
    EXPECT_EQ(count("THREE_TWO"), 3);
    EXPECT_EQ(count("NONE"), 3);
}

TEST_F(FeatureTables, TextsAreFilledWhereTheTableSaysSo) {
    // Only the message has its parameter switched on, so the nickname keeps its {0} although it
    // uses the same text and is given the same name.
    std::string line = "MessageDescription=hello;NickNameDescription=hello;IsMessageDescriptionParameter=TRUE";
    auto chat = MakeRow<ShowDancerChatCSVData>(line);
    EXPECT_EQ(chat->GetMessageDescription("Mia"), "Hi Mia!");
    EXPECT_EQ(chat->GetNickNameDescription("Mia"), "Hi {0}!");
    // The values fill the placeholders in their order. Without any values the text stays as it is.
    EXPECT_EQ(MakeRow<StarAcademyBuffCSVData>("BuffDescription=score;ValueArray=5,8")->BuffDescription(), "5 to 8");
    EXPECT_EQ(MakeRow<StarAcademyBuffCSVData>("BuffDescription=score")->BuffDescription(), "{0} to {1}");
    EXPECT_EQ(MakeRow<EventAttendanceCSVData>("Day=3;DescriptionCode=hello")->Description(), "Hi 3!");
}

} // namespace
