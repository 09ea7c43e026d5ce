/*
 * Shows the wait in the server queue and lets the player leave it. Open and Close switch the panel
 * and the popup registration together, while Cancel leads to LeaveQueue, directly or by way of
 * QuitGame.
 */
#include "client/login/ServerQueueWaitMsgPop.h"

#include "client/app/LanguageUtility.h"
#include "client/login/LoginProcess.h"
#include "client/login/ServerInfoNetData.h"
#include "client/login/ServerQueueNetData.h"
#include "client/net/NetDataManager.h"
#include "client/ui/MessageBoxUtility.h"
#include "engine/app/Engine.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(ServerQueueWaitMsgPop, _uiGroup, _msgText, Cancel)

void ServerQueueWaitMsgPop::Wake() {
    CommonBehaviour::Wake();
    _instance = this;
}

void ServerQueueWaitMsgPop::Initialized() { _isOpen = _isCancel = false; }

void ServerQueueWaitMsgPop::Open(std::string msg) {
    _isCancel = false;
    _isOpen = true;
    _uiGroup->SetActive(true);
    RefreshText(std::move(msg));
    AddPopUpIInterface();
}

void ServerQueueWaitMsgPop::RefreshText(std::string msg) { _msgText->SetText(std::move(msg)); }

// Leaves _isCancel alone, so a cancel can still be read after the window has gone, until Open or
// Initialized resets it.
void ServerQueueWaitMsgPop::Close() {
    _isOpen = false;
    _uiGroup->SetActive(false);
    RemovePopUpIInterface();
}

void ServerQueueWaitMsgPop::Cancel() {
    // With a single server there is no other to choose, so leaving the queue means quitting, and
    // that is confirmed first.
    if (!NetDataManager::ServerInfoData().IsOneServer()) return LeaveQueue();
    MessageBoxUtility::MessageBoxConfirmCancel(LanguageUtility::GetDescription("app_exit_confirm"),
                                               {this, &ServerQueueWaitMsgPop::QuitGame});
}

void ServerQueueWaitMsgPop::LeaveQueue() {
    _isCancel = true;
    LoginProcess::Instance().StopCheckValidte();
    NetDataManager::ServerQueueNetData().QueueComplete = false;
    Close();
}

void ServerQueueWaitMsgPop::QuitGame() {
    LeaveQueue();
    Engine::Quit();
}
