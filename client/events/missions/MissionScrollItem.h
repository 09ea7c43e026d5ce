/*
 * Declares the list cell that shows one mission's progress, state and rewards, and asks for the
 * reward.
 */
#pragma once

#include "client/events/missions/MissionScrollController.h"

class Button;
class ObtainItemListUI;
class Slider;
class TextLabel;

// A mission with its rewards, which can be taken once it is done.
class MissionScrollItem : public TableViewCell<EventMissionScrollItemData> {
    COMPONENT(MissionScrollItem, TableViewCell<EventMissionScrollItemData>)
public:
    void UpdateContent(const EventMissionScrollItemData& missionData) override;

private:
    void OnClickReward();

    Ref<TextLabel> _missionTitleText, _missionCurrentCountText, _missionMissionCountText;
    Ref<Slider> _missionGauge;
    Ref<Button> _missionRewardButton;
    Ref<SceneObject> _missionRewardRecvObject, _missionClearObject;
    // The first is for a mission not yet cleared, the second for the other states.
    Color _missionCurrentCountIngColor, _missionCurrentCountSuccColor;
    Ref<ObtainItemListUI> _missionRewardUI;
    // A copy of its own, as UpdateContent gets only a reference.
    EventMissionScrollItemData _currentMissionData;
};
