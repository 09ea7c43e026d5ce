#pragma once

#include "client/events/EventDetailUIBase.h"
#include "client/ui/lists/ItemCopies.h"

class BaseItemSlotUI;
class Image;
class MissionDailyTabUI;
class MissionScrollController;
class Sprite;
class TextLabel;

// An event with missions for each of its days, which open one by one, and a prize for who does them all.
class MissionDetailUI_Daily : public EventDetailUIBase {
    COMPONENT(MissionDetailUI_Daily, EventDetailUIBase)
    PACKET_CALLBACK(EVENT_MINOR::ReceiveEventDailyMissionReward)
public:
    MissionDetailUI_Daily() : EventDetailUIBase({EventGroupType::DailyMission}) {}
    void SelectTab(int dayIndex);

protected:
    void RefreshDetailUI() override;

private:
    void ShowAllClear(int dayCount);
    void ShowDays(const std::vector<int>& days);
    void OnClickReward();

    // For the mission to do them all, with a mark for each day
    Ref<TextLabel> _dailyAllClearTxt;
    Ref<BaseItemSlotUI> _dailyMissionReward;
    Ref<SceneObject> _allClearBtnObj, _allClearRewardRecvImage;
    Ref<Image> _progressObject;
    Shared<Sprite> _onSprite, _offSprite;
    ItemCopies<Image> _missionProgressList;

    Ref<MissionDailyTabUI> _dailyTab;
    ItemCopies<MissionDailyTabUI> _dailyEventTabList;
    Ref<MissionScrollController> _missionScrollController;
    int _currentDayIndex = 1; // that the player has chosen
};
