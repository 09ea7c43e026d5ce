#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/EventTables.h"

// The kinds of events, and where each is shown.
namespace EventUtility {

// The event popup shows events of one of these at a time.
enum class EventPopOpenType : int { None, Event, Ranking, FamMission, AchievementMission, Attendance };
DESCRIBED_ENUM(EventPopOpenType)

TableRow<EventCSVData> GetEventInfo(int eventIndex); // these give none for an event that the tables don't know
TableRow<EventTabCSVData> GetEventTabInfo(int eventIndex);
EventGroupType GetEventGroupType(int eventIndex);

bool IsValidEventGroupType(EventPopOpenType openType, EventGroupType eventGroup);

// What is sold for a round ends with it, and who answers later would pay for the next one: its end is remembered before
// he is asked. False when it has passed, and he is told so. An end of 0 isn't known.
bool CheckStillOn(int64_t endDate);

} // namespace EventUtility
