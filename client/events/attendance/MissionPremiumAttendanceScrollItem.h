#pragma once

#include "client/events/attendance/MissionPremiumAttendanceScrollController.h"
#include "engine/core/Vector.h"

class Image;
class PremiumAttendanceTrackUI;
class Sprite;
class TextLabel;

// A day: its free reward, the gauge that leads through all days, and the reward of the pass.
class MissionPremiumAttendanceScrollItem : public TableViewCell<PremiumAttendanceDay> {
    COMPONENT(MissionPremiumAttendanceScrollItem, TableViewCell<PremiumAttendanceDay>)
public:
    void UpdateContent(const PremiumAttendanceDay& day) override;

private:
    void UpdateUI_Gauge();
    void OnClickFreeReward() { Receive(EventPremiumType::Free, _day.FreeMissionState); }
    void OnClickPaidReward() { Receive(EventPremiumType::Paid, _day.PaidMissionState); }
    void Receive(EventPremiumType rewardType, EventItemState state);

    Ref<PremiumAttendanceTrackUI> _free, _paid;
    Ref<TextLabel> _centerDayText;
    Ref<SceneObject> _gaugeBefore, _gaugeBehind;     // the track of the gauge above and below the day
    Ref<SceneObject> _gaugeBeforeOn, _gaugeBehindOn; // as far as it is filled
    Ref<Image> _centerDayBgImage;
    Shared<Sprite> _centerDayBgActiveSprite, _centerDayBgInActiveSprite;
    Color _centerDayActiveColor, _centerDayInActiveColor;
    Ref<SceneObject> _centerDayActiveObject; // something can be taken

    PremiumAttendanceDay _day;
};
