/*
 * Holds what event panels have in common: the kinds of event they show, how they open and close,
 * and when they draw themselves anew. EnableDetailUI opens a panel, and a successful answer then
 * refreshes it.
 */
#include "client/events/EventDetailUIBase.h"

#include "client/app/language/LanguageUtility.h"
#include "client/events/EventHeaderUI.h"
#include "client/events/EventNetData.h"
#include "client/net/NetDataManager.h"
#include "client/ui/messages/MessageBoxUtility.h"

DESCRIBE(EventDetailUIBase, _header)

bool EventDetailUIBase::IsContainsEventGroupType(EventGroupType eventGroupType) const {
    return std::ranges::count(_eventGroupTypeList, eventGroupType) > 0;
}

void EventDetailUIBase::EnableDetailUI(int eventIndex) {
    // Set first, because what OpenDetailUI draws depends on CurrentEventIndex.
    _currentEventIndex = eventIndex;
    GetObject().SetActive(true);
    _header->SetEvent(eventIndex);
    OpenDetailUI();
}

void EventDetailUIBase::DisableDetailUI() { GetObject().SetActive(false); }

void EventDetailUIBase::PacketResultCallback(PacketHeader header, int result) {
    if (Succeeded(result)) RefreshDetailUI();
}

Task<bool> EventDetailUIBase::AskToBuy() {
    const Messages::EventInfo* event = NetDataManager::EventData().GetProgressEventInfo(_currentEventIndex);
    // Copied before the question is asked: while the player thinks, the list may be replaced, and
    // the pointer into it would dangle.
    const int64_t endDate = event ? event->EndDate : 0;
    const std::string question = LanguageUtility::GetDescription("pop_store_confirm_des");
    if (co_await MessageBoxUtility::AskConfirmCancel(question) != MessageBoxAnswer::Confirm) co_return false;
    co_return EventUtility::CheckStillOn(endDate);
}
