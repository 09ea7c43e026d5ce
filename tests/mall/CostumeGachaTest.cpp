/*
 * Checks the rules of the costume machines against small tables: when one is open, what a draw
 * costs, how much of it is collected and how the book sorts. The fixture loads the tables and sets
 * the clock, and the tests then change the store's data or the inventory and ask again. The store
 * and the inventory are shared by the whole program, so the steps within a test build on each
 * other.
 */
#include "client/items/InventoryUtility.h"
#include "client/mall/gacha/CostumeGachaNetData.h"
#include "client/mall/gacha/book/CostumeGachaBookList.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "tests/data/LoadTable.h"

#include <gtest/gtest.h>

using namespace CostumeGachaUtility;
using enum CostumeGachaBuyType;

namespace {

// Numbers of the two machines in the table. At the fixture's time, 1 May 2026, the first one's
// dates have passed and the second one's run until June.
constexpr int64_t Over = 1, Running = 2;

class CostumeGachas : public testing::Test {
protected:
    void SetUp() override {
        LoadTable("Costume.csv",
                  "Index,CostumeSlotType\n,\n1,Hair\n2,Hair\n3,Hair\n4,Hair\n5,Hair\n6,Hair\n7,Hair\n8,Hair");
        LoadTable("Item_Global_Functional.csv", "Index,ItemGlobalFuncType\n,\n10,Item_CostumeGacha_ReOpen");
        LoadTable("Costume_Gacha_Master.csv",
                  "Costume_Gacha_Idx,FrDt,ToDt,PriceType,Price,CollectionBook_View,ReOpen\n,,,,,,\n"
                  "1,2026-01-01 00:00:00,2026-02-01 00:00:00,Ruby,125,TRUE,TRUE\n"
                  "2,2026-04-01 00:00:00,2026-06-01 00:00:00,Den,99,TRUE,TRUE");
        // All the rewards belong to machine 2, which leaves machine 1 with nothing to collect. For
        // the female player the eight costumes marked P count; the ninth is for M, and the tenth
        // isn't a costume.
        std::string rewards = "Index,Costume_Gacha_Idx,GenderType,ObtainType,ObtainId,RewardType\n,,,,,\n";
        for (int i = 1; i <= 8; ++i) rewards += Format("{0},2,P,Costume,{0},Normal\n", i);
        LoadTable("Costume_Gacha_Prob_Reward.csv", rewards + "9,2,M,Costume,9,Normal\n10,2,P,Monetary_Money,1,Normal");
        // Set before every test, as the first one moves the clock on by two days.
        NetDataManager::SetServerTime(now);
        NetDataManager::PlayerData().Gender = GenderType::F;
    }
    // Gives the costumes 1 to count, so a call with a higher count includes those given before.
    // The end is a day ahead in either case; isInfinity tells whether a costume is kept for good.
    void Own(int count, bool isForGood) {
        for (int i = 1; i <= count; ++i) {
            Messages::CostumeInfo costume;
            costume.CostumeSimple.CostumeId = i;
            costume.isInfinity = isForGood;
            costume.toDt = now.AddDays(1).ticks;
            InventoryUtility::UpdateCostume(costume);
        }
    }

    const DateTime now{2026, 5, 1};
    CostumeGachaNetData& store = NetDataManager::CostumeGachaNetData();
};

} // namespace

TEST_F(CostumeGachas, AreOpenUntilTheLaterOfTheTwoEndsThatAreKnown) {
    EXPECT_FALSE(store.IsOpenCostumeGacha(Over));
    EXPECT_TRUE(store.IsOpenCostumeGacha(Running));
    // It has ended and its row allows a reopening, so it can be offered; once it is open again,
    // below, it can't.
    EXPECT_TRUE(IsValidCostumeGachaReOpen(GetCostumeGachaMasterTableData(Over), false, false));
    store.UpdateOpenCostumeGacha({.CostumeGachaIdx = Over, .IsReOpen = true, .ToDt = now.AddDays(1).ticks});
    store.UpdateOpenCostumeGacha({.CostumeGachaIdx = Running}); // without an end the table decides
    EXPECT_TRUE(store.IsOpenCostumeGacha(Over));
    EXPECT_TRUE(store.IsOpenCostumeGacha(Running));
    EXPECT_FALSE(IsValidCostumeGachaReOpen(GetCostumeGachaMasterTableData(Over), false, false));
    // Being reopened doesn't qualify a machine for a carnival, while running by its table does.
    EXPECT_FALSE(IsValidCostumeGachaCarnival(GetCostumeGachaMasterTableData(Over), false, false));
    EXPECT_TRUE(IsValidCostumeGachaCarnival(GetCostumeGachaMasterTableData(Running), false, false));
    // 3 May lies behind the reopened end of 2 May, and the table's end was passed long before.
    NetDataManager::SetServerTime(now.AddDays(2));
    EXPECT_FALSE(store.IsOpenCostumeGacha(Over));
}

TEST_F(CostumeGachas, CostLessInACarnivalWhichCountsForAllDrawsTogether) {
    const auto ruby = GetCostumeGachaMasterTableData(Over), den = GetCostumeGachaMasterTableData(Running);
    // Buy2 costs five times the price in the table: 5 * 125 = 625.
    EXPECT_EQ(GetBuyPrice_CostumeGachaWithSale(*ruby, Buy2), 625);
    for (int64_t machine : {Over, Running})
        store.UpdateOpenCostumeGacha({.CostumeGachaIdx = machine, .IsCarnival = true, .ToDt = now.AddDays(1).ticks});
    // A carnival takes a fifth off the sum: 625 - 125 = 500.
    EXPECT_EQ(GetBuyPrice_CostumeGachaWithSale(*ruby, Buy2), 500);
    EXPECT_EQ(GetBuyPrice_CostumeGachaWithSale(*ruby, Buy2, /*checkSale=*/false), 625);
    // A fifth off 99 would leave 79.2, and 80 is asked: the fraction goes against the player.
    EXPECT_EQ(GetBuyPrice_CostumeGachaWithSale(*den, Buy1), 80);
}

TEST_F(CostumeGachas, CountWhatIsCollectedAndAreCompleteOnlyForGood) {
    // Rented costumes count here too. Halves go to the even number: 1 of 8 is 12.5 and gives 12, 3
    // of 8 is 37.5 and gives 38, 5 of 8 is 62.5 and gives 62. The counts have to rise, because
    // nothing is taken away between the rounds.
    for (auto [owned, percent] : {std::pair(0, 0), {1, 12}, {3, 38}, {5, 62}, {8, 100}}) {
        Own(owned, /*isForGood=*/false);
        EXPECT_EQ(GetCostumeGachaPercent(Running), percent) << owned;
    }
    EXPECT_FALSE(store.CanCostumeGachaComplete(Running)); // all are rented
    Own(8, /*isForGood=*/true);
    EXPECT_TRUE(store.CanCostumeGachaComplete(Running));
    EXPECT_FALSE(store.CanCostumeGachaComplete(Over)); // has nothing to collect
    store.UpdateCompleteGacha(Running);
    // A machine can be completed once.
    EXPECT_FALSE(store.CanCostumeGachaComplete(Running));
    InventoryUtility::Clear();
    // A completed machine stays at 100 even when the inventory is empty.
    EXPECT_EQ(GetCostumeGachaPercent(Running), 100);
}

TEST_F(CostumeGachas, AreSortedByProgressWithTheNewestFirst) {
    LoadTable("Costume_Gacha_Master.csv", "Costume_Gacha_Idx,Price\n,\n3,1\n4,1\n5,1\n6,1");
    std::vector<CostumeGachaBookItem> items;
    for (auto [index, percent, isComplete] :
         {std::tuple(3, 40, false), {4, 100, true}, {5, 40, false}, {6, 100, false}})
        items.push_back({.masterTableData = GetCostumeGachaMasterTableData(index),
                         .Title = index == 4 ? "a Rose" : "a rose",
                         .Percent = percent,
                         .IsComplete = isComplete});
    auto numbers = [](const std::vector<CostumeGachaBookItem>& list) {
        std::vector<int> found;
        for (const CostumeGachaBookItem& item : list) found.push_back(item.masterTableData->MasterIndex);
        return found;
    };
    using enum CostumeGachaBookList::SortType;
    // Those at 40 percent come before those at 100, and among equals the higher number is first: 5
    // before 3, 6 before 4.
    EXPECT_EQ(numbers(CostumeGachaBookList::Sort(Percent, items)), (std::vector{5, 3, 6, 4}));
    EXPECT_EQ(numbers(CostumeGachaBookList::Sort(Index, items)), (std::vector{6, 5, 4, 3}));
    // Upper and lower case count: the other three are called "a rose".
    EXPECT_EQ(numbers(CostumeGachaBookList::Search(items, "Rose")), (std::vector{4}));
}
