#include "client/stages/story/episode/LordOfStarScene.h"

#include "client/app/scenes/FadeInOut.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/data/TableDataManager.h"
#include "client/lobby/BGMPlayer.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/stages/story/episode/LordOfStar_MainUI.h"
#include "client/statusbar/StatusBarUI.h"
#include "client/tutorial/TutorialNetData.h"
#include "client/tutorial/TutorialUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/motion/AppearDisappearMoveObject.h"

DESCRIBE(LordOfStarScene, _appearDisappearObjectList, _map)

static void LoadLobby() { SceneLoader::SceneLoad(SceneType::Main); }

void LordOfStarScene::Start() {
    Base::Start();
    FadeInOut::Instance()->Cover(); // the Loading scene leaves it open
    StartTask(StartLordOfStarScene());
}

Task<> LordOfStarScene::StartLordOfStarScene() {
    SetStatusBar();
    if (!TableDataManager::LoadTable(TableDataManager::TableType::NpcProfile))
        MessageBoxUtility::MessageBoxConfirm("[LordOfStar.Open] NpcProfile Table is nullptr.");
    _map->Open();
    FadeInOut::Instance()->FadeIn();
    co_await Wait::Seconds(FadeInOut::Instance()->FadeDurationTime());
    co_await Wait::NextFrame();
    co_await Appear();
    BGMPlayer::Instance()->ExitInGamePlayBGM();
    StatusBarUI::Instance()->CheckConditionFreeItem();
    if (NetDataManager::Tutorial().IsComplete_NewPlayer()) co_await StartSequencePopUp();
    NetDataManager::PlayerData().CheckUseApItem();
    TutorialUtility::CheckTutorialStart(TutorialType::LordOfStar);
}

void LordOfStarScene::SetStatusBar() {
    StatusBarUI& bar = *StatusBarUI::Instance();
    bar.AppearAction(/*action=*/false);
    bar.SetGoodsMode(StatusBarGoodsModeType::Default);
    bar.SetStatusBarProfileMode();
    bar.SetStatusBarBackMove("lordofstar_main", &LoadLobby);
    bar.SetHomeMove(/*interactibleHomeButton=*/true, &LoadLobby);
    bar.RefreshAll(/*request=*/true);
    bar.MenuUI()->SetUIQuickMenuChatting(/*active=*/false, /*interactable=*/false);
}

Task<> LordOfStarScene::Appear() {
    float longest = 0;
    for (const Ref<AppearDisappearMoveObject>& part : _appearDisappearObjectList) {
        part->AppearAction();
        longest = std::max(longest, part->DurationTime());
    }
    co_await Wait::Seconds(longest);
}

void LordOfStarScene::EscapeInput() { LoadLobby(); }

void LordOfStarScene::SceneExit() {
    Base::SceneExit();
    TableDataManager::ClearTable(TableDataManager::TableType::NpcProfile);
    StatusBarUI::Instance()->PopStatusBarBackMove();
}
