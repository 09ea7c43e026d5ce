/*
 * Keeps the list of running events and answers questions about it: one event by its index, whether
 * a popup has an event to show, and whether a reward waits there. New lists and changed reward
 * flags are also reported through PlayerChanges.
 */
#include "client/events/EventNetData.h"

#include "client/player/PlayerChanges.h"

using Messages::EventInfo;

const Messages::EventRouletteRewardSlot* EventRouletteDetailInfo::RewardSlot(int index) const {
    const auto& slots = EventRoulette.RewardSlots;
    // ssize is signed, so a negative index is refused as well: with 8 slots, 0 to 7 are valid.
    return index >= 0 && index < std::ssize(slots) ? &slots[index] : nullptr;
}

// The pointer leads into the vector and must not be kept past the next SetProgressEventInfo.
const EventInfo* EventNetData::GetProgressEventInfo(int eventIndex) const {
    auto found = std::ranges::find(_progressEventInfo, eventIndex, &EventInfo::EventIndex);
    return found == _progressEventInfo.end() ? nullptr : &*found;
}

void EventNetData::SetProgressEventInfo(std::vector<EventInfo> events) {
    _progressEventInfo = std::move(events);
    PlayerChanges::Count(&PlayerChanges::Notices);
}

void EventNetData::ChangeProgressEventRewardState(int eventIndex, bool isReward) {
    auto found = std::ranges::find(_progressEventInfo, eventIndex, &EventInfo::EventIndex);
    if (found == _progressEventInfo.end()) return;
    found->IsReward = isReward;
    PlayerChanges::Count(&PlayerChanges::Notices);
}

// An event without a table row is shown nowhere, even if the servers say it runs.
static bool IsShownIn(EventUtility::EventPopOpenType openType, const EventInfo& event) {
    auto row = EventUtility::GetEventInfo(event.EventIndex);
    return row && EventUtility::IsValidEventGroupType(openType, row->EventGroupType);
}

bool EventNetData::IsOpenEventGroup(EventUtility::EventPopOpenType checkType) const {
    return std::ranges::any_of(_progressEventInfo, [=](const EventInfo& event) { return IsShownIn(checkType, event); });
}

bool EventNetData::IsRewardEventGroup(EventUtility::EventPopOpenType checkType) const {
    return std::ranges::any_of(_progressEventInfo,
                               [=](const EventInfo& event) { return event.IsReward && IsShownIn(checkType, event); });
}
