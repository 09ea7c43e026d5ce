/*
 * Plays a player's dealings with the shopping mall: buying costumes, filling the cart, spending
 * tickets and holding a grade. Each test starts from an account stripped to 1,000 rubies, so that
 * prices and refusals can be told exactly. Requests go through Send where only the result number
 * matters and through Ask where the answer is read. Act reaches into the account for what has to
 * be arranged or looked up without a request.
 */
#include "client/data/tables/CostumeTables.h"
#include "client/data/tables/ItemTables.h"
#include "client/data/tables/ShoppingMallTables.h"
#include "protocol/ShoppingMall.h"
#include "server/Bag.h"
#include "tests/server/ServersFixture.h"

#include <gmock/gmock.h>

namespace {

using namespace Messages;
using enum CostumeBuyResult;
using testing::ElementsAre;

constexpr uint8_t Week = 2, Month = 3, ForGood = 5;
constexpr int64_t Ponytail = 101, StageDress = 113, Bomber = 321, MensBomber = 202, GoldenWaves = 107, Idol = 120;

class ShoppingMallServers : public ServersFixture {
protected:
    // The member user is initialized before this body runs, so the account is already signed in
    // here. Costumes left in it could turn a purchase into OwnedForGood, and another sum of rubies
    // would upset the amounts below.
    ShoppingMallServers() {
        Act(user, [](Caller& caller) {
            caller.Account().Player.OwnedCostumes.clear();
            caller.Account().Player.OwnedItems.clear();
            caller.Account().Player.ruby = 1'000;
        });
    }
    static BuyCostume Line(int64_t costume, uint8_t period, bool sale = false) {
        return {.Index = costume, .Period = period, .Sale = sale};
    }
    int Buy(std::vector<BuyCostume> lines, bool isCart = false) {
        return Send(user, CostumeBuyReq{.BuyCostumes = std::move(lines), .Cart = isCart});
    }
    // Grants an item past the shop and returns its record, which requests that spend an item have
    // to carry. It relies on Grant putting the new item at the end of OwnedItems. The record is a
    // copy and does not change when the item is spent.
    ItemInfo Give(ObtainType type, int64_t id) {
        ItemInfo item;
        Act(user, [&](Caller& caller) {
            Bag(caller).Grant(type, id, 1);
            item = caller.Account().Player.OwnedItems.back();
        });
        return item;
    }

    int64_t user = SignIn("Newcomer");
};

TEST_F(ShoppingMallServers, SellAtThePriceThatIsShownAndRaiseTheGrade) {
    auto entered = Ask<ShoppingMallEnterRes>(user, ShoppingMallEnterReq());
    EXPECT_EQ(entered.ShoppingMallGradeInfo.Grade, ShoppingMallGrade::Welcome);
    EXPECT_GT(entered.ShoppingMallGradeInfo.GradeToDt, servers->Clock().Now().ticks);
    EXPECT_FALSE(entered.TodayBlacks.empty());

    // A grade runs to the last second of its month: an end at 23:59:59 on the 31st becomes the 1st
    // when a second is added. The limit of 31 days rules out the end of a later month.
    const DateTime end(entered.ShoppingMallGradeInfo.GradeToDt);
    EXPECT_LE(end, servers->Clock().Now().AddDays(31)) << "of this month";
    EXPECT_EQ(end.AddSeconds(1).Day(), 1) << "and shown with its last day";

    // A quarter off 270 leaves 202.5, which is charged as 203, so 797 rubies remain. The points
    // still follow the full price: 2 * 270 = 540, enough for Silver.
    auto bought = Ask<CostumeBuyRes>(user, CostumeBuyReq{.BuyCostumes = {Line(StageDress, Month, /*sale=*/true)}});
    EXPECT_EQ(bought.Monetaries.at(0).Amount, 1'000 - 203); // 270 less a quarter
    EXPECT_EQ(bought.ObtainList.at(0).ItemQty, 540);        // two points for each ruby of the full price
    EXPECT_EQ(bought.ShoppingMallGradeInfo.Grade, ShoppingMallGrade::Silver);
    EXPECT_FALSE(bought.BuyCostumeInfos.at(0).isInfinity);
}

TEST_F(ShoppingMallServers, SellEnoughForEachGradeInOneMonth) {
    std::vector<int64_t> costumes;
    int wanted = 0;
    // The costumes are only collected here, because each purchase below is a request of its own.
    // The highest point value that any grade asks for becomes the goal, and the money is plentiful
    // so that it cannot be what stops the buying.
    Act(user, [&](Caller& caller) {
        for (MonetaryType money : {MonetaryType::Ruby, MonetaryType::Den}) Bag(caller).Grant(money, 10'000'000);
        for (const auto& costume : caller.Tables.Rows<CostumeCSVData>()) costumes.push_back(costume->Index);
        for (const auto& row : caller.Tables.Rows<ShoppingMallGradeConditionCSVData>())
            if (row->ConditionType == ShoppingMallGradeConditionType::ShoppingPoint)
                wanted = std::max(wanted, row->Value);
    });
    // Tries every costume at both prices, since a line is refused when its sale flag does not
    // match the shop. The results are dropped on purpose: refusals are expected, and only the
    // points at the end count.
    for (int grade = 0; grade < 3; ++grade) // each opens another shop
        for (int64_t costume : costumes)
            for (bool isOnSale : {false, true}) Buy({Line(costume, ForGood, isOnSale)});
    Act(user, [&](Caller& caller) { EXPECT_GE(caller.Account().Player.ShoppingMallGradeInfo.SeasonPoint, wanted); });
}

TEST_F(ShoppingMallServers, RefuseWhatARealOneWould) {
    // The first test buys this dress with the sale flag set. Without the flag the line stands for
    // a price that does not hold.
    EXPECT_EQ(Buy({Line(StageDress, Week)}), ResultNumber(PriceChanged));
    EXPECT_EQ(Buy({Line(MensBomber, Week)}), ResultNumber(ResultCode::InvalidParameter));
    EXPECT_EQ(Buy({Line(1, Week)}), ResultNumber(NotOnSale));
    EXPECT_EQ(Buy({Line(GoldenWaves, Week, /*sale=*/true)}), ResultNumber(PeriodNotOffered)); // hot: only for good
    EXPECT_EQ(Buy({Line(Idol, ForGood)}), ResultNumber(TooLittleMoney));
    // This purchase has to succeed, as both refusals after it rest on owning the costume for good.
    EXPECT_EQ(Buy({Line(Bomber, ForGood)}), 0);
    EXPECT_EQ(Buy({Line(Bomber, Week)}), ResultNumber(OwnedForGood));
    EXPECT_EQ(Send(user, AddRemoveCartReq{.CartCostumes = {Bomber}, .Add = true}),
              ResultNumber(AddRemoveCartResult::NotPossible));
}

TEST_F(ShoppingMallServers, EmptyTheCartByWhatIsBought) {
    auto cart =
        Ask<AddRemoveCartRes>(user, AddRemoveCartReq{.CartCostumes = {Ponytail, Bomber, Ponytail}, .Add = true});
    // Ponytail was named twice but is kept once, and Bomber stands before it.
    EXPECT_THAT(cart.CartCostumes, ElementsAre(Bomber, Ponytail));
    EXPECT_EQ(Buy({Line(Bomber, Week)}), 0); // only lent: it stays wanted
    EXPECT_EQ(Buy({Line(Ponytail, Week)}, /*isCart=*/true), 0);
    // 999 was never put in the cart, so this request changes nothing and serves to read the cart
    // back.
    cart = Ask<AddRemoveCartRes>(user, AddRemoveCartReq{.CartCostumes = {999}});
    EXPECT_THAT(cart.CartCostumes, ElementsAre(Bomber));
}

TEST_F(ShoppingMallServers, TakeATicketForOneCostumeThatItFits) {
    constexpr int64_t ForJackets = 1; // of the street shops, for a week
    CostumeBuyReq request{.BuyCostumes = {Line(102, Week)}, .UseTicket = true};
    request.TicketInfo = Give(ObtainType::Item_ShoppingMall_Ticket, ForJackets);
    request.BuyCostumes[0].Period = Month;
    // The refusals here and for two lines must leave the ticket unspent, because the same one pays
    // for the purchase below. Afterwards the unchanged request fails, as its ticket is used up.
    EXPECT_EQ(Send(user, request), ResultNumber(TicketDoesNotFit));
    request.BuyCostumes = {Line(102, Week), Line(Ponytail, Week)};
    EXPECT_EQ(Send(user, request), ResultNumber(TicketForCart));
    request.BuyCostumes = {Line(102, Week)};
    auto bought = Ask<CostumeBuyRes>(user, request);
    EXPECT_TRUE(bought.Monetaries.empty());
    EXPECT_EQ(Send(user, request), ResultNumber(TicketGone));
}

TEST_F(ShoppingMallServers, SendAMembershipThatBringsItsGradeForAMonth) {
    auto offer = Ask<ShoppingMallMembershipInfoRes>(user, ShoppingMallMembershipInfoReq()).EventMembershipList.at(0);
    EXPECT_EQ(Send(user, ShoppingmallMembershipBuyReq{.MembershipScheduleId = 5}),
              ResultNumber(MembershipBuyResult::NotOnSale));
    auto bought = Ask<ShoppingmallMembershipBuyRes>(
        user, ShoppingmallMembershipBuyReq{.MembershipScheduleId = offer.MembershipScheduleId});
    EXPECT_EQ(bought.RefreshMonetaryInfo.Amount, 1'000 - offer.Price);

    // The use request needs a whole item record, while the purchase is read for its item id alone.
    // So Give grants another item of that id and returns its record.
    const ShoppingmallMembershipUseReq use{
        .UseItemInfo = Give(ObtainType::Item_ShoppingMall_Functional, bought.ObtainList.at(0).ItemId)};
    const auto used = Ask<ShoppingmallMembershipUseRes>(user, use);
    const ShoppingMallGradeInfo& black = used.ShoppingMallGradeInfo;
    EXPECT_EQ(black.Grade, ShoppingMallGrade::Black);
    EXPECT_EQ(used.NextGrade, ShoppingMallGrade::Black) << "it lasts into the next month";
    EXPECT_GE(black.GradeToDt, servers->Clock().Now().AddDays(30).ticks);
    EXPECT_EQ(Send(user, use), ResultNumber(MembershipUseResult::GradeHeld));
    // Tick 1 lies far in the past, so the grade has run out at once and the next request for it
    // has to fall back to Welcome, without skipping a month.
    Act(user, [](Caller& caller) { caller.Account().Player.ShoppingMallGradeInfo.GradeToDt = 1; });
    EXPECT_EQ(Ask<ShoppingMallGradeInfoRes>(user, ShoppingMallGradeInfoReq()).ShoppingMallGradeInfo.Grade,
              ShoppingMallGrade::Welcome);
}

} // namespace
