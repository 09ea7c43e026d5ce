/*
 * Shows the queue message over the title and lets the player give up waiting. Open may be called
 * again to change the text. Cancel, which ClosePopUp also runs, either leaves the queue at once or
 * first asks about quitting the game.
 */
#include "client/login/servers/ServerQueueWaitMsgPop.h"

#include "client/app/language/LanguageUtility.h"
#include "client/login/LoginProcess.h"
#include "client/login/servers/ServerInfoNetData.h"
#include "client/login/servers/ServerQueueNetData.h"
#include "client/net/NetDataManager.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/app/Engine.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(ServerQueueWaitMsgPop, _uiGroup, _msgText, Cancel)

void ServerQueueWaitMsgPop::Wake() {
    CommonBehaviour::Wake();
    _instance = this;
}

void ServerQueueWaitMsgPop::Open(std::string msg) {
    _uiGroup->SetActive(true);
    _msgText->SetText(std::move(msg));
    AddPopUpIInterface();
}

void ServerQueueWaitMsgPop::Close() {
    _uiGroup->SetActive(false);
    RemovePopUpIInterface();
}

void ServerQueueWaitMsgPop::Cancel() {
    // With one server there is nothing else to choose, so leaving means quitting, and that needs a
    // confirmation. With two or more the player just returns to the choice.
    if (!NetDataManager::ServerInfoData().IsOneServer()) return LeaveQueue();
    MessageBoxUtility::MessageBoxConfirmCancel(LanguageUtility::GetDescription("app_exit_confirm"),
                                               {this, &ServerQueueWaitMsgPop::QuitGame});
}

void ServerQueueWaitMsgPop::LeaveQueue() {
    LoginProcess::Instance().StopCheckValidte();
    // ServerSelectUI reads this flag after its wait; false keeps it from treating the player as
    // let in.
    NetDataManager::ServerQueueNetData().QueueComplete = false;
    Close();
}

void ServerQueueWaitMsgPop::QuitGame() {
    LeaveQueue();
    Engine::Quit();
}
