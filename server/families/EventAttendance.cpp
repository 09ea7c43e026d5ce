// Events that count the days on which a player was there: with one reward for each, or with two, one of them paid.
#include "protocol/Purchase.h"
#include "server/Accounts.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/Events.h"
#include "server/Listeners.h"

using namespace Messages;

namespace {

// One player's round in one event, used for both kinds. In a challenge event IsBought stays false
// and TakenPaid stays empty.
struct Attendance : AttendedRound {
    RECORD(Attendance, AttendedRound)
    bool IsBought = false;
    // They hold the AttendanceIndex of a table line, not its day. Free and paid are kept apart, so
    // taking one reward of a day leaves the other open.
    std::vector<int> Taken, TakenPaid; // their indexes
};
DESCRIBE(Attendance, IsBought, Taken, TakenPaid)
struct Attendances {
    RECORD(Attendances)
    std::vector<Attendance> Events;
};
DESCRIBE(Attendances, Events)

EventItemState StateOf(const Attendance& own, const std::vector<int>& taken, int day, int index) {
    return own.StateOf(day, index, taken);
}
constexpr EventItemState Cleared = EventItemState::Cleared;

// Gathers what could be claimed now and is not. Own sends it when a round is over, and FindReward
// only looks whether it is empty, so both follow the same rule.
std::vector<EventRewardInfo> Unclaimed(Caller& caller, const Attendance& own) {
    std::vector<EventRewardInfo> rewards;
    // Generic because the two tables have different row types. A day adds its rewards only in the
    // state Cleared, the same state that the Receive handlers demand.
    auto add = [&](const auto& day, const std::vector<int>& taken, const std::vector<EventRewardInfo>& ofDay) {
        if (StateOf(own, taken, day.Day, day.AttendanceIndex) == Cleared)
            std::ranges::copy(ofDay, std::back_inserter(rewards));
    };
    if (caller.Tables.Find<EventCSVData>(own.EventIndex)->EventGroupType == EventGroupType::ChallengeAttendance) {
        for (const auto& day : caller.Tables.Rows<EventChallengeAttendanceMissionCSVData>())
            add(*day, own.Taken, {day->RewardInfo()});
    } else {
        for (const auto& day : caller.Tables.Rows<EventPremiumAttendanceMissionCSVData>()) {
            add(*day, own.Taken, day->FreeRewardInfoList());
            // Paid rewards count only once the pass is bought. Without this test a round that is
            // over would send them to players who never paid.
            if (own.IsBought) add(*day, own.TakenPaid, day->PaidRewardInfoList());
        }
    }
    return rewards;
}

Attendance& Own(Caller& caller, int eventIndex) {
    // The callback is for a round that is over: what was left in it is sent, with IsBought passed
    // along.
    Attendance& own =
        Events::Present(caller, caller.Own<Attendances>().Events, eventIndex, [&](const Attendance& over) {
            Events::SendRewards(caller, Unclaimed(caller, over), over.IsBought);
        });
    // Runs on each call, also when the player only looks, so Days and the states are read with
    // today already entered. The reference returned points into the player's list of rounds and
    // should not be kept beyond a change to that list.
    own.Attend(caller.Now());
    return own;
}

// ---- One reward a day

EventChallengeAttendance ChallengeOf(Caller& caller, int eventIndex) {
    const Attendance& own = Own(caller, eventIndex);
    EventChallengeAttendance info;
    info.EventIndex = eventIndex;
    info.CurDay = own.Days;
    for (const auto& row : caller.Tables.Rows<EventChallengeAttendanceMissionCSVData>())
        info.Items.push_back({row->AttendanceIndex, StateOf(own, own.Taken, row->Day, row->AttendanceIndex)});
    return info;
}

void GetChallenge(Caller& caller, const GetEventChallengeAttendanceDetailReq& request,
                  GetEventChallengeAttendanceDetailRes& answer) {
    Events::Check(caller, request.EventIndex, EventGroupType::ChallengeAttendance);
    answer.Info = ChallengeOf(caller, request.EventIndex);
}

void ReceiveChallenge(Caller& caller, const ReceiveEventChallengeAttendanceRewardReq& request,
                      ReceiveEventChallengeAttendanceRewardRes& answer) {
    Events::Check(caller, request.EventIndex, EventGroupType::ChallengeAttendance);
    // The request names the table line, and the day to be tested comes from that line, not from
    // the client.
    const auto row = caller.Tables.Find<EventChallengeAttendanceMissionCSVData>(request.AttendanceIndex);
    Require(bool(row), ResultCode::NotFound);
    Attendance& own = Own(caller, request.EventIndex);
    Require(StateOf(own, own.Taken, row->Day, row->AttendanceIndex) == Cleared, ResultCode::InvalidParameter);
    // Stands before HasReward below, or the reward just taken would still count as waiting.
    own.Taken.push_back(row->AttendanceIndex);
    answer.ObtainList = Events::SendRewards(caller, {row->RewardInfo()});
    answer.EventIndex = request.EventIndex;
    answer.AttendanceIndex = request.AttendanceIndex;
    answer.IsReward = Events::HasReward(caller, request.EventIndex);
}

// ---- Two rewards a day

EventPremiumAttendance PremiumOf(Caller& caller, int eventIndex) {
    const Attendance& own = Own(caller, eventIndex);
    EventPremiumAttendance info;
    info.EventIndex = eventIndex;
    info.IsBuy = own.IsBought;
    info.CurDay = own.Days;
    // The paid state is filled in even when the pass is not bought, so it means little without
    // IsBuy.
    for (const auto& row : caller.Tables.Rows<EventPremiumAttendanceMissionCSVData>())
        info.Items.push_back({row->AttendanceIndex, StateOf(own, own.Taken, row->Day, row->AttendanceIndex),
                              StateOf(own, own.TakenPaid, row->Day, row->AttendanceIndex)});
    return info;
}

void GetPremium(Caller& caller, const GetEventPremiumAttendanceDetailReq& request,
                GetEventPremiumAttendanceDetailRes& answer) {
    Events::Check(caller, request.EventIndex, EventGroupType::PremiumAttendance);
    answer.Info = PremiumOf(caller, request.EventIndex);
}

void ReceivePremium(Caller& caller, const ReceiveEventPremiumAttendanceRewardReq& request,
                    ReceiveEventPremiumAttendanceRewardRes& answer) {
    Events::Check(caller, request.EventIndex, EventGroupType::PremiumAttendance);
    const auto row = caller.Tables.Find<EventPremiumAttendanceMissionCSVData>(request.AttendanceIndex);
    Require(bool(row), ResultCode::NotFound);
    const bool isPaid = request.SlotType == EventPremiumType::Paid;
    Attendance& own = Own(caller, request.EventIndex);
    // A reference, so that the push below lands in the list that was tested. Every slot type other
    // than Paid is treated as free.
    std::vector<int>& taken = isPaid ? own.TakenPaid : own.Taken;
    const auto rewards = isPaid ? row->PaidRewardInfoList() : row->FreeRewardInfoList();
    // A line with nothing in the chosen slot is refused, so its index never enters the list. The
    // paid slot needs the pass as well.
    Require(!rewards.empty() && (!isPaid || own.IsBought), ResultCode::InvalidParameter);
    Require(StateOf(own, taken, row->Day, row->AttendanceIndex) == Cleared, ResultCode::InvalidParameter);
    taken.push_back(row->AttendanceIndex);
    answer.ObtainList = Events::SendRewards(caller, rewards, isPaid);
    answer.EventIndex = request.EventIndex;
    answer.AttendanceIndex = request.AttendanceIndex;
    answer.SlotType = request.SlotType;
    answer.IsReward = Events::HasReward(caller, request.EventIndex);
}

void PurchasePremium(Caller& caller, const PurchaseEventPremiumAttendanceReq& request,
                     PurchaseEventPremiumAttendanceRes& answer) {
    Events::Check(caller, request.EventIndex, EventGroupType::PremiumAttendance);
    const auto pass = caller.Tables.Find<EventPremiumAttendanceCSVData>(request.EventIndex);
    Attendance& own = Own(caller, request.EventIndex);
    // The row is tested here, before its price is read below, and a second purchase in the same
    // round is refused.
    Require(pass && !own.IsBought, ResultCode::InvalidParameter);
    Bag(caller).Pay(pass->PriceType, pass->Price);
    // Set only after Pay has returned: if the payment is refused, the pass stays unbought.
    own.IsBought = true;
    answer.RefreshInventoryInfo = Bag(caller).TakeChanges();
    // Built after IsBought is set, so the answer already shows the pass as bought.
    answer.Item = PremiumOf(caller, request.EventIndex);
    // The purchase can open paid rewards for days already attended, so whether something waits may
    // have changed.
    Events::TellReward(caller, request.EventIndex);
}

const Answers answers(&GetChallenge, &ReceiveChallenge, &GetPremium, &ReceivePremium, &PurchasePremium);

// ---- What waits

void FindReward(Caller& caller, const EventRewardAsked& asked) {
    // Other groups are left untouched, since other listeners answer for them. Own enters today
    // first, so a reward that opens today is counted.
    if (asked.Group == EventGroupType::ChallengeAttendance || asked.Group == EventGroupType::PremiumAttendance)
        asked.IsReward = !Unclaimed(caller, Own(caller, asked.EventIndex)).empty();
}
const Listeners listeners(&FindReward);

// The veteran comes every day, and has left his last presents there.
void AddDays(Caller& caller) {
    for (const auto& event : caller.Tables.Rows<EventCSVData>()) {
        if (event->EventGroupType != EventGroupType::ChallengeAttendance &&
            event->EventGroupType != EventGroupType::PremiumAttendance)
            continue;
        Attendance& own = Own(caller, event->EventIndex);
        // Overwrites what Own has just counted. This is done for every event of the two groups in
        // the table, running or not, and the pass and the paid rewards stay as they were.
        own.Days = 5;
        own.Taken = {1, 2, 3};
    }
}
const Given veteran("Veteran", &AddDays);

} // namespace
