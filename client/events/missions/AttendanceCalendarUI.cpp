/*
 * Lays out an attendance event as a calendar and lets the player claim a day by stamping it.
 * LoadData hands each mission to one AttendanceDayUI; a click there runs Claim, which shows the
 * stamp first and sends the request afterwards.
 */
#include "client/events/missions/AttendanceCalendarUI.h"

#include "client/app/scenes/LoadingBlock.h"
#include "client/app/sound/SoundManager.h"
#include "client/events/EventPacket.h"
#include "client/items/slots/ObtainItemListUI.h"
#include "client/net/PacketManager.h"
#include "client/ui/widgets/CommonButton.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(AttendanceDayUI, _dayText, _rewardUI, _dayButton, _claimObject, _stampObject, _stampTime, OnClickDay)
DESCRIBE(AttendanceCalendarUI, _baseDay)

void AttendanceDayUI::SetDay(const EventMissionScrollItemData& day) {
    _day = day;
    _dayText->SetText(day.MissionTitle);
    _rewardUI->SetItemList(ObtainItemInfo::ListOf(day.RewardInfoList));
    // Cleared means done but not yet claimed, so a day offers either its claim or its stamp, or
    // neither in the other states.
    _dayButton->SetInteractable(day.MissionState == EventItemState::Cleared);
    _claimObject->SetActive(day.MissionState == EventItemState::Cleared);
    _stampObject->SetActive(day.MissionState == EventItemState::RewardReceived);
}

void AttendanceDayUI::OnClickDay() {
    if (!_claim.IsRunning()) _claim = StartTask(Claim());
}

Task<> AttendanceDayUI::Claim() {
    _stampObject->SetActive(true);
    SoundManager::Instance().Play(FXSound::Btn_contents);
    const LoadingBlock block; // who left before the stamp has fallen would get nothing
    co_await Wait::Seconds(_stampTime);
    auto& events = PacketManager::GetPacketProc<EventPacket>();
    // The stamp was shown in advance, so a failed request must bring back what the stored state
    // says.
    if (!co_await events.RequestReceiveEventReward(_day.EventIndex, _day.MissionIndex).Succeeds()) SetDay(_day);
}

void AttendanceCalendarUI::LoadData(int eventIndex) {
    std::vector<EventMissionScrollItemData> days = MissionScrollController::MissionsOf(eventIndex);
    // Days follow their mission index, whatever order MissionsOf gives.
    std::ranges::sort(days, {}, &EventMissionScrollItemData::MissionIndex);
    auto day = days.begin();
    for (const Ref<AttendanceDayUI>& shown : _days.Take(_baseDay, days.size())) shown->SetDay(*day++);
}
