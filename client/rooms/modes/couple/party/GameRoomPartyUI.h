#pragma once

#include "client/base/CommonBehaviour.h"

class Image;
class TextLabel;
struct PartyMission;

// What a couple's party is about, in its room: the task, or that it has been reached, and what there is to win.
class GameRoomPartyUI : public CommonBehaviour {
    COMPONENT(GameRoomPartyUI, CommonBehaviour)
public:
    void SetEnableUI(bool enable) { _uiGroup->SetActive(enable); }
    void SetMissionInfo(const PartyMission& mission, int64_t eventBoxItemIndex);

protected:
    void Wake() override;

private:
    void OnClickRewardInfo();

    Ref<SceneObject> _uiGroup, _missionInfoGroup, _missionClearObject;
    Ref<TextLabel> _scoreCountText, _perfectCountText, _synchroPerfectCountText;
    Ref<Image> _coupleGradeCakeImage; // a wedding has none

    int64_t _eventBoxItemIndex = 0;
};
