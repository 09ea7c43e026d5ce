/*
 * Keeps, for each player and event, how far he is with what earns points and how often he has
 * bought each line, and answers the requests that show the exchange and buy from it. Steps of
 * missions reach GivePoints through the listeners, and the points land in the bag in a later call.
 * Prices leave the bag and rewards enter it, so the rounds here hold counts and no balance. LeftOf
 * and StateOf decide what can be bought, for the list shown as well as for the purchase.
 */
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/Events.h"
#include "server/Listeners.h"
#include "server/Missions.h"

using namespace Messages;

// The exchange events: what a player does brings points, and they buy things.
namespace {

constexpr int WithoutLimit = 999; // as the player sees it

// Both lists are sparse: ValueOf adds an entry the first time that an index is asked for. Done
// holds the raw progress, not how often the mission was completed; GivePoints works that out by
// dividing.
struct ExchangeRound : EventRound {
    RECORD(ExchangeRound, EventRound)
    std::vector<MissionCount> Done;   // of what brings points
    std::vector<MissionCount> Bought; // by the lines of the exchange
};
DESCRIBE(ExchangeRound, Done, Bought)

struct EventExchanges {
    RECORD(EventExchanges)
    std::vector<ExchangeRound> Events;
};
DESCRIBE(EventExchanges, Events)

ExchangeRound& Of(Caller& caller, int eventIndex) {
    return Events::Present(caller, caller.Own<EventExchanges>().Events, eventIndex);
}

// The reference points into the vector, so it holds only until another index is added to the same
// list.
int& ValueOf(std::vector<MissionCount>& counts, int index) {
    auto found = std::ranges::find(counts, index, &MissionCount::Index);
    return (found == counts.end() ? counts.emplace_back(MissionCount{.Index = index}) : *found).Value;
}

// Each time that a mission is done anew it brings points of the event's first kind, until its limit. They come by
// themselves: the answer to what he did may tell the client only what that itself has brought.
void GivePoints(Caller& caller, const MissionStep& step) {
    if (caller.Account().IsPerson()) return;
    for (TableRow<EventExchangeMissionCSVData> row : caller.Tables.Rows<EventExchangeMissionCSVData>()) {
        auto event = caller.Tables.Find<EventExchangeCSVData>(row->EventIndex);
        if (!event || event->ExchangePointIdArray.empty() || !Mission::Of(*row).Asks(step)) continue;
        int& value = ValueOf(Of(caller, row->EventIndex).Done, row->MissionIndex);
        // With a Count of 3 and a limit of 2, going from 2 to 7 means going from 0 times to 7 / 3
        // = 2 times, which pays twice. At 9 the limit holds it at 2, and nothing more is paid. A
        // Count of 0 is read as 1, so nothing is divided by zero.
        auto timesDone = [&] { return std::min<int64_t>(value / std::max(row->Count, 1), row->RewardLimitCount); };
        const int64_t before = timesDone();
        value += step.Count;
        const auto points = static_cast<int>((timesDone() - before) * row->RewardEventPoint);
        if (points == 0) continue;
        // The values are captured as copies, because the row and the event of this pass are gone
        // when the grant runs.
        caller.After(0, [type = event->ExchangePointTypeArray.front(), id = event->ExchangePointIdArray.front(),
                         points](Caller& later) { Bag(later).Grant(type, id, points); });
    }
}

// Of what he has for good already, none.
int LeftOf(Caller& caller, ExchangeRound& own, const EventExchangeItemCSVData& line) {
    // One reward that is still of use keeps the line open; a line without rewards counts as having
    // nothing left.
    const bool isUseful = std::ranges::any_of(line.RewardInfoList(), [&](const EventRewardInfo& reward) {
        return !Bag(caller).IsUseless(reward.RewardType, reward.RewardId);
    });
    if (!isUseful) return 0;
    return line.IsLimit ? std::max(0, line.LimitCount - ValueOf(own.Bought, line.MissionIndex)) : WithoutLimit;
}

// What is left is asked first, so a line that is used up shows as received even to somebody who
// could pay. A line without a price counts as payable.
EventItemState StateOf(Caller& caller, ExchangeRound& own, const EventExchangeItemCSVData& line) {
    if (LeftOf(caller, own, line) == 0) return EventItemState::RewardReceived;
    const bool canPay = std::ranges::all_of(line.RequiredItems(), [&](const EventPointInfo& price) {
        return Bag(caller).Count(price.EventPointType, price.EventPointId) >= price.EventPointQty;
    });
    return canPay ? EventItemState::Cleared : EventItemState::NotCleared;
}

std::vector<EventExchangeItem> ItemsOf(Caller& caller, int eventIndex) {
    ExchangeRound& own = Of(caller, eventIndex);
    std::vector<EventExchangeItem> items;
    for (TableRow<EventExchangeItemCSVData> line : caller.Tables.Rows<EventExchangeItemCSVData>())
        items.push_back(
            {.Index = line->MissionIndex, .Count = LeftOf(caller, own, *line), .State = StateOf(caller, own, *line)});
    return items;
}

void GetDetail(Caller& caller, const GetEventExchangeDetailReq& request, GetEventExchangeDetailRes& answer) {
    Events::Check(caller, request.EventIndex, EventGroupType::Exchange);
    answer.EventExchange.EventIndex = request.EventIndex;
    answer.EventExchange.Items = ItemsOf(caller, request.EventIndex);
}

void Exchange(Caller& caller, const ReceiveEventExchangeRewardReq& request, ReceiveEventExchangeRewardRes& answer) {
    Events::Check(caller, request.EventIndex, EventGroupType::Exchange);
    Require(!request.Indexes.empty(), ResultCode::InvalidParameter);
    ExchangeRound& own = Of(caller, request.EventIndex);
    for (int index : request.Indexes) {
        auto line = caller.Tables.Find<EventExchangeItemCSVData>(index);
        // The state is worked out anew for each index, after the earlier ones were paid and
        // counted. An index named twice must therefore fit the limit and the purse twice.
        Require(line && StateOf(caller, own, *line) == EventItemState::Cleared, ResultCode::InvalidParameter);
        for (const EventPointInfo& price : line->RequiredItems())
            Bag(caller).Take(price.EventPointType, price.EventPointId, price.EventPointQty);
        ++ValueOf(own.Bought, index);
        for (const EventRewardInfo& reward : line->RewardInfoList())
            answer.ObtainList.push_back(
                Bag(caller).Grant(reward.RewardType, reward.RewardId, reward.RewardQty, reward.RewardPeriod));
    }
    answer.EventIndex = request.EventIndex;
    answer.Indexes = request.Indexes;
    // Made after all purchases, and for all lines instead of the bought ones: points spent on one
    // line can make another unaffordable.
    answer.ChangedItems = ItemsOf(caller, request.EventIndex);
    answer.RefreshInfo = Bag(caller).TakeChanges();
}

const Listeners listeners(&GivePoints);
const Answers answers(&GetDetail, &Exchange);

} // namespace
