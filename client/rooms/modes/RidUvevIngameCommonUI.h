#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/task/Task.h"

class DirectionButtonUI;
class GameModeAvatarController;
class StageBase;
class StageCameraController;

// What lies over every dance of a room: the way out for observers, and what the player wants to see of the stage.
class RidUvevIngameCommonUI : public CommonBehaviour {
    COMPONENT(RidUvevIngameCommonUI, CommonBehaviour)
public:
    void SetEnableUI(bool enable);
    void EnableObserverExitButton(bool enable);
    void EnableDirectionButton(const Ref<StageBase>& stageBase, const Ref<StageCameraController>& stageCameraController,
                               const Ref<GameModeAvatarController>& gameModeAvatarController);

protected:
    void Wake() override;

private:
    void OnClickObserverExit();
    Task<> LeaveRoom();

    Ref<SceneObject> _uiGroup, _observerExitButtonGroup;
    Ref<DirectionButtonUI> _directionButtonGroup;
    TaskHandle _leaving;
};
