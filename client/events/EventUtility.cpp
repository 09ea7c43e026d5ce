/*
 * Looks up events and their tabs by index, sorts event groups into the popup's open types, and
 * checks whether an offer has ended. A missing event row becomes group None instead of an error.
 */
#include "client/events/EventUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/data/CSVDataManager.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"

namespace EventUtility {
DESCRIBE_ENUM(EventPopOpenType, None, Event, Ranking, FamMission, AchievementMission, Attendance)
}
using EventUtility::EventPopOpenType;

TableRow<EventCSVData> EventUtility::GetEventInfo(int eventIndex) { return CSVDataManager::EVENT.Find(eventIndex); }
TableRow<EventTabCSVData> EventUtility::GetEventTabInfo(int eventIndex) {
    return CSVDataManager::EVENT_TAB.Find(eventIndex);
}
EventGroupType EventUtility::GetEventGroupType(int eventIndex) {
    auto row = GetEventInfo(eventIndex);
    return row ? row->EventGroupType : EventGroupType::None;
}

static EventPopOpenType OpenTypeOf(EventGroupType eventGroup) {
    switch (eventGroup) {
    case EventGroupType::Attendance:
    case EventGroupType::ChallengeAttendance:
    case EventGroupType::PremiumAttendance: return EventPopOpenType::Attendance;
    case EventGroupType::Ranking: return EventPopOpenType::Ranking;
    case EventGroupType::FamMission: return EventPopOpenType::FamMission;
    case EventGroupType::AchievementMission: return EventPopOpenType::AchievementMission;
    // Groups without a case of their own, None among them, count as Event. Since no group leads to
    // EventPopOpenType::None, IsValidEventGroupType is false for that open type whatever the
    // group.
    default: return EventPopOpenType::Event;
    }
}

bool EventUtility::IsValidEventGroupType(EventPopOpenType openType, EventGroupType eventGroup) {
    return OpenTypeOf(eventGroup) == openType;
}

bool EventUtility::CheckStillOn(int64_t endDate) {
    // An end of 0 passes without a look at the clock. The comparison is strict, so an offer is
    // already over at the very moment of its end.
    if (endDate == 0 || NetDataManager::ServerTime() < NetworkUtility::ToDateTime(endDate)) return true;
    SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("event_data_change"));
    return false;
}
