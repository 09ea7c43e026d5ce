/*
 * Shows the missions of a daily event by day, with the reward for clearing all. RefreshDetailUI
 * reads the days once and gives them to ShowDays, which makes a tab of each, and their number to
 * ShowAllClear for its marks. The list then loads the missions of _currentDayIndex. A click on a
 * tab comes back through SelectTab, which changes that day and refreshes everything.
 */
#include "client/events/missions/MissionDetailUI_Daily.h"

#include "client/events/EventNetData.h"
#include "client/events/EventPacket.h"
#include "client/events/missions/EventDailyUtility.h"
#include "client/events/missions/EventMissionUtility.h"
#include "client/events/missions/MissionDailyTabUI.h"
#include "client/events/missions/MissionScrollController.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(MissionDetailUI_Daily, _dailyAllClearTxt, _dailyMissionReward, _allClearBtnObj, _allClearRewardRecvImage,
         _progressObject, _onSprite, _offSprite, _dailyTab, _missionScrollController, OnClickReward)

void MissionDetailUI_Daily::RefreshDetailUI() {
    const std::vector<int> days = EventDailyUtility::GetDailyDayList(CurrentEventIndex());
    ShowAllClear(static_cast<int>(days.size()));
    ShowDays(days);
    _missionScrollController->LoadData(CurrentEventIndex(), _currentDayIndex);
}

void MissionDetailUI_Daily::ShowAllClear(int dayCount) {
    const auto mission = EventDailyUtility::GetEventDailyAllClearInfo(CurrentEventIndex());
    const auto* item =
        mission ? NetDataManager::EventData().DailyEventMission.GetItem(CurrentEventIndex(), mission->MissionIndex)
                : nullptr;
    // Without the mission or its entry the state is None, so neither the button nor the received
    // mark shows.
    const auto state = item ? item->State : EventItemState::None;
    const auto rewards = mission ? mission->RewardInfoList() : std::vector<EventRewardInfo>();
    _dailyAllClearTxt->SetText(mission ? EventMissionUtility::Description(*mission) : "");
    // Just the first reward is shown.
    if (rewards.empty())
        _dailyMissionReward->SetItemData_Empty();
    else
        _dailyMissionReward->SetItemData(ObtainItemInfo(rewards.front()), /*useOptionIconBtn=*/true);
    _allClearBtnObj->SetActive(state == EventItemState::Cleared);
    _allClearRewardRecvImage->SetActive(state == EventItemState::RewardReceived);
    // Value 3 of 7 days sets the first three marks on and the other four off.
    int daysToMark = item ? item->Value : 0;
    for (const Ref<Image>& mark : _missionProgressList.Take(_progressObject, dayCount))
        mark->SetSprite(daysToMark-- > 0 ? _onSprite : _offSprite);
}

void MissionDetailUI_Daily::ShowDays(const std::vector<int>& days) {
    auto day = days.begin();
    for (const Ref<MissionDailyTabUI>& tab : _dailyEventTabList.Take(_dailyTab, days.size())) {
        tab->SetTabUI(*day, EventDailyUtility::IsOpenDay(*day),
                      EventDailyUtility::HasReward(CurrentEventIndex(), *day));
        // Comes after SetTabUI, which stores the day that is compared here.
        tab->SetSelectTab(_currentDayIndex);
        ++day;
    }
}

void MissionDetailUI_Daily::SelectTab(int dayIndex) {
    _currentDayIndex = dayIndex;
    RefreshDetailUI();
}

void MissionDetailUI_Daily::OnClickReward() {
    // Looks the mission up anew; when the event has none, nothing is requested.
    if (auto mission = EventDailyUtility::GetEventDailyAllClearInfo(CurrentEventIndex()))
        PacketManager::GetPacketProc<EventPacket>().RequestReceiveEventReward(CurrentEventIndex(),
                                                                              mission->MissionIndex);
}
