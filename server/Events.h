#pragma once

#include "client/data/tables/EventTables.h"
#include "protocol/Event.h"
#include "server/Caller.h"

// What somebody has done in an event. The state of a kind of event derives its record from this.
struct EventRound {
    RECORD(EventRound)
    int EventIndex = 0;
    int64_t Since = 0; // which round of the event that was
};

// One that counts the days on which he was there.
struct AttendedRound : EventRound {
    RECORD(AttendedRound, EventRound)
    int Days = 0;
    int64_t LastDay = 0;

    void Attend(DateTime now); // to be called whenever somebody asks

    // Of the reward of a day; the taken ones are known by their indexes.
    EventItemState StateOf(int day, int index, const std::vector<int>& taken) const;
};

// The events that run. Each lasts some weeks and then begins anew; its rounds are counted from the player's first day,
// so that nobody comes when it is over. Each kind has a file in families/:
//
//     struct SpunRoulette : EventRound { RECORD(SpunRoulette, EventRound) … };
//     struct Roulettes { RECORD(Roulettes) std::vector<SpunRoulette> Events; };
//
//     Events::Check(caller, request.EventIndex, EventGroupType::Roulette);   // it runs, and is one of these
//     SpunRoulette& own = Events::Present(caller, caller.Own<Roulettes>().Events, request.EventIndex);
//     Events::TellReward(caller, request.EventIndex);                        // his badge follows what waits now
namespace Events {

struct Time {
    DateTime Start, End;
};
Time TimeOf(Caller& caller, int eventIndex); // of the present round
bool IsRunning(Caller& caller, const EventCSVData& event);
void Check(Caller& caller, int eventIndex, EventGroupType group); // a Refusal
std::vector<int> Running(Caller& caller, EventGroupType group);

// Its row in the table of its kind, of an event that passes Check.
template <class Row> TableRow<Row> RowOf(Caller& caller, int eventIndex, EventGroupType group,
                                         Refusal missing = ResultCode::InvalidCsvIndex) {
    Check(caller, eventIndex, group);
    auto found = caller.Tables.Rows<Row>().First([=](const Row& row) { return row.EventIndex == eventIndex; });
    Require(bool(found), missing);
    return found;
}

// What the caller has done in the present round; new when there is nothing yet. `settle` hears of the one before, whose
// unclaimed rewards he shouldn't lose.
template <class State, class Settle>
State& Present(Caller& caller, std::vector<State>& rounds, int eventIndex, Settle settle) {
    const int64_t since = TimeOf(caller, eventIndex).Start.ticks;
    auto found = std::ranges::find(rounds, eventIndex, &State::EventIndex);
    if (found == rounds.end()) found = rounds.insert(found, State());
    if (found->EventIndex == eventIndex && found->Since == since) return *found;
    const State before = std::exchange(*found, State());
    found->EventIndex = eventIndex;
    found->Since = since;
    if (before.EventIndex == eventIndex) settle(before);
    return *std::ranges::find(rounds, eventIndex, &State::EventIndex);
}
template <class State> State& Present(Caller& caller, std::vector<State>& rounds, int eventIndex) {
    return Present(caller, rounds, eventIndex, [](const State&) {});
}

// Whether a reward waits for the caller, for an answer that tells him.
bool HasReward(Caller& caller, int eventIndex);
void TellReward(Caller& caller, int eventIndex);    // in a notice, when he doesn't know it yet
void SendUnclaimed(Caller& caller, int eventIndex); // of a round that is over

// By mail, since the answers to claims carry no inventory; what is for his fam goes there at once. Gives all of it.
std::vector<Messages::GiftItemInfo> SendRewards(Caller& caller, const std::vector<EventRewardInfo>& rewards,
                                                bool isBought = false);

// What an event's package costs; a Refusal when the caller can't buy it. Having paid, he gets the rewards of its
// missions.
TableRow<EventPackageCSVData> FindPackage(Caller& caller, int eventIndex);
void OpenPackage(Caller& caller, int eventIndex);

} // namespace Events

// News: does a reward of this event wait for the caller? Every kind of event answers for its own.
struct EventRewardAsked {
    int EventIndex;
    EventGroupType Group;
    bool& IsReward;
};
