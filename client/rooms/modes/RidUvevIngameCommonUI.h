#pragma once

#include "client/base/CommonBehaviour.h"

class GameModeAvatarController;
class Image;
class Sprite;
class StageBase;
class StageCameraController;

struct DirectionButtonData {
    RECORD(DirectionButtonData)
    Ref<Image> ButtonImage;
    Shared<Sprite> ButtonOnSprite, ButtonOffSprite;
};

// What lies over every dance: the way out for observers, and what the player wants to see of the stage.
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
    void OnClickNicknameOnOffButton();
    void OnClickStageOnOffButton();
    void OnClickCameraOnOffButton();

    Ref<SceneObject> _uiGroup, _observerExitButtonGroup, _directionButtonGroup;
    DirectionButtonData _nicknameButton, _stageButton, _cameraButton;

    Ref<StageBase> _stage;
    Ref<StageCameraController> _stageCameraController;
    Ref<GameModeAvatarController> _gameModeAvatarController;
};
