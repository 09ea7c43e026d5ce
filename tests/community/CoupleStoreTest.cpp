/*
 * Checks what the client works out by itself about couple costumes: prices, coupons, outfits, what
 * stays on after the store, and the store's lists. SetUp fills small tables and sets the clock,
 * and the static helpers under test read these shared tables, so the expected numbers follow from
 * the rows written there. Own and Outfit build what the couple has and what it wears.
 */
#include "client/community/CoupleStoreUtility.h"
#include "client/community/EquipCoupleAvatarInfo.h"
#include "client/community/couplestore/CoupleStoreListUtility.h"
#include "client/data/CSVDataManager.h"
#include "client/items/InventoryUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "tests/data/LoadTable.h"

#include <gtest/gtest.h>

using namespace Messages;
using CoupleStoreListUtility::CoupleCostumeTabType;
using CoupleStoreUtility::PeriodType;
using enum CoupleCostumeSlotType;

namespace {

// These are values of the Index column in the costume table of SetUp.
constexpr int64_t HeartRing = 5, StarRing = 6, Ferris = 7, Dance = 10;

class CoupleStoreRules : public testing::Test {
protected:
    // The badges are updated once their rows are loaded. The server's time is fixed too, so that
    // what has expired doesn't depend on the day of the run.
    void SetUp() override {
        LoadTable("Couple_Costume.csv",
                  "Index,CoupleCostumeSlotType,CostumeIndex,StoreView,PriceType,Price\n,,,,,\n"
                  "1,Ring,1,0,None,0\n2,Wallpaper,2,0,None,0\n5,Ring,2,1,Ruby,100\n6,Ring,3,1,Ruby,101\n"
                  "7,Wallpaper,2,1,Den,50\n8,Wallpaper,3,0,Den,60\n10,PoseMotion,2,1,Ruby,100");
        LoadTable("Couple_Costume_BadgeMaster.csv", "Index,Badge\n,\n5,best\n6,hot\n10,best\n10,new1");
        LoadTable(
            "Couple_Costume_StoreSale.csv",
            "CoupleCostumeSlotType,BadgeType,SaleValue\n,,\nPoseMotion,best,15\nWallpaper,None,100\nRing,None,30");
        LoadTable(
            "Item_ShoppingMall_Coupon.csv",
            "Index,ItemShopCouponType,SaleMonetaryType,MonetaryId,MinConditionBuyPrice,SaleValuePer,MaxSaleValue\n"
            ",,,,,,\n4,Couple,Monetary_Money,1,900,20,150\n5,Normal,Monetary_Money,1,0,20,150");
        CSVDataManager::COUPLESTORE_BADGEMASTER.UpdateData();
        NetDataManager::SetServerTime(now);
    }
    static auto Row(int64_t index) { return CoupleStoreUtility::GetCoupleCostumeTableData(index); }
    // Without an end the piece is owned for good: the default DateTime sets the flag in the middle
    // to true.
    static void Own(int64_t costume, DateTime end = {}) {
        NetDataManager::PlayerData().UpdateCostumeInventory(
            CostumeInfo{{.Type = ObtainType::Couple_Costume, .CostumeId = costume}, end == DateTime(), end.ticks});
    }
    // Puts the pieces on one after the other, so the order counts where two share a slot.
    static EquipCoupleAvatarInfo Outfit(std::initializer_list<int64_t> costumes) {
        EquipCoupleAvatarInfo outfit;
        for (int64_t costume : costumes) outfit.EquipCostume(costume);
        return outfit;
    }
    const DateTime now{2026, 5, 1};
};

TEST_F(CoupleStoreRules, PriceAPeriodWithItsBadgeAndItsSale) {
    // Dance comes to 450 less 67.5, so 382.5 is charged as 383. StarRing costs ten times its 101
    // for good and gets no 30 % off, because that sale is for rings without a badge and it has
    // one. Ferris has none, so the 100 % for wallpapers makes it free.
    struct {
        int64_t costume;
        PeriodType period;
        int price;
    } cases[] = {{Dance, PeriodType::Day30, 383}, // 100 × 3 × 1.5 less 15 %, which is 67.5
                 {HeartRing, PeriodType::Day7, 150},
                 {HeartRing, PeriodType::Day90, 150}, // not longer than a week here
                 {StarRing, PeriodType::Infinity, 1010},
                 {Ferris, PeriodType::Infinity, 0}};
    for (const auto& [costume, period, price] : cases)
        EXPECT_EQ(CoupleStoreUtility::GetCostumeSalePrice(*Row(costume), period), price) << costume;
    EXPECT_EQ(CoupleStoreUtility::GetDefaultCostumePeriodTypes(CoupleStoreUtility::GetCoupleCostumeBadge(StarRing)),
              std::vector{PeriodType::Infinity});
}

TEST_F(CoupleStoreRules, LetCouponsLowerOnlyPricesInTheirMoney) {
    auto coupon = [](int64_t id) {
        return std::make_shared<OwnObtainItemInfo>(ItemInfo{ObtainType::Item_ShoppingMall_Coupon, id, "", 1, true});
    };
    int discount = 0;
    // 20 % of 1010 would be 202, but this coupon takes off 150 at the utmost.
    EXPECT_TRUE(CoupleStoreUtility::IsValidCoupon({{Row(StarRing), PeriodType::Infinity}}, coupon(4), discount));
    EXPECT_EQ(discount, 150); // at most
    // Dance costs 383 and the coupon wants 900. The discount still holds 150 from the call before,
    // so a refusal has to set it back to 0.
    EXPECT_FALSE(
        CoupleStoreUtility::IsValidCoupon({{Row(Dance), PeriodType::Day30}}, coupon(4), discount)); // too little
    EXPECT_EQ(discount, 0);
    EXPECT_FALSE(CoupleStoreUtility::IsValidCoupon({{Row(Ferris), PeriodType::Infinity}}, coupon(4), discount));
    // Coupon 5 has no minimum and fits the money, but its type is Normal and not Couple.
    EXPECT_FALSE(CoupleStoreUtility::IsValidCoupon({{Row(StarRing), PeriodType::Infinity}}, coupon(5), discount));
}

TEST_F(CoupleStoreRules, WearOneOfAKind) {
    // HeartRing gives way to StarRing, the last ring put on. 99 and 0 have no row in the table and
    // add nothing.
    EquipCoupleAvatarInfo outfit = Outfit({HeartRing, Ferris, 1, 99, 0, StarRing});
    EXPECT_EQ(outfit.EquipParts(), (std::vector<int64_t>{Ferris, StarRing}));
    EXPECT_EQ(outfit.GetEquipCostumeInfo(Ring)->Index, StarRing);
    EXPECT_FALSE(outfit.GetEquipCostumeInfo(PoseMotion));
    // Two outfits are equal if they hold the same pieces, in whatever order these were put on.
    EXPECT_TRUE(outfit.AvatarCompare(Outfit({StarRing, Ferris})));
    EXPECT_FALSE(outfit.AvatarCompare(Outfit({StarRing})));
}

TEST_F(CoupleStoreRules, KeepWhatTheCoupleOwnsWhenItLeaves) {
    Own(HeartRing);
    Own(Ferris, now.AddDays(-1));
    Own(Dance);
    const EquipCoupleAvatarInfo worn = Outfit({HeartRing, Ferris});
    // A ring that isn't bought leaves the old one on; what has expired comes off.
    EXPECT_TRUE(CoupleStoreUtility::GetOutfitToKeep(worn, Outfit({StarRing, Dance, Ferris}))
                    .AvatarCompare(Outfit({HeartRing, Dance})));
    // The ring was taken off and none tried on instead, so the old one doesn't come back.
    EXPECT_TRUE(CoupleStoreUtility::GetOutfitToKeep(worn, Outfit({Dance})).AvatarCompare(Outfit({Dance})));
    EXPECT_TRUE(CoupleStoreUtility::GetOwnedOutfit(worn).AvatarCompare(Outfit({HeartRing})));
}

TEST_F(CoupleStoreRules, ListWhatIsSoldByPriceWithinEachMoney) {
    // Row 1 is a ring as well but has StoreView 0, so two are left. The outfit passed in decides
    // which entry is marked as selected.
    auto list = CoupleStoreListUtility::GetStoreList(CoupleCostumeTabType::Ring, Outfit({StarRing}));
    CoupleStoreListUtility::SortItemList(list, CoupleStoreListUtility::CostumeSortType::Ruby_Low);
    ASSERT_EQ(list.size(), 2);
    EXPECT_EQ(list[0].CoupleCostumeTableData->Index, HeartRing);
    EXPECT_EQ(list[1].PriceValue, 1010);
    EXPECT_TRUE(list[1].IsSelect);
    // HeartRing and Dance carry the badge best; this tab goes by badge, across the slots.
    EXPECT_EQ(CoupleStoreListUtility::GetStoreList(CoupleCostumeTabType::Best, {}).size(), 2);
    EXPECT_EQ(CoupleStoreListUtility::GetStoreList(CoupleCostumeTabType::Wallpaper, {}).size(), 1); // one isn't sold
}

} // namespace
