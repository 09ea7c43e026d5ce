// The draws of den: free from time to time, and so many times a day for rubies.
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/Calendar.h"
#include "server/Events.h"
#include "server/Listeners.h"

#include <numeric>

using namespace Messages;

namespace {

constexpr int FreeHours = 8; // from one free draw to the next

// FreeTime starts at 0, which lies in the past, so the first draw of a new round is free at once.
struct DenGacha : EventRound {
    RECORD(DenGacha, EventRound)
    int64_t FreeTime = 0; // of the next free draw
    // Kept as the ticks of that day's midnight, so two moments of one day compare equal.
    int64_t Day = 0;      // on which so many were paid
    int PaidToday = 0;
};
DESCRIBE(DenGacha, FreeTime, Day, PaidToday)
struct DenGachas {
    RECORD(DenGachas)
    std::vector<DenGacha> Events;
};
DESCRIBE(DenGachas, Events)

DenGacha& Own(Caller& caller, int eventIndex) {
    DenGacha& own = Events::Present(caller, caller.Own<DenGachas>().Events, eventIndex);
    // DrawFree puts the next draw FreeHours ahead of its own time, so this is the latest moment
    // that a free draw should have to wait for.
    Calendar::SetBack(own.FreeTime, caller.Now().AddHours(FreeHours));
    const int64_t today = caller.Now().Date().ticks;
    // No timer clears the count; the first look on another day does. That works because the
    // handlers reach the round through Own, and reading it by another way could show yesterday's
    // count.
    if (own.Day != today) {
        own.Day = today;
        own.PaidToday = 0;
    }
    return own;
}

TableRow<EventDenGachaCSVData> Find(Caller& caller, int eventIndex) {
    return Events::RowOf<EventDenGachaCSVData>(caller, eventIndex, EventGroupType::DenGacha);
}

int Remaining(const EventDenGachaCSVData& row, const DenGacha& own) {
    // If the limit in the table is lowered to 3 after five paid draws, this gives 0 and not -2.
    return std::max(0, row.RubyGachaLimit - own.PaidToday);
}

void GetDetail(Caller& caller, const GetEventDenGachaDetailReq& request, GetEventDenGachaDetailRes& answer) {
    const auto row = Find(caller, request.EventIndex);
    const DenGacha& own = Own(caller, request.EventIndex);
    answer.EventDenGacha.EventIndex = request.EventIndex;
    answer.EventDenGacha.FreeGachaTime = own.FreeTime;
    answer.EventDenGacha.RubyGachaCount = Remaining(*row, own);
}

// Which sum it is, each as likely as its weight says.
template <class Answer> void Draw(Caller& caller, const EventDenGachaCSVData& row, Answer& answer) {
    const std::vector<int>& weights = row.RewardDenWeightArray;
    // With weights 70, 25 and 5 the sum is 100. A point of 80 is not below 70, so 70 is taken off;
    // the remaining 10 is below 25, and the second sum is drawn, with RewardIndex 1.
    int point = caller.Random(std::accumulate(weights.begin(), weights.end(), 0));
    for (size_t i = 0; i < std::min(weights.size(), row.RewardDenQtyArray.size()); ++i) {
        if (point < weights[i]) {
            answer.RewardIndex = static_cast<int>(i);
            answer.ObtainList = {Bag(caller).Grant(MonetaryType::Den, row.RewardDenQtyArray[i])};
            return;
        }
        point -= weights[i];
    }
    // Reached when the point falls on a weight that has no quantity beside it, as the loop ends
    // with the shorter array.
    throw Refusal(ResultCode::InvalidCsvIndex);
}

// Who is still there when the next free draw comes.
void TellOfNext(Caller& caller, int eventIndex) {
    const TimeSpan left = DateTime(Own(caller, eventIndex).FreeTime) - caller.Now();
    // The draw is already free, so there is nothing to wait for.
    if (left.ticks <= 0) return;
    // One second more, so that the draw is surely free when the timer runs. The timer keeps the
    // event's index and no reference to the round, which may not outlast the wait.
    caller.After(left.TotalSeconds() + 1, [eventIndex](Caller& later) {
        if (later.IsOnline(later.UserSeq)) Events::TellReward(later, eventIndex);
    });
}

void DrawFree(Caller& caller, const ReceiveEventDenGachaFreeReq& request, ReceiveEventDenGachaFreeRes& answer) {
    const auto row = Find(caller, request.EventIndex);
    DenGacha& own = Own(caller, request.EventIndex);
    Require(own.FreeTime <= caller.Now().ticks, ResultCode::InvalidParameter);
    Draw(caller, *row, answer);
    // After Draw, so a draw that is refused does not use up the free one. Drawn at 10:00, the next
    // is free at 18:00.
    own.FreeTime = caller.Now().AddHours(FreeHours).ticks;
    answer.EventIndex = request.EventIndex;
    answer.FreeGachaTime = own.FreeTime;
    // FreeTime is new by now, so this tells that no free draw waits; the timer set next tells when
    // one does again.
    Events::TellReward(caller, request.EventIndex);
    TellOfNext(caller, request.EventIndex);
}

void DrawForRubies(Caller& caller, const ReceiveEventDenGachaRubyReq& request, ReceiveEventDenGachaRubyRes& answer) {
    const auto row = Find(caller, request.EventIndex);
    DenGacha& own = Own(caller, request.EventIndex);
    // Tested before the payment, so no rubies are taken once the day's draws are used up.
    Require(Remaining(*row, own) > 0, ResultCode::InvalidParameter);
    answer.RefreshMonetaryInfo = Bag(caller).Pay(MonetaryType::Ruby, row->RubyGachaCost);
    Draw(caller, *row, answer);
    // Counted before Remaining is read below, so the answer already leaves this draw out.
    ++own.PaidToday;
    answer.EventIndex = request.EventIndex;
    answer.RubyGachaCount = Remaining(*row, own);
}

const Answers answers(&GetDetail, &DrawFree, &DrawForRubies);

void FindReward(Caller& caller, const EventRewardAsked& asked) {
    // Adds to what other listeners have found and never takes it back. Only the free draw counts
    // as waiting; draws for rubies do not.
    if (asked.Group == EventGroupType::DenGacha)
        asked.IsReward |= Own(caller, asked.EventIndex).FreeTime <= caller.Now().ticks;
}
// The servers may have been started anew since his last draw.
void BeginSession(Caller& caller, const SessionBegun&) {
    if (caller.Account().IsPerson()) return;
    // Each running event gets its own timer, and TellOfNext sets none where the draw is free
    // already.
    for (int eventIndex : Events::Running(caller, EventGroupType::DenGacha)) TellOfNext(caller, eventIndex);
}
const Listeners listeners(&FindReward, &BeginSession);

} // namespace
