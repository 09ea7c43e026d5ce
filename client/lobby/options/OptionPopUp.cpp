#include "client/lobby/options/OptionPopUp.h"

#include "client/app/GameManager.h"
#include "client/app/options/OptionDataManager.h"
#include "client/app/scenes/LoadingBlockUtility.h"
#include "client/app/scenes/SceneControllManager.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/data/PreferenceDataUtility.h"
#include "client/lobby/options/OptionTabGameUI.h"
#include "client/lobby/options/OptionTabReceiveUI.h"
#include "client/login/servers/ServerInfoNetData.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "engine/ui/Toggle.h"

DESCRIBE(OptionPopUp, _tabButtons, _blockTab, _receiveTab, _gameTab)

void OptionPopUp::Open() {
    OpenPop();
    _language = OptionDataManager::Instance().LanguageType();
    SetQCOptionMenu();
    SelectTab(OptionPopTabType::Audio);
}

// Testers have no coupons; for all others a switch of the servers can take them away.
void OptionPopUp::SetQCOptionMenu() {
    const bool isSwitchedOff = PreferenceDataUtility::IsContainKey(ContentsKey::Coupon) &&
                               !PreferenceDataUtility::IsGetValue(ContentsKey::Coupon);
    TabButton(OptionPopTabType::Coupon)
        .GetObject()
        .SetActive(!isSwitchedOff && !NetDataManager::ServerInfoData().IsQcServers);
}

Toggle& OptionPopUp::TabButton(OptionPopTabType tabType) const {
    return *_tabButtons.at(static_cast<size_t>(tabType) - static_cast<size_t>(OptionPopTabType::Audio));
}

void OptionPopUp::SelectTab(OptionPopTabType tabType) { TabButton(tabType).SetOn(true); }
bool OptionPopUp::IsSelected(OptionPopTabType tabType) const { return TabButton(tabType).IsOn(); }

void OptionPopUp::PacketResultCallback(PacketHeader header, int result) {
    if (result != 0) return;
    if (header == PLAYER_MINOR::RemoveBlockUser && IsSelected(OptionPopTabType::Block)) _blockTab->RefreshUI();
    if (header == PLAYER_MINOR::SetPlayerOptions && OptionDataManager::Instance().LanguageType() != _language) {
        ClosePop();
        SceneLoader::SceneLoad(SceneType::Title);
    }
}

// At the title nobody is signed in any more.
static bool IsOnTheWayToTitle() {
    return SceneLoader::IsOnTheWay() && GameManager::SceneCtr().NextSceneType() == SceneType::Title;
}

// The player may never come back. While he waits for another language, this would bring back the old one.
void OptionPopUp::OnApplicationPause(bool isPaused) {
    if (isPaused && !LoadingBlockUtility::IsLoading() && !IsOnTheWayToTitle()) SendMessageSettings();
}

// However it ends: a dance may begin while he chooses.
void OptionPopUp::OnDestroyed() {
    PopUpBase::OnDestroyed();
    if (!GameManager::IsAwake() || IsOnTheWayToTitle()) return; // the former when the game ends
    if (_gameTab->IsChangeRequestOption()) NetDataManager::PlayerData().CheckUseApItem();
    SendMessageSettings();
}

void OptionPopUp::SendMessageSettings() const {
    if (_receiveTab->IsChangeRequestOption()) _receiveTab->Send();
}
