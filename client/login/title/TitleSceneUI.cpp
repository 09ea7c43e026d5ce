/*
 * Holds the popups and screens of the title and gives simple calls to open and close them, with
 * ClearTitle to hide them together. TouchToScreen shows the last one, from which the player starts
 * the game, changes the account or picks another server. The last two begin the login again: a
 * server change does so in place, an account change by loading the title anew.
 */
#include "client/login/title/TitleSceneUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/LoadingBlockUtility.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/app/sound/SoundManager.h"
#include "client/avatar/wardrobe/CreateAvatarUI.h"
#include "client/login/LoginProcess.h"
#include "client/login/account/LoginPop.h"
#include "client/login/account/LoginUtility.h"
#include "client/login/account/ProviderUtility.h"
#include "client/login/account/ProvisionPopup.h"
#include "client/login/servers/ServerInfoNetData.h"
#include "client/login/title/BundlePopup.h"
#include "client/login/title/PermissionPopup.h"
#include "client/login/title/TitleRehearsal.h"
#include "client/net/NetDataManager.h"
#include "client/player/LocalUserData.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(TitleSceneUI, _bundlePopup, _permissionPopup, _provisionPopup, _loginPop, _titleRehearsal, _createAvatar,
         _busy, _touchToScreen, _serverChangeBtnObj, _currentAccountIconImage, _serverNameText, OnClickStartGame,
         OnClickSetNewAccount, OnClickServerChange)

using LanguageUtility::GetDescription;

void TitleSceneUI::Wake() {
    CommonBehaviour::Wake();
    _instance = this;
}

void TitleSceneUI::Update() {
    CommonBehaviour::Update();
    // The busy sign gives way while the loading block is shown, so that the two don't appear
    // together.
    _busy->SetActive(LoginProcess::Instance().IsBusy() && !LoadingBlockUtility::IsLoading());
}

// TitleScene calls this before it starts the login, so each title begins with no screen left open.
void TitleSceneUI::ClearTitle() {
    _bundlePopup->ClosePopup();
    _permissionPopup->ClosePopup();
    _provisionPopup->ClosePopup();
    LoginPopupActive(false);
    _touchToScreen->SetActive(false);
    _titleRehearsal->CloseRehearsal();
    _createAvatar->Close();
}

void TitleSceneUI::LoginPopupActive(bool active) {
    // Only opening forgets the last choice. Closing keeps it, so LoginProvider can still be read
    // when the popup is gone.
    if (active) _loginProvider = Provider::None;
    _loginPop->Active(active);
}

bool TitleSceneUI::IsOpenLoginPop() const { return _loginPop->GetObject().IsActiveSelf(); }

void TitleSceneUI::ProvisionPopupActive(bool active) {
    active ? _provisionPopup->OpenPopup() : _provisionPopup->ClosePopup();
}

void TitleSceneUI::BundlePopupActive(bool active, int64_t fileSize) {
    active ? _bundlePopup->OpenPopup(fileSize) : _bundlePopup->ClosePopup();
}

void TitleSceneUI::CreateAvatarSetActive(bool active) {
    if (!active) return _createAvatar->Close();
    _bundlePopup->ClosePopup(); // the creation shows by itself how far the download is
    _createAvatar->InitCreateAvatarUI();
}
void TitleSceneUI::StartRehearsal() { _titleRehearsal->OpenRehearsal(); }

void TitleSceneUI::TouchToScreen() {
    const ServerInfoNetData& servers = NetDataManager::ServerInfoData();
    LoginPopupActive(false);
    _currentAccountIconImage->SetSprite(
        ProviderUtility::GetProviderSprite(OffLineDataManager::LocalUserData.LastLoginProviderType));
    // With a single server there is nothing to change to; OnClickServerChange makes the same check
    // again.
    _serverChangeBtnObj->SetActive(!servers.IsOneServer());
    _serverNameText->SetText(LanguageUtility::GetDescriptionFormat("server_name", servers.CurrentServerName));
    _touchToScreen->SetActive(true);
}

void TitleSceneUI::OnClickStartGame() {
    SoundManager::Instance().Play(FXSound::Title_Start_Touch);
    SceneLoader::SceneLoad(SceneType::Main);
}

// Nothing changes until the player confirms; only then does SetNewAccount run.
void TitleSceneUI::OnClickSetNewAccount() {
    MessageBoxUtility::MessageBoxConfirmCancel(LoginUtility::WarnGuest(GetDescription("title_msg_login_change")),
                                               {this, &TitleSceneUI::SetNewAccount});
}

void TitleSceneUI::SetNewAccount() {
    // The login stops before the account is left, so that it doesn't go on with an account that is
    // being given up. Loading the title again then leads through TitleScene::Open to a new login.
    LoginProcess::Instance().StopLoginProcess();
    LoginUtility::LeaveAccount();
    SceneLoader::SceneLoad(SceneType::Title, {.useLoadingScene = false});
}

// Unlike SetNewAccount, this neither leaves the account nor reloads the scene; the login just
// starts again on the same title.
void TitleSceneUI::OnClickServerChange() {
    if (NetDataManager::ServerInfoData().IsOneServer()) return;
    LoginProcess::Instance().StartLoginProcess();
}
