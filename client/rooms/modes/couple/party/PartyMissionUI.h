#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/rooms/GameRoomNetData.h"

class TextLabel;

// One task of a party.
struct PartyMissionInfo {
    RECORD(PartyMissionInfo)
    MissionConditionType _missionType{};
    Ref<TextLabel> _missionCountText;
    int64_t CurrentValue = 0; // is left
    bool IsClear = false;
};

// What all dancers of a party have to reach together. It counts down during the song.
class PartyMissionUI : public CommonBehaviour {
    COMPONENT(PartyMissionUI, CommonBehaviour)
public:
    void SetEnableUI(bool enable);
    void SetDefaultMission(const PartyMission& mission);
    void SetMissionInfo(MissionConditionType missionType, int64_t minusCount); // so much has been danced
    int64_t GetCurrentValue(MissionConditionType missionType) const;           // 0 for a task that there isn't
    bool IsAllClear() const;

protected:
    void Wake() override;

private:
    static void SetMissionValue(PartyMissionInfo& info, int64_t missionValue);

    Ref<SceneObject> _uiGroup, _missionUIGroup, _missionClearUIGroup; // the latter two take turns
    std::vector<PartyMissionInfo> _missionInfoList;
};
