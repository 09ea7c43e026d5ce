/*
 * Lets a player stake a free play, money or a ticket on a round whose outcome is drawn by weights,
 * and grants a prize when he wins. The detail request settles which price applies, and the play
 * request charges it. Both work on one RockPlayer record per player, which also remembers an
 * unfinished draw. After a draw the next play can repeat the round without paying; if the player
 * asks for the details or begins a session instead, the stake goes back to him.
 */
#include "client/data/tables/EventTables.h"
#include "protocol/Event.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/Calendar.h"
#include "server/Draw.h"
#include "server/Events.h"
#include "server/Listeners.h"

using namespace Messages;

namespace {

using Rule = RockScissorPaperRuleType;

constexpr int MostFreePlays = 3;
constexpr double FreePlayPause = 30 * 60; // seconds until the next one
constexpr int HighestRate = 5;

struct RockPlayer {
    RECORD(RockPlayer)
    int FreePlays = MostFreePlays;
    int64_t NextFreePlay = 0; // in ticks; while he has fewer than he can have
    int DrawnRate = 0;        // of a draw that he can play again; 0: there is none
    GiftItemInfo Stake;       // what his last play cost; none: a free one
    bool UsesTickets = false; // instead of money, as he was told
};
DESCRIBE(RockPlayer, FreePlays, NextFreePlay, DrawnRate, Stake, UsesTickets)

TableRow<EventRockScissorPaperCSVData> RowOf(Caller& caller, int eventIndex) {
    return Events::RowOf<EventRockScissorPaperCSVData>(caller, eventIndex, EventGroupType::Rock,
                                                       ResultCode::EventRockScissorPaperGachaNotFound);
}

std::vector<TableRow<EventRockScissorPaperRewardCSVData>> BoardsOf(Caller& caller,
                                                                   const EventRockScissorPaperCSVData& game) {
    return caller.Tables.Rows<EventRockScissorPaperRewardCSVData>().Where(
        [&](const auto& board) { return board.RewardGroupId == game.RewardGroupId; });
}

// Free plays refill only when somebody looks, so read the record through here. With 1 play left,
// the next due at 12:00 and the time now 12:40, the loop adds one for 12:00 and one for 12:30 and
// stops at 3.
RockPlayer& Me(Caller& caller) {
    RockPlayer& me = caller.Own<RockPlayer>();
    Calendar::SetBack(me.NextFreePlay, caller.Now().AddSeconds(FreePlayPause));
    // Each step counts on from the last due time and not from now, so waiting time already served
    // isn't lost.
    for (; me.FreePlays < MostFreePlays && caller.Now().ticks >= me.NextFreePlay; ++me.FreePlays)
        me.NextFreePlay = DateTime(me.NextFreePlay).AddSeconds(FreePlayPause).ticks;
    return me;
}

// ---- What a play costs

bool HasRate(Rule rule) { return rule == Rule::MonetaryWithRate || rule == Rule::TicketWithRate; }
// OnlyFree counts as free even with no plays left, so that PayFor refuses it; FreeWithMonetary
// turns to money instead.
bool IsFree(Rule rule, const RockPlayer& me) {
    return rule == Rule::OnlyFree || (rule == Rule::FreeWithMonetary && me.FreePlays > 0);
}

// The price of one play at rate 1. Rules without tickets get the money price, the free ones too.
GiftItemInfo PriceOf(Rule rule) {
    const GiftItemInfo ticket{ObtainType::Item_Global_Functional, 25, 1}, den{ObtainType::Monetary_Money, 2, 1000};
    return rule == Rule::TicketWithRate || rule == Rule::TicketWithoutRate ? ticket : den;
}

// UsesTickets matters only under MonetaryWithRate. It was set when the details were shown, so the
// kind of price doesn't switch between showing and paying.
Rule RuleFor(Caller& caller) {
    const Rule rule = caller.World.Operation.RockRule;
    return rule == Rule::MonetaryWithRate && Me(caller).UsesTickets ? Rule::TicketWithRate : rule;
}

void PayFor(Caller& caller, Rule rule, int rate) {
    RockPlayer& me = Me(caller);
    if (IsFree(rule, me)) {
        Require(me.FreePlays > 0, ResultCode::EventRockScissorPaperEndFreePlay);
        // The clock starts only when the count leaves its maximum: going from 3 to 2 sets it,
        // going from 2 to 1 leaves the running one alone.
        if (me.FreePlays-- == MostFreePlays) me.NextFreePlay = caller.Now().AddSeconds(FreePlayPause).ticks;
        // An empty stake tells GiveBackStake to return a free play instead of an item.
        me.Stake = {};
        return;
    }
    me.Stake = PriceOf(rule);
    // The stake holds the full amount paid, so it can be returned as it is: rate 3 makes 1000 into
    // 3000.
    me.Stake.ItemQty *= rate;
    Bag(caller).Take(me.Stake.ObtainType, me.Stake.ItemId, me.Stake.ItemQty);
}

// Only the page of the game knows that a draw can be played again.
void GiveBackStake(Caller& caller) {
    RockPlayer& me = Me(caller);
    // Clearing the draw while reading it keeps a second call from returning the same stake again.
    if (std::exchange(me.DrawnRate, 0) == 0) return;
    if (me.Stake.ItemQty > 0)
        Bag(caller).Grant(me.Stake, Bag::Gain::Duel);
    else
        me.FreePlays = std::min(me.FreePlays + 1, MostFreePlays);
}

// ---- How it ends

RockScissorPaperResultType DrawResult(Caller& caller, const EventRockScissorPaperCSVData& game) {
    // With weights 30, 50 and 20 for win, lose and draw, a point of 29 wins, 30 loses and 80
    // draws.
    const int win = game.WinProbWeight(), lose = game.LoseProbWeight(), draw = game.DrawProbWeight();
    const int point = caller.Random(win + lose + draw);
    using enum RockScissorPaperResultType;
    return point < win ? Win : point < win + lose ? Lose : Draw;
}

} // namespace

static void GetDetail(Caller& caller, const GetEventRockScissorPaperDetailReq& request,
                      GetEventRockScissorPaperDetailRes& answer) {
    const auto game = RowOf(caller, request.EventIndex);
    // This comes before the counting below, so that a returned ticket or free play is already in
    // the answer.
    GiveBackStake(caller);
    const GiftItemInfo ticket = PriceOf(Rule::TicketWithRate);
    Me(caller).UsesTickets = Bag(caller).Count(ticket.ObtainType, ticket.ItemId) > 0;
    const Rule rule = RuleFor(caller);
    const GiftItemInfo price = PriceOf(rule);
    answer.EventRockScissorPaper.EventIndex = request.EventIndex;
    answer.EventRockScissorPaper.EventRuleType = rule;
    answer.EventRockScissorPaper.FreePlayCount = Me(caller).FreePlays;
    answer.EventRockScissorPaper.FreePlayTime = Me(caller).NextFreePlay;
    answer.EventRockScissorPaper.MonetaryItemType = price.ObtainType;
    answer.EventRockScissorPaper.MonetaryItemId = price.ItemId;
    answer.EventRockScissorPaper.MonetaryQty = price.ItemQty;
    answer.ObtainType = game->_rewardObtainType;
    answer.ObtainItemId = game->_rewardObtainId;
    answer.ObtainItemQty = game->_rewardObtainQty;
    answer.MultiNum = HasRate(rule) ? HighestRate : 1;
    for (const auto& board : BoardsOf(caller, *game)) answer.RewardIndexes.push_back(board->BonusRewardQty);
}

static void Play(Caller& caller, const ReceiveEventRockScissorPaperRewardReq& request,
                 ReceiveEventRockScissorPaperRewardRes& answer) {
    const auto game = RowOf(caller, request.EventIndex);
    const Rule rule = RuleFor(caller);
    const int highest = HasRate(rule) ? HighestRate : 1;
    // A replay has to pass this too, although its own rate comes from the record.
    Require(request.RewardRate >= 1 && request.RewardRate <= highest, ResultCode::EventRockScissorPaperOverRate);

    RockPlayer& me = Me(caller);
    const int drawnRate = std::exchange(me.DrawnRate, 0);
    const bool isReplay = request.IsDraw && drawnRate > 0; // it has been paid for
    // A replay keeps the rate that was paid for: a draw at rate 1 can't be repeated at rate 5.
    const int rate = isReplay ? drawnRate : request.RewardRate;
    if (!isReplay) PayFor(caller, rule, rate);

    const RockScissorPaperResultType result = DrawResult(caller, *game);
    Bag bag(caller);
    // Stake stays untouched during replays, so after several draws it is still what was paid at
    // first.
    if (result == RockScissorPaperResultType::Draw) me.DrawnRate = rate;
    if (result == RockScissorPaperResultType::Win) {
        const auto boards = BoardsOf(caller, *game);
        const auto won = Draw(caller, boards);
        Require(won, ResultCode::EventRockScissorPaperRewardDataNotFound);
        // Counts from 1, in the order of BoardsOf, which is also the order of RewardIndexes in the
        // details.
        answer.RewardIndex = static_cast<int>(std::ranges::find(boards, won) - boards.begin()) + 1;
        const GiftItemInfo prize{game->_rewardObtainType, game->_rewardObtainId, won->BonusRewardQty * rate};
        answer.ObtainList = {bag.Grant(prize, Bag::Gain::Duel)};
    }
    answer.EventIndex = request.EventIndex;
    answer.FreePlayCount = me.FreePlays;
    answer.GameResult = result;
    answer.RefreshInventoryInfo = bag.TakeChanges();
}

static void BeginSession(Caller& caller, const SessionBegun&) { GiveBackStake(caller); }

static const Answers answers(&GetDetail, &Play);
static const Listeners listeners(&BeginSession);
