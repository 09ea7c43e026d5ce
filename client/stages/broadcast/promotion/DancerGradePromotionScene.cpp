#include "client/stages/broadcast/promotion/DancerGradePromotionScene.h"

#include "client/app/scenes/FadeInOut.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/lobby/BGMPlayer.h"
#include "client/net/NetDataManager.h"
#include "client/social/chat/ChatManager.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionUI.h"
#include "client/stages/broadcast/promotion/GradeNews.h"
#include "client/statusbar/StatusBarUI.h"
#include "client/tutorial/TutorialNetData.h"
#include "client/ui/motion/AppearDisappearMoveObject.h"

DESCRIBE(DancerGradePromotionScene, _appearDisappearObjectList, _sceneUI)

static void LoadLobby() { SceneLoader::SceneLoad(SceneType::Main); }

void DancerGradePromotionScene::Start() {
    SceneBase::Start();
    FadeInOut::Instance()->Cover(); // the Loading scene leaves it open
    StartTask(Begin());
}

Task<> DancerGradePromotionScene::Begin() {
    co_await Wait::NextFrame();
    SetStatusBar();
    ChatManager::Instance()->CloseMiniChatUI();
    _sceneUI->Open();
    FadeInOut::Instance()->FadeIn();
    co_await Wait::Seconds(FadeInOut::Instance()->FadeDurationTime());
    co_await Wait::NextFrame();
    BGMPlayer::Instance()->ExitInGamePlayBGM();
    float longest = 0;
    for (const auto& part : _appearDisappearObjectList) {
        longest = std::max(longest, part->DurationTime());
        part->AppearAction();
    }
    co_await Wait::Seconds(longest);
    StatusBarUI::Instance()->CheckConditionFreeItem();
    if (!NetDataManager::Tutorial().IsComplete_NewPlayer()) co_return;
    RemoveAllSequencePopUp();
    GradeNews::Queue(*this);
    co_await StartSequencePopUp();
}

void DancerGradePromotionScene::SetStatusBar() {
    StatusBarUI& bar = *StatusBarUI::Instance();
    bar.AppearAction(/*action=*/true);
    bar.SetGoodsMode(StatusBarGoodsModeType::Default);
    bar.SetStatusBarProfileMode();
    bar.SetStatusBarBackMove("back_dancergradepromotion", &LoadLobby);
    bar.SetHomeMove(/*interactibleHomeButton=*/true, &LoadLobby);
    bar.RefreshAll(/*request=*/true);
    bar.MenuUI()->SetUIQuickMenuChatting(/*active=*/true, /*interactable=*/true);
}

void DancerGradePromotionScene::EscapeInput() { LoadLobby(); }

// A ticket opens a stage, also when its dance can't begin yet.
void DancerGradePromotionScene::OnPacketResult(PacketHeader header, int result) {
    SceneBase::OnPacketResult(header, result);
    if (header == INVENTORY_MINOR::UsePromotionTicketItem && Succeeded(result)) _sceneUI->RefreshStages();
}

void DancerGradePromotionScene::SceneExit() {
    SceneBase::SceneExit();
    StatusBarUI::Instance()->PopStatusBarBackMove();
}
