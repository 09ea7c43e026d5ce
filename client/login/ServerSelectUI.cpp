/*
 * Switches the server selection panel and its open flag together; Wake publishes the instance and
 * starts with the panel closed.
 */
#include "client/login/ServerSelectUI.h"

DESCRIBE(ServerSelectUI, _uiGroup)

void ServerSelectUI::Wake() {
    CommonBehaviour::Wake();
    _instance = this;
    Close();
}

void ServerSelectUI::Open() {
    _uiGroup->SetActive(true);
    _isOpen = true;
}

void ServerSelectUI::Close() {
    _uiGroup->SetActive(false);
    _isOpen = false;
}
