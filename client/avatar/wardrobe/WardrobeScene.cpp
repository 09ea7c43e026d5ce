/*
 * Ties a WardrobeScreen to the life of its scene: the screen opens while the scene is prepared and
 * closes when it exits. Leaving is handed to the screen, which asks its question first.
 */
#include "client/avatar/wardrobe/WardrobeScene.h"

#include "client/avatar/wardrobe/WardrobeScreen.h"
#include "client/net/NetworkUtility.h"
#include "client/social/chat/ChatManager.h"

DESCRIBE(WardrobeScene, _screen)

static void CloseMiniChat() {
    // The chat manager may not exist, in which case there is nothing to close.
    if (const auto& chat = ChatManager::Instance()) chat->CloseMiniChatUI();
}

Task<> WardrobeScene::Prepare() {
    CloseMiniChat();
    _screen->Open();
    co_await Wait::NextFrame();
}

void WardrobeScene::FoldoutActionBtnGroup(bool appear, bool action) { _screen->FoldoutActionBtnGroup(appear, action); }

TaskHandle WardrobeScene::LeaveFor(SceneType target) { return _screen->CheckCloseAndAvatarChange(target); }
// Without a target the screen picks its own way back.
void WardrobeScene::Leave() { _screen->CheckCloseAndAvatarChange(); }

void WardrobeScene::SceneExit() {
    Base::SceneExit();
    _screen->Close();
    CloseMiniChat();
}

void WardrobeScene::OnNetworkError(PacketHeader header, const std::string& errorMsg) {
    Base::OnNetworkError(header, errorMsg);
    NetworkUtility::RecvPacketError(header, errorMsg);
}
