/*
 * Shows the missions of a dance as lines that have an open and a fulfilled form. SetUI hands out
 * the texts and puts the lines in their open form, and ShowState then switches them by the bits of
 * the mission state. A line's place in _missionGroup links its text with its bit.
 */
#include "client/stages/story/games/CampaignMissionUI.h"

#include "engine/animation/Animator.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(MissionGroup, MissionGroupObject, MissionSuccGroupObject, MissionText, MissionSuccText, MissionSuccAnimator)
DESCRIBE(CampaignMissionUI, _uiGroup, _missionGroup)

void CampaignMissionUI::Wake() {
    Base::Wake();
    _uiGroup->SetActive(false);
}

void CampaignMissionUI::EnableUI(bool enable) { _uiGroup->SetActive(enable); }

void CampaignMissionUI::SetUI(const std::vector<std::string>& missions) {
    for (size_t i = 0; i < _missionGroup.size(); ++i) {
        MissionGroup& mission = _missionGroup[i];
        // This has to come before the check below, because it turns on the open form, which a line
        // without a text must then hide.
        DisableMission(mission);
        if (i >= missions.size()) {
            mission.MissionGroupObject->SetActive(false);
            continue;
        }
        mission.MissionText->SetText(missions[i]);
        mission.MissionSuccText->SetText(missions[i]);
    }
}

void CampaignMissionUI::ShowState(PveMissionState state) {
    for (size_t i = 0; i < _missionGroup.size(); ++i) {
        MissionGroup& mission = _missionGroup[i];
        const bool isClear = static_cast<int>(state) >> i & 1;
        // Skipping unchanged lines keeps the animation from starting again with every bar. It also
        // keeps a line without a text hidden as long as its bit is 0.
        if (isClear == mission.MissionSuccGroupObject->IsActiveSelf()) continue;
        isClear ? ClearMission(mission) : DisableMission(mission);
    }
}

void CampaignMissionUI::ClearMission(MissionGroup& mission) {
    mission.MissionGroupObject->SetActive(false);
    mission.MissionSuccGroupObject->SetActive(true);
    mission.MissionSuccAnimator->Play("LOS_MissionSucc_Default");
}

void CampaignMissionUI::DisableMission(MissionGroup& mission) {
    mission.MissionSuccGroupObject->SetActive(false);
    mission.MissionGroupObject->SetActive(true);
}
