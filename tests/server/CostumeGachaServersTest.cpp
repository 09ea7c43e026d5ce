/*
 * Draws costumes as the player Dreamer and checks what is charged, when a machine closes, and what
 * a complete set gives. Most amounts are compared with a count taken shortly before, because draws
 * can also win money. The clock is moved by telling the servers to skip time, and the player
 * learns the state of a machine from his player data.
 */
#include "client/data/tables/GachaTables.h"
#include "protocol/Player.h"
#include "protocol/ShoppingMall.h"
#include "server/Mail.h"
#include "tests/server/ServersFixture.h"

using namespace Messages;
using enum ObtainType;
using SharedDefine_Store::StoreItemBuyType::Qty_1;
using SharedDefine_Store::StoreItemBuyType::Qty_2;

// Marina is open from the start. Lantern is over but can be opened again, and Arcade refuses even
// that.
static constexpr int64_t Lantern = 1, Arcade = 2, Marina = 3, Ticket = 15, CarnivalItem = 11;

struct CostumeGachaServers : ServersFixture {
    const int64_t user = SignIn("Dreamer");
};

TEST_F(CostumeGachaServers, ChargeThePriceThatIsShown) {
    const int before = Count(user, Monetary_Money, 2);
    auto drawn = Ask<CostumeGachaBuyRes>(user, CostumeGachaBuyReq{.CostumeGachaIdx = Marina, .BuyCountType = Qty_2});
    EXPECT_EQ(drawn.ObtainList.size(), 5);
    // Money among the prizes has to be added back: with 20,000 before and 500 won, 20,000 - 7,500
    // + 500 = 13,000 must remain.
    int won = 0;
    for (const GiftItemInfo& gift : drawn.ObtainList)
        if (gift.ObtainType == Monetary_Money) won += gift.ItemQty;
    EXPECT_EQ(Count(user, Monetary_Money, 2), before - 7'500 + won);

    const ItemInfo item{Item_Global_Functional, CarnivalItem, "", 1, true};
    EXPECT_TRUE(Ask<UseCarnivalItemRes>(user, UseCarnivalItemReq{.CostumeGachaIdx = Marina, .ItemInfo = item})
                    .GachaInfo.IsCarnival);
    EXPECT_NE(Send(user, UseCarnivalItemReq{.CostumeGachaIdx = Marina, .ItemInfo = item}), 0);
    const int middle = Count(user, Monetary_Money, 2);
    // Five draws with three tickets leave two to pay, 2 * 1,200 = 2,400. Without tickets and
    // carnival, the first five came to 7,500 / 5 = 1,500 each.
    drawn = Ask<CostumeGachaBuyRes>(
        user, CostumeGachaBuyReq{.CostumeGachaIdx = Marina, .BuyCountType = Qty_2, .UseTicket = true});
    won = 0;
    for (const GiftItemInfo& gift : drawn.ObtainList)
        if (gift.ObtainType == Monetary_Money) won += gift.ItemQty;
    EXPECT_EQ(Count(user, Monetary_Money, 2), middle - 2 * 1'200 + won); // three tickets paid for the others
    EXPECT_EQ(Count(user, Item_Global_Functional, Ticket), 0);
    EXPECT_NE(Send(user, CostumeGachaBuyReq{.CostumeGachaIdx = Lantern, .BuyCountType = Qty_1}), 0); // it is over
}

TEST_F(CostumeGachaServers, CloseAtTheEndThatIsToldAndCarryACarnivalOver) {
    auto marina = [this] { // as the player hears of it when he signs in
        const auto open = Ask<GetPlayerDataRes>(user, GetPlayerDataReq()).CostumeGachaInfo.CostumeGachaInfos;
        return *std::ranges::find(open, Marina, &CostumeGacha::CostumeGachaIdx);
    };
    const CostumeGachaBuyReq draw{.CostumeGachaIdx = Marina, .BuyCountType = Qty_1, .UseTicket = true};
    const TimeSpan left = DateTime(marina().ToDt) - servers->Clock().Now();
    // Stops about an hour before the end. The cast drops the part of a minute: with 600.7 minutes
    // left, 540 are skipped.
    servers->Tell("skip " + std::to_string(static_cast<int>(left.TotalMinutes()) - 60) + "m");
    const ItemInfo item{Item_Global_Functional, CarnivalItem, "", 1, true};
    EXPECT_EQ(Send(user, UseCarnivalItemReq{.CostumeGachaIdx = Marina, .ItemInfo = item}), 0);
    EXPECT_EQ(Send(user, draw), 0);
    // An hour past the end, the draw is refused and must not cost a ticket: of three, one went for
    // the draw before, and 2 remain.
    servers->Tell("skip 2h");
    EXPECT_EQ(Send(user, draw), ResultNumber(ResultCode::CostumeGachaNotActive));
    EXPECT_EQ(Count(user, Item_Global_Functional, Ticket), 2);
    // Asks for the player data once more, and after that the same draw works again. The carnival
    // has to be still on, though the machine had closed in between.
    EXPECT_TRUE(marina().IsCarnival);
    EXPECT_EQ(Send(user, draw), 0);
    servers->Tell("skip 3d");
    EXPECT_FALSE(marina().IsCarnival);
}

TEST_F(CostumeGachaServers, GiveNoCostumeTwiceAndTheRewardForAllOfThemOnce) {
    std::set<int64_t> known;
    int draws = 0;
    // The reward is asked for before each draw, and the first success ends the loop with the
    // reward already taken, which is why asking again below is refused. The limit of 400 keeps a
    // set that never becomes complete from running forever.
    while (Send(user, GachaCompleteRewardReq{.CostumeGachaIdx = Marina}) != 0 && ++draws < 400) {
        auto drawn =
            Ask<CostumeGachaBuyRes>(user, CostumeGachaBuyReq{.CostumeGachaIdx = Marina, .BuyCountType = Qty_2});
        for (const GiftItemInfo& gift : drawn.ObtainList)
            if (gift.ObtainType == Costume) EXPECT_TRUE(known.insert(gift.ItemId).second) << gift.ItemId;
    }
    EXPECT_EQ(known.size(), 4);
    EXPECT_EQ(Send(user, GachaCompleteRewardReq{.CostumeGachaIdx = Marina}),
              ResultNumber(ResultCode::CostumeGachaCompleteReward));
    EXPECT_EQ(Ask<GetPlayerDataRes>(user, GetPlayerDataReq()).CostumeGachaInfo.CostumeGachaCompletes,
              std::vector{Marina});
}

TEST_F(CostumeGachaServers, OpenAnOldMachineForAWeekAndSendPresentsByMail) {
    auto open = Ask<ReOpenGachaRes>(user, ReOpenGachaReq{.CostumeGachaIdx = Lantern});
    EXPECT_TRUE(open.GachaInfo.IsReOpen);
    // Open again means active, so a second opening is refused, and for another reason than
    // Arcade's.
    EXPECT_EQ(Send(user, ReOpenGachaReq{.CostumeGachaIdx = Lantern}),
              ResultNumber(ResultCode::CostumeGachaActiveSeason));
    EXPECT_EQ(Send(user, ReOpenGachaReq{.CostumeGachaIdx = Arcade}), ResultNumber(ResultCode::CostumeGachaNotReOpen));
    EXPECT_EQ(Ask<CostumeGachaBuyRes>(user, CostumeGachaBuyReq{.CostumeGachaIdx = Lantern, .BuyCountType = Qty_1})
                  .ObtainList.size(),
              1);

    const int points = Count(user, Monetary_Point, 4);
    EXPECT_EQ(Ask<PresentGachaBuyRes>(user, PresentGachaBuyReq{.BuyCountType = Qty_2}).PointInfo.Amount,
              points - 5'000);
    // The presents are in the newest mail, one for each of the five draws.
    Act(user, [](Caller& caller) { EXPECT_EQ(caller.Own<Mails>().Received.back().GiftItems.size(), 5); });
}
