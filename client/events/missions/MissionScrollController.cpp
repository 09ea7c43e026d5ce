/*
 * Turns the stored state of an event's missions into list rows. MissionsOf picks the item
 * collection and the table by the event's group, and RowsOf joins the two: progress and state come
 * from the stored item, while title, goal and rewards come from the table row. LoadData hands the
 * result to the base list.
 */
#include "client/events/missions/MissionScrollController.h"

#include "client/data/CSVDataManager.h"
#include "client/events/EventNetData.h"
#include "client/events/missions/EventMissionUtility.h"
#include "client/net/NetDataManager.h"

DESCRIBE(MissionScrollController)

using Rows = std::vector<EventMissionScrollItemData>;

static std::string TitleOf(const EventAttendanceCSVData& day) { return day.Description(); }
static std::string TitleOf(const EventMissionCSVData& mission) { return EventMissionUtility::Description(mission); }

// What the tables don't know is left out.
template <class Item, class Find> static Rows RowsOf(int eventIndex, const EventItems<Item>& items, Find findInfo) {
    Rows rows;
    // Rows are only appended, so the order of GetSortingList is the order of the list.
    for (const Item& item : items.GetSortingList(eventIndex))
        if (auto info = findInfo(item.Index))
            rows.push_back(
                {eventIndex, item.Index, TitleOf(*info), item.Value, info->Count, item.State, info->RewardInfoList()});
    return rows;
}

Rows MissionScrollController::MissionsOf(int eventIndex, int selectDay) {
    const EventNetData& events = NetDataManager::EventData();
    auto mission = [=](int index) { return EventMissionUtility::GetMissionInfo(eventIndex, index); };
    switch (EventUtility::GetEventGroupType(eventIndex)) {
    case EventGroupType::Attendance:
        return RowsOf(eventIndex, events.AttendanceMission,
                      [](int index) { return CSVDataManager::EFVENT_ATTENDANCE.Find(index); });
    case EventGroupType::Mission:
    case EventGroupType::FamMission: return RowsOf(eventIndex, events.EventMission, mission);
    case EventGroupType::DailyMission:
        // A mission of another day becomes an empty row, which RowsOf skips like an unknown index:
        // with selectDay 2, a mission whose Day is 1 is left out.
        return RowsOf(eventIndex, events.DailyEventMission, [=](int index) {
            auto info = CSVDataManager::EVENT_DAILY_MISSION.Find(index);
            return info && info->Day == selectDay ? info : decltype(info)();
        });
    case EventGroupType::PayMission: return RowsOf(eventIndex, events.PayMission, mission);
    case EventGroupType::AchievementMission: return RowsOf(eventIndex, events.AchievementMission, mission);
    // These groups give an empty list. There is no default, so a compiler that warns of unhandled
    // enum values can point to a newly added group.
    case EventGroupType::None:
    case EventGroupType::Exchange:
    case EventGroupType::DenGacha:
    case EventGroupType::Ranking:
    case EventGroupType::SponsorChance:
    case EventGroupType::Rock:
    case EventGroupType::Roulette:
    case EventGroupType::SeasonPass:
    case EventGroupType::ChallengeAttendance:
    case EventGroupType::PremiumAttendance: break;
    }
    return {};
}

void MissionScrollController::LoadData(int eventIndex, int selectDay) {
    ResetScrollPosition();
    // The call must be qualified, as this class's own LoadData hides the base one, which takes the
    // rows.
    TableViewController::LoadData(MissionsOf(eventIndex, selectDay));
}
