/*
 * Plays the events that hand out something by day, by draw or by spin: two attendances, the den
 * draws and the roulette. The tests send the requests a client would send and compare result
 * numbers, where 0 is success. Rubies and tickets are put into the bag directly, and the clock is
 * moved with skips to open the next day or the next free draw.
 */
#include "protocol/Event.h"
#include "protocol/Purchase.h"
#include "server/Bag.h"
#include "tests/server/ServersFixture.h"

#include <gmock/gmock.h>

namespace {

using namespace Messages;
using testing::AllOf;
using testing::Each;
using testing::Ge;
using testing::Le;
using testing::SizeIs;

class EventGamesServers : public ServersFixture {
protected:
    static constexpr int DenGacha = 5, Roulette = 10, Challenge = 14, Premium = 15;
    int64_t user = SignIn("Newcomer");

    // Pays away whatever is there before granting, so the balance is exactly count afterwards,
    // however many rubies a newcomer starts with.
    void SetRubies(int count) {
        Act(user, [=](Caller& caller) {
            Bag(caller).Pay(MonetaryType::Ruby, Bag(caller).Count(MonetaryType::Ruby));
            Bag(caller).Grant(MonetaryType::Ruby, count);
        });
    }
};

TEST_F(EventGamesServers, EachAttendedDayPaysOnce) {
    const auto claim = [&](int day) {
        return Send(user, ReceiveEventChallengeAttendanceRewardReq{.EventIndex = Challenge, .AttendanceIndex = day});
    };
    EXPECT_EQ(claim(1), 0);
    EXPECT_NE(claim(1), 0);
    EXPECT_NE(claim(2), 0) << "it is still ahead";
    servers->Tell("skip 1d");
    EXPECT_EQ(claim(2), 0);
}

TEST_F(EventGamesServers, ThePassOfAnAttendanceOpensItsSecondRewards) {
    const auto claim = [&](EventPremiumType track, int day) {
        return Send(user, ReceiveEventPremiumAttendanceRewardReq{
                              .EventIndex = Premium, .SlotType = track, .AttendanceIndex = day});
    };
    const PurchaseEventPremiumAttendanceReq purchase{.EventIndex = Premium};
    EXPECT_EQ(claim(EventPremiumType::Free, 1), 0);
    // The same claim succeeds further down, once the pass is bought, so a refusal must not use up
    // the day's second reward.
    EXPECT_NE(claim(EventPremiumType::Paid, 1), 0);
    SetRubies(0);
    EXPECT_NE(Send(user, purchase), 0);
    SetRubies(1000);
    EXPECT_TRUE(Ask<PurchaseEventPremiumAttendanceRes>(user, purchase).Item.IsBuy);
    EXPECT_NE(Send(user, purchase), 0);
    EXPECT_EQ(claim(EventPremiumType::Paid, 1), 0);
    EXPECT_NE(claim(EventPremiumType::Paid, 1), 0);
}

TEST_F(EventGamesServers, DenIsDrawnForFreeAndThenForRubiesWhileThereAreDrawsLeft) {
    const ReceiveEventDenGachaFreeReq free{.EventIndex = DenGacha};
    const ReceiveEventDenGachaRubyReq paid{.EventIndex = DenGacha};
    SetRubies(0);
    EXPECT_EQ(Send(user, free), 0);
    EXPECT_NE(Send(user, free), 0);
    EXPECT_NE(Send(user, paid), 0) << "without a ruby";
    SetRubies(1000);
    // The answer tells how many draws are left after this one. Counting from 19 down to 0 makes
    // twenty paid draws after the free one.
    for (int left = 19; left >= 0; --left) EXPECT_EQ(Ask<ReceiveEventDenGachaRubyRes>(user, paid).RubyGachaCount, left);
    EXPECT_NE(Send(user, paid), 0);
    servers->Tell("skip 8h");
    EXPECT_EQ(Send(user, free), 0);
}

TEST_F(EventGamesServers, ARouletteTurnsForTicketsAndPaysABonus) {
    using enum RoulettePlayCountType;
    const auto play = [](RoulettePlayCountType count) {
        return ReceiveEventRouletteRewardReq{.EventIndex = Roulette, .GachaCount = count};
    };
    const ReceiveEventRouletteBonusRewardReq bonus{.EventIndex = Roulette};
    EXPECT_EQ(Send(user, play(OnePlay)), 0) << "the first one is free";
    EXPECT_EQ(Send(user, play(FivePlay)), ResultNumber(EventRouletteResultCode::NoTicket));
    EXPECT_EQ(Send(user, bonus), ResultNumber(EventRouletteBonusResult::TooFewSpins));
    // Eight plays of five follow, two today and two on each of the next three days, which makes
    // forty turns.
    Act(user, [](Caller& caller) { Bag(caller).Grant(ObtainType::Item_Global_Functional, 26, 40); });
    const EventRouletteResult five = Ask<ReceiveEventRouletteRewardRes>(user, play(FivePlay)).ReceiveRewardResult;
    EXPECT_THAT(five.RewardIndexes, AllOf(SizeIs(5), Each(AllOf(Ge(1), Le(8)))));
    EXPECT_THAT(five.ObtainItems, SizeIs(5));
    // Ten turns a day can be had for tickets: 10 - 5 = 5. The free turn before doesn't lower the
    // number.
    EXPECT_EQ(five.RemainLimitQty, 5) << "without the free one";
    EXPECT_EQ(Send(user, play(FivePlay)), 0);
    // Thirty of the forty tickets are still there, so it is the day's limit that refuses this
    // play.
    EXPECT_EQ(Send(user, play(FivePlay)), ResultNumber(EventRouletteResultCode::NoSpinLeft));
    for (int day = 0; day < 3; ++day) {
        servers->Tell("skip 1d");
        EXPECT_EQ(Send(user, play(FivePlay)), 0);
        EXPECT_EQ(Send(user, play(FivePlay)), 0);
        EXPECT_EQ(Send(user, play(OnePlay)), 0) << "free, after all the others";
    }
    // The first day brought 1 + 5 + 5 = 11 spins and the three others 3 * 11 = 33, together 44.
    // The bonus leaves 14 of them, so it takes 30, and a second one has to be refused.
    EXPECT_EQ(Ask<ReceiveEventRouletteBonusRewardRes>(user, bonus).RemainBonusPoint, 14);
    EXPECT_EQ(Send(user, bonus), ResultNumber(EventRouletteBonusResult::TooFewSpins));
}

} // namespace
