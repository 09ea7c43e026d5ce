/*
 * Checks how often products of the fam stores may still be bought and where the season stands in
 * its list of groups. The fixture loads two small tables; their limits count until the servers
 * send what remains, which then takes their place.
 */
#include "client/fam/FamStoreProductNetData.h"

#include "client/net/NetDataManager.h"
#include "tests/data/LoadTable.h"

#include <gtest/gtest.h>

namespace {

using enum SharedDefine_Store::FamStoreType;

class FamStoreProducts : public testing::Test {
protected:
    FamStoreProducts() {
        // Products 1 to 3 belong to group 5, but 3 isn't to be seen; product 4 belongs to group 6.
        LoadTable("Fam_Season_Store_Item.csv", "Index,View,RelayGroupId,UserLimitMaxCount,FamLimitMaxCount\n,,,,\n"
                                               "1,1,5,2,3\n2,1,5,0,4\n3,0,5,0,9\n4,1,6,1,1");
        LoadTable("Fam_Normal_Store_Item.csv", "Index,View,FamLevel,LimitMaxCount,LimitType\n,,,,\n"
                                               "1,1,1,10,Day\n2,1,1,1,UnLimit");
    }
    static Messages::StoreFamLimitInfo Left(int product, int own, int fam) {
        return {.FamStoreType = FamSeasonStore, .TableIndex = product, .RemainCount = own, .FamRemainCount = fam};
    }
    FamStoreProductNetData& stores = NetDataManager::FamStoreProductNetData();
};

TEST_F(FamStoreProducts, CountWhatTheTablesSayUntilTheServersKnowBetter) {
    EXPECT_EQ(stores.GetLimitCount_User(FamSeasonStore, 1), 2);
    EXPECT_EQ(stores.GetLimitCount_Fam(FamSeasonStore, 1), 3);
    EXPECT_EQ(stores.GetLimitCount_User(FamNormalStore, 1), 10);
    EXPECT_EQ(stores.GetLimitCount_User(FamNormalStore, 2), 0) << "it has no limit";
    EXPECT_EQ(stores.GetLimitCount_Fam(FamSeasonStore, 77), 0) << "there is no such product";
    // From here the servers' counts hold for product 1. The first update replaces its entry, and
    // the second adds one for product 2, which makes two.
    stores.SetLimitInfo(FamSeasonStore, {Left(1, 1, 2)});
    stores.UpdateLimitInfo(Left(1, 0, 1));
    stores.UpdateLimitInfo(Left(2, 0, 4));
    EXPECT_EQ(stores.GetLimitCount_User(FamSeasonStore, 1), 0);
    EXPECT_EQ(stores.GetLimitCount_Fam(FamSeasonStore, 1), 1);
    EXPECT_EQ(stores.GetLimitInfos(FamSeasonStore).size(), 2u);
}

TEST_F(FamStoreProducts, KnowWhereTheSeasonIs) {
    auto& season = stores.SeasonStore;
    EXPECT_TRUE(season.IsLastRelay()) << "without groups there is no next one";
    season.SetData({.RelayList = {5, 6, 7}, .CurrentRelayIndex = 5});
    // Group 5 is the first of 5, 6 and 7, hence index 0.
    EXPECT_EQ(season.CurRelayListIndex(), 0);
    EXPECT_FALSE(season.IsLastRelay());
    EXPECT_FALSE(season.IsAllSoldout());
    // The fam has none left of products 1 and 2, which is enough although the player could still
    // buy two of the first. Product 3 has 9 left but is hidden.
    stores.SetLimitInfo(FamSeasonStore, {Left(1, 2, 0), Left(2, 0, 0)});
    EXPECT_TRUE(season.IsAllSoldout()) << "what isn't seen doesn't count";
    season.CurRelayGroupId = 7;
    EXPECT_TRUE(season.IsLastRelay());
    // A group outside the list has no place in it, which gives -1.
    season.CurRelayGroupId = 9;
    EXPECT_EQ(season.CurRelayListIndex(), -1);
}

} // namespace
