#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/base/NumberExtensions.h"
#include "engine/core/Format.h"
#include "engine/ui/TextLabel.h"

// What has to be reached in a dance. Each task counts down to 0; when all are there, something else takes their place.
//
//     class PartyMissionUI : public MissionCountUI<MissionConditionType> { …
template <class Type> class MissionCountUI : public CommonBehaviour {
    COMPONENT_TEMPLATE(MissionCountUI, CommonBehaviour, _uiGroup, _missionUIGroup, _missionClearUIGroup,
                       _missionInfoList)
public:
    struct Mission {
        using Base = void;
        DESCRIBE_INSIDE(Mission, _missionType, _missionCountText)
    public:
        Type _missionType{};
        Ref<TextLabel> _missionCountText;
        int64_t CurrentValue = 0; // is left
        bool IsClear = false;
    };

    void SetEnableUI(bool enable) { _uiGroup->SetActive(enable); }
    void SetMissionInfo(Type missionType, int64_t minusCount) { // so much has been danced
        for (Mission& mission : _missionInfoList) {
            if (mission._missionType != missionType || mission.IsClear) continue;
            SetMissionValue(mission,
                            std::max<int64_t>(0, NumberExtensions::Difference(mission.CurrentValue, minusCount)));
            mission.IsClear = mission.CurrentValue == 0;
            ShowTasks();
        }
    }
    bool IsAllClear() const { return std::ranges::all_of(_missionInfoList, &Mission::IsClear); }

protected:
    void Wake() override {
        CommonBehaviour::Wake();
        _uiGroup->SetActive(false);
        _missionClearUIGroup->SetActive(false);
    }

    static void SetMissionValue(Mission& mission, int64_t missionValue) {
        mission.CurrentValue = missionValue;
        mission._missionCountText->SetText(Format("{0:n0}", missionValue));
    }
    void ShowTasks() {
        _missionUIGroup->SetActive(!IsAllClear());
        _missionClearUIGroup->SetActive(IsAllClear());
    }

    std::vector<Mission> _missionInfoList;
    Ref<SceneObject> _uiGroup, _missionUIGroup, _missionClearUIGroup; // the latter two take turns
};
