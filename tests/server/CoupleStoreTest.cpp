/*
 * Shops for a couple, Engaged and Jun, and checks who gets a costume, what pays for it and whose
 * outfit counts when both change it. Line describes one costume for a period, and Buy sends it
 * alone and turns the result number back into the enum. Prices are checked by counting the buyer's
 * money before and after.
 */
#include "client/community/CouplePrices.h"
#include "protocol/Avatar.h"
#include "protocol/ShoppingMall.h"
#include "server/Bag.h"
#include "tests/server/ServersFixture.h"

namespace {

using namespace Messages;
using Period = CouplePrices::Period;

constexpr int64_t HeartRing = 5, Fireworks = 8, Clover = 13;

class ServerCoupleStore : public ServersFixture {
protected:
    static BuyCostume Line(int64_t costume, Period period, bool isOnSale = false) {
        return {.Index = costume, .Period = static_cast<uint8_t>(period), .Sale = isOnSale};
    }
    CoupleCostumeBuyResult Buy(const BuyCostume& line) {
        return static_cast<CoupleCostumeBuyResult>(Send(user, CoupleCostumeBuyReq{.BuyCostumes = {line}}));
    }
    int64_t user = SignIn("Engaged");
};

TEST_F(ServerCoupleStore, SellsToBoth) {
    using enum CoupleCostumeBuyResult;
    const int den = Count(user, ObtainType::Monetary_Money, 2);
    EXPECT_EQ(Buy(Line(Clover, Period::Infinity)), Success);
    EXPECT_EQ(Count(user, ObtainType::Monetary_Money, 2), den - 12'000);
    // One payment of 12,000 gives the costume to both. As it is theirs for good, seven days of it
    // are refused below.
    for (int64_t partner : {user, Jun}) EXPECT_EQ(Count(partner, ObtainType::Couple_Costume, Clover), 1);
    EXPECT_EQ(Buy(Line(Clover, Period::Day7)), Owned);
    EXPECT_EQ(Buy(Line(Fireworks, Period::Day7)), NotSold); // only for good
    // The request claims a sale that isn't on, so the price the player saw is not the one that
    // holds.
    EXPECT_EQ(Buy(Line(HeartRing, Period::Day7, /*isOnSale=*/true)), PriceChanged);
    EXPECT_EQ(Buy(Line(1, Period::Day7)), NotSold);
}

TEST_F(ServerCoupleStore, TakesATicketForWhatItPays) {
    ItemInfo ticket{ObtainType::Item_ShoppingMall_Ticket, 6, "", 1, true};
    Act(user, [](Caller& caller) { Bag(caller).Grant(ObtainType::Item_ShoppingMall_Ticket, 6, 1); });
    // Counted after the grant, so that tickets from before don't matter.
    const int tickets = Count(user, ObtainType::Item_ShoppingMall_Ticket, 6);
    CoupleCostumeBuyReq request{
        .BuyCostumes = {Line(HeartRing, Period::Day7)}, .UseTicket = true, .TicketInfo = ticket};
    EXPECT_EQ(Send(user, request), ResultNumber(CoupleCostumeBuyResult::InvalidTicket));
    // The same ticket, refused for seven days, pays for the costume for good. The ruby must stay
    // as it was and one ticket go.
    request.BuyCostumes = {Line(HeartRing, Period::Infinity)};
    const int ruby = Count(user, ObtainType::Monetary_Money, 1);
    EXPECT_EQ(Send(user, request), 0);
    EXPECT_EQ(Count(user, ObtainType::Monetary_Money, 1), ruby);
    EXPECT_EQ(Count(user, ObtainType::Item_ShoppingMall_Ticket, 6), tickets - 1);
}

TEST_F(ServerCoupleStore, LetsNobodyWearOverWhatThePartnerHasChanged) {
    Buy(Line(HeartRing, Period::Day7));
    // The hash stands for the outfit as it was when the shop was entered. Jun's change makes it
    // outdated, so the same request from the user is refused, and what Jun chose stays on.
    CoupleEquipCostumeReq request{.Hash = Ask<CoupleShopEnterRes>(user, CoupleShopEnterReq()).Couple.Hash};
    request.EquipInfo.Parts = {{.CostumeId = HeartRing}};
    EXPECT_EQ(Send(Jun, request), 0);
    EXPECT_EQ(Send(user, request), ResultNumber(CoupleCostumeResult::HasChanged));
    EXPECT_EQ(Ask<CoupleShopEnterRes>(user, CoupleShopEnterReq()).Couple.Equips, std::vector{HeartRing});
    EXPECT_EQ(Send(SignIn("Veteran"), CoupleShopEnterReq()), ResultNumber(CoupleShopEnterResult::NoCouple));
}

} // namespace
