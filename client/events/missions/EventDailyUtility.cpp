/*
 * Tells from the daily mission table and the event data which days an event has, which are open
 * and where a reward waits. Day 0 marks the mission for clearing all, not a day.
 */
#include "client/events/missions/EventDailyUtility.h"

#include "client/data/CSVDataManager.h"
#include "client/events/EventNetData.h"
#include "client/net/NetDataManager.h"

using Rows = std::vector<TableRow<EventDailyMissionCSVData>>;

static Rows MissionsOf(int eventIndex) {
    return CSVDataManager::EVENT_DAILY_MISSION.Where(
        [=](const EventDailyMissionCSVData& row) { return row.EventIndex == eventIndex; });
}

// Rows with days 1, 1, 2, 0, 3 give 1, 2, 3.
std::vector<int> EventDailyUtility::GetDailyDayList(int eventIndex) {
    std::vector<int> days;
    for (const auto& mission : MissionsOf(eventIndex))
        if (mission->Day != 0 && !std::ranges::count(days, mission->Day)) days.push_back(mission->Day);
    return days;
}

TableRow<EventDailyMissionCSVData> EventDailyUtility::GetEventDailyAllClearInfo(int eventIndex) {
    for (const auto& mission : MissionsOf(eventIndex))
        if (mission->Day == 0) return mission;
    return {};
}

// With EventDailyDay 3, days 1 to 3 are open and 4 is not.
bool EventDailyUtility::IsOpenDay(int day) { return NetDataManager::EventData().EventDailyDay >= day; }

bool EventDailyUtility::HasReward(int eventIndex, int day) {
    const Rows missions = MissionsOf(eventIndex);
    return IsOpenDay(day) && std::ranges::any_of(missions, [=](const auto& mission) {
               const auto* item =
                   NetDataManager::EventData().DailyEventMission.GetItem(eventIndex, mission->MissionIndex);
               // A mission without an entry in the event data counts as having no reward.
               return mission->Day == day && item && item->State == EventItemState::Cleared;
           });
}
