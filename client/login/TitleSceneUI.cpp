/*
 * Runs the title's panels for the login and starts the game at the touch. Wake publishes the
 * instance; after that the login calls in to clear the title, ask for consent and finally show the
 * touch prompt.
 */
#include "client/login/TitleSceneUI.h"

#include "client/app/SceneLoader.h"
#include "client/app/SoundManager.h"
#include "client/login/ProvisionPopup.h"

DESCRIBE(TitleSceneUI, _touchToScreen, _provisionPopup, OnClickStartGame)

void TitleSceneUI::Wake() {
    CommonBehaviour::Wake();
    _instance = this;
}

void TitleSceneUI::Initialize() {}

void TitleSceneUI::ClearTitle() {
    _touchToScreen->SetActive(false);
    // ClosePopup also resets the static flag behind IsOpenProvision.
    _provisionPopup->ClosePopup();
}

// No panel opens here: asking for the popup chooses Guest at once, and the flag stays false either
// way.
void TitleSceneUI::LoginPopupActive(bool active) {
    if (active) _loginProvider = Provider::Guest;
    _isOpenLoginPop = false;
}

void TitleSceneUI::PermissionPopupActive(bool active) {}
void TitleSceneUI::ProvisionPopupActive(bool active) {
    active ? _provisionPopup->OpenPopup() : _provisionPopup->ClosePopup();
}
void TitleSceneUI::BundlePopupActive(bool active, int64_t fileSize) {}
void TitleSceneUI::CreateAvatarSetActive(bool active) {}
void TitleSceneUI::StartRehearsal(int64_t fileSize) {}

void TitleSceneUI::TouchToScreen() { _touchToScreen->SetActive(true); }

void TitleSceneUI::OnClickStartGame() {
    SoundManager::Instance().Play(FXSound::Title_Start_Touch);
    SceneLoader::SceneLoad(SceneType::Main);
}
