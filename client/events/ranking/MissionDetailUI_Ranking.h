#pragma once

#include "client/events/EventDetailUIBase.h"

class Button;
class MissionDetailUI_Ranking_RankerUI;
class ObtainItemListUI;
class TextLabel;

// Who has done something most. Before it begins it shows what there is to be won, and then the best three, where the
// player stands and, in the end, his reward.
class MissionDetailUI_Ranking : public EventDetailUIBase {
    COMPONENT(MissionDetailUI_Ranking, EventDetailUIBase)
    PACKET_CALLBACK(EVENT_MINOR::ReceiveEventRankingReward)
public:
    MissionDetailUI_Ranking() : EventDetailUIBase({EventGroupType::Ranking}) {}

protected:
    void OpenDetailUI() override;
    void RefreshDetailUI() override;

private:
    void ShowReady();
    void ShowRunning();
    void ShowMyRank();
    void ShowRankers();
    void OnClickGetReward();
    void OnClickRankInfo();
    Task<> OpenRankInfo();

    // The preview
    Ref<SceneObject> _readyEventUI;
    Ref<ObtainItemListUI> _missionRewardUI;
    Ref<TextLabel> _eventCommingTimeText;

    Ref<SceneObject> _mainEventUI;
    Ref<TextLabel> _myRankText, _missionDescText, _missionCountText;
    Ref<Button> _getRewardButton;
    Ref<SceneObject> _rewardRedDotObj, _rewardRecvObj;
    std::vector<Ref<MissionDetailUI_Ranking_RankerUI>> _rankerUIList; // from the best on
    TaskHandle _rankInfo;
};
