#include "client/rooms/modes/couple/party/PartyMissionUI.h"

#include "engine/core/Format.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PartyMissionInfo, _missionType, _missionCountText)
DESCRIBE(PartyMissionUI, _uiGroup, _missionUIGroup, _missionClearUIGroup, _missionInfoList)

void PartyMissionUI::Wake() {
    CommonBehaviour::Wake();
    _uiGroup->SetActive(false);
    _missionClearUIGroup->SetActive(false);
}

void PartyMissionUI::SetEnableUI(bool enable) { _uiGroup->SetActive(enable); }

void PartyMissionUI::SetMissionValue(PartyMissionInfo& info, int64_t missionValue) {
    info.CurrentValue = missionValue;
    info._missionCountText->SetText(Format("{0:n0}", missionValue));
}

void PartyMissionUI::SetDefaultMission(const PartyMission& mission) {
    for (PartyMissionInfo& info : _missionInfoList) SetMissionValue(info, mission.GetMissionValue(info._missionType));
}

void PartyMissionUI::SetMissionInfo(MissionConditionType missionType, int64_t minusCount) {
    auto info = std::ranges::find(_missionInfoList, missionType, &PartyMissionInfo::_missionType);
    if (info == _missionInfoList.end() || info->IsClear) return;
    SetMissionValue(*info, std::max<int64_t>(0, info->CurrentValue - minusCount));
    info->IsClear = info->CurrentValue == 0;
    _missionUIGroup->SetActive(!IsAllClear());
    _missionClearUIGroup->SetActive(IsAllClear());
}

int64_t PartyMissionUI::GetCurrentValue(MissionConditionType missionType) const {
    auto info = std::ranges::find(_missionInfoList, missionType, &PartyMissionInfo::_missionType);
    return info == _missionInfoList.end() ? 0 : info->CurrentValue;
}

bool PartyMissionUI::IsAllClear() const { return std::ranges::all_of(_missionInfoList, &PartyMissionInfo::IsClear); }
