#include "protocol/SeasonPass.h"
#include "server/Answers.h"
#include "server/Events.h"

using namespace Messages;

static void GetEvents(Caller& caller, const GetEventsReq&, GetEventsRes& answer) {
    for (TableRow<EventCSVData> event : caller.Tables.Rows<EventCSVData>()) {
        if (!Events::IsRunning(caller, *event)) continue;
        const Events::Time time = Events::TimeOf(caller, event->EventIndex);
        answer.Events.push_back({.EventIndex = event->EventIndex,
                                 .IsReward = Events::HasReward(caller, event->EventIndex),
                                 .StartDate = time.Start.ticks,
                                 .EndDate = time.End.ticks});
    }
}

static void GetSeasonPassInfos(Caller&, const GetSeasonPassInfosReq&, GetSeasonPassInfosRes&) {}

static const Answers answers(&GetEvents, &GetSeasonPassInfos);
