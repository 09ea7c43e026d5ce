/*
 * Plays the rock, scissors, paper event under its rules of payment: Den, tickets or free plays.
 * The results are random, so tests that need a draw play until one comes and compare what the
 * player owns before and after. The terminal's RockRule setting forces a rule where the event's
 * own one wouldn't do. Requests are checked against the servers' memory of the last result, not
 * against what the client claims.
 */
#include "protocol/Event.h"
#include "protocol/Session.h"
#include "tests/server/ServersFixture.h"

using namespace Messages;

namespace {

struct RockScissorsPaperServers : ServersFixture {
    static constexpr int Event = 9;
    ReceiveEventRockScissorPaperRewardRes Play(int rate, bool isDraw) {
        return Ask<ReceiveEventRockScissorPaperRewardRes>(
            ann, ReceiveEventRockScissorPaperRewardReq{.EventIndex = Event, .RewardRate = rate, .IsDraw = isDraw});
    }
    const int64_t ann = SignIn("Veteran");
};

TEST_F(RockScissorsPaperServers, PlayAgainForNothingOnlyAfterADraw) {
    constexpr int Price = 1000;
    int den = Count(ann, MonetaryType::Den), draws = 0;
    // Runs until three draws have come. The expected Den is carried along and not read anew, so
    // one wrong charge shows at once.
    for (bool isAfterDraw = false; draws < 3;) { // whatever the client says about a draw
        const bool wasDraw = Play(isAfterDraw ? 5 : 2, /*isDraw=*/true).GameResult == RockScissorPaperResultType::Draw;
        // A stake of 2 costs 2 * 1000 Den. After a draw nothing is taken, although the request
        // then asks for a rate of 5.
        EXPECT_EQ(Count(ann, MonetaryType::Den), den -= isAfterDraw ? 0 : 2 * Price);
        isAfterDraw = wasDraw;
        draws += wasDraw;
    }
    // Five was accepted above, six is one too many.
    EXPECT_EQ(Send(ann, ReceiveEventRockScissorPaperRewardReq{.EventIndex = Event, .RewardRate = 6}),
              ResultNumber(ResultCode::EventRockScissorPaperOverRate));
}

TEST_F(RockScissorsPaperServers, GiveFreePlaysBackWithTime) {
    servers->Tell("set RockRule OnlyFree");
    const ReceiveEventRockScissorPaperRewardReq play{.EventIndex = Event, .RewardRate = 1};
    const int over = ResultNumber(ResultCode::EventRockScissorPaperEndFreePlay);
    for (int left : {2, 1, 0}) EXPECT_EQ(Play(1, /*isDraw=*/false).FreePlayCount, left);
    EXPECT_EQ(Send(ann, play), over);
    servers->Tell("skip 31m");
    // 31 minutes bring exactly one play back: this one works and the next is refused again.
    EXPECT_EQ(Send(ann, play), 0);
    EXPECT_EQ(Send(ann, play), over);
}

TEST_F(RockScissorsPaperServers, TakeTicketsForAsLongAsThereAreSome) {
    const auto rule = [&] {
        return static_cast<RockScissorPaperRuleType>(
            Ask<GetEventRockScissorPaperDetailRes>(ann, GetEventRockScissorPaperDetailReq{.EventIndex = Event})
                .EventRockScissorPaper.EventRuleType);
    };
    const auto tickets = [&] { return Count(ann, ObtainType::Item_Global_Functional, 25); };
    const int den = Count(ann, MonetaryType::Den);
    ASSERT_GT(tickets(), 0);
    // Each play has to use up a ticket, or this wouldn't end. The rule is asked before each one,
    // as it changes with the last ticket.
    while (tickets() > 0) {
        ASSERT_EQ(rule(), RockScissorPaperRuleType::TicketWithRate);
        Play(1, /*isDraw=*/false);
    }
    EXPECT_EQ(Count(ann, MonetaryType::Den), den);
    EXPECT_EQ(rule(), RockScissorPaperRuleType::MonetaryWithRate);
}

TEST_F(RockScissorsPaperServers, GiveTheStakeBackToWhoCantPlayAgainAfterADraw) {
    constexpr ObtainType Tickets = ObtainType::Item_Global_Functional;
    // Opening the page also settles a draw that was left unplayed, so it belongs to the steps
    // tested and isn't just a question.
    const auto openPage = [&] { // and tell the free plays
        return Ask<GetEventRockScissorPaperDetailRes>(ann, GetEventRockScissorPaperDetailReq{.EventIndex = Event})
            .EventRockScissorPaper.FreePlayCount;
    };
    const auto owned = [&] { return std::pair(Count(ann, MonetaryType::Den), Count(ann, Tickets, 25)); };
    Act(ann, [](Caller& caller) { Bag(caller).Grant(Tickets, 25, 100); });
    for (const auto& [rule, rate] : {std::pair("MonetaryWithRate", 3), {"MonetaryWithoutRate", 1}, {"OnlyFree", 1}})
        for (bool isCutOff : {true, false}) { // or has only left the page
            SCOPED_TRACE(rule);
            servers->Tell(std::string("set RockRule ") + rule);
            std::pair<int, int> before;
            // Repeats until a draw. The 2 hours bring the free plays back to 3, and what is owned
            // is noted right before the play, so winnings and stakes of earlier rounds don't
            // count.
            do {
                servers->Tell("skip 2h");
                ASSERT_EQ(openPage(), 3);
                before = owned();
            } while (Play(rate, /*isDraw=*/false).GameResult != RockScissorPaperResultType::Draw);
            // Connecting anew and opening the page again are two ways out of an unfinished draw,
            // and both must give the stake back.
            if (isCutOff)
                EXPECT_EQ(Send(ann, ConnectSessionReq{.UserSeq = ann}), 0);
            else
                openPage();
            EXPECT_EQ(owned(), before);
            EXPECT_EQ(openPage(), 3);
            // The page has been opened once more since, and the stake must not come back a second
            // time.
            EXPECT_EQ(owned(), before);
        }
}

} // namespace
