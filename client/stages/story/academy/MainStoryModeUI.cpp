#include "client/stages/story/academy/MainStoryModeUI.h"

#include "client/app/scenes/SceneLoader.h"
#include "client/lobby/GuideController.h"
#include "client/net/NetDataManager.h"
#include "client/stages/story/academy/StarAcademyNetData.h"
#include "client/stages/story/episode/LordOfStarNetData.h"
#include "client/ui/widgets/Countdown.h"

DESCRIBE(MainStoryModeUI, _remainTimeObject, _remainTimeText, _lordOfStarRedDot, OnClickStarAcademy, OnClickLoadOfStar,
         OnClickStarAcademyGuide, OnClickLoadOfStarGuide)

void MainStoryModeUI::Open() {
    OpenPanel("starlode_main");
    _lordOfStarRedDot->SetActive(NetDataManager::LordOfStarNetData().IsRedDot);
    StartResetTime();
}

// Once it has passed, there is nothing to wait for until the academy tells the next one.
void MainStoryModeUI::StartResetTime() {
    const StarAcademy_StageInfo& academy = NetDataManager::StarAcademyNetData().StageInfo;
    const bool isRunning = academy.CurrStageIndex() != 0 &&
                           Countdown::Show(*_remainTimeText, {.end = academy.NextResetStageTime(),
                                                              .keys = {"staracademy_resettime"},
                                                              .onEnd = {this, &MainStoryModeUI::StartResetTime}});
    _remainTimeObject->SetActive(isRunning);
}

void MainStoryModeUI::OnClickStarAcademy() { SceneLoader::SceneLoad(SceneType::StarAcademy); }

void MainStoryModeUI::OnClickLoadOfStar() {
    NetDataManager::LordOfStarNetData().IsOpenMainMenu = true;
    SceneLoader::SceneLoad(SceneType::LordOfStar);
}

void MainStoryModeUI::OnClickStarAcademyGuide() { GuideController::Instance()->Show(GuideType::staracademy_guide_btn); }
void MainStoryModeUI::OnClickLoadOfStarGuide() { GuideController::Instance()->Show(GuideType::lordofstar_guide_btn); }
