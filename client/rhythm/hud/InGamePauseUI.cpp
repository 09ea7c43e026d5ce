/*
 * Opens and closes the pause popup and leads out of the dance. OpenPop and ClosePop are a pair
 * around the game's pause, and _isOpen makes each of them work once per opening. The exits differ
 * in their target scene and in what they note for it beforehand; they all go through Leave, which
 * closes the popup before it loads.
 */
#include "client/rhythm/hud/InGamePauseUI.h"

#include "client/app/GameManager.h"
#include "client/app/scenes/SceneControllManager.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/net/NetDataManager.h"
#include "client/rhythm/GameSystemBase.h"
#include "client/rhythm/InGameScene.h"
#include "client/rhythm/hud/DirectionButtonUI.h"
#include "client/stages/story/academy/StarAcademyNetData.h"
#include "client/stages/story/episode/LordOfStarNetData.h"
#include "engine/animation/SkeletonGraphic.h"
#include "engine/ui/Button.h"

DESCRIBE(InGamePauseUI, _popupGroup, _pauseButton, _exitButton, _continueAnimation, _directionButtons,
         OnClickPauseButton, OnClickContinue, OnClickExit, OnClickExit_ShowPuzzle, OnClickExit_LordOfStar,
         OnClickExit_StarAcademy, OnClickExit_DancerPromotion)

void InGamePauseUI::Wake() {
    Base::Wake();
    _popupGroup->SetActive(false);
    SetInteractablePauseButton(false);
    EnableDirectionButton(false);
    // When it is OpenPop that has woken the object, _isOpen is already true and the object stays;
    // otherwise it hides itself.
    GetObject().SetActive(_isOpen);
}

void InGamePauseUI::OnDestroyed() {
    Base::OnDestroyed();
    // Gives back the pause taken in OpenPop if the object goes while the popup is open.
    if (_isOpen) GameManager::Instance().UnPause();
}

void InGamePauseUI::SetController(const Ref<StageBase>& stageBase,
                                  const Ref<StageCameraController>& stageCameraController,
                                  const Ref<GameModeAvatarController>& gameModeAvatarController) {
    _directionButtons->SetController(stageBase, stageCameraController, gameModeAvatarController);
}

void InGamePauseUI::EnableUI(bool enable) {
    GetObject().SetActive(enable);
    // With true this also brings back a pause button that OpenPop has hidden.
    _pauseButton->GetObject().SetActive(enable);
}

void InGamePauseUI::EnableDirectionButton(bool enable) { _directionButtons->EnableDirectionButton(enable); }
void InGamePauseUI::SetInteractablePauseButton(bool enable) { _pauseButton->SetInteractable(enable); }

void InGamePauseUI::OpenPop() {
    if (_isOpen) return;
    // Set before the object is activated: if Wake runs at that moment it reads this, and with
    // false it would hide the object again.
    _isOpen = true;
    if (!GetObject().IsActive()) {
        // The popup was asked for while the whole display was hidden, so the button isn't to
        // appear with it.
        _pauseButton->GetObject().SetActive(false);
        GetObject().SetActive(true);
    }
    // Comes after the activation, because Wake hides this group.
    _popupGroup->SetActive(true);
    _continueAnimation->SetAnimation("animation", /*isLooping=*/true);
    AddPopUpIInterface();
    GameManager::Instance().Pause(/*tutorialPause=*/false);
}

void InGamePauseUI::ClosePop() {
    if (!_isOpen) return;
    _isOpen = false;
    _popupGroup->SetActive(false);
    RemovePopUpIInterface();
    GameManager::Instance().UnPause();
    Ref<InGameScene> scene = GameManager::SceneCtr().GetScene<InGameScene>();
    // The flag is cleared as it is read, so the music is restarted once and not after the next
    // ordinary pause too.
    if (scene && std::exchange(scene->isPauseBluetooth, false) && scene->GameSystemBase())
        scene->GameSystemBase()->RestartMusic();
}

// ---- The way out

void InGamePauseUI::Exit() { _exitButton->onClick(); }

void InGamePauseUI::Leave(SceneType target) {
    // Ends the pause first, so the next scene doesn't begin with a paused game. If the popup isn't
    // open this does nothing, and the scene is loaded all the same.
    ClosePop();
    SceneLoader::SceneLoad(target);
}

void InGamePauseUI::OnClickExit() { Leave(SceneType::ShowDancerReady); }
void InGamePauseUI::OnClickExit_ShowPuzzle() { Leave(SceneType::ShowPuzzleReady); }
void InGamePauseUI::OnClickExit_DancerPromotion() { Leave(SceneType::DancerGradePromotion); }

void InGamePauseUI::OnClickExit_LordOfStar() {
    // Set before Leave, so it is in place when loading begins.
    NetDataManager::LordOfStarNetData().isBackLordOfStar = true;
    Leave(SceneType::LordOfStar);
}

void InGamePauseUI::OnClickExit_StarAcademy() {
    NetDataManager::StarAcademyNetData().StarAcademyResultData.emplace(); // not cleared
    Leave(SceneType::StarAcademy);
}
