/*
 * Switches between the pages of the player's fam and keeps the tabs, notices and buttons around
 * them up to date. SetSubTab does the switching: it records the new page in _curSubTab, tells each
 * tab, closes the old panel and opens the new one. Server answers redraw only the page in view,
 * while news about the player refreshes the members, the tabs' notices or the button icons.
 */
#include "client/fam/scene/FamSceneJoinFamPanel.h"

#include "client/events/EventNetData.h"
#include "client/events/EventPopUp.h"
#include "client/fam/FamPacket.h"
#include "client/fam/FamStoreProductNetData.h"
#include "client/fam/scene/FamSceneSubTab.h"
#include "client/fam/scene/FamSceneSubTabUI.h"
#include "client/fam/store/PopFamStore.h"
#include "client/lobby/GuideController.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/tutorial/TutorialUtility.h"

DESCRIBE_ENUM(FamSceneJoinFamPanel::SubTabType, None, Main, MemberList, FamRanking, FamBoard)
DESCRIBE(FamSceneJoinFamPanel, _tabUIList, _mainTabPanel, _memberListTabPanel, _famRankingTabPanel, _famBoardTabPanel,
         _famStoreNewIcon, _famMissionNoticeIcon, SetSubTab, OnClickGuide, OnClickStore, OnClickMission)

void FamSceneJoinFamPanel::Open() {
    GetObject().SetActive(true);
    SetSubTab(SubTabType::Main);
    RefreshBtnIcon();
    if (TutorialUtility::HasTutorial(TutorialType::Fam)) TutorialUtility::RequestTutorialComplete(TutorialType::Fam);
}

void FamSceneJoinFamPanel::Close() {
    if (auto panel = PanelOf(_curSubTab)) panel->Close();
    // With None recorded, the next Open finds no previous page to close.
    _curSubTab = SubTabType::None;
    GetObject().SetActive(false);
}

Ref<FamSceneSubTab> FamSceneJoinFamPanel::PanelOf(SubTabType subTab) const {
    switch (subTab) {
    case SubTabType::Main: return _mainTabPanel;
    case SubTabType::MemberList: return _memberListTabPanel;
    case SubTabType::FamRanking: return _famRankingTabPanel;
    case SubTabType::FamBoard: return _famBoardTabPanel;
    default: return {};
    }
}

void FamSceneJoinFamPanel::SetSubTab(SubTabType subTab) {
    // The new page is recorded before any panel runs, so whatever asks for the current one
    // meanwhile gets the new one. Closing comes before opening because both may be the same: a
    // second tap on FamBoard closes that panel and opens it afresh, and the other order would
    // leave it hidden.
    const SubTabType previous = std::exchange(_curSubTab, subTab);
    for (const auto& tab : _tabUIList) tab->SetSelectTab(subTab);
    if (auto panel = PanelOf(previous)) panel->Close();
    if (auto panel = PanelOf(subTab)) panel->Open();
}

void FamSceneJoinFamPanel::RefreshTabNotice() {
    for (const auto& tab : _tabUIList) tab->UpdateNoticeIcon();
}
void FamSceneJoinFamPanel::RefreshCurrentTabPanel() {
    // While no page is open PanelOf gives an empty reference, and nothing is drawn.
    if (auto panel = PanelOf(_curSubTab)) panel->UpdateUI();
}
void FamSceneJoinFamPanel::RefreshBtnIcon() {
    _famStoreNewIcon->SetActive(NetDataManager::FamStoreProductNetData().SeasonStore.IsOpenSeasonStore);
    _famMissionNoticeIcon->SetActive(
        NetDataManager::EventData().IsRewardEventGroup(EventUtility::EventPopOpenType::FamMission));
}

void FamSceneJoinFamPanel::OnPlayerChanged(const PlayerChanges& news) {
    if (news.Profile) PacketManager::GetPacketProc<FamPacket>().RefreshMembers(); // he is one, too
    if (!news.Notices) return;
    RefreshTabNotice();
    RefreshBtnIcon();
}

// The header and the result don't matter here: the page draws itself from the stored data, after a
// refusal too.
void FamSceneJoinFamPanel::PacketResultCallback(PacketHeader header, int result) { RefreshCurrentTabPanel(); }

void FamSceneJoinFamPanel::OnClickGuide() { GuideController::Instance()->Show(GuideType::fam_guide_btn); }
void FamSceneJoinFamPanel::OnClickStore() { PopFamStore::CreatePopup()->Open(); }
void FamSceneJoinFamPanel::OnClickMission() { EventPopUp::Open(EventUtility::EventPopOpenType::FamMission); }
