#include "client/login/ServerQueueWaitMsgPop.h"

#include "engine/ui/TextLabel.h"

DESCRIBE(ServerQueueWaitMsgPop, _uiGroup, _msgText)

void ServerQueueWaitMsgPop::Wake() {
    CommonBehaviour::Wake();
    _instance = this;
}

void ServerQueueWaitMsgPop::Initialized() { _isOpen = _isCancel = false; }

void ServerQueueWaitMsgPop::Open(std::string msg) {
    _isCancel = false;
    _isOpen = true;
    _uiGroup->SetActive(true);
    RefreshText(msg);
    AddPopUpIInterface();
}

void ServerQueueWaitMsgPop::RefreshText(std::string msg) { _msgText->SetText(msg); }

void ServerQueueWaitMsgPop::Close() {
    _isOpen = false;
    _uiGroup->SetActive(false);
    RemovePopUpIInterface();
}

void ServerQueueWaitMsgPop::Cancel() {
    _isCancel = true;
    Close();
}
