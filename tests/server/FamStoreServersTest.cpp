/*
 * Plays the fam store through requests, as clients would, and checks which orders the servers
 * take, who may open the next group of season products, and whether the product tables hold
 * sensible rows. Most tests read the season's state, send orders for its products and read the
 * state again. A result of 0 means that a request was taken. The other people, whom nobody plays,
 * are quiet unless a test wakes them, so purchases come from the test alone; tests that wake them
 * must then let time pass. Checks on the tables run inside Act, where the caller's tables can be
 * reached.
 */
#include "client/data/tables/FamTables.h"
#include "client/data/tables/ItemTables.h"
#include "client/data/tables/StoreTables.h"
#include "protocol/Fam.h"
#include "protocol/Purchase.h"
#include "server/Fams.h"
#include "tests/server/ServersFixture.h"

namespace {

using namespace Messages;
using SharedDefine_Store::FamStoreType;

class FamStoreOnServers : public ServersFixture {
protected:
    // Purchases that the other people make on their own would use up limits that the tests count
    // on. A test that wants them to act sets this to false again.
    FamStoreOnServers() { servers->Tell("set IsQuiet true"); }
    // Orders from the season store unless the caller changes FamStoreType afterwards, as the test
    // of the monthly limit does.
    static PurchaseFamStoreProductReq Order(int product, int count = 1) {
        return {.FamStoreType = FamStoreType::FamSeasonStore, .TableIndex = product, .Count = count};
    }
    // Asks the servers anew on each call, so two calls around an action show what that action
    // changed.
    StoreFamSeasonInfo Season(int64_t member) {
        return Ask<FamStoreEnterRes>(member, FamStoreEnterReq()).StoreFamSeasonInfo;
    }
    // The ids are copied out because the members are only looked at inside Act, while the tests
    // send requests for them afterwards. The order is that of the fam's member list, on which
    // front() and back() in the tests depend.
    std::vector<int64_t> OthersIn(int64_t famOf) {
        std::vector<int64_t> members;
        Act(famOf, [&](Caller& caller) {
            for (const FamMember& member : Fams::Of(caller).Members)
                if (member.UserSeq != famOf) members.push_back(member.UserSeq);
        });
        return members;
    }
    // Each member orders one piece of each offered product per round, so five at most. Results are
    // ignored on purpose, since orders beyond a limit may be refused. The player himself buys
    // nothing. The loop may run over StoreLimitInfos directly because it is a member of the
    // returned temporary, which the range keeps alive.
    void LetOthersBuyAll(int64_t famOf) { // of the season's present group
        for (int round = 0; round < 5; ++round)
            for (int64_t member : OthersIn(famOf))
                for (const StoreFamLimitInfo& info : Season(famOf).StoreLimitInfos)
                    Send(member, Order(info.TableIndex));
    }
    // Initialised before the constructor's body runs, so he signs in before the other people are
    // made quiet.
    int64_t master = SignIn("FamMaster");
};

TEST_F(FamStoreOnServers, OpensTheNextGroupOnceTheFamHasBoughtAll) {
    const int first = Season(master).CurrentRelayIndex;
    // Nothing has been bought for him yet, so even the master is refused, and with the precise
    // reason.
    EXPECT_EQ(Send(master, GetFamSeasonStoreNextInfoReq()), ResultNumber(GetFamSeasonStoreNextInfoResult::NotSoldOut));
    LetOthersBuyAll(master);
    // Must come before the master's own request: the group is sold out by now, so only the
    // sender's position can be the reason for the refusal.
    EXPECT_NE(Send(OthersIn(master).back(), GetFamSeasonStoreNextInfoReq()), 0) << "a simple member can't open it";
    const auto next = Ask<GetFamSeasonStoreNextInfoRes>(master, GetFamSeasonStoreNextInfoReq()).StoreFamSeasonInfo;
    EXPECT_NE(next.CurrentRelayIndex, first);
    EXPECT_NE(Send(master, Order(1)), 0) << "the old group is over";
}

// Where a player is a simple member he can't, and in his own fam only he does.
TEST_F(FamStoreOnServers, ItsMasterOpensTheNextGroupAlsoWhenHeIsOneOfTheOtherPeople) {
    const int64_t member = SignIn("Contributor");
    const int first = Season(member).CurrentRelayIndex;
    // Both fams are sold out while everybody is quiet. Without the second call the master's index
    // would stay the same merely because his group isn't sold out, and the last check would prove
    // nothing.
    LetOthersBuyAll(member);
    LetOthersBuyAll(master);
    servers->Tell("set IsQuiet false");
    // The people get a turn both before and after the clock jumps by an hour.
    Pass(1);
    servers->Tell("skip 1h");
    Pass(1);
    EXPECT_NE(Season(member).CurrentRelayIndex, first);
    EXPECT_EQ(Season(master).CurrentRelayIndex, first);
}

// Where one of them and the player are the only ones who buy, nobody else would ever take the rest. But the first week
// is the player's.
TEST_F(FamStoreOnServers, TheOtherPeopleBuyWhatASmallFamHasLeft) {
    constexpr int Crown = 3, FamTicket = 28;
    const int64_t member = SignIn("ana"), founder = SignIn("ben");
    // With Approval, Mina's request to join only waits until the founder accepts it below.
    const CreateFamReq foundation{.FamName = "Crew", .JoinType = SharedDefine_Fam::FamJoinType::Approval};
    const int64_t own = Ask<CreateFamRes>(founder, foundation).FamInfo.FamSeq;
    EXPECT_EQ(Send(Mina, JoinFamReq{.FamSeq = own, .JoinType = foundation.JoinType}), 0);
    EXPECT_EQ(Send(founder, FamJoinAcceptReq{.UserSeq = Mina}), 0);
    Act(member, [](Caller& caller) { Bag(caller).Grant(ObtainType::Item_Global_Functional, FamTicket, 3); });
    // She joins with the type that the fam itself lists; unlike in the founder's fam, nobody has
    // to accept her.
    for (const auto& fam : Ask<RecommandFamRes>(member, RecommandFamReq()).FreeTypeFams)
        if (fam.FamName == "Weekend")
            EXPECT_EQ(Send(member, JoinFamReq{.FamSeq = fam.FamSeq, .JoinType = fam.JoinType}), 0);
    // Goes hour by hour with a short turn after each, so the other people can act all along. A
    // single long skip, as the five days below, gives them no turns in between.
    const auto live = [&](int hours) {
        for (int hour = 0; hour < hours; ++hour) {
            servers->Tell("skip 1h");
            Pass(0.1f);
        }
    };
    // The days are skipped until the season's start date is today, so the first week begins here
    // whatever the clock showed before. Season is asked again for each day.
    servers->Tell("set IsQuiet false");
    while (Season(member).StartDateTicks != servers->Clock().Now().Date().ticks) servers->Tell("skip 1d");
    const int first = Season(member).CurrentRelayIndex;
    live(30);
    // After 30 hours with the others awake the crown is still there for her, and the founder's
    // group isn't sold out either.
    EXPECT_EQ(Send(member, Order(Crown)), 0);
    EXPECT_NE(Send(founder, GetFamSeasonStoreNextInfoReq()), 0);
    // 30 hours, 5 days and 30 hours make 180, past the 168 of the first week, and the last 30 are
    // lived through so that the others can buy.
    servers->Tell("skip 5d");
    live(30);
    EXPECT_NE(Season(member).CurrentRelayIndex, first);
    // In his own fam the rest has been bought too, but the group was left for him to open.
    EXPECT_EQ(Send(founder, GetFamSeasonStoreNextInfoReq()), 0) << "he leads it himself";
}

TEST_F(FamStoreOnServers, TakesTheMoneyOnceAndKeepsToTheLimits) {
    const int before = Count(master, MonetaryType::Ruby);
    // Two pieces leave 1, so the limit is 3. They bring 40 together, 20 each, and cost 20 rubies,
    // 10 each.
    const auto bought = Ask<PurchaseFamStoreProductRes>(master, Order(1, 2));
    EXPECT_EQ(bought.LimitInfo.RemainCount, 1);
    EXPECT_EQ(bought.ObtainList.at(0).ItemQty, 40);
    // Two more would exceed the one that remains. A negative count must be refused as well, or
    // multiplying by it would pay the buyer.
    EXPECT_NE(Send(master, Order(1, 2)), 0);
    EXPECT_NE(Send(master, Order(1, -3)), 0);
    EXPECT_NE(Send(SignIn("ana"), Order(1)), 0) << "she is in no fam";
    // Only the first order may have cost anything; the refused ones leave the rubies alone.
    EXPECT_EQ(Count(master, MonetaryType::Ruby), before - 20);
}

TEST_F(FamStoreOnServers, SellsAgainOnTheFirstWhatIsLimitedByTheMonth) {
    constexpr int MachineTicket = 9;
    PurchaseFamStoreProductReq order = Order(MachineTicket);
    order.FamStoreType = FamStoreType::FamNormalStore;
    for (int month = 0; month < 3; ++month) {
        EXPECT_EQ(Send(master, order), 0) << month;
        const DateTime now = servers->Clock().Now();
        // Goes to the first of this month, on to the first of the next and one day back. On 10
        // March that is 1 March, 1 April, 31 March, so 31 - 10 = 21 days are left. Starting from
        // the first keeps AddMonths from meeting a day that the next month lacks.
        const int daysLeft = now.AddDays(1 - now.Day()).AddMonths(1).AddDays(-1).Day() - now.Day();
        servers->Tell("skip " + std::to_string(daysLeft) + "d");
        EXPECT_NE(Send(master, order), 0) << month << ", on its last day";
        servers->Tell("skip 1d");
    }
}

TEST_F(FamStoreOnServers, SellsNothingThatChangesNothing) {
    // Only products on view are held to this; a hidden row may still be a room skin.
    const auto check = [](const IFamStoreProduct& product) {
        if (product.IsView()) EXPECT_NE(product.ObtainType, ObtainType::Item_GameRoom_Skin) << product.Index;
    };
    // Read before Act because Season sends a request of its own.
    const std::vector<StoreFamLimitInfo> offered = Season(master).StoreLimitInfos;
    Act(master, [&](Caller& caller) {
        for (const auto& product : caller.Tables.Rows<FamStore_NormalProductCSVData>()) check(*product);
        for (const auto& product : caller.Tables.Rows<FamStore_SeasonProductCSVData>()) check(*product);
        for (const StoreFamLimitInfo& info : offered) // the other people choose from these
            EXPECT_TRUE(caller.Tables.Find<FamStore_SeasonProductCSVData>(info.TableIndex)->IsView())
                << info.TableIndex;
    });
}

TEST_F(FamStoreOnServers, TakesNoMoreRubiesThanTheShop) {
    Act(master, [](Caller& caller) {
        // The shop's price is taken for one piece: where it asks 5 rubies, a fam product with Qty
        // 4 may cost 20 at most. Products that the shop doesn't sell for rubies are not compared.
        const auto check = [&](const IFamStoreProduct& product) {
            for (const auto& item : caller.Tables.Rows<StoreItemCSVData>())
                if (product.PriceType == StoreProductPriceType::Ruby && item->PriceType == product.PriceType &&
                    item->ObtainType == product.ObtainType && item->ObtainId == product.ObtainId)
                    EXPECT_LE(product.Price, item->Price * product.Qty) << product.Index;
        };
        for (const auto& product : caller.Tables.Rows<FamStore_NormalProductCSVData>()) check(*product);
        for (const auto& product : caller.Tables.Rows<FamStore_SeasonProductCSVData>()) check(*product);
    });
}

TEST_F(FamStoreOnServers, SellsNothingThatItsBuyerHasForGood) {
    constexpr int Crown = 3;
    constexpr int64_t CrownCostume = 304;
    Act(master, [](Caller& caller) { Bag(caller).Grant(ObtainType::Costume, CrownCostume, 1); });
    EXPECT_NE(Send(master, Order(Crown)), 0);
    // Another member can buy the same product, so the master was refused for what he owns and not
    // because the crown is missing from the present group.
    EXPECT_EQ(Send(OthersIn(master).front(), Order(Crown)), 0) << "it is on sale";
}

// Its storage is for those who help to lead it.
TEST_F(FamStoreOnServers, SellsChestsToWhoMayOpenThemForMoreThanTheyBring) {
    Act(master, [](Caller& caller) {
        constexpr int FamTicket = 28;
        for (const auto& product : caller.Tables.Rows<FamStore_NormalProductCSVData>()) {
            if (product->ObtainType != ObtainType::Item_Fam_Event_Box) continue;
            EXPECT_GE(product->FamPosition, Fams::FamPosition::SubMaster) << product->Index;
            const auto chest = caller.Tables.Find<ItemFamEventBoxCSVData>(product->ObtainId);
            // Adds up all ticket rewards of the chest's group, whatever the chance of each.
            int tickets = 0;
            for (const auto& reward : caller.Tables.Rows<ItemEventBoxRewardCSVData>("Item_Fam_Event_Box_Reward.csv"))
                if (reward->RewardGroupId == chest->RewardGroupId && reward->ObtainId == FamTicket &&
                    reward->ObtainType == ObtainType::Item_Global_Functional)
                    tickets += reward->Qty;
            const bool takesTickets = product->PriceType == StoreProductPriceType::FamTicket_1;
            // A chest for 10 tickets may hold 9 at most. One paid for otherwise is compared with
            // 1, so it may hold none.
            EXPECT_LT(tickets, takesTickets ? product->Price : 1) << product->Index;
        }
    });
}

} // namespace
