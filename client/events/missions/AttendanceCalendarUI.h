#pragma once

#include "client/events/missions/MissionScrollController.h"
#include "client/ui/lists/ItemCopies.h"

class CommonButton;
class ObtainItemListUI;
class TextLabel;

// A day of a calendar with its present. To claim it the player stamps the day.
class AttendanceDayUI : public CommonBehaviour {
    COMPONENT(AttendanceDayUI, CommonBehaviour)
public:
    void SetDay(const EventMissionScrollItemData& day);

private:
    void OnClickDay();
    Task<> Claim();

    Ref<TextLabel> _dayText;
    Ref<ObtainItemListUI> _rewardUI;
    Ref<CommonButton> _dayButton;
    Ref<SceneObject> _claimObject, _stampObject; // it falls when it is shown
    float _stampTime = 0.45f;
    EventMissionScrollItemData _day;
    TaskHandle _claim;
};

// The days on which the player was there, and those to come.
class AttendanceCalendarUI : public CommonBehaviour {
    COMPONENT(AttendanceCalendarUI, CommonBehaviour)
public:
    void LoadData(int eventIndex);

private:
    Ref<AttendanceDayUI> _baseDay;
    ItemCopies<AttendanceDayUI> _days;
};
