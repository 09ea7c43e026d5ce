/*
 * Fills the top of an event panel from the event's tab data and runs its countdown. SetEvent
 * resets the second line and the time, sets texts, colours and art, and counts down to the event's
 * end if it is running. A panel that wants another line or time has to call SetNextLine,
 * SetRemainTime or HideRemainTime after SetEvent, which would otherwise undo it.
 */
#include "client/events/EventHeaderUI.h"

#include "client/events/EventDetailUIBase.h"
#include "client/events/EventNetData.h"
#include "client/events/EventPopUp.h"
#include "client/lobby/GuideController.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/ui/widgets/Countdown.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(EventHeaderUI, _titleBGImage, _titleText, _titleText_NextLine, _remainTimeText, _remainTimeObject,
         _guideButtonObject, OnClickEventGuide)

void EventHeaderUI::SetEvent(int eventIndex) {
    _eventIndex = eventIndex;
    SetNextLine("");
    HideRemainTime();
    auto tab = EventUtility::GetEventTabInfo(eventIndex);
    if (!tab) return;
    _guideButtonObject->SetActive(tab->EnableGuideButton);
    _titleBGImage->SetSprite(EventPopUp::LoadSprite("Title", tab->TitleBGFileName));
    _titleText->SetText(tab->TitleDescription());
    _titleText->SetColor(tab->TitleTextColor);
    _titleText_NextLine->SetColor(tab->TitleNextTextColor);
    // An event that isn't running has no entry here, and its time stays hidden.
    if (const auto* event = NetDataManager::EventData().GetProgressEventInfo(eventIndex))
        SetRemainTime(NetworkUtility::ToDateTime(event->EndDate));
}

void EventHeaderUI::SetNextLine(const std::string& text) {
    _titleText_NextLine->SetText(text);
    // A text without characters hides the label's whole object.
    _titleText_NextLine->GetObject().SetActive(!text.empty());
}

void EventHeaderUI::HideRemainTime() {
    // Stopped as well as hidden, so that no countdown is left for a time that isn't shown.
    Countdown::Stop(*_remainTimeText);
    _remainTimeObject->SetActive(false);
}

void EventHeaderUI::SetRemainTime(DateTime end, Action<void()> onEnd) {
    _remainTimeObject->SetActive(true);
    Countdown::Show(*_remainTimeText, {.end = end,
                                       .keys = {"event_mission_time_1", "event_mission_time_2", "event_mission_time_3",
                                                "event_mission_time_4"},
                                       .endKey = "event_mission_time_over",
                                       .onEnd = std::move(onEnd)});
}

void EventHeaderUI::OnClickEventGuide() {
    // While the panel is processing, the guide stays shut too. The lookup goes up through the
    // parents, so the header has to stand inside an event panel.
    if (GetComponentInParent<EventDetailUIBase>()->IsProcessing()) return;
    if (auto tab = EventUtility::GetEventTabInfo(_eventIndex)) GuideController::Instance()->Show(tab->GuideType);
}
