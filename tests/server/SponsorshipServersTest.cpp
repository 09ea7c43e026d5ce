/*
 * Tests sponsor rooms, where a player pays for each support and draws a prize. A player enters a
 * room by its id, supports it repeatedly, and collects the winnings later in a separate request.
 * The tests follow the opening times, the stock of prizes, the guarantee of the special prize and
 * the balance between price and worth. Where chance would decide, they set the stock through
 * Sponsorships::Find, and they move the world's time with the text commands of Tell.
 */
#include "client/data/tables/BroadcastTables.h"
#include "client/data/tables/EventTables.h"
#include "protocol/MailBox.h"
#include "protocol/Sponsorship.h"
#include "server/Sponsorships.h"
#include "tests/server/ServersFixture.h"

#include <gmock/gmock.h>

using namespace Messages;
using namespace SharedDefine_SponsorChance;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

struct SponsorshipServers : ServersFixture {
    SponsorshipServers() { servers->Tell("set IsQuiet true"); }
    std::vector<SponsorChance> List() {
        return Ask<SponsorshipListEnterRes>(ann, SponsorshipListEnterReq()).SponsorChances;
    }
    int Enter(int64_t user, int64_t id, bool isPlayer = true) {
        return Send(user, SponsorshipIngameEnterReq{.SponsorshipId = id, .IsPlayer = isPlayer});
    }
    const int64_t ann = SignIn("Veteran"), ben = SignIn("Collector");
};

TEST_F(SponsorshipServers, AlwaysHaveAnOpenSponsor) {
    // Looks 60 times, three minutes apart. As each opening lasts less than an hour, the three
    // hours reach over several of them and would show a gap between two.
    for (int minute = 0; minute < 180; minute += 3) {
        int open = 0;
        for (const SponsorChance& sponsor : List()) {
            open += sponsor.State == SponsorChanceState::Open;
            EXPECT_LT(sponsor.EndDateTime - sponsor.StartDateTime, TimeSpan::FromHours(1).ticks);
        }
        EXPECT_GT(open, 0) << "after " << minute << " minutes";
        servers->Tell("skip 3m");
    }
}

TEST_F(SponsorshipServers, GiveWhatWasWonOnceAndTheRestByMail) {
    List();
    ASSERT_EQ(Enter(ann, 1), 0);
    // Ben only watches: he is sent the notice of each win, but his own support is refused.
    ASSERT_EQ(Enter(ben, 1, /*isPlayer=*/false), 0);
    int den = Count(ann, MonetaryType::Den);
    for (int i = 0; i < 20; ++i) {
        const auto win = Ask<SponsorshipSupportRes>(ann, SponsorshipSupportReq());
        // The expected amount is lowered by 500 within the check itself, so the 20 supports have
        // to take 10,000 den, one payment at a time.
        EXPECT_EQ(win.RefreshMonetaryInfo.Amount, den -= 500);
    }
    EXPECT_THAT(TakeNotices<SponsorshipRoomSupportUpdatedNtf>(ann), SizeIs(20)) << "she sees her own wins, too";
    EXPECT_THAT(TakeNotices<SponsorshipRoomSupportUpdatedNtf>(ben), SizeIs(20));
    EXPECT_EQ(Send(ben, SponsorshipSupportReq()), ResultNumber(ResultCode::SponsorChanceIsNotPlayer));

    // Drops the notices of earlier mail, so that the one counted below can only come from
    // collecting.
    TakeNotices<ArrivedMailNtf>(ann);
    const auto collected = Ask<SponsorshipListProcessResultRes>(ann, SponsorshipListProcessResultReq());
    EXPECT_THAT(collected.ObtainList, SizeIs(20));
    EXPECT_FALSE(collected.WalletInfo.empty());
    EXPECT_THAT(TakeNotices<ArrivedMailNtf>(ann), SizeIs(1));
    // The other request that collects must find nothing left, or the same wins would be paid
    // twice.
    const auto again = Ask<SponsorshipListEnterWithProcessResultRes>(ann, SponsorshipListEnterWithProcessResultReq());
    EXPECT_THAT(again.ObtainList, IsEmpty());
}

// The end of a room is due, but the world has gone back to a time before it opened.
TEST_F(SponsorshipServers, ForgetARoomThatNeverWas) {
    // The world is remembered before the room is entered, so going back undoes the entry. The hour
    // skipped afterwards is longer than an opening lasts and therefore passes the moment when the
    // forgotten room was to end.
    servers->Tell("remember");
    ASSERT_EQ(Enter(ann, 1), 0);
    servers->Tell("go back");
    servers->Tell("skip 1h"); // an error on the way is a failure
    EXPECT_EQ(Enter(ann, 1), 0);
}

TEST_F(SponsorshipServers, AreOnlyForWhoIsSignedIn) {
    // User 0 is nobody signed in. Naming Ann in the request does not lend it her rights.
    EXPECT_EQ(Send(0, SponsorshipIngameConnectReq{.UserSeq = ann}), ResultNumber(ResultCode::NotAuthorized));
}

TEST_F(SponsorshipServers, EndWhenEverythingIsWon) {
    List();
    Act(ann, [](Caller& caller) {
        auto& room = Sponsorships::Find(caller, *caller.Tables.Find<SponsorChanceCSVData>(1));
        // The comparison becomes the stock: 1 for reward 1 and 0 for all others. The next support
        // must therefore draw the special prize and empty the room.
        for (auto& [reward, left] : room.Left) left = reward == 1; // the special one alone
    });
    ASSERT_EQ(Enter(ann, 1), 0);
    EXPECT_EQ(Ask<SponsorshipSupportRes>(ann, SponsorshipSupportReq()).SponsorChanceRewardId, 1);
    const auto ends = TakeNotices<SponsorshipEndedNtf>(ann);
    ASSERT_THAT(ends, SizeIs(1));
    EXPECT_EQ(ends[0].Reason, SponsorChanceCloseReason::SoldOut);
    EXPECT_EQ(ends[0].SpecialRewardUserCount, 1);
    EXPECT_EQ(Send(ann, SponsorshipSupportReq()), ResultNumber(SponsorshipSupportResult::NotFound));
    EXPECT_EQ(Enter(ben, 1), ResultNumber(SponsorshipEnterResult::Ended));
    EXPECT_EQ(List()[0].State, SponsorChanceState::Ended);
}

// Over several openings, while the others win all special prizes.
TEST_F(SponsorshipServers, KeepTheirWordOnTheSpecialPrize) {
    // Static, so that the inner lambda can use it without a capture, even where operator[] takes
    // its key by reference.
    static constexpr int64_t Special = 1;
    const auto takeAll = [&] {
        Act(ann, [](Caller& caller) {
            Sponsorships::Find(caller, *caller.Tables.Find<SponsorChanceCSVData>(1)).Left[Special] = 0;
        });
    };
    const auto support = [&] { return Ask<SponsorshipSupportRes>(ann, SponsorshipSupportReq()); };
    takeAll();
    ASSERT_EQ(Enter(ann, 1), 0);
    for (int i = 1; i <= 60; ++i) EXPECT_EQ(support().SupportCount, i);
    // Lets the first opening end after 60 supports. The count goes on in the next one, whose stock
    // has to be emptied again. Supports 61 to 99 bring no special prize, and the hundredth brings
    // it although none is left, then sets the count back to 0.
    servers->Tell("skip 1h");
    takeAll();
    ASSERT_EQ(Enter(ann, 1), 0);
    for (int i = 61; i < 100; ++i) EXPECT_NE(support().SponsorChanceRewardId, Special) << i;
    const auto last = support();
    EXPECT_EQ(last.SponsorChanceRewardId, Special);
    EXPECT_TRUE(last.IsGuarantee);
    EXPECT_EQ(last.SponsorChanceRewardCount, 0);
    EXPECT_EQ(last.SupportCount, 0);
}

// ---- What they are worth

double InDen(Caller& caller, const GiftItemInfo& won);

// The mean worth of one draw, with a pointer to member naming the weight so that it serves
// different tables. Weights 1 and 3 on prizes worth 1,000 and 200 give (1,000 + 600) / 4 = 400.
// Without prizes the result is not a number, and the comparison in the test fails.
double MeanInDen(Caller& caller, const auto& prizes, auto weight) {
    double sum = 0, weights = 0;
    for (const auto& prize : prizes) {
        sum += (*prize).*weight * InDen(caller, {prize->RewardType, prize->RewardId, prize->RewardQty});
        weights += (*prize).*weight;
    }
    return sum / weights;
}

// A ticket for the roulette is a turn, and a part of its bonus.
double InDen(Caller& caller, const GiftItemInfo& won) {
    constexpr int DenForRuby = 250; // as the store sells it
    // Values what the player really gets, which may be something else when he cannot use the prize
    // itself.
    const GiftItemInfo gift = Bag(caller).Useful(won);
    if (gift.ObtainType == ObtainType::Monetary_Money)
        return gift.ItemQty * (gift.ItemId == static_cast<int64_t>(MonetaryType::Ruby) ? DenForRuby : 1);
    const auto roulette = *caller.Tables.Rows<EventRouletteCSVData>().begin();
    // Everything but money and this ticket counts as nothing, so the mean leaves out the worth of
    // such prizes.
    if (gift.ObtainType != ObtainType::Item_Global_Functional || gift.ItemId != roulette->RequireItemId) return 0;
    // MeanInDen calls back into this function for each reward. That ends only as long as neither
    // the rewards nor the bonus are this ticket again. A bonus worth 5,000 with a BonusChance of
    // 10 adds 500 to the turn.
    return MeanInDen(caller, caller.Tables.Rows<EventRouletteRewardCSVData>(),
                     &EventRouletteRewardCSVData::ProbWeight) +
           InDen(caller, {roulette->BonusRewardType, roulette->BonusRewardId, roulette->BonusRewardQty}) /
               roulette->BonusChance;
}

// Or who supports them often enough becomes rich by it. He has the special prizes then, and gets den for them.
TEST_F(SponsorshipServers, CostMoreThanTheyBring) {
    using Reward = SponsorChance_RewardCSVData;
    Act(ann, [](Caller& caller) {
        for (const auto& sponsor : caller.Tables.Rows<SponsorChanceCSVData>()) {
            const auto prizes = caller.Tables.Rows<Reward>().Where(
                [&](const Reward& prize) { return prize.RewardGroupId == sponsor->RewardGroupId; });
            // Has to come before the mean is taken: with the special prizes owned, Useful gives
            // their replacement in den, which is the dearest case for the sponsor.
            for (const auto& prize : prizes)
                if (prize->RewardGrade == SponsorChanceRewardGrade::Special)
                    Bag(caller).Grant(prize->RewardType, prize->RewardId, 1);
            const double price =
                InDen(caller, {ObtainType::Monetary_Money, static_cast<int64_t>(sponsor->SponsorshipType),
                               sponsor->SponsorshipQty});
            EXPECT_LT(MeanInDen(caller, prizes, &Reward::RewardRateWeight), price) << sponsor->Index;
        }
    });
}

} // namespace
