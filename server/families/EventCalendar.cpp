/*
 * Shows and hands out the rewards of the events in the group Attendance. Requests and the question
 * whether a reward waits both go through Of, which fetches the player's round, has the unclaimed
 * rewards sent if an older one is over, and enters today before anything is read. From there one
 * test, StateOf against the lines in Taken, decides what is shown, what may be claimed and what is
 * still waiting. Claiming adds to Taken, and so changes the answer of the other two.
 */
#include "server/Answers.h"
#include "server/Events.h"
#include "server/Listeners.h"

using namespace Messages;

// The attendance events that give something for each day on which the player is there.
namespace {

struct CalendarRound : AttendedRound {
    RECORD(CalendarRound, AttendedRound)
    std::vector<int> Taken; // the lines whose reward he has
};
DESCRIBE(CalendarRound, Taken)

struct EventCalendars {
    RECORD(EventCalendars)
    std::vector<CalendarRound> Events;
};
DESCRIBE(EventCalendars, Events)

EventItemState StateOf(const CalendarRound& own, const EventAttendanceCSVData& day) {
    return own.StateOf(day.Day, day.AttendanceIndex, own.Taken);
}

std::vector<EventRewardInfo> Unclaimed(Caller& caller, const CalendarRound& own) {
    std::vector<EventRewardInfo> rewards;
    // Goes through the whole table and adds all rewards of each line that is open, so one line can
    // add several.
    for (TableRow<EventAttendanceCSVData> day : caller.Tables.Rows<EventAttendanceCSVData>())
        if (StateOf(own, *day) == EventItemState::Cleared)
            std::ranges::copy(day->RewardInfoList(), std::back_inserter(rewards));
    return rewards;
}

CalendarRound& Of(Caller& caller, int eventIndex) {
    CalendarRound& own =
        Events::Present(caller, caller.Own<EventCalendars>().Events, eventIndex,
                        [&](const CalendarRound& over) { Events::SendRewards(caller, Unclaimed(caller, over)); });
    own.Attend(caller.Now());
    return own;
}

void AnswerReward(Caller& caller, const EventRewardAsked& news) {
    if (news.Group == EventGroupType::Attendance)
        news.IsReward = !Unclaimed(caller, Of(caller, news.EventIndex)).empty();
}

void GetDetail(Caller& caller, const GetEventAttendanceDetailReq& request, GetEventAttendanceDetailRes& answer) {
    Events::Check(caller, request.EventIndex, EventGroupType::Attendance);
    const CalendarRound& own = Of(caller, request.EventIndex);
    answer.EventAttendance.EventIndex = request.EventIndex;
    // Value is all or nothing: with three days attended, the line for day 3 shows its full Count
    // and the line for day 4 shows 0.
    for (TableRow<EventAttendanceCSVData> day : caller.Tables.Rows<EventAttendanceCSVData>())
        answer.EventAttendance.Items.push_back({.Index = day->AttendanceIndex,
                                                .Value = own.Days < day->Day ? 0 : day->Count,
                                                .State = StateOf(own, *day)});
}

void Claim(Caller& caller, const ReceiveEventAttendanceRewardReq& request, ReceiveEventAttendanceRewardRes& answer) {
    Events::Check(caller, request.EventIndex, EventGroupType::Attendance);
    Require(!request.Indexes.empty(), ResultCode::InvalidParameter);
    CalendarRound& own = Of(caller, request.EventIndex);
    std::vector<EventRewardInfo> rewards;
    for (int index : request.Indexes) {
        auto day = caller.Tables.Find<EventAttendanceCSVData>(index);
        Require(day && StateOf(own, *day) == EventItemState::Cleared, ResultCode::InvalidParameter);
        // Entered at once and not after the loop, so the test of the next index already sees it.
        // This matters when a request names the same line twice.
        own.Taken.push_back(index);
        std::ranges::copy(day->RewardInfoList(), std::back_inserter(rewards));
    }
    answer.EventIndex = request.EventIndex;
    answer.Indexes = request.Indexes;
    // The rewards of all lines go out in one call, after every index has passed its test.
    answer.ObtainList = Events::SendRewards(caller, rewards);
    answer.IsReward = Events::HasReward(caller, request.EventIndex);
}

const Listeners listeners(&AnswerReward);
const Answers answers(&GetDetail, &Claim);

} // namespace
