/*
 * Checks how inventories take in what the server sends, and two pieces of plain arithmetic: how
 * often a recipe can be made and what share each prize has. The fixture loads tiny tables and sets
 * the server time; a test then pushes items through InventoryUtility and reads them back from the
 * shared bag, the guild's inventory or the costume lists beside them. Counts, expiry and missing
 * rows decide the results, so the expected numbers hang on the rows in SetUp. The last two tests
 * do without the fixture.
 */
#include "client/items/InventoryUtility.h"
#include "client/items/MonetaryInventoryInfo.h"
#include "client/items/combine/MaterialCombineUtility.h"
#include "client/items/obtain/ObtainProbCategoryInfo.h"
#include "client/net/NetDataManager.h"
#include "tests/data/LoadTable.h"

#include <gtest/gtest.h>

using namespace Messages;
using enum ObtainType;

namespace {

// These indexes have to agree with the rows loaded in SetUp: 1 and 2 share one function type, 5 is
// the couple costume, 7 the guild's coin and 3 the hair piece.
constexpr int64_t Drink = 1, LargeDrink = 2, Ring = 5, FamCoinIndex = 7, Hat = 3;

class Inventories : public testing::Test {
protected:
    void SetUp() override {
        // The second line of a table holds separators or nothing; data starts on the third.
        LoadTable("Monetary_Money.csv", "Index,MonetaryMoneyType\n,\n1,Ruby\n2,Den");
        LoadTable("Monetary_Point.csv", "Index,MonetaryPointType\n,\n7,FamCoin\n8,StarCoin");
        LoadTable("Item_Global_Functional.csv", "Index,ItemGlobalFuncType\n,\n1,Condition_Add\n2,Condition_Add");
        LoadTable("Item_Fam_Event_Box.csv", "Index\n\n1");
        LoadTable("Costume.csv", "Index,CostumeSlotType\n,\n3,HairAcc");
        LoadTable("Couple_Costume.csv", "Index\n\n5");
        NetDataManager::SetServerTime(now);
    }
    // Without an end the fifth value is true, which marks the item as lasting for ever; with one
    // it is false and the ticks count.
    static ItemInfo Drinks(int count, const std::string& key = "", DateTime end = {}) {
        return {Item_Global_Functional, Drink, key, count, end == DateTime(), end.ticks};
    }

    const DateTime now{2026, 5, 1};
    UserInventory& bag = InventoryUtility::MyInventory();
};

TEST_F(Inventories, TakeEveryCountAsTheNewTotal) {
    // The empty key comes twice, and 2 replaces 5 instead of adding to it, so the total is 2 + 4 =
    // 6.
    InventoryUtility::UpdateItem({Drinks(5), Drinks(2), Drinks(4, "a")});
    EXPECT_EQ(bag.GetItemList(Item_Global_Functional, Drink).size(), 2); // the key tells stacks apart
    EXPECT_EQ(bag.GetItemTotalQty(Item_Global_Functional, Drink), 6);
    Shared<OwnObtainItemInfo> kept = bag.GetItem(Item_Global_Functional, Drink, "a");
    // Nought removes the keyless stack, while the other is changed in place: a pointer taken
    // earlier sees 3, and a lookup without a key now finds that stack.
    InventoryUtility::UpdateItem({Drinks(0), Drinks(3, "a")});
    EXPECT_EQ(kept->qty, 3);
    EXPECT_EQ(bag.GetItem(Item_Global_Functional, Drink), kept);
    EXPECT_EQ(kept->ServerItemInfo().ToDt, DateTime::MaxTicks);

    InventoryUtility::UpdateItem(ItemInfo{Item_Couple_Functional, 1, "", 5, true});
    EXPECT_EQ(bag.ItemList().size(), 1); // such items have no table
    // An index without a row is kept all the same, but its BaseTableData is null.
    InventoryUtility::UpdateItem(ItemInfo{Item_Global_Functional, 99, "", 5, true});
    EXPECT_FALSE(bag.GetItem(Item_Global_Functional, 99)->BaseTableData);
}

TEST_F(Inventories, HoldTheWallet) {
    InventoryUtility::Update({.PointList = {{FamCoinIndex, 30}, {8, 4}, {99, 1}},
                              .MoneyList = {{MonetaryType::Ruby, 1, 50}, {MonetaryType::Den, 2, 10}}});
    EXPECT_EQ(bag.GetValue(MonetaryType::Ruby), 50);
    EXPECT_EQ(bag.GetValue(MonetaryPointType::StarCoin), 4);
    EXPECT_EQ(bag.GetValue(MonetaryPointType::FamCoin), 0); // that lies with the guild
    EXPECT_EQ(InventoryUtility::FamInventory().GetValue(MonetaryPointType::FamCoin), 30);
    // 10 - 15 stops at 0, and the emptied stack leaves the bag.
    bag.AddValue(MonetaryType::Den, -15);
    EXPECT_EQ(bag.GetValue(MonetaryType::Den), 0);
    EXPECT_FALSE(bag.ContainsItem(Monetary_Money, 2));
    // 50 plus the largest int would overflow, so the sum stays at that limit.
    bag.AddValue(MonetaryType::Ruby, std::numeric_limits<int>::max());
    EXPECT_EQ(bag.GetValue(MonetaryType::Ruby), std::numeric_limits<int>::max());
    EXPECT_EQ(bag.GetValue(MonetaryPointType::CouplePoint), 0); // has no row

    InventoryUtility::UpdateItem(ItemInfo{Item_Fam_Event_Box, 1, "", 2, true});
    InventoryUtility::FamInventory().ClearItem();
    EXPECT_EQ(InventoryUtility::FamInventory().ItemList().size(), 1);
}

TEST_F(Inventories, CountWhatNobodyOwns) {
    MonetaryPointInventoryInfo points;
    points.AddValue(MonetaryPointType::StarCoin, 5);
    points.AddValue(MonetaryPointType::StarCoin, 2);
    points.SetValue(MonetaryPointType::CouplePoint, 3); // has no row
    EXPECT_EQ(points.GetValue(MonetaryPointType::StarCoin), 7);
    EXPECT_EQ(points.GetValue(MonetaryPointType::CouplePoint), 0);
    EXPECT_EQ(points.InventoryList().size(), 2);
    EXPECT_EQ(bag.GetValue(MonetaryPointType::StarCoin), 0);
    points.Clear();
    EXPECT_EQ(points.GetValue(MonetaryPointType::StarCoin), 0);
    EXPECT_EQ(MonetaryMoneyInventoryInfo().GetData(MonetaryType::Den)->itemId, 2);
}

TEST_F(Inventories, KnowTheCostumesAmongTheirItems) {
    const int64_t past = now.AddDays(-1).ticks, later = now.AddDays(1).ticks;
    // The hat ended yesterday: it stays in the bag and GetCostumeInfo still finds it, but Contains
    // and CostumeList pass over it. The third entry is no costume and is dropped, hence two items.
    InventoryUtility::UpdateCostume(
        {{{Costume, Hat, 8}, false, past}, {{Couple_Costume, Ring}, true}, {{Item_Global_Functional, 1}, true}});
    EXPECT_EQ(bag.ItemList().size(), 2);
    EXPECT_TRUE(bag.CoupleCostumeInfo.Contains(Ring));
    EXPECT_FALSE(bag.CostumeInfo.Contains(Hat));
    EXPECT_TRUE(bag.CostumeInfo.CostumeList().empty());
    Shared<OwnCostumeInfo> hat = bag.CostumeInfo.GetCostumeInfo(Hat);
    EXPECT_TRUE(hat->CostumeEquals(Hat, 8));

    InventoryUtility::UpdateItem(ItemInfo{Costume, Hat, "", 1, false, later}); // a notice says nothing of decorations
    EXPECT_TRUE(hat->HasDeco());
    EXPECT_EQ(bag.CostumeInfo.GetCostumeList(CostumeSlotType::HairAcc), std::vector{hat});
    // A costume message does carry the decoration, so 0 takes off the 8.
    InventoryUtility::UpdateCostume({{{Costume, Hat, 0}, true}});
    EXPECT_FALSE(hat->HasDeco());

    InventoryUtility::Clear();
    EXPECT_TRUE(bag.CostumeInfo.CostumeList().empty());
    EXPECT_FALSE(bag.CoupleCostumeInfo.Contains(Ring));
}

TEST_F(Inventories, FindWhatAnItemDoes) {
    ItemInfo large = Drinks(1);
    large.ItemId = LargeDrink;
    // The end itself is already too late: "old" ends exactly now and drops out of the list,
    // leaving the large drink and "new". The total looks at index 1 and still counts the expired
    // stack, 2 + 3 = 5.
    InventoryUtility::UpdateItem({large, Drinks(2, "old", now), Drinks(3, "new", now.AddSeconds(1))});
    using enum ItemGlobalFuncType;
    EXPECT_EQ(bag.GetItemList_GlobalFunc(Condition_Add).size(), 2); // without what has expired
    EXPECT_EQ(bag.GetItemTotalQty_GlobalFunc(Condition_Add), 5);    // of the first row alone
    EXPECT_FALSE(bag.ContainsItem_GlobalFunc(Item_Wedding));
}

TEST(MaterialCombine, MakesAsManyAsThereIsMaterialFor) {
    MaterialCombineCSVData recipe;
    recipe.Piece_Composite_Num = 3;
    // Whole lots of 3, at most 999: 7 gives 2, and 9,000,000,000 would give 3,000,000,000, more
    // than an int holds, so the limit has to be applied before narrowing.
    for (auto [owned, count] : std::map<int64_t, int>{{0, 0}, {2, 0}, {7, 2}, {2997, 999}, {9'000'000'000, 999}})
        EXPECT_EQ(MaterialCombineUtility::GetMaxCount(recipe, owned), count) << owned;
    recipe.Piece_Composite_Num = 0;
    EXPECT_EQ(MaterialCombineUtility::GetMaxCount(recipe, 5), 0);
}

TEST(ObtainProbabilities, AreSharesOfTheWeights) {
    using enum ObtainProbCategoryInfo::ProbType;
    auto percents = [](const ObtainProbCategoryInfo& category) {
        std::vector<double> list{category.ObtainPercentValue};
        for (const ObtainProbCategoryItemInfo& item : category.ItemList) list.push_back(item.PercentValue);
        return list;
    };
    const std::vector<ObtainProbItemInfo> items{{{}, 1}, {{}, 3}};
    EXPECT_EQ(percents({"title", Weight, items}), (std::vector<double>{100, 25, 75}));
    // The fourth value is the weight to measure against: 4 of 8 is 50, and the items get 1/8 and
    // 3/8. Without it the items' own sum of 4 serves.
    EXPECT_EQ(percents({"title", Weight, items, 8}), (std::vector<double>{50, 12.5, 37.5}));
    EXPECT_EQ(percents({"title", Weight, {{{}, 0}}}), (std::vector<double>{100, 0}));
    EXPECT_EQ(percents({"title", Weight, items, 0}), (std::vector<double>{0, 0, 0}));
    EXPECT_EQ(percents({"title", Percent, items}), (std::vector<double>{4, 1, 3}));
    // With Percent the items keep their numbers, and the fourth value is the category's share
    // itself instead of the sum 1 + 3.
    EXPECT_EQ(percents({"title", Percent, items, 50}), (std::vector<double>{50, 1, 3}));
    EXPECT_EQ(ObtainProbCategoryInfo("title", Weight, {}).CategoryTitleName, "title");

    const ObtainItemInfo ruby(Monetary_Money, 1, 5), den(Monetary_Money, 2, 5);
    ObtainProbCategoryInfo category("title", Weight, {{ruby, 40}, {den, 50}, {ruby, 10}});
    // The two rubies merge into 40 + 10 = 50 at the place of the first.
    category.GroupItems();
    EXPECT_EQ(percents(category), (std::vector<double>{100, 50, 50}));
    EXPECT_EQ(category.ItemList.front().ItemInfo, ruby);
    category = {"title", Weight, {{ruby, 60}, {den, 40}}};
    category.SortItems();
    EXPECT_EQ(percents(category), (std::vector<double>{100, 40, 60}));
}

} // namespace
