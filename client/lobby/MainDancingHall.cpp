/*
 * Opens the panel that leads to three scenes and their guides, and hooks the ShowDancer tutorial
 * in when it is due. Open adds the tutorial's target each time it runs, as long as HasTutorial
 * says so; the doors themselves just load scenes.
 */
#include "client/lobby/MainDancingHall.h"

#include "client/app/scenes/SceneLoader.h"
#include "client/lobby/GuideController.h"
#include "client/stages/broadcast/show/TutorialSenario_ShowDancer.h"
#include "client/tutorial/TutorialUtility.h"

DESCRIBE(MainDancingHall, _showdancerEnterObject, OnClickShowDancer, OnClickRidUvev, OnClickShowPuzzle,
         OnClickShowDanceGuide, OnClickRidUvevGuide, OnClickShowPuzzleGuide)

void MainDancingHall::Open() {
    OpenPanel("personal_broadcast");
    if (!TutorialUtility::HasTutorial(TutorialType::ShowDancer, /*checkPlay=*/true)) return;
    using enum TutorialSenario_ShowDancer::PhaseType;
    TutorialUtility::AddTargetObject({TutorialType::ShowDancer,
                                      MainShowDancerEnter,
                                      _showdancerEnterObject,
                                      {this, &MainDancingHall::OnClickShowDancer}});
    // The target is added first, so that a tutorial starting here already finds the button it
    // points at.
    TutorialUtility::CheckTutorialStart(TutorialType::ShowDancer, {MainShowDancerDescription});
}

void MainDancingHall::OnClickShowDancer() { SceneLoader::SceneLoad(SceneType::ShowDancerReady); }
// RidUvev in the names here and the scene VizErodEvazUzid are the same door.
void MainDancingHall::OnClickRidUvev() { SceneLoader::SceneLoad(SceneType::VizErodEvazUzid); }
void MainDancingHall::OnClickShowPuzzle() { SceneLoader::SceneLoad(SceneType::ShowPuzzleReady); }

void MainDancingHall::OnClickShowDanceGuide() { GuideController::Instance()->Show(GuideType::showdancer_guide_btn); }
void MainDancingHall::OnClickRidUvevGuide() { GuideController::Instance()->Show(GuideType::riduvev_guide_btn); }
void MainDancingHall::OnClickShowPuzzleGuide() { GuideController::Instance()->Show(GuideType::ShowPuzzle_guide_btn); }
