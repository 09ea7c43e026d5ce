#pragma once

#include "client/base/CommonBehaviour.h"
#include "protocol/Enums.h"

class Animator;
class TextLabel;

// A line of the missions, which looks differently once it is fulfilled.
struct MissionGroup {
    RECORD(MissionGroup)
    Ref<SceneObject> MissionGroupObject, MissionSuccGroupObject; // take turns
    Ref<TextLabel> MissionText, MissionSuccText;
    Ref<Animator> MissionSuccAnimator;
};

// What the player of a campaign shall achieve in a dance, and what of it he has so far. He can lose it again.
class CampaignMissionUI : public CommonBehaviour {
    COMPONENT(CampaignMissionUI, CommonBehaviour)
public:
    void EnableUI(bool enable);
    void SetUI(const std::vector<std::string>& missions); // lines without one are hidden
    void ShowState(PveMissionState state);

protected:
    void Wake() override;

private:
    void ClearMission(MissionGroup& mission);
    void DisableMission(MissionGroup& mission);

    Ref<SceneObject> _uiGroup;
    std::vector<MissionGroup> _missionGroup;
};
