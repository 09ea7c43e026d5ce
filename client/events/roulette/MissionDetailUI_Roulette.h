#pragma once

#include "client/events/EventDetailUIBase.h"
#include "client/events/EventNetData.h"
#include "client/player/FollowsPlayer.h"

class BaseItemSlotUI;
class Button;
class Image;
class RouletteWheel;
class SkeletonGraphic;
class TextLabel;

// A wheel with eight prizes, turned for tickets. Every turn fills a counter, and a full one brings a bonus.
class MissionDetailUI_Roulette : public FollowsPlayer<EventDetailUIBase> {
    COMPONENT(MissionDetailUI_Roulette, FollowsPlayer<EventDetailUIBase>)
    PACKET_CALLBACK(EVENT_MINOR::ReceiveEventRouletteBonusReward)
public:
    // What lies on the wheel, sector by sector.
    struct RouletteRewardInfo {
        RECORD(RouletteRewardInfo)
        Ref<BaseItemSlotUI> ItemSlot;
        Ref<SceneObject> ObtainDirection; // shines when the wheel has stopped there
    };

    MissionDetailUI_Roulette() : Base({EventGroupType::Roulette}) {}
    void DisableDetailUI() override;

protected:
    void OpenDetailUI() override;
    void RefreshDetailUI() override;
    void OnPlayerChanged(const PlayerChanges& news) override;

private:
    void ShowTickets(int64_t ticket);
    void ShowPlays(const EventRouletteCSVData& row, const Messages::EventRoulette& roulette);
    void ShowBonus(const EventRouletteCSVData& row, const Messages::EventRoulette& roulette);
    void ShowSectors();
    void ShowPrizes();

    void OnClickTicketCount();
    void OnClickBonusReward();
    void OnClick1CountRoulette() { Play(RoulettePlayCountType::OnePlay); }
    void OnClick5CountRoulette() { Play(RoulettePlayCountType::FivePlay); }
    void OnClickProbInfo();
    void Play(RoulettePlayCountType count);
    Task<> PlayProcess(RoulettePlayCountType count);
    Task<> RouletteDirection();

    std::vector<RouletteRewardInfo> _rouletteRewardList;
    Ref<RouletteWheel> _wheel;
    Ref<TextLabel> _dayRemainCountText, _haveTicketCountText, _bonusRewardCountText;
    Ref<SceneObject> _bonusRewardGroupObject, _bonusRewardRedDotObject;
    Ref<BaseItemSlotUI> _bonusItemSlot;
    Ref<Button> _getRewardButton, _1CountPlayButton, _5CountPlayButton;
    Ref<SceneObject> _freePlayObject, _ticketPlayObject; // the faces of the button for one play
    std::vector<Ref<Image>> _ticketImages;
    Ref<SkeletonGraphic> _npcSpine;
    TaskHandle _playTask;
};
