/*
 * Draws one premium day with its free and paid tracks and the gauge between them, and sends the
 * request when a reward is clicked. The gauge has no date to go by and works out from the two
 * reward states whether the day has come. Both click handlers meet in Receive.
 */
#include "client/events/attendance/MissionPremiumAttendanceScrollItem.h"

#include "client/data/CSVDataManager.h"
#include "client/data/tables/EventTables.h"
#include "client/events/EventPacket.h"
#include "client/events/attendance/PremiumAttendanceTrackUI.h"
#include "client/net/PacketManager.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(MissionPremiumAttendanceScrollItem, _free, _paid, _centerDayText, _gaugeBefore, _gaugeBehind, _gaugeBeforeOn,
         _gaugeBehindOn, _centerDayBgImage, _centerDayBgActiveSprite, _centerDayBgInActiveSprite, _centerDayActiveColor,
         _centerDayInActiveColor, _centerDayActiveObject, OnClickFreeReward, OnClickPaidReward)

void MissionPremiumAttendanceScrollItem::UpdateContent(const PremiumAttendanceDay& day) {
    _day = day;
    if (const auto row = CSVDataManager::EVENT_PREMIUMATTENDANCE_MISSION.Find(day.MissionIndex)) {
        _free->UpdateUI(day.FreeMissionState, row->FreeRewardInfoList());
        _paid->UpdateUI(day.PaidMissionState, row->PaidRewardInfoList());
    }
    UpdateUI_Gauge();
}

void MissionPremiumAttendanceScrollItem::UpdateUI_Gauge() {
    auto isAny = [this](EventItemState state) {
        return _day.FreeMissionState == state || _day.PaidMissionState == state;
    };
    // A day ahead has both rewards not cleared, so one that is cleared or received shows that the
    // day has come.
    const bool canTake = isAny(EventItemState::Cleared), hasCome = canTake || isAny(EventItemState::RewardReceived);
    _gaugeBefore->SetActive(!_day.IsFirst);
    _gaugeBehind->SetActive(!_day.IsLast);
    _gaugeBeforeOn->SetActive(hasCome);
    // The filling stops at today: if today is day 3, day 2 is filled on both sides, day 3 only
    // before it, and day 4 on neither.
    _gaugeBehindOn->SetActive(hasCome && !_day.IsToday);
    _centerDayBgImage->SetSprite(hasCome ? _centerDayBgActiveSprite : _centerDayBgInActiveSprite);
    _centerDayText->SetText(std::to_string(_day.RewardDay));
    _centerDayText->SetColor(hasCome ? _centerDayActiveColor : _centerDayInActiveColor);
    _centerDayActiveObject->SetActive(canTake);
}

void MissionPremiumAttendanceScrollItem::Receive(EventPremiumType rewardType, EventItemState state) {
    // Clicks on rewards already taken or not yet open send nothing.
    if (state == EventItemState::Cleared)
        PacketManager::GetPacketProc<EventPacket>().RequestReceiveEventPremiumAttendanceReward(
            _day.EventIndex, rewardType, _day.MissionIndex);
}
