/*
 * Sends purchase requests to the servers as a signed-in player and checks the result numbers and
 * what the bag holds afterwards. SetUp signs the player in, and Buy and Send return the number of
 * the result, where 0 is success. Within a test the order of requests matters, because limits,
 * bonuses, adverts and stock carry over from one to the next. Time passes only when the servers
 * are told to skip it.
 */
#include "protocol/Purchase.h"
#include "server/Bag.h"
#include "tests/server/ServersFixture.h"

namespace {

using namespace Messages;
using enum SharedDefine_Store::StoreProductType;

constexpr int Drink = 3, Booster = 4, Jewel = 4, Few = 1, DenHeap = 4; // rows of their tables
constexpr int LoveParty = 3;                                           // a package of which there is a stock

class PurchaseServers : public ServersFixture {
protected:
    void SetUp() override { user = SignIn("Veteran"); }
    int Buy(SharedDefine_Store::StoreProductType type, int index, int count = 1) {
        return Send(user, PurchaseShopProductReq{.StoreProductType = type, .TableIndex = index, .Count = count});
    }
    int64_t user = 0;
};

TEST_F(PurchaseServers, RefuseWhatCantBeBought) {
    const int64_t rubies = Count(user, MonetaryType::Ruby);
    // Each case must fail for its own reason: the counts 0 and 11 lie just outside what is
    // accepted for the booster, and 999 is a row that isn't there.
    struct {
        SharedDefine_Store::StoreProductType type;
        int index, count;
        PurchaseResult result;
    } cases[] = {{Item, 999, 1, PurchaseResult::NoSuchProduct},
                 {Item, Booster, 0, PurchaseResult::WrongCount},
                 {Item, Booster, 11, PurchaseResult::WrongCount},
                 {Ruby, Few, 1, PurchaseResult::WrongPriceType},
                 {StarCoinItem, Jewel, 1, PurchaseResult::WrongPriceType},
                 {Gift, 1, 1, PurchaseResult::NotForSale},
                 {EventPayMission, 999, 1, PurchaseResult::NoSuchProduct},
                 {GameRoomSkin, 1, 1, PurchaseResult::NoSuchProduct}};
    for (const auto& [type, index, count, result] : cases)
        EXPECT_EQ(Buy(type, index, count), ResultNumber(result)) << EnumName(type) << " " << index;
    // Any refusal will do here. This package is sold through PurchaseShopServerLimitProductReq, as
    // the test of the stock shows.
    EXPECT_NE(Buy(PackageEvent, LoveParty), 0) << "its stock wouldn't be counted";
    EXPECT_EQ(Count(user, MonetaryType::Ruby), rubies);

    // Pays out exactly the rubies that he has, so that a purchase which is otherwise in order
    // fails for want of money.
    Act(user, [](Caller& caller) { Bag(caller).Pay(MonetaryType::Ruby, Bag(caller).Count(MonetaryType::Ruby)); });
    EXPECT_EQ(Buy(Item, Booster), ResultNumber(PurchaseResult::TooLittleMoney));
}

TEST_F(PurchaseServers, CountALimitAnewEachDay) {
    EXPECT_EQ(Buy(Item, Drink), 0);
    EXPECT_EQ(Buy(Item, Drink), ResultNumber(PurchaseResult::LimitReached));
    // The count of what was bought must survive a restart, so it can't live in the servers' memory
    // alone.
    Restart();
    EXPECT_EQ(Buy(Item, Drink), ResultNumber(PurchaseResult::LimitReached));
    servers->Tell("skip 1d");
    EXPECT_EQ(Buy(Item, Drink), 0);
}

TEST_F(PurchaseServers, DoubleTheFirstDenOnly) {
    const int64_t den = Count(user, MonetaryType::Den);
    EXPECT_EQ(Buy(Gold, DenHeap), 0);
    // The heap is worth 50,000: the first purchase gives it twice, 100,000, and the second once,
    // which makes 150,000 together.
    EXPECT_EQ(Count(user, MonetaryType::Den), den + 100'000);
    EXPECT_EQ(Buy(Gold, DenHeap), 0);
    EXPECT_EQ(Count(user, MonetaryType::Den), den + 150'000);
}

// One preparation allows one fetch: without it the fetch is refused, and a fetch uses it up. The
// next preparation is refused as too early until the wait is over, which it is after four hours.
TEST_F(PurchaseServers, GiveForAnAdvertOnceItWasWatched) {
    const PurchaseAdShopProductReq fetch{.StoreProductType = Ruby, .TableIndex = Few};
    const PreparePurchaseAdShopProductReq prepare{.StoreProductType = fetch.StoreProductType, .TableIndex = Few};
    EXPECT_EQ(Send(user, fetch), ResultNumber(ResultCode::StoreNotEnoughAd));
    EXPECT_EQ(Send(user, prepare), 0);
    EXPECT_EQ(Send(user, fetch), 0);
    EXPECT_EQ(Send(user, fetch), ResultNumber(ResultCode::StoreNotEnoughAd));
    EXPECT_EQ(Send(user, prepare), ResultNumber(PreparePurchaseAdResult::AdvertTooEarly));
    servers->Tell("skip 4h");
    EXPECT_EQ(Send(user, prepare), 0);
}

TEST_F(PurchaseServers, CountTheStockOfAllPlayers) {
    // Returns what this player may still buy and what is left for everyone. A package that isn't
    // listed gives -1 and -1, which no expectation matches.
    const auto stock = [&](int64_t player) {
        for (const StoreLimitInfo& limit : Ask<GetStoreLimitInfoRes>(player, GetStoreLimitInfoReq()).StoreLimitInfos)
            if (limit.TableIndex == LoveParty) return std::pair(limit.RemainCount, limit.ServerRemainCount);
        return std::pair(-1, -1);
    };
    EXPECT_EQ(
        Send(user,
             PurchaseShopServerLimitProductReq{.StoreProductType = PackageEvent, .TableIndex = LoveParty, .Count = 1}),
        0);
    // The buyer has one of his two left and Mina still has both, while the common stock of 999 is
    // the same for both of them.
    EXPECT_EQ(stock(user), std::pair(1, 999));
    EXPECT_EQ(stock(Mina), std::pair(2, 999));
}

TEST_F(PurchaseServers, TakeStarCoinsWithRefusalsOfTheirOwn) {
    const auto buy = [&](int index, int count) {
        return Send(user,
                    PurchaseStarCoinShopReq{.StoreProductType = StarCoinItem, .TableIndex = index, .Count = count});
    };
    EXPECT_EQ(buy(Jewel, 2), 0);
    // This request has result numbers of its own, so they are compared with
    // PurchaseStarCoinShopResult and not with PurchaseResult, even where the names are alike.
    EXPECT_EQ(buy(Jewel, 100), ResultNumber(PurchaseStarCoinShopResult::WrongCount));
    EXPECT_EQ(buy(999, 1), ResultNumber(PurchaseStarCoinShopResult::NoSuchProduct));
    Act(user, [](Caller& caller) { Bag(caller).Take(ObtainType::Monetary_Point, 5, 4980); });
    EXPECT_EQ(buy(Jewel, 1), ResultNumber(PurchaseStarCoinShopResult::TooLittleMoney));
}

} // namespace
