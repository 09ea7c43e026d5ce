/*
 * Checks the arithmetic of shop prices and the rules for purchase limits, advert waits and the
 * notice of daily rewards, without a server or a screen. The server's time, the tables and the
 * list of daily packages are static state that the code under test reads, so each test sets what
 * it relies on before it asks.
 */
#include "client/shop/StoreProductUtility.h"

#include "client/data/CSVDataManager.h"
#include "client/net/NetDataManager.h"
#include "client/shop/StoreProductNetData.h"

#include <gtest/gtest.h>

namespace {

using namespace Messages;
using namespace StoreProductUtility;
using SharedDefine_Store::StoreProductType;

TEST(StoreProductUtility, TakesOffWholeCoinsOnly) {
    // The discount is cut to whole coins before it is taken off: 15 % of 999 is 149.85, so 149 go
    // and 850 remain. A count of 0 costs as much as one, a negative percentage takes nothing off,
    // and one above 100 makes it free. The last total doesn't fit into 32 bits.
    struct {
        int64_t price;
        int salePer, count;
        int64_t total;
    } cases[] = {{100, 0, 0, 100},
                 {100, 10, 3, 270},
                 {999, 15, 1, 850},
                 {10, 100, 1, 0},
                 {100, -5, 2, 200},
                 {10, 101, 1, 0},
                 {3'000'000, 0, 999, 2'997'000'000}};
    for (const auto& [price, salePer, count, total] : cases)
        EXPECT_EQ(GetSalePrice(price, salePer, count), total) << price << " × " << count << " at " << salePer << " %";
    // Three days cost twice the base price. Seven days come to 300, of which 10 % off leaves 270,
    // and a purchase without an end costs the base price itself.
    EXPECT_EQ(GetPeriodPrice(100, ItemPeriodType::Day3), 200);
    EXPECT_EQ(GetPeriodSalePrice(100, ItemPeriodType::Day7, 10), 270);
    EXPECT_EQ(GetPeriodPrice(100, ItemPeriodType::Infinity), 100);
}

StoreLimitInfo Limit(StoreProductType type, int index, int remain) {
    return {.StoreProductType = type, .TableIndex = index, .RemainCount = remain};
}

TEST(StoreProductNetData, ReplacesOnlyTheLimitsOfTheTypesThatItIsTold) {
    using enum StoreProductType;
    StoreProductNetData store;
    store.UpdateLimitInfoList({Limit(Item, 1, 5), Limit(Item, 2, 5), Limit(StarCoinItem, 1, 3), Limit(Gift, 1, 9)});
    // This list speaks of Item alone, so item 2, which it lacks, is forgotten, while the limit of
    // StarCoinItem stays. The Gift limit isn't found, although its type isn't in this list either.
    store.UpdateLimitInfoList({Limit(Item, 1, 4), Limit(Item, 1, 0)});
    ASSERT_TRUE(store.GetLimitInfo(Item, 1));
    EXPECT_EQ(store.GetLimitInfo(Item, 1)->RemainBuyCount, 4) << "the first one counts";
    EXPECT_FALSE(store.GetLimitInfo(Item, 2));
    EXPECT_EQ(store.GetLimitInfo(StarCoinItem, 1)->RemainBuyCount, 3);
    EXPECT_FALSE(store.GetLimitInfo(Gift, 1));
}

TEST(StoreProductNetData, LocksAnAdvertUntilItsVeryMoment) {
    const DateTime noon(2026, 5, 1, 12);
    StoreProductNetData store;
    store.UpdateAdInfo({StoreProductType::Ruby, 1, noon.ticks});
    // CheckAdTime is true while the advert still has to wait: a minute before the moment it is
    // locked, at the moment itself it is free. A product without an entry isn't locked.
    NetDataManager::SetServerTime(noon.AddSeconds(-60));
    EXPECT_TRUE(store.CheckAdTime(StoreProductType::Ruby, 1));
    EXPECT_FALSE(store.CheckAdTime(StoreProductType::Gold, 1));
    NetDataManager::SetServerTime(noon);
    EXPECT_FALSE(store.CheckAdTime(StoreProductType::Ruby, 1));
}

TEST(StoreProductUtility, TellsOfDailyRewardsWhileThereAreSome) {
    // Package 7 leads to group 1, whose three rewards have the orders 0, 1 and 2. With Days at 2
    // there is nothing more to get, even if the time has passed and IsInitialReward is set.
    CSVDataManager::STORE_PACKAGE_DAILY =
        CSVList<StorePackageDailyCSVData>("Index,StoreProduct_PackageRewardGroupId\nint,int\n7,1");
    CSVDataManager::STORE_PACKAGE_DAILY_REWARD = CSVList<StorePackageDailyRewardCSVData>(
        "Index,StoreProduct_PackageRewardGroupId,ObtainOrder\nint,int,int\n1,1,0\n2,1,1\n3,1,2");
    const DateTime now(2026, 5, 1);
    NetDataManager::SetServerTime(now);
    // Replaces the whole list, so each call judges its own package alone.
    auto hasNotice = [](StoreDailyPackageInfo info) {
        NetDataManager::StoreProductNetData().DailyPackageInfoList = {info};
        return CheckDailyNotice();
    };
    const int64_t past = now.AddSeconds(-1).ticks, later = now.AddHours(1).ticks;
    EXPECT_TRUE(hasNotice({.TableIndex = 7, .IsInitialReward = true, .Days = 1, .NextRewardTime = later}));
    EXPECT_TRUE(hasNotice({.TableIndex = 7, .Days = 1, .NextRewardTime = past}));
    EXPECT_FALSE(hasNotice({.TableIndex = 7, .Days = 1, .NextRewardTime = later}));
    EXPECT_FALSE(hasNotice({.TableIndex = 7, .IsInitialReward = true, .Days = 2, .NextRewardTime = past}))
        << "he has them all";
    EXPECT_FALSE(hasNotice({.TableIndex = 8, .IsInitialReward = true})) << "there is no such package";
}

} // namespace
