#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/rooms/settings/RoomStageUI.h"
#include "client/rooms/settings/ViewCopies.h"

// Where a room dances. 0 leaves it to chance, and then none is marked.
class RoomStageSettingUI : public CommonBehaviour {
    COMPONENT(RoomStageSettingUI, CommonBehaviour)
public:
    void SetData(int stageIndex) { _stageIndex = stageIndex; }
    void EnableUI(bool enable);
    void SelectStage(int stageIndex);
    int SelectStageIndex() const { return _stageIndex; }

private:
    void CreateStages();

    Ref<RoomStageUI> _roomStageUI; // the first one
    ViewCopies<RoomStageUI> _stages;
    int _stageIndex = 0;
};
