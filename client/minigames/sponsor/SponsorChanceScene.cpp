#include "client/minigames/sponsor/SponsorChanceScene.h"

#include "client/app/scenes/FadeInOut.h"
#include "client/minigames/sponsor/SponsorChanceNetData.h"
#include "client/minigames/sponsor/SponsorChanceRoomPacket.h"
#include "client/minigames/sponsor/SponsorChanceUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/statusbar/StatusBarUI.h"
#include "client/ui/motion/AppearDisappearMoveObject.h"

DESCRIBE(SponsorChanceScene, _appearDisappearObjectList, _sponsorChanceUI)

void SponsorChanceScene::Start() {
    SceneBase::Start();
    FadeInOut::Instance()->Cover(); // the Loading scene leaves it open
    StartTask(StartScene());
}

Task<> SponsorChanceScene::StartScene() {
    NetDataManager::SponsorChanceNetData().Clear();
    co_await Wait::NextFrame();
    SetStatusBar();
    const RequestResult list = co_await PacketManager::GetPacketProc<SponsorChanceRoomPacket>().RequestEnter();
    list.ShowLoss(); // there is a way back also from an empty list
    _sponsorChanceUI->InitializeUI(/*isFirstInit=*/true);
    FadeInOut::Instance()->FadeIn();
    co_await Wait::Seconds(FadeInOut::Instance()->FadeDurationTime());
    co_await FadeIn_After();
}

void SponsorChanceScene::SetStatusBar() {
    StatusBarUI& bar = *StatusBarUI::Instance();
    bar.AppearAction(/*action=*/false);
    bar.SetGoodsMode(StatusBarGoodsModeType::Default);
    bar.SetStatusBarProfileMode();
    bar.SetHomeMove(/*interactibleHomeButton=*/true, {&*_sponsorChanceUI, &SponsorChanceUI::LeaveToLobby});
    bar.RefreshAll(/*request=*/true);
    bar.MenuUI()->SetUIQuickMenuChatting(/*active=*/false, /*interactable=*/false);
}

Task<> SponsorChanceScene::FadeIn_After() {
    co_await Wait::NextFrame();
    float longest = 0;
    for (const Ref<AppearDisappearMoveObject>& part : _appearDisappearObjectList) {
        part->AppearAction();
        longest = std::max(longest, part->DurationTime());
    }
    co_await Wait::Seconds(longest);
    StatusBarUI::Instance()->CheckConditionFreeItem();
}

void SponsorChanceScene::EscapeInput() { _sponsorChanceUI->EscapeBackMove(); }

void SponsorChanceScene::SceneExit() {
    SceneBase::SceneExit();
    _sponsorChanceUI->Close();
    NetworkUtility::RemoveAndDisConnectService(NetServiceType::Sponsorship, ProtocolType::Tcp);
    NetDataManager::SponsorChanceNetData().Clear();
}
