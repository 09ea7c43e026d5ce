/*
 * Buys packages of the store and checks when each can be had again: relays step by step, events
 * with a limit, a free one for an advert and one with daily rewards. Some purchases go through
 * requests, others straight to StorePackages, which leaves the payment out. Time is moved with the
 * terminal's skip command, so the order of purchases and skips within a test decides what is still
 * for sale.
 */
#include "protocol/Purchase.h"
#include "server/StorePackages.h"
#include "tests/server/ServersFixture.h"

namespace {

using namespace Messages;
using StorePackages::StoreProductType;

class PackagesServers : public ServersFixture {
protected:
    int Buy(StoreProductType type, int index) {
        // The number that servers->Act returns is the outcome, 0 for success, so a refusal can be
        // compared instead of failing the test.
        return servers->Act(user, [=](Caller& caller) {
            StorePackages::Find(caller, type, index);
            StorePackages::Bought(caller, type, index);
        });
    }
    int Receive(bool isInitialReward) {
        return Send(user, ReceiveDailyPackageRewardReq{.TableIndex = 1, .IsInitialReward = isInitialReward});
    }

    int64_t user = SignIn("Newcomer");
};

TEST_F(PackagesServers, SellARelayStepByStep) {
    const auto notNow = ResultNumber(PurchaseResult::NotForSale);
    EXPECT_EQ(Buy(StoreProductType::PackageRelay, 2), notNow);
    // Each step is sold once and opens the next one, so the second try must be refused before the
    // loop goes on.
    for (int step = 1; step <= 4; ++step) {
        EXPECT_EQ(Buy(StoreProductType::PackageRelay, step), 0);
        EXPECT_EQ(Buy(StoreProductType::PackageRelay, step), notNow);
    }
    EXPECT_EQ(Buy(StoreProductType::PackageRelay, 5), 0); // another relay begins at its own first step
    servers->Tell("skip 7d");
    EXPECT_EQ(Buy(StoreProductType::PackageRelay, 1), 0);
    EXPECT_EQ(Buy(StoreProductType::PackageRelay, 5), notNow); // only that of a season begins anew
}

TEST_F(PackagesServers, LimitWhatEndsInEachOfItsSales) {
    const PurchaseShopProductReq festival{
        .StoreProductType = StoreProductType::PackageEvent, .TableIndex = 1, .Count = 1};
    // The rubies have to last for four purchases, three before the limit and one in the next sale.
    Act(user, [](Caller& caller) { Bag(caller).Grant(MonetaryType::Ruby, 1'000); });
    for (int i = 0; i < 3; ++i) EXPECT_EQ(Send(user, festival), 0);
    EXPECT_EQ(Send(user, festival), ResultNumber(PurchaseResult::LimitReached));
    servers->Tell("skip 7d");
    EXPECT_EQ(Send(user, festival), 0);
}

TEST_F(PackagesServers, SellTheVipPackageToVipsOnly) {
    constexpr int ForVips = 8;
    EXPECT_EQ(Buy(StoreProductType::PackageEvent, ForVips), ResultNumber(PurchaseResult::WrongLevel));
    Act(user, [](Caller& caller) { caller.Account().Player.userInfo.Vip = 1; });
    EXPECT_EQ(Buy(StoreProductType::PackageEvent, ForVips), 0);
}

// The advert's pause is all that limits it.
TEST_F(PackagesServers, GiveTheFreePackageEveryDay) {
    constexpr StoreProductType Package = StoreProductType::PackageEvent;
    constexpr int Free = 4;
    const PreparePurchaseAdShopServerLimitProductReq watch{.StoreProductType = Package, .TableIndex = Free};
    const PurchaseAdShopServerLimitProductReq take{.StoreProductType = Package, .TableIndex = Free};
    for (int day = 0; day < 3; ++day) {
        EXPECT_EQ(Send(user, watch), 0);
        EXPECT_EQ(Send(user, take), 0);
        // The package has just been taken, so a new advert is refused until a day has been
        // skipped.
        EXPECT_EQ(Send(user, watch), ResultNumber(PreparePurchaseAdResult::AdvertTooEarly));
        servers->Tell("skip 1d");
    }
}

TEST_F(PackagesServers, KeepToTheEndThatIsTold) {
    // Asks the store anew each time, as a player would who opens it. A relay that isn't listed
    // gives an empty DateTime.
    auto endOf = [this](int relay) {
        EnterProductStoreRes store;
        Act(user, [&](Caller& caller) { StorePackages::AddTo(caller, store); });
        for (const StoreConditionInfo& sold : store.StoreConditionInfos)
            if (sold.StoreProductType == StoreProductType::PackageRelay && sold.TableIndex == relay)
                return DateTime(sold.EndTime);
        return DateTime();
    };
    constexpr int Season = 1, Regular = 2;
    const DateTime end = endOf(Season), now = servers->Clock().Now();
    EXPECT_GT(end, now);
    // The cast drops the fraction: with 100.7 minutes to go 99 are skipped and 1.7 remain. The 2
    // minutes skipped later are therefore enough to pass the end.
    servers->Tell("skip " + std::to_string(static_cast<int>((end - now).TotalMinutes()) - 1) + "m"); // a moment before
    EXPECT_EQ(endOf(Season), end);
    servers->Tell("skip 2m");
    EXPECT_EQ(endOf(Season), end.AddDays(7));
    EXPECT_GT(endOf(Regular), now.AddDays(365));
}

TEST_F(PackagesServers, GiveOneDailyRewardADayAlsoAfterARestart) {
    using Result = ReceiveDailyPackageRewardResult;
    EXPECT_EQ(Receive(/*isInitialReward=*/false), ResultNumber(Result::NotBought));
    EXPECT_EQ(Buy(StoreProductType::PackageDaily, 1), 0);
    EXPECT_EQ(Buy(StoreProductType::PackageDaily, 1), ResultNumber(PurchaseResult::LimitReached));
    // The initial reward and that of the first day are separate, and both can be had on the day of
    // the purchase.
    EXPECT_EQ(Receive(/*isInitialReward=*/true), 0);
    EXPECT_EQ(Receive(/*isInitialReward=*/true), ResultNumber(Result::NotYet));
    for (int day = 1; day <= 7; ++day) {
        EXPECT_EQ(Receive(/*isInitialReward=*/false), 0) << day;
        EXPECT_EQ(Receive(/*isInitialReward=*/false), ResultNumber(Result::NotYet)) << day;
        servers->Tell("skip 1d");
    }
    EXPECT_EQ(Receive(/*isInitialReward=*/false), ResultNumber(Result::NotYet)); // there is no eighth day
    // What has been received must be in the saved world, or a restart would give the initial
    // reward twice.
    Restart();
    EXPECT_EQ(Receive(/*isInitialReward=*/true), ResultNumber(Result::NotYet));
}

} // namespace
