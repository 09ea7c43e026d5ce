/*
 * Lays a panel over the lobby and takes it away again. OpenPanel hides _hiddenObjects, closes the
 * mini chat and sets a back move, and ClosePop undoes these before the base class closes the
 * panel.
 */
#include "client/lobby/MainPanelBase.h"

#include "client/social/chat/ChatManager.h"
#include "client/statusbar/StatusBarUI.h"

DESCRIBE(MainPanelBase, _hiddenObjects, _appearObjectList, _appearScaleTime, _appearTweenType)

void MainPanelBase::OpenPanel(const std::string& titleKey) {
    OpenPop();
    // ClosePop takes this entry off again, so each opening needs exactly one closing.
    StatusBarUI::Instance()->SetStatusBarBackMove(titleKey, {this, &MainPanelBase::OnClickClose});
    for (const auto& part : _appearObjectList)
        Tween::Scale(part->GetTransform(), {Vector3(), Vector3(1, 1, 1)}, _appearScaleTime, {.ease = _appearTweenType});
    for (const auto& hidden : _hiddenObjects) hidden->SetActive(false);
    ChatManager::Instance()->CloseMiniChatUI();
}

void MainPanelBase::ClosePop() {
    StatusBarUI::Instance()->PopStatusBarBackMove();
    // This must be the list that OpenPanel hid, or an object swapped out meanwhile stays hidden.
    for (const auto& hidden : _hiddenObjects) hidden->SetActive(true);
    ChatManager::Instance()->OpenMiniChatUI(MiniChatFormat::OutGame, ChatRoomType::World);
    StatusBarUI::Instance()->MenuUI()->SetUIQuickMenuChatting(/*active=*/false, /*interactable=*/false);
    PopUpBase::ClosePop();
}
