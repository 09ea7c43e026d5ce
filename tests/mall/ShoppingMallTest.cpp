/*
 * Checks the rules of the costume mall on tables small enough to work out by hand: prices, sales,
 * lists, coupons, points and the memory of grade changes. The fixture's seven costumes are each
 * there for a rule, and the tests of the mall reach them by number through the same few helpers.
 * Coupons and grades are built from single rows instead. The last test plays in the real scene and
 * measures where things lie on the screen.
 */
#include "client/data/CSVDataManager.h"
#include "client/mall/MallPrices.h"
#include "client/mall/ShoppingMallGradeUtility.h"
#include "client/mall/ShoppingMallOffLineData.h"
#include "client/mall/ShoppingMallProductUtility.h"
#include "client/mall/buy/CostumeBuyCartSlotInfo.h"
#include "client/mall/store/ShoppingMallStoreUtility.h"
#include "engine/device/local/Aim.h"
#include "tests/Player.h"
#include "tests/data/LoadTable.h"
#include "tests/data/MakeRow.h"
#include "tests/playing/Sight.h"

#include <gmock/gmock.h>

namespace {

using namespace ShoppingMallStoreUtility;
using ShoppingMallUtility::BadgeType;
using ShoppingMallUtility::PeriodType;
using testing::ElementsAre;
using testing::IsEmpty;
using enum PeriodType;

// Holds the tables and the outfit. 104 isn't for view and 105 is for the other gender, so neither
// may turn up in a list; 106 is for both, and 107 fills two slots at once.
class CostumeMall : public testing::Test {
protected:
    void SetUp() override {
        LoadTable("Costume.csv",
                  "Index,languageKeyName,Gender,CostumeSlotType,CostumeShopType,StoreView,PriceType,Price\n"
                  ",,,,,,,\n"
                  "101,Red hat,F,HairAcc,Normal,1,Ruby,100\n102,Blue Hat,F,HairAcc,Normal,1,Den,99\n"
                  "103,Green hat,F,HairAcc,Luxury,1,Ruby,50\n104,Old hat,F,HairAcc,Normal,0,Ruby,10\n"
                  "105,His hat,M,HairAcc,Normal,1,Ruby,10\n106,Bare hat,P,HairAcc,Collection,1,Den,70\n"
                  "107,A dress,F,\"Jacket,Pants\",Luxury,1,Ruby,50");
        LoadTable("CostumeBadgeMaster.csv",
                  "Index,Badge\n,\n101,x\n101,best\n102,new1\n102,new2\n103,hot\n106,x\n999,hot");
        // A sale applies to a kind of shop together with a badge or a slot: 30 percent on Normal
        // costumes with best, 100 on Luxury ones with hot, 10 on hats of the Collection.
        LoadTable("CostumeStoreSale.csv",
                  "StoreEventSaleType,CostumeShopType,EventCostumeSaleTargetType,SaleValue\n,,,\n"
                  "Common,Normal,Best,30\nSpecial,Luxury,Hot,100\nCommon,Collection,HairAcc,10\n"
                  "None,Luxury,Set,-5");
        // Has to follow the loading of the badges, or the data made from them wouldn't know these
        // rows.
        CSVDataManager::COSTUMESTORE_BADGE.UpdateData();
    }
    // The costume has to be in the table, as what is found is used unchecked.
    static int Price(int64_t costume, PeriodType period) {
        return ShoppingMallUtility::GetItemSalePrice(*CSVDataManager::COSTUME.Find(costume), period);
    }
    static std::vector<int64_t> Indices(const ItemList& list) {
        std::vector<int64_t> indices;
        for (const ShoppingMallStoreScrollItemInfo& item : list) indices.push_back(item.costumeTableData->Index);
        return indices;
    }
    // Reads the outfit at the time of the call: a list made earlier doesn't learn of a costume put
    // on later.
    ItemList List(CategoryTabType category, CostumeTabType tab) const {
        return GetStoreCostumeList(category, tab, {.Gender = GenderType::F, .Outfit = outfit});
    }

    EquipAvatarInfo outfit{GenderType::F};
};

TEST_F(CostumeMall, PricesFollowPeriodBadgeAndSale) {
    EXPECT_EQ(Price(101, Day30), 315); // 300 of a month, half as much again, and 135 less
    // 100 for a week, 150 with the badge best, less 30 percent, which is 45.
    EXPECT_EQ(Price(101, Day7), 105);
    // For good costs ten times the week, 10 * 99, and no sale is meant for its badges.
    EXPECT_EQ(Price(102, Infinity), 990);
    EXPECT_EQ(Price(103, Infinity), 0);
    EXPECT_EQ(Price(106, Day7), 63); // an x is no badge: the slot's sale counts
    // The row of type None with -5 neither lowers the price nor raises it.
    EXPECT_EQ(Price(107, Day7), 50);
    // Half as much again is 148.5, and the fraction is dropped. For good, below, it is 990 and
    // 495.
    EXPECT_EQ(MallPrices::PriceBeforeSale(99, Day7, BadgeType::best), 148);
    EXPECT_EQ(MallPrices::PriceBeforeSale(99, Infinity, BadgeType::best), 1485);
    // Ten times as much doesn't fit into an int: the price stops at the largest one instead of
    // overflowing.
    EXPECT_EQ(MallPrices::PriceBeforeSale(2'000'000'000, Infinity, BadgeType::None), 2'147'483'647);
    // What is hot is sold for good only, which the cart has to respect as well.
    EXPECT_THAT(ShoppingMallUtility::GetDefaultCostumePeriodTypes(BadgeType::hot, true), ElementsAre(Infinity));
    EXPECT_THAT(ShoppingMallUtility::GetDefaultCostumePeriodTypes(BadgeType::best, true),
                ElementsAre(Infinity, Day30, Day7));
}

TEST_F(CostumeMall, ACartKeepsToThePeriodsThatAreSold) {
    CostumeBuyCartSlotInfo hat{CostumeOffer::Of(CSVDataManager::COSTUME.Find(101)), Infinity},
        hot{CostumeOffer::Of(CSVDataManager::COSTUME.Find(103)), Infinity};
    // Both start as bought for good and are asked for a week. The first is sold that way and
    // changes; the second isn't and silently keeps its period.
    for (CostumeBuyCartSlotInfo* line : {&hat, &hot}) line->SetPeriod(Day7);
    EXPECT_EQ(hat.periodType, Day7);
    EXPECT_EQ(hot.periodType, Infinity);
}

TEST_F(CostumeMall, ListsWhatATabOffers) {
    using enum CategoryTabType;
    EXPECT_THAT(Indices(List(All, CostumeTabType::New)), ElementsAre(102, 102)); // a line for each badge
    EXPECT_THAT(Indices(List(All, CostumeTabType::Hot)), ElementsAre(103));
    // The one hot costume belongs to the Luxury shop.
    EXPECT_THAT(Indices(List(Normal, CostumeTabType::Hot)), IsEmpty());
    EXPECT_THAT(Indices(List(All, CostumeTabType::HairAcc)), ElementsAre(101, 102, 103, 106));
    // A jacket and trousers in a single costume count as a set.
    EXPECT_THAT(Indices(List(Luxury, CostumeTabType::Set)), ElementsAre(107));
    outfit.EquipCostume(103);
    // The list is made anew after the hat is put on, and marks it as chosen.
    EXPECT_TRUE(List(All, CostumeTabType::Hot)[0].isSelect);
    EXPECT_TRUE(HasSale(Luxury, CostumeTabType::Hot));
    // The Normal shop has a sale too, but for another badge.
    EXPECT_FALSE(HasSale(Normal, CostumeTabType::Hot));
    EXPECT_FALSE(HasSale(All, CostumeTabType::New));
    EXPECT_STREQ(GetEmptyView_Text(Department, CostumeTabType::Necklace), "msg_department_none");
    EXPECT_STREQ(GetEmptyView_Text(Department, CostumeTabType::Hand), "msg_shoppingmall_none");
}

TEST_F(CostumeMall, SortsAndSearches) {
    using Sort = ShoppingMallUtility::CostumeSortType;
    const ItemList hats = List(CategoryTabType::All, CostumeTabType::HairAcc);
    EXPECT_THAT(Indices(UpdateSortList(Sort::Normal, hats)), ElementsAre(103, 101, 106, 102));
    // Those for Den come first, 70 before 99, and those for Ruby follow in the same direction, 50
    // before 100. Ruby_High turns both around: Ruby first, and the dearer before the cheaper.
    EXPECT_THAT(Indices(UpdateSortList(Sort::Den_Low, hats)), ElementsAre(106, 102, 103, 101));
    EXPECT_THAT(Indices(UpdateSortList(Sort::Ruby_High, hats)), ElementsAre(101, 103, 102, 106));
    // Spaces are passed over, so the letters may lie in two words, but upper and lower case count.
    EXPECT_THAT(Indices(FindItemList(hats, "eh")), ElementsAre(106)); // "Bare hat", not "Blue Hat"
    // An empty search keeps the whole list.
    EXPECT_EQ(FindItemList(hats, "").size(), 4);
}

TEST_F(CostumeMall, CouponsCountOnlyWhatTheyAreFor) {
    // Every coupon here takes 50 percent; the cells add its currency, its limits and the grade it
    // needs.
    auto coupon = [](const std::string& cells) {
        return MakeRow<ItemShoppingMallCouponCSVData>(
            "ItemShopCouponType=Normal_Department_Luxury;SaleMonetaryType=Monetary_Money;SaleValuePer=50;" + cells);
    };
    auto discount = [](const TableRow<ItemShoppingMallCouponCSVData>& row, std::vector<MallPrices::Line> lines,
                       ShoppingMallGradeType grade = ShoppingMallGradeType::Black) {
        // -1 stands for a coupon that can't be used at all, which a discount of 0 wouldn't tell
        // apart.
        return ShoppingMallProductUtility::Prices().DiscountOn(lines, *row, grade).value_or(-1);
    };
    // For a week they cost 105, 99 and 50. The first is on sale, and the second is paid in Den,
    // the others in Ruby.
    const MallPrices::Line red{CSVDataManager::COSTUME.Find(101), Day7}, blue{CSVDataManager::COSTUME.Find(102), Day7},
        dress{CSVDataManager::COSTUME.Find(107), Day7};
    const auto any = coupon("MonetaryId=1;MaxSaleValue=1000;MinConditionBuyPrice=150");
    // 105 and 50 make 155, enough for the 150 that are asked for; half of the dress's 50 is taken
    // off. The dress alone, below, doesn't reach the 150.
    EXPECT_EQ(discount(any, {red, dress}), 25); // the hat is on sale: it counts, and isn't reduced
    EXPECT_EQ(discount(any, {dress}), -1);
    EXPECT_EQ(discount(any, {red, dress}, ShoppingMallGradeType::None), -1);
    const auto black = coupon("MonetaryId=1;MaxSaleValue=60;MinShoppingMallGrade=Black");
    // MaxSaleValue is the limit: the discount stops at 60.
    EXPECT_EQ(discount(black, {red, dress, blue}), 60);
    // Gold is below the grade that the coupon needs.
    EXPECT_EQ(discount(black, {red}, ShoppingMallGradeType::Gold), -1);
    // Half of 99 is 49.5, and the fraction is dropped; the red hat adds nothing.
    EXPECT_EQ(discount(coupon("MonetaryId=2;MaxSaleValue=1000"), {red, blue}), 49);
}

TEST(ShoppingGrade, BringsPointsOfItsOwn) {
    using namespace ShoppingMallGradeUtility;
    const auto save = MakeRow<ShoppingMallGradeSaveCSVData>("BaseRubyRate=1.5;BaseDenRate=0.01");
    EXPECT_EQ(MallPrices::PointsFor(*save, MonetaryType::Ruby, 33, 0.05f), 51); // 49 and 2
    // 950 at 0.01 make 9.5, which counts as 9.
    EXPECT_EQ(MallPrices::PointsFor(*save, MonetaryType::Den, 950, 0), 9);
    // Without a currency there is no rate, and so no points.
    EXPECT_EQ(MallPrices::PointsFor(*save, MonetaryType::None, 950, 0), 0);
    EXPECT_FALSE(IsMaxGrade(ShoppingMallGradeType::Gold));
    EXPECT_TRUE(IsMaxGrade(ShoppingMallGradeType::RoyalBlack));
    EXPECT_TRUE(IsValidStore(CostumeShopType::Luxury, ShoppingMallGradeType::Welcome));
    // Even the ordinary shop wants a grade, while Welcome is enough for the Luxury one above.
    EXPECT_FALSE(IsValidStore(CostumeShopType::Normal, ShoppingMallGradeType::None));
    EXPECT_THAT(
        GetBenefitLanguageKeys(99, ShoppingMallGradeType::Silver),
        ElementsAre("ShoppingMallGrade_Store_Able3", "ShoppingMallGrade_Store_Able2", "ShoppingMallGrade_Store_Able1"));
}

TEST(ShoppingMallMemory, TellsOfANewGradeOnce) {
    using enum ShoppingMallGradeType;
    // Days are counted from 1 January 2026. EndDay is when the grade ends, and Today is when the
    // memory hears of it.
    struct Record {
        ShoppingMallGradeType Grade;
        int EndDay, Season, Today;
        bool IsNews;
        const char* Why;
    };
    // Lives through all the records, so each is judged against the one before it and their order
    // matters.
    ShoppingMallOffLineData memory;
    for (const Record& record : {Record{Welcome, 10, 1, 1, true, "the first one"},
                                 {Welcome, 20, 1, 2, false, "only its end has moved"},
                                 {Welcome, 50, 2, 25, false, "a beginner once more"},
                                 {Silver, 50, 2, 26, true, "another grade"},
                                 {Silver, 90, 2, 60, false, "ended, and no new season"},
                                 {Silver, 90, 3, 61, true, "the same one in the next season"},
                                 {Welcome, 120, 4, 91, false, "a fall"}}) {
        const DateTime start(2026, 1, 1);
        memory.UpdateChangedShoppingMallGrade(record.Grade, start.AddDays(record.EndDay), record.Season,
                                              start.AddDays(record.Today));
        EXPECT_EQ(memory.UseGradeChangeAction(), record.IsNews) << record.Why;
        // Asking uses the news up.
        EXPECT_FALSE(memory.UseGradeChangeAction());
    }
    // The rise to Gold would be news, but nobody has asked before the fall to Silver, which takes
    // it back.
    ShoppingMallOffLineData unseen; // a rise, and then a fall
    const DateTime start(2026, 1, 1);
    for (auto grade : {ShoppingMallGradeType::Welcome, ShoppingMallGradeType::Gold, ShoppingMallGradeType::Silver})
        unseen.UpdateChangedShoppingMallGrade(grade, start.AddDays(30), /*curScheduleId=*/1, start);
    EXPECT_FALSE(unseen.UseGradeChangeAction());

    const DateTime noon(2026, 5, 1, 12);
    EXPECT_TRUE(memory.CheckTodayNextGradePop(noon));
    memory.UpdateTodayNextGradeCheckTime(noon);
    // The day of the calendar counts, not the hours passed: eleven hours after noon it is still 1
    // May, and twelve hours after it is midnight and a new day.
    EXPECT_FALSE(memory.CheckTodayNextGradePop(noon.AddHours(11)));
    EXPECT_TRUE(memory.CheckTodayNextGradePop(noon.AddHours(12)));
    memory.Claer();
    // The same noon counts again, since the time of the last check is forgotten.
    EXPECT_TRUE(memory.CheckTodayNextGradePop(noon));
}

TEST(ShoppingMall, AnEmoticonThatIsTriedOnLiesBelowTheShops) {
    Player player;
    player.Do("given Veteran\nscene ShoppingMall\ntap PopShoppingMallGradeChange/Touch\ntap Kinds/Emoticon\n"
              "tap Slot in Costume/\"Wow!\"\nwait 1\npicture MallEmoticon");
    // Gives the rectangle on the screen of the first active object with this path; at() throws if
    // there is none. Both are turned into the screen's coordinates, as otherwise they couldn't be
    // compared.
    const auto seen = [](const char* path) {
        const RectTransform& rect = Aim::FindActive(path).at(0)->GetRect();
        return Sight::ToScreen(rect, rect.GetRectangle());
    };
    // The height grows upwards: the upper edge of the emoticon has to stay under the lower edge of
    // the shops.
    EXPECT_LT(seen("EmoticonBubble/Bubble/Emoticon").YMax(), seen("Shops").y);
    // Another kind of goods ends the trying on, and the bubble has to go with it.
    player.Do("tap Kinds/Hair\nnot see EmoticonBubble");
}

} // namespace
