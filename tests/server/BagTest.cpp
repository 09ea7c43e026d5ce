/*
 * Tests the bag, through which the servers give and take money, items and costumes. Work on a bag
 * runs inside an action for one user, and a refusal comes out as its result code. The bag gathers
 * what has changed until TakeChanges hands it over, while the account itself is read afterwards
 * with Player. Periods are given in minutes, and the tests skip time to let things expire.
 */
#include "server/Bag.h"
#include "engine/core/Json.h"
#include "server/Listeners.h"
#include "tests/server/ServersFixture.h"

#include <climits>

namespace {

using namespace Messages;
using enum ObtainType;

constexpr int Hour = 60, Day = 24 * Hour; // minutes
constexpr int64_t Drink = 1, Hoodie = 102, CouplePoints = 1, FamCoins = 2, StarCoins = 5;

class ServerBag : public ServersFixture {
protected:
    // For work that must succeed; use Try where a refusal is expected.
    void With(const std::function<void(Bag&)>& work) { EXPECT_EQ(Try(work), ResultCode::Success); }
    // Each call makes a new bag, so changes not yet taken from an earlier one do not show up here.
    ResultCode Try(const std::function<void(Bag&)>& work) {
        return static_cast<ResultCode>(servers->Act(user, [&](Caller& caller) {
            Bag bag(caller);
            work(bag);
        }));
    }
    GetPlayerDataRes Player() {
        GetPlayerDataRes player;
        // Copies the data out, so a test compares a snapshot and has to ask again after further
        // work.
        Act(user, [&](Caller& caller) { player = caller.Account().Player; });
        return player;
    }
    double DaysUntil(int64_t ticks) { return (DateTime(ticks) - servers->Clock().Now()).TotalDays(); }

    int64_t user = 0;

private:
    void SetUp() override { // whatever families give to new accounts, this one has only money
        user = SignIn("Newcomer");
        Act(user, [](Caller& caller) {
            // The right side is built in full before it is assigned, so userInfo survives while
            // everything else falls back to its defaults.
            GetPlayerDataRes& player = caller.Account().Player;
            player = {.userInfo = player.userInfo, .den = 5'000, .ruby = 100};
        });
    }
};

TEST_F(ServerBag, TellsEachNewTotalOnceAndInItsList) {
    With([](Bag& bag) {
        bag.Pay(MonetaryType::Ruby, 30);
        EXPECT_EQ(bag.Pay(MonetaryType::Ruby, 70).Amount, 0);
        // Paying nothing in no currency is allowed and leaves no entry in the changes.
        bag.Pay(MonetaryType::None, 0);
        bag.Grant(Monetary_Point, StarCoins, 3, Day);
        bag.Grant(Monetary_Point, CouplePoints, 4);
        bag.Grant(Costume, Hoodie, 1);
        bag.Grant(Item_Global_Functional, Drink, 2);
        bag.Grant(Item_Global_Functional, Drink, 3);
        // One entry for each thing with its last total: 100 rubies less 30 and 70 give 0, and 2
        // drinks and 3 more give 5.
        RefreshInventoryInfo expected{.ItemList = {{Item_Global_Functional, Drink, "", 5, true}},
                                      .CostumeList = {{{Costume, Hoodie}, true}},
                                      .PointList = {{StarCoins, 3}, {CouplePoints, 4}},
                                      .MoneyList = {{MonetaryType::Ruby, 1, 0}}};
        EXPECT_EQ(Json::Write(bag.TakeChanges()), Json::Write(expected));
        // Taking the changes empties the list, so a total is not told twice.
        EXPECT_EQ(Json::Write(bag.TakeChanges()), Json::Write(RefreshInventoryInfo()));
    });
    GetPlayerDataRes player = Player();
    EXPECT_EQ(player.ruby, 0);
    // Star coins have a field of their own in the account, whereas couple points lie among the
    // owned items.
    EXPECT_EQ(player.StarCoin, 3);
    EXPECT_EQ(player.OwnedCostumes.size(), 1);
    EXPECT_EQ(Json::Write(player.OwnedItems),
              Json::Write(std::vector<ItemInfo>{{Monetary_Point, CouplePoints, "", 4, true},
                                                {Item_Global_Functional, Drink, "", 5, true}}));
}

TEST_F(ServerBag, RefusesWhatCannotBe) {
    using enum ResultCode;
    // The cases below start from 2 drinks and 100 rubies. Each runs in its own action, and the
    // refused ones must leave these amounts alone for the next.
    With([](Bag& bag) { bag.Grant(Item_Global_Functional, Drink, 2); });
    const std::pair<ResultCode, std::function<void(Bag&)>> cases[] = {
        {Fail, [](Bag& bag) { bag.Pay(MonetaryType::Ruby, 101); }},
        {Fail, [](Bag& bag) { bag.Pay(MonetaryType::Ruby, (int64_t{1} << 32) + 1); }},
        {InvalidParameter, [](Bag& bag) { bag.Pay(MonetaryType::Ruby, -1); }},
        {InvalidParameter, [](Bag& bag) { bag.Pay(MonetaryType::None, 5); }},
        {NotFound, [](Bag& bag) { bag.Take(Item_Global_Functional, Drink, 3); }},
        {NotFound, [](Bag& bag) { bag.Take({Item_Global_Functional, Drink, "", 99, true}, 3); }},
        {NotFound, [](Bag& bag) { bag.Take({Item_Global_Functional, Drink, "another"}, 1); }},
        {InvalidParameter, [](Bag& bag) { bag.Take({Item_Global_Functional, Drink}, -1); }},
        {InvalidParameter, [](Bag& bag) { bag.Grant(MonetaryType::Den, -1); }},
        {InvalidCsvIndex, [](Bag& bag) { bag.Grant(Costume, 987'654, 1); }}};
    for (size_t i = 0; i < std::size(cases); ++i) EXPECT_EQ(Try(cases[i].second), cases[i].first) << "case " << i;
    With([](Bag& bag) {
        // There are 5,000 den already, so the sum would overflow an int. It stops at INT_MAX
        // instead.
        bag.Grant(MonetaryType::Den, INT_MAX);
        EXPECT_EQ(bag.Count(MonetaryType::Den), INT_MAX);
    });
}

TEST_F(ServerBag, TakesWhatExpiresFirstAndNothingThatHas) {
    With([](Bag& bag) {
        // Granted in the opposite order to the one in which they expire, so taking them in order
        // of arrival would fail. Four periods make four lots of 2.
        for (int period : {Bag::ForGood, 7 * Day, Day, Hour}) bag.Grant(Item_Global_Functional, Drink, 2, period);
    });
    servers->Tell("skip 1h");
    With([&](Bag& bag) {
        // The lot of an hour has expired, so this comes from the lot of a day, which has about 23
        // hours left.
        const ItemInfo first = bag.TakeOne(Item_Global_Functional, Drink);
        EXPECT_NEAR(DaysUntil(first.ToDt), 1, 0.1);
        EXPECT_EQ(first.ItemQty, 1);
        // Takes the last of the day's lot and one of the week's. What remains is returned: 1 of
        // the week's and 2 for good make 3.
        EXPECT_EQ(bag.Take(Item_Global_Functional, Drink, 2), 3);
        std::vector<ItemInfo> lines = bag.TakeChanges().ItemList;
        // Two lots were touched. The day's lot was changed twice but is listed once, with 0 left.
        ASSERT_EQ(lines.size(), 2);
        EXPECT_EQ(lines[0].ItemQty, 0);
        EXPECT_EQ(lines[1].ItemQty, 1);
        EXPECT_NEAR(DaysUntil(lines[1].ToDt), 7, 0.1);
        EXPECT_NE(lines[0].UniqueKey, lines[1].UniqueKey);
    });
}

TEST_F(ServerBag, TheTimeOfACostumeAddsUpAndItKeepsItsDecoration) {
    // However often it is granted, the costume stays a single entry.
    auto grant = [&](int period) {
        With([&](Bag& bag) { bag.Grant(Costume, Hoodie, 1, period); });
        EXPECT_EQ(Player().OwnedCostumes.size(), 1);
        return Player().OwnedCostumes.at(0);
    };
    grant(7 * Day);
    Act(user, [](Caller& caller) { caller.Account().Player.OwnedCostumes[0].CostumeSimple.DecoId = 5; });
    // 7 days and 1 more make 8. The comparison is exact, so the servers' clock must stand still
    // between the grant and the question.
    EXPECT_EQ(DaysUntil(grant(Day).toDt), 8);
    servers->Tell("skip 30d");
    With([](Bag& bag) { EXPECT_EQ(bag.Count(Costume, Hoodie), 0); });
    // Expired time does not count: the new day runs from now.
    EXPECT_EQ(DaysUntil(grant(Day).toDt), 1);
    grant(Bag::ForGood);
    // A day added to a costume owned for good does not shorten it, and the decoration set above
    // has survived expiry and every grant since.
    EXPECT_EQ(grant(Day).DecoId(), 5);
    With([](Bag& bag) { EXPECT_TRUE(bag.HasForGood(Costume, Hoodie)); });
}

TEST_F(ServerBag, CouponsTicketsAndMembershipsAddUp) {
    With([](Bag& bag) {
        for (ObtainType type : {Item_ShoppingMall_Coupon, Item_ShoppingMall_Ticket, Item_ShoppingMall_Functional}) {
            // Lots with and without an end count together: three times 2 make 6.
            for (int period : {Bag::ForGood, Bag::ForGood, Day}) bag.Grant(type, 1, 2, period);
            EXPECT_EQ(bag.Count(type, 1), 6);
        }
    });
}

TEST_F(ServerBag, ACostumeThatIsTakenIsTakenOff) {
    With([](Bag& bag) { bag.Grant(Costume, Hoodie, 1); });
    Act(user, [](Caller& caller) { caller.Account().Player.CurrentEquips.Parts = {{.CostumeId = Hoodie}}; });
    With([](Bag& bag) {
        bag.Take(Costume, Hoodie, 1);
        // The costume was granted in an earlier bag, so the only news here is its loss, told as a
        // quantity of 0.
        EXPECT_EQ(bag.TakeChanges().ItemList.at(0).ItemQty, 0);
    });
    EXPECT_TRUE(Player().OwnedCostumes.empty());
    EXPECT_TRUE(Player().CurrentEquips.Parts.empty());
}

TEST_F(ServerBag, LeavesAFamsThingsToTheFam) {
    // Static, because the listener is a plain function pointer and its lambda can capture nothing.
    static int coins = 0;
    const Listeners fam(+[](Caller&, const FamGiftGranted& news) { coins += news.Gift.ItemQty; });
    // Fam coins are passed on as news to whoever listens and do not appear among the player's own
    // items.
    With([](Bag& bag) { bag.Grant(Monetary_Point, FamCoins, 12); });
    EXPECT_EQ(coins, 12);
    EXPECT_TRUE(Player().OwnedItems.empty());
}

} // namespace
