#pragma once

#include "client/events/EventDetailUIBase.h"

class Button;
class Image;
class MissionDetailUI_Ranking_RankerUI;
class ObtainItemListUI;
class Sprite;
class TextLabel;

// How a ranking is announced that has art of its own.
struct EventRankReadynfo {
    RECORD(EventRankReadynfo)
    int _eventIndex = 0;
    Shared<Sprite> _bgSprite, _avatarSprite;
    Color _commingSoonColor;
};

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
    void ShowReadyArt();
    void BeginCounting();
    void ShowRunning();
    void ShowMyRank();
    void ShowRankers();
    void OnClickGetReward();
    void OnClickRankInfo();
    Task<> OpenRankInfo();

    // The preview
    Ref<SceneObject> _readyEventUI;
    std::vector<EventRankReadynfo> _eventRankReadyList;
    Ref<Image> _readyBgImg, _readyAvatarImg;
    Ref<TextLabel> _eventCommingSoonText, _eventCommingTimeText;
    Ref<ObtainItemListUI> _missionRewardUI;

    Ref<SceneObject> _mainEventUI;
    Ref<TextLabel> _myRankText, _missionDescText, _missionCountText;
    Ref<Button> _getRewardButton;
    Ref<SceneObject> _rewardRedDotObj, _rewardRecvObj;
    std::vector<Ref<MissionDetailUI_Ranking_RankerUI>> _rankerUIList; // from the best on
    TaskHandle _rankInfo;
};
