#pragma once

#include "client/base/CommonBehaviour.h"

class GameModeAvatarController;
class Image;
class Sprite;
class StageBase;
class StageCameraController;

struct DirectionButton {
    RECORD(DirectionButton)
    Ref<Image> ButtonImage;
    Shared<Sprite> ButtonOnSprite, ButtonOffSprite;
};

// Buttons for what the player wants to see of a dance: the dancers' names, the stage, moving cameras. He can have them
// hidden.
class DirectionButtonUI : public CommonBehaviour {
    COMPONENT(DirectionButtonUI, CommonBehaviour)
public:
    void SetController(const Ref<StageBase>& stageBase, const Ref<StageCameraController>& stageCameraController,
                       const Ref<GameModeAvatarController>& gameModeAvatarController);
    void EnableDirectionButton(bool enable);

    // As he has last chosen.
    static void ShowNames(GameModeAvatarController& dancers);
    static void ShowStage(StageBase& stage);
    static void PlayCamera(StageCameraController& cameras);

private:
    void OnClickNicknameOnOffButton();
    void OnClickStageOnOffButton();
    void OnClickCameraOnOffButton();
    void RefreshImages();

    DirectionButton _nicknameButton, _stageButton, _cameraButton;

    Ref<StageBase> _stage;
    Ref<StageCameraController> _stageCameraController;
    Ref<GameModeAvatarController> _gameModeAvatarController;
};
