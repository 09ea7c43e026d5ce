#pragma once

#include "client/events/EventDetailUIBase.h"
#include "client/player/FollowsPlayer.h"

class Button;
class BaseItemSlotUI_Mini;
class Image;
class ScissorsRockPaperButtonUI;
class ScissorsRockPaperGameUI;
class TextLabel;
struct GetEventRockScissorPaperDetailInfo;

// Rock, scissors, paper against the host of the event. The servers decide how it ends; after a draw the player chooses
// again, for nothing.
class MissionDetailUI_ScissorsRockPaper : public FollowsPlayer<EventDetailUIBase> {
    COMPONENT(MissionDetailUI_ScissorsRockPaper, FollowsPlayer<EventDetailUIBase>)
public:
    MissionDetailUI_ScissorsRockPaper() : Base({EventGroupType::Rock}) {}

protected:
    void OpenDetailUI() override;
    void RefreshDetailUI() override;
    void OnPlayerChanged(const PlayerChanges& news) override;

private:
    const GetEventRockScissorPaperDetailInfo& Info() const;
    void ShowTickets();
    void SetPrice();
    void SetFreePlay();
    void SetRewardRate(int rewardRate);
    void SetCanStart(bool canStart);
    void AskForTerms();

    Task<> Play();
    Task<bool> PlayHand(bool isReplay); // whether it is to be played again
    bool CanPay() const;

    void OnClickStartBtn();
    void OnClickMinus() { SetRewardRate(_rewardRate - 1); }
    void OnClickPlus() { SetRewardRate(_rewardRate + 1); }
    void OnClickProbInfo();

    Ref<SceneObject> _ticketUIGroup; // how many he has
    Ref<Image> _ticketImage;
    Ref<TextLabel> _ticketCountText;
    Ref<BaseItemSlotUI_Mini> _rewardSlotUI;
    Ref<Button> _startButton;
    Ref<SceneObject> _monetoryAndTicketInfoGroup; // what the next play costs
    Ref<Image> _monetoryAndTicketImage;
    Ref<TextLabel> _monetoryAndTicketValueText;
    Ref<SceneObject> _freeInfoGroup; // or how often it is free
    Ref<TextLabel> _freeValueText, _freeValueRemainTimeText;
    Ref<SceneObject> _rewardXGroup;
    Ref<TextLabel> _multipleRewardRateText;
    Ref<Button> _plusButton, _minusButton;
    Ref<ScissorsRockPaperGameUI> _scissorsRockPaperGameUI;
    Ref<ScissorsRockPaperButtonUI> _scissorsRockPaperButtonUI;

    int _rewardRate = 1; // so many times the price for so many times the prize
    // The last hand was a draw, so the next one is paid for. Whoever asks for the terms anew gets his stake back.
    bool _isReplayDue = false;
    TaskHandle _play;
};
