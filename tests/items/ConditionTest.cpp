/*
 * Checks the player's condition and the buffs on small tables made for each test: the class of a
 * value, the choice of items that fill it up, and how buffs replace each other and expire. The
 * items are put into the shared inventory, while the buffs live in an object of the test's own.
 */
#include "client/items/InventoryUtility.h"
#include "client/items/UserInventory.h"
#include "client/items/buff/BuffNetData.h"
#include "client/items/condition/PlayerConditionUtility.h"
#include "client/net/NetDataManager.h"
#include "tests/data/LoadTable.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

TEST(PlayerCondition, HasAClassForEachValue) {
    using enum PlayerConditionType;
    // The values stand on both sides of each border: up to 0, from 1 to 20, from 21 to 80, and
    // from 81 on.
    for (auto [value, expected] : {std::pair(-1, VeryBad),
                                   {0, VeryBad},
                                   {1, Bad},
                                   {20, Bad},
                                   {21, Normal},
                                   {80, Normal},
                                   {81, Good},
                                   {100, Good}})
        EXPECT_EQ(PlayerConditionUtility::GetConditionType(value), expected) << value;
}

TEST(PlayerCondition, IsFilledByTheWeakestItemsFirst) {
    // Item 1 fills up 10 and item 2 fills up 30. Item 3 is of another type and must not be chosen,
    // however many there are.
    LoadTable("Item_Global_Functional.csv",
              "Index,ItemGlobalFuncType,Value\n,,\n1,Condition_Add,10\n2,Condition_Add,30\n3,Item_VIP_Point,5");
    UserInventory& bag = InventoryUtility::MyInventory();
    auto own = [&](int64_t id, int count) {
        // The count replaces the former one, so owning 0 takes the item out of the choice.
        bag.UpdateItem_NetData({ObtainType::Item_Global_Functional, id, "", count, true});
    };
    own(1, 2);
    own(2, 5);
    own(3, 9);
    auto use = [](int condition, int target) {
        std::optional<Messages::ItemInfo> item = PlayerConditionUtility::GetItemToUse(condition, target);
        // No item becomes a pair of zeros, so the checks below need not look into an empty
        // optional.
        return item ? std::pair(item->ItemId, item->ItemQty) : std::pair(int64_t{0}, 0);
    };
    // 30 are lacking, which would take three of item 1, but there are only two. Both are used
    // before the stronger item is touched.
    EXPECT_EQ(use(20, 50), std::pair(int64_t{1}, 2));
    own(1, 0);
    // Only 10 are lacking, and one of item 2 is used although it gives 30.
    EXPECT_EQ(use(40, 50), std::pair(int64_t{2}, 1));
    // The difference between these two doesn't fit into an int, so it must not overflow on the
    // way. The answer is all five that are owned.
    EXPECT_EQ(use(std::numeric_limits<int>::min(), 50), std::pair(int64_t{2}, 5));
    EXPECT_EQ(use(50, 50).second, 0);
    // At 100 nothing is used, even for a higher target.
    EXPECT_EQ(use(100, 120).second, 0);
    own(2, 0);
    EXPECT_EQ(use(20, 50).second, 0);
}

TEST(BuffNetData, ReplacesAnItemsBuffByTheNextOfItsKind) {
    LoadTable("Buff_Effect.csv", "BuffId,BuffType,ItemGlobalBuffType,Value,languageKeyDes\n,,,,\n"
                                 "1,HotTime,Exp_Add,20,\n101,UserItem,Exp_Add,50,\n102,UserItem,Exp_Add,80,\n"
                                 "103,UserItem,Den_Add,50,\n104,UserItem,Condition_Free,0,");
    // An hour ahead less a day leaves a time 23 hours ago by the server's clock, so buffs until
    // then are over.
    const int64_t later = NetDataManager::ServerTime().AddHours(1).ticks, before = later - TimeSpan::FromDays(1).ticks;
    BuffNetData buffs;
    int changes = 0;
    buffs.Event_ActiveBuffIcon = Action<void()>::WithoutOwner([&changes] { ++changes; });
    auto ids = [&buffs] {
        std::vector<int64_t> ids;
        for (const BuffInfoData& buff : buffs.BuffInfoList()) ids.push_back(buff.TableData->BuffId);
        return ids;
    };
    buffs.AddBuff({103, 50, later});
    buffs.AddBuff({1, 20, later});
    buffs.AddBuff({101, 50, later});
    buffs.AddBuff({102, 80, later});
    // 102 has replaced 101, as both come from items and add Exp. Buff 1 adds Exp too but is of
    // another type, so it stays. The order isn't that of adding, for 103 came first and stands
    // last.
    EXPECT_THAT(ids(), ElementsAre(1, 102, 103));
    buffs.AddBuff({999, 1, later}); // the tables don't know it
    EXPECT_THAT(ids(), ElementsAre(1, 102, 103));
    // Five additions, one of them unknown, have told the listener only once.
    EXPECT_EQ(changes, 1);
    EXPECT_FALSE(buffs.IsConditionFree());

    // This replaces all that was there. 103 is over and 999 is unknown, so only 104 is active, and
    // it makes the condition free until its own end.
    buffs.InitializeData({{103, 50, before}, {999, 1, later}, {104, 0, later}});
    EXPECT_TRUE(buffs.IsConditionFree());
    EXPECT_EQ(buffs.ConditionFreeExpirationTime().ticks, later);
    EXPECT_EQ(buffs.ActiveBuffInfoList().size(), 1);
    // Empty data must end the free condition as well as the list.
    buffs.InitializeData({});
    EXPECT_FALSE(buffs.IsConditionFree());
    EXPECT_FALSE(buffs.IsActiveBuff());
}

} // namespace
