/*
 * Answers with the list of running events, and sends it again just after midnight to a player who
 * is still online. EventsOf builds the list for both, and on its way sends off what is unclaimed
 * from new-user events that are not running. A session counter keeps the midnight timers to one
 * chain: a timer from an earlier session finds another number and ends without setting the next.
 */
#include "server/Answers.h"
#include "server/Events.h"
#include "server/Listeners.h"

using namespace Messages;

static std::vector<EventInfo> EventsOf(Caller& caller) {
    std::vector<EventInfo> events;
    for (TableRow<EventCSVData> event : caller.Tables.Rows<EventCSVData>()) {
        if (!Events::IsRunning(caller, *event)) {
            // Nobody asks any more for what comes only once.
            if (event->EventUserType == EventUserType::NewUser) Events::SendUnclaimed(caller, event->EventIndex);
            continue;
        }
        const Events::Time time = Events::TimeOf(caller, event->EventIndex);
        events.push_back({.EventIndex = event->EventIndex,
                          .IsReward = Events::HasReward(caller, event->EventIndex),
                          .StartDate = time.Start.ticks,
                          .EndDate = time.End.ticks});
    }
    return events;
}

static void GetEvents(Caller& caller, const GetEventsReq&, GetEventsRes& answer) { answer.Events = EventsOf(caller); }

// A new day brings new rewards, also to who plays on past midnight.
struct EventDay {
    RECORD(EventDay)
    int Session = 0; // the last one
};
DESCRIBE(EventDay)

static void TellAtMidnight(Caller& caller) {
    const int session = caller.Own<EventDay>().Session;
    const TimeSpan left = caller.Now().Date().AddDays(1) - caller.Now();
    // The extra second carries the timer past midnight: set at 23:59:50, it has ten seconds left
    // and runs at 00:00:01, when Date() gives the new day.
    caller.After(left.TotalSeconds() + 1, [session](Caller& later) {
        if (later.Own<EventDay>().Session != session || !later.IsOnline(later.UserSeq)) return;
        later.Notify(later.UserSeq, UpdatedEventsNtf{.Events = EventsOf(later)});
        later.Announce(DayBegun());
        TellAtMidnight(later);
    });
}

static void BeginDay(Caller& caller, const SessionBegun&) {
    if (caller.Account().IsPerson()) return;
    // Raised before the timer is set, because TellAtMidnight remembers the number it finds.
    ++caller.Own<EventDay>().Session;
    TellAtMidnight(caller);
}

static const Listeners listeners(&BeginDay);
static const Answers answers(&GetEvents);
