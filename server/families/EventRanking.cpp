/*
 * Ranks the player among the other people of the world by what he does during the days of
 * counting, and pays by his place. CountStep adds to his round; the values of the others aren't
 * stored but worked out from their number and the time. PlacesOf joins both into one sorted list,
 * from which the standing, the markers and the rewards are read. A reward is either claimed once
 * the counting has ended or sent when the round is replaced, and IsTaken keeps it from being paid
 * twice.
 */
#include "server/Accounts.h"
#include "server/Answers.h"
#include "server/Events.h"
#include "server/Listeners.h"
#include "server/Missions.h"

using namespace Messages;

// The ranking events: who does something most in a few days. A day before they are announced, and on the last day the
// ranks stand and pay.
namespace {

constexpr int DaysReady = 1, DaysToCount = 5;
constexpr int RankersShown = 3;

struct RankingRound : EventRound {
    RECORD(RankingRound, EventRound)
    int Value = 0, ValueAtMidnight = 0;
    // In ticks of the date; 0 in a new round, so its first use always sets the midnight value.
    int64_t LastDay = 0;
    bool IsTaken = false;
};
DESCRIBE(RankingRound, Value, ValueAtMidnight, LastDay, IsTaken)

struct EventRankings {
    RECORD(EventRankings)
    std::vector<RankingRound> Events;
};
DESCRIBE(EventRankings, Events)

struct Phase {
    RankingEventState State;
    DateTime Start, End; // of the counting
};

// A round that starts on the 1st at midnight is Ready on that day, counts from the 2nd through the
// 6th, and is at its End from the start of the 7th. Both borders belong to the later phase.
Phase PhaseOf(DateTime round, DateTime now) {
    const DateTime start = round.AddDays(DaysReady), end = start.AddDays(DaysToCount);
    using enum RankingEventState;
    return {now < start ? Ready : now < end ? InProgress : End, start, end};
}
Phase PhaseOf(Caller& caller, int eventIndex) {
    return PhaseOf(Events::TimeOf(caller, eventIndex).Start, caller.Now());
}

// ---- The places, and what they bring

struct Place {
    int64_t UserSeq;
    int Value;
};

// The other people go on by the hour, each at his own pace.
int ValueOfPerson(int64_t userSeq, const Phase& phase, DateTime at) {
    // Held between 0 and 120 hours, so nobody has points before the start, and the ranks stand
    // still after the end.
    const double hours = std::clamp((at - phase.Start).TotalHours(), 0.0, DaysToCount * 24.0);
    // The pace follows from the number alone, so the same moment gives the same value each time
    // and nothing has to be stored. For number 1 the remainder is 1, which makes 4 / 12 a point an
    // hour: 8 after a day and 40 at the end. The fastest pace is 39 / 12, or 390 at the end.
    return static_cast<int>(hours * static_cast<double>(userSeq * 7919 % 37 + 3) / 12);
}

std::vector<Place> PlacesOf(Caller& caller, const Phase& phase, DateTime at, int ownValue) {
    std::vector<Place> places;
    // Put in first, and the sort below is stable, so the player stands before others with the same
    // value. With no points he has no place at all.
    if (ownValue > 0) places.push_back({caller.UserSeq, ownValue});
    // Accounts that are no persons get 0 here and drop out, so other players don't appear in the
    // caller's list.
    for (const auto& [userSeq, account] : caller.World.Accounts())
        if (const int value = account.IsPerson() ? ValueOfPerson(userSeq, phase, at) : 0; value > 0)
            places.push_back({userSeq, value});
    std::ranges::stable_sort(places, std::greater(), &Place::Value);
    return places;
}

int RankOf(const std::vector<Place>& places, int64_t userSeq) { // 0 for who isn't there
    auto found = std::ranges::find(places, userSeq, &Place::UserSeq);
    return found == places.end() ? 0 : static_cast<int>(found - places.begin()) + 1;
}

// 1 is the best.
double ShareOf(int rank, size_t count) { return 1 - (rank - 1) / static_cast<double>(count); }

std::vector<EventRewardInfo> RewardsOf(Caller& caller, const RankingRound& own) {
    // The phase comes from the start kept in the round and not from the event's present times,
    // because this is also called for a round that is over. The values of the others stop at the
    // end of counting, so a late call still finds the final ranks.
    const auto places = PlacesOf(caller, PhaseOf(DateTime(own.Since), caller.Now()), caller.Now(), own.Value);
    const int rank = RankOf(places, caller.UserSeq);
    if (rank == 0) return {};
    for (TableRow<EventRankingRewardCSVData> row : caller.Tables.Rows<EventRankingRewardCSVData>()) {
        const bool isForShare = row->RankStart == 0 && row->RankEnd == 0;
        // The share falls from 1 for the first place: rank 3 of 10 has 1 - 2 / 10 = 0.8 and gets a
        // row that asks for 0.7, but not one that asks for 0.9. Rows that name ranks include both
        // ends. The first row that fits is the one paid, so the order of the table matters.
        const bool isHis = isForShare ? row->RankEndPercent <= ShareOf(rank, places.size())
                                      : row->RankStart <= rank && rank <= row->RankEnd;
        if (row->EventIndex == own.EventIndex && isHis) return row->RewardInfoList();
    }
    return {};
}

// ---- What the player has done

RankingRound& Of(Caller& caller, int eventIndex) {
    RankingRound& own =
        Events::Present(caller, caller.Own<EventRankings>().Events, eventIndex, [&](const RankingRound& over) {
            if (!over.IsTaken) Events::SendRewards(caller, RewardsOf(caller, over));
        });
    // Done on the first use of a day. Value is changed only through this function, so what it
    // holds here is still what it was at midnight, and the step that caused the call is added
    // afterwards.
    if (const int64_t today = caller.Now().Date().ticks; own.LastDay != today) {
        own.LastDay = today;
        own.ValueAtMidnight = own.Value;
    }
    return own;
}

TableRow<EventRankingCSVData> Find(Caller& caller, int eventIndex) {
    return Events::RowOf<EventRankingCSVData>(caller, eventIndex, EventGroupType::Ranking);
}

// Of all points only star coins, and none of those that den can buy in the hand duel: the prizes are worth more.
void CountStep(Caller& caller, const MissionStep& step) {
    if (caller.Account().IsPerson() || step.IsFromDuel) return;
    if (step.Type == MissionType::AddPoint && step.Point != MonetaryPointType::StarCoin) return;
    // Steps made before the counting starts or after it ends are dropped, and not kept for later.
    for (int eventIndex : Events::Running(caller, EventGroupType::Ranking))
        if (Find(caller, eventIndex)->MissionType == step.Type &&
            PhaseOf(caller, eventIndex).State == RankingEventState::InProgress)
            Of(caller, eventIndex).Value += step.Count;
}

// ---- The standing

struct Standing {
    std::vector<UserRankingInfo> Rankers;
    MyRankingInfo MyRank;
};

Standing StandingOf(Caller& caller, int eventIndex, size_t count) {
    const Phase phase = PhaseOf(caller, eventIndex);
    const RankingRound own = Of(caller, eventIndex);
    const auto now = PlacesOf(caller, phase, caller.Now(), own.Value);
    // The same list as it was at the last midnight, with the others' values of that time and the
    // player's own from his round.
    const auto before = PlacesOf(caller, phase, caller.Now().Date(), own.ValueAtMidnight);
    auto fill = [&](RankingInfo& info, int64_t userSeq) {
        info.Rank = RankOf(now, userSeq);
        const int old = RankOf(before, userSeq);
        using enum RankingEventRankMarkerType;
        // From rank 5 at midnight to 3 now is Up, as a smaller rank is better. Who had no place
        // then gets no marker.
        const auto marker = old == 0 || old == info.Rank ? NoChanged : info.Rank < old ? Up : Down;
        info.RankMarker = marker;
    };
    Standing standing;
    // The list can be shorter than asked, and first() must not go past its end.
    for (const Place& place : std::span(now).first(std::min(count, now.size()))) {
        UserRankingInfo& ranker = standing.Rankers.emplace_back();
        fill(ranker, place.UserSeq);
        ranker.Value = place.Value;
        ranker.User = caller.World.Account(place.UserSeq).Simple();
        ranker.Avatar = caller.World.Account(place.UserSeq).Avatar();
    }
    fill(standing.MyRank, caller.UserSeq);
    standing.MyRank.Value = own.Value;
    // Without a place the share is left alone: the list could even be empty, and ShareOf would
    // divide by zero.
    if (standing.MyRank.Rank > 0) standing.MyRank.RankPercent = ShareOf(standing.MyRank.Rank, now.size());
    return standing;
}

// ---- Rewards

EventItemState RewardStateOf(Caller& caller, int eventIndex) {
    if (Of(caller, eventIndex).IsTaken) return EventItemState::RewardReceived;
    const bool hasEnded = PhaseOf(caller, eventIndex).State == RankingEventState::End;
    // A player without a place, or with one that no row pays, stays at NotCleared even after the
    // end, so he is never shown a reward that would be empty.
    return hasEnded && !RewardsOf(caller, Of(caller, eventIndex)).empty() ? EventItemState::Cleared
                                                                          : EventItemState::NotCleared;
}

void AnswerReward(Caller& caller, const EventRewardAsked& news) {
    if (news.Group == EventGroupType::Ranking)
        news.IsReward = RewardStateOf(caller, news.EventIndex) == EventItemState::Cleared;
}

const Listeners listeners(&CountStep, &AnswerReward);

// ---- Answers

void GetDetail(Caller& caller, const GetEventRankingDetailReq& request, GetEventRankingDetailRes& answer) {
    // Only for its check here: the row itself isn't used, but the event must be a ranking before
    // its round and times are read.
    Find(caller, request.EventIndex);
    const Phase phase = PhaseOf(caller, request.EventIndex);
    EventRanking& ranking = answer.EventRanking;
    ranking.EventIndex = request.EventIndex;
    ranking.State = phase.State;
    ranking.StartTime = phase.Start.ticks;
    ranking.EndTime = phase.End.ticks;
    Standing standing = StandingOf(caller, request.EventIndex, RankersShown);
    ranking.Rankers = std::move(standing.Rankers);
    ranking.MyRank = standing.MyRank;
    ranking.RewardState = RewardStateOf(caller, request.EventIndex);
}

void GetRankers(Caller& caller, const GetEventRankingRankerListReq& request, GetEventRankingRankerListRes& answer) {
    const int most = Find(caller, request.EventIndex)->RankCount;
    Require(request.PageIndex >= 0 && request.Count > 0 && request.Count <= most, ResultCode::InvalidParameter);
    // Widened before multiplying, so that a large page index doesn't overflow an int.
    const size_t first = static_cast<size_t>(request.PageIndex) * request.Count;
    // With pages of 10 and a RankCount of 25, page 2 starts at 20 and asks for the first 25, which
    // leaves 5 to answer.
    Standing standing = StandingOf(caller, request.EventIndex, std::min<size_t>(first + request.Count, most));
    answer.EventIndex = request.EventIndex;
    answer.MyRank = standing.MyRank;
    // A page beyond the last ranker starts at the end of the list and so comes out empty.
    answer.Rankers.assign(standing.Rankers.begin() + std::min(first, standing.Rankers.size()), standing.Rankers.end());
}

void Claim(Caller& caller, const ReceiveEventRankingRewardReq& request, ReceiveEventRankingRewardRes& answer) {
    Find(caller, request.EventIndex);
    Require(RewardStateOf(caller, request.EventIndex) == EventItemState::Cleared, ResultCode::InvalidParameter);
    answer.EventIndex = request.EventIndex;
    answer.ObtainList = Events::SendRewards(caller, RewardsOf(caller, Of(caller, request.EventIndex)));
    // Closes both ways to the reward: a second claim fails in RewardStateOf, and the callback in
    // Of sends nothing for this round.
    Of(caller, request.EventIndex).IsTaken = true;
    answer.RewardState = EventItemState::RewardReceived;
    Events::TellReward(caller, request.EventIndex); // the answer has no word for it
}

const Answers answers(&GetDetail, &GetRankers, &Claim);

// Will be among the first of the ranking that runs.
void MakeRanked(Caller& caller) {
    Given::Apply(caller, "Veteran");
    // Set after the veteran's state, so it replaces whatever that has counted. Others reach 78 at
    // most in the first day of counting and 390 by its end.
    for (int eventIndex : Events::Running(caller, EventGroupType::Ranking)) Of(caller, eventIndex).Value = 350;
}
const Given ranked("Ranked", &MakeRanked);

} // namespace
