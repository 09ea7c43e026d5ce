#include "client/events/EventDetailUIBase.h"

#include "client/events/EventHeaderUI.h"

DESCRIBE(EventDetailUIBase, _header)

bool EventDetailUIBase::IsContainsEventGroupType(EventGroupType eventGroupType) const {
    return std::ranges::count(_eventGroupTypeList, eventGroupType) > 0;
}

void EventDetailUIBase::EnableDetailUI(int eventIndex) {
    _currentEventIndex = eventIndex;
    GetObject().SetActive(true);
    _header->SetEvent(eventIndex);
    OpenDetailUI();
}

void EventDetailUIBase::DisableDetailUI() { GetObject().SetActive(false); }

void EventDetailUIBase::PacketResultCallback(PacketHeader header, int result) {
    if (Succeeded(result)) RefreshDetailUI();
}
