#include "client/avatar/wardrobe/WardrobeScene.h"

#include "client/app/scenes/FadeInOut.h"
#include "client/avatar/wardrobe/WardrobeScreen.h"
#include "client/net/NetworkUtility.h"
#include "client/social/chat/ChatManager.h"
#include "client/statusbar/StatusBarUI.h"
#include "client/ui/motion/AppearDisappearMoveObject.h"

DESCRIBE(WardrobeScene, _appearDisappearObjectList, _screen, _titleKey)

static void CloseMiniChat() {
    if (const auto& chat = ChatManager::Instance()) chat->CloseMiniChatUI();
}

void WardrobeScene::Start() {
    SceneBase::Start();
    FadeInOut::Instance()->Cover(); // the Loading scene leaves it open
    StartTask(Begin());
}

Task<> WardrobeScene::Begin() {
    PrepareStatusBar();
    co_await Prepare();
    _screen->Open();
    co_await Wait::NextFrame();
    FadeInOut::Instance()->FadeIn();
    co_await Wait::Seconds(FadeInOut::Instance()->FadeDurationTime());
    float longest = 0;
    for (const Ref<AppearDisappearMoveObject>& part : _appearDisappearObjectList) {
        part->AppearAction();
        longest = std::max(longest, part->DurationTime());
    }
    co_await Wait::Seconds(longest);
    StatusBarUI::Instance()->CheckConditionFreeItem();
    Greet();
}

void WardrobeScene::PrepareStatusBar() {
    Action<void()> leave(&*_screen, &WardrobeScreen::CheckCloseAndAvatarChange);
    StatusBarUI& bar = *StatusBarUI::Instance();
    bar.AppearAction(/*action=*/false);
    bar.SetGoodsMode(StatusBarGoodsModeType::Default);
    bar.SetStatusBarProfileMode();
    bar.SetStatusBarBackMove(_titleKey, leave);
    bar.SetHomeMove(/*interactibleHomeButton=*/true, leave);
    bar.RefreshAll(/*request=*/true);
    bar.MenuUI()->SetUIQuickMenuChatting(/*active=*/true, /*interactable=*/true);
    CloseMiniChat();
}

void WardrobeScene::FoldoutActionBtnGroup(bool appear, bool action) { _screen->FoldoutActionBtnGroup(appear, action); }

void WardrobeScene::EscapeInput() { _screen->CheckCloseAndAvatarChange(); }

void WardrobeScene::SceneExit() {
    SceneBase::SceneExit();
    _screen->Close();
    CloseMiniChat();
    StatusBarUI::Instance()->PopStatusBarBackMove();
}

void WardrobeScene::OnNetworkError(PacketHeader header, const std::string& errorMsg) {
    SceneBase::OnNetworkError(header, errorMsg);
    NetworkUtility::RecvPacketError(header, errorMsg);
}
