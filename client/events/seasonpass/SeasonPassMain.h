#pragma once

#include "client/events/seasonpass/SeasonPassNetData.h"
#include "client/lobby/MainPanelBase.h"
#include "client/net/IPacketCallbackBase.h"
#include "client/net/PendingRequest.h"
#include "client/player/FollowsPlayer.h"

class SeasonPassTabBase;
class SeasonPassTabUI;
struct SeasonMissionScrollItemData;

// The season pass: the track with its rewards, and the missions that bring points. It comes into sight when the servers
// have told how far the player is, and asks them again for each tab.
class SeasonPassMain : public FollowsPlayer<MainPanelBase>, public IPacketCallbackBase {
    COMPONENT(SeasonPassMain, FollowsPlayer<MainPanelBase>)
    PACKET_CALLBACK(PURCHASE_MINOR::PurchaseSeasonPassTicket, EVENT_MINOR::NTFUpdatedSeasonPassNotifications,
                    EVENT_MINOR::NTFUpdatedSeasonPass)
public:
    static Ref<SeasonPassMain> CreatePop();
    void OpenSeasonPass();
    void OpenTab(SeasonPassTab tabType);
    void ReceiveReward(const SeasonMissionScrollItemData& mission);

    // What stands for the points of the season wherever they are shown as a thing.
    const Shared<Sprite>& PointBgSprite() const { return _pointBgSprite; }
    const Shared<Sprite>& PointSprite() const { return _pointSprite; }

    void PacketResultCallback(PacketHeader header, int result) override;

protected:
    void OnPlayerChanged(const PlayerChanges& news) override { UpdateNotice(); }

private:
    Task<> Enter();
    Task<> Load(SeasonPassTab tabType);
    Task<> Receive(SeasonMissionScrollItemData mission);
    void OpenTabSetting(SeasonPassTab tabType);
    void UpdateNotice();
    void RefreshTab();
    void ChangeSeason();
    void OnClickGuide();

    Ref<SceneObject> _uiGroup;
    std::vector<Ref<SeasonPassTabUI>> _selectTabButtons;
    std::vector<Ref<SeasonPassTabBase>> _tabs;
    Shared<Sprite> _pointBgSprite, _pointSprite;
    SeasonPassTab _currentTab = SeasonPassTab::Reward;
    TaskHandle _loading, _receiving;
};
