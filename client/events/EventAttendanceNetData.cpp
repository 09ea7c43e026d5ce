/*
 * Reads and changes the stored days of two kinds of attendance event. The getters go through Of,
 * which gives an empty record for an unknown event, so they need no check of their own. Changes go
 * through FindDay and are dropped when the event or the day isn't stored.
 */
#include "client/events/EventAttendanceNetData.h"

using namespace Messages;

template <class T> static const T& Of(const OrderedMap<int, T>& all, int eventIndex) {
    // Static, because the caller gets a reference that has to outlive this call.
    static const T none;
    const T* attendance = all.Find(eventIndex);
    return attendance ? *attendance : none;
}

// Null when there is none.
template <class T> static auto* FindDay(T* attendance, int missionIndex) {
    using Item = std::remove_reference_t<decltype(attendance->Items[0])>;
    // The cast gives both returns the same pointer type, which the deduced return type needs.
    if (!attendance) return static_cast<Item*>(nullptr);
    // Compares each day's own AttendanceIndex, not its place in the list.
    auto found = std::ranges::find(attendance->Items, missionIndex, &Item::AttendanceIndex);
    return found == attendance->Items.end() ? nullptr : &*found;
}

int EventChallengeAttendanceNetData::GetDay(int eventIndex) const { return Of(_attendance, eventIndex).CurDay; }
std::vector<EventChallengeAttendanceItem> EventChallengeAttendanceNetData::GetEventMissionList(int eventIndex) const {
    return Of(_attendance, eventIndex).Items;
}
void EventChallengeAttendanceNetData::ChangeEventMissionState(int eventIndex, int missionIndex, EventItemState state) {
    if (auto* day = FindDay(_attendance.Find(eventIndex), missionIndex)) day->State = state;
}

int EventPremiumAttendanceNetData::GetDay(int eventIndex) const { return Of(_attendance, eventIndex).CurDay; }
bool EventPremiumAttendanceNetData::GetBuy(int eventIndex) const { return Of(_attendance, eventIndex).IsBuy; }
std::vector<EventPremiumAttendanceItem> EventPremiumAttendanceNetData::GetEventMissionList(int eventIndex) const {
    return Of(_attendance, eventIndex).Items;
}
void EventPremiumAttendanceNetData::ChangeEventMissionState(int eventIndex, int missionIndex,
                                                            EventPremiumType rewardType, EventItemState state) {
    auto* day = FindDay(_attendance.Find(eventIndex), missionIndex);
    if (!day) return;
    // A day has two separate states, so taking the free reward leaves the paid one as it was.
    if (rewardType == EventPremiumType::Free) day->FreeState = state;
    if (rewardType == EventPremiumType::Paid) day->PaidState = state;
}
