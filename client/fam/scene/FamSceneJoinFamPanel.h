/*
 * Keeps the pages of a joined fam and shows one at a time. Open and Close frame a visit, and
 * between them SetSubTab changes the page. The answers named in PACKET_CALLBACK redraw the page
 * that _curSubTab points to.
 */
#pragma once

#include "client/net/PacketCallbackBase.h"
#include "client/player/FollowsPlayer.h"
#include "protocol/PacketHeader.h"

class FamSceneSubTab;
class FamSceneSubTabUI;

// The player's own fam: four pages, and the ways to its store and its missions.
class FamSceneJoinFamPanel : public FollowsPlayer<PacketCallbackBase> {
    COMPONENT(FamSceneJoinFamPanel, FollowsPlayer<PacketCallbackBase>)
    PACKET_CALLBACK(FAM_MINOR::FamUserInfo, FAM_MINOR::ChangeFamSetting, FAM_MINOR::FamJoinWaitUser,
                    FAM_MINOR::FamJoinAccept, FAM_MINOR::FamJoinReject, FAM_MINOR::ChangeFamPosition,
                    FAM_MINOR::NTFChangeFamPosition, FAM_MINOR::NTFChangeFamSetting, FAM_MINOR::NTFFamNotice)
public:
    // None means that no page is shown, as before Open and after Close.
    enum class SubTabType : int { None, Main, MemberList, FamRanking, FamBoard };

    void Open(); // on its main page
    void Close();
    void SetSubTab(SubTabType subTab);
    void RefreshTabNotice();
    void RefreshCurrentTabPanel();
    void RefreshBtnIcon();

    void PacketResultCallback(PacketHeader header, int result) override;

protected:
    void OnPlayerChanged(const PlayerChanges& news) override;

private:
    // Empty for None, so callers test it before use.
    Ref<FamSceneSubTab> PanelOf(SubTabType subTab) const;
    void OnClickGuide();
    void OnClickStore();
    void OnClickMission();

    // Each of them hears of every switch, since one must light up and another go dark.
    std::vector<Ref<FamSceneSubTabUI>> _tabUIList;
    Ref<FamSceneSubTab> _mainTabPanel, _memberListTabPanel, _famRankingTabPanel, _famBoardTabPanel;
    Ref<SceneObject> _famStoreNewIcon, _famMissionNoticeIcon;

    SubTabType _curSubTab = SubTabType::None;
};
DESCRIBED_ENUM(FamSceneJoinFamPanel::SubTabType)
