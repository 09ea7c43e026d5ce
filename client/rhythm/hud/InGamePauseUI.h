/*
 * Declares a popup that holds the game's pause while it is open. Users switch its parts on and off
 * and open or close it from outside, while the private click handlers end in the same ClosePop.
 */
#pragma once

#include "client/app/scenes/IPopUp.h"
#include "client/app/scenes/SceneType.h"
#include "client/base/CommonBehaviour.h"

class Button;
class DirectionButtonUI;
class GameModeAvatarController;
class SkeletonGraphic;
class StageBase;
class StageCameraController;

// The pause of those who dance alone, with the way out. The back key doesn't close it.
class InGamePauseUI : public CommonBehaviour, public IPopUp {
    COMPONENT(InGamePauseUI, CommonBehaviour)
public:
    void SetController(const Ref<StageBase>& stageBase, const Ref<StageCameraController>& stageCameraController,
                       const Ref<GameModeAvatarController>& gameModeAvatarController);
    void EnableUI(bool enable);
    void EnableDirectionButton(bool enable);
    void SetInteractablePauseButton(bool enable);

    void OpenPop();
    void ClosePop();
    bool IsOpen() const { return _isOpen; }
    void Exit(); // as if the player had left
    // Does nothing even when isUnconditional is true, so a caller can't count on the popup being
    // gone; only ClosePop closes it.
    void ClosePopUp(bool isUnconditional) override {}
    void OnClickPauseButton() { OpenPop(); }

protected:
    void Wake() override;
    void OnDestroyed() override;

private:
    void OnClickContinue() { ClosePop(); }
    void OnClickExit(); // of a broadcast
    void OnClickExit_ShowPuzzle();
    void OnClickExit_LordOfStar();
    void OnClickExit_StarAcademy();
    void OnClickExit_DancerPromotion();
    void Leave(SceneType target);

    Ref<SceneObject> _popupGroup;
    Ref<Button> _pauseButton, _exitButton;
    Ref<SkeletonGraphic> _continueAnimation;
    Ref<DirectionButtonUI> _directionButtons;
    // Changed only by OpenPop and ClosePop. While it is true one Pause is outstanding, which
    // ClosePop or OnDestroyed has to undo.
    bool _isOpen = false;
};
