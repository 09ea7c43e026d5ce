/*
 * Lets the player switch three parts of a dance on and off. The choices live only in the options:
 * a click flips one there, redraws the buttons from the options and then applies it to the object
 * it concerns. The functions that apply a choice are static and take their target, so they work
 * without any button on the screen.
 */
#include "client/rhythm/hud/DirectionButtonUI.h"

#include "client/app/options/OptionDataManager.h"
#include "client/avatar/AvatarCanvas.h"
#include "client/avatar/AvatarController.h"
#include "client/rhythm/stage/StageBase.h"
#include "client/rhythm/stage/StageCameraController.h"
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"
#include "engine/ui/Image.h"

DESCRIBE(DirectionButton, ButtonImage, ButtonOnSprite, ButtonOffSprite)
DESCRIBE(DirectionButtonUI, _nicknameButton, _stageButton, _cameraButton, OnClickNicknameOnOffButton,
         OnClickStageOnOffButton, OnClickCameraOnOffButton)

static OptionDataManager& Options() { return OptionDataManager::Instance(); }

// Keeps the targets without applying anything to them. One may be empty: its button then still
// changes the option and the picture.
void DirectionButtonUI::SetController(const Ref<StageBase>& stageBase,
                                      const Ref<StageCameraController>& stageCameraController,
                                      const Ref<GameModeAvatarController>& gameModeAvatarController) {
    _stage = stageBase;
    _stageCameraController = stageCameraController;
    _gameModeAvatarController = gameModeAvatarController;
}

void DirectionButtonUI::EnableDirectionButton(bool enable) {
    // Both must agree: the caller's wish and the player's option. The images are redrawn even when
    // the buttons stay hidden.
    GetObject().SetActive(enable && Options().IsIngameDirectionButtonOn());
    RefreshImages();
}

void DirectionButtonUI::ShowNames(GameModeAvatarController& dancers) {
    for (const auto& dancer : dancers.GameModeAvatarData()) {
        Ref<AvatarController> avatar = dancer.GameModeAvatar.Value();
        // A dancer's entry can be without an avatar; the others still get their names.
        if (!avatar) continue;
        if (Options().IsIngameNicknameOn())
            avatar->AvatarCanvas()->ShowAvatarInfo();
        else
            avatar->AvatarCanvas()->HideAvatarInfo();
    }
}

void DirectionButtonUI::ShowStage(StageBase& stage) { stage.EnableStageObject(Options().IsIngameStageOn()); }

void DirectionButtonUI::PlayCamera(StageCameraController& cameras) {
    bool isMoving = Options().IsIngameCameraOn();
    // Switching off doesn't halt the cameras but plays the Fixed set in place of a Random one.
    cameras.PlayWithType(isMoving ? CameraSetType::Random : CameraSetType::Fixed, /*isChangeFixed=*/isMoving);
}

void DirectionButtonUI::OnClickNicknameOnOffButton() {
    // Written first, because RefreshImages and ShowNames both read the option and not the click.
    Options().SetIngameNicknameOn(!Options().IsIngameNicknameOn());
    RefreshImages();
    if (_gameModeAvatarController) ShowNames(*_gameModeAvatarController);
}

void DirectionButtonUI::OnClickStageOnOffButton() {
    Options().SetIngameStageOn(!Options().IsIngameStageOn());
    RefreshImages();
    if (_stage) ShowStage(*_stage);
}

void DirectionButtonUI::OnClickCameraOnOffButton() {
    Options().SetIngameCameraOn(!Options().IsIngameCameraOn());
    RefreshImages();
    if (_stageCameraController) PlayCamera(*_stageCameraController);
}

static void Show(const DirectionButton& button, bool isOn) {
    // A button without an image is passed over, so a layout may leave it out.
    if (button.ButtonImage) button.ButtonImage->SetSprite(isOn ? button.ButtonOnSprite : button.ButtonOffSprite);
}

void DirectionButtonUI::RefreshImages() {
    Show(_nicknameButton, Options().IsIngameNicknameOn());
    Show(_stageButton, Options().IsIngameStageOn());
    Show(_cameraButton, Options().IsIngameCameraOn());
}
