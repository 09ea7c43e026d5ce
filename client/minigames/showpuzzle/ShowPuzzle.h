#pragma once

#include "client/player/FollowsPlayer.h"
#include "client/ui/PopUpBase.h"
#include "engine/task/Task.h"

class BroadcastPlayUI;
class Image;
class ShowPuzzleAIChat;
class ShowPuzzleRankingScrollController;
class ShowPuzzleScreenUI;
class TextLabel;
class UserProfileUI;

// Before a puzzle: the player on the air, the best of all players, and what another play takes.
class ShowPuzzle : public FollowsPlayer<PopUpBase> {
    COMPONENT(ShowPuzzle, FollowsPlayer<PopUpBase>)
public:
    Task<> Open(); // nothing shows when the server refuses it
    void ClosePopUp(bool isUnconditional) override;

protected:
    void OnPlayerChanged(const PlayerChanges& news) override;

private:
    void SetShowPuzzleEnterInfo();
    void ShowProfile();
    Task<> FollowDays(); // each has free plays of its own
    Task<> Renew();
    void SetPlay(bool isPlay);
    void UpdatePlayButton();
    void OnClickPlay();
    void BuyTicket();
    void StartShowPuzzle();
    Task<> RequestStart();

    Ref<ShowPuzzleScreenUI> _screen;
    Ref<BroadcastPlayUI> _play;
    Ref<ShowPuzzleAIChat> _aiChat;
    Ref<UserProfileUI> _userProfileUI;
    Ref<Image> _dancerGradeImage;
    Ref<TextLabel> _nicknameText, _likeScoreText;
    Ref<ShowPuzzleRankingScrollController> _rankScrollController;
    Ref<Image> _itemImage; // what a play earns
    Ref<TextLabel> _enterCountText;
    Ref<SceneObject> _freeEnterGroup, _ticketEnterGroup;

    bool _isFreeEnter = false, _isEnoughtTicket = false; // a play for nothing is left; a ticket is there
    TaskHandle _start;
};
