/*
 * Shows what the shared BGMPlayer plays and passes the buttons on to it. While enabled, the panel
 * listens to the player's play and pause callbacks, which refresh the title and the icon. OpenBgm
 * and CloseBgm first set _state and then start the same slide, which takes its target from _state
 * and reads it again at its end.
 */
#include "client/lobby/MainSceneBgmPlayerUI.h"

#include "client/lobby/BGMPlayer.h"
#include "client/rhythm/MusicUtility.h"
#include "client/ui/motion/TweenAnimationUtility.h"
#include "engine/core/Format.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(MainSceneBgmPlayerUI, _bgmMoveRectTransform, _bgmTextMaskRectTransform, _titleText, _bgmAppearDisAppearButton,
         _canvasGroup, _pauseImage, _pauseSprite, _playSprite, _twnenTime, _closedPosition, OnClickBgm, OnClickNext,
         OnClickPrev, OnClickPause, OnClickOpenBGMPop)

void MainSceneBgmPlayerUI::OnEnabled() {
    CommonBehaviour::OnEnabled();
    BGMPlayer& player = *BGMPlayer::Instance();
    player.PlayBGMCallback.Add(this, &MainSceneBgmPlayerUI::UpdateUI);
    player.PauseBGMCallback.Add(this, &MainSceneBgmPlayerUI::UpdatePauseIcon);
    // The callbacks tell only of later changes, so the present song is fetched once by hand.
    UpdateUI();
    OpenBgm();
}

void MainSceneBgmPlayerUI::OnDisabled() {
    CommonBehaviour::OnDisabled();
    _textMoveTween.Cancel();
    // The player may be gone before this panel is, and then there is nothing to sign off from.
    if (!BGMPlayer::Instance()) return;
    BGMPlayer::Instance()->PlayBGMCallback.RemoveAll(this);
    BGMPlayer::Instance()->PauseBGMCallback.RemoveAll(this);
}

// ---- What plays

// After a pause and a dance none is loaded: then the one that would play next.
static TableRow<MusicCSVData> FindSong(const BGMPlayer& player) {
    const std::vector<int>& songs = player.BgmMusicIndexList();
    // An empty list ends here too, since the select index would have no entry to point at.
    if (player.CurrentSusicInfo() || songs.empty()) return player.CurrentSusicInfo();
    return MusicUtility::GetMusicInfo(songs[player.GetSelectIndex()]);
}

void MainSceneBgmPlayerUI::UpdateUI() {
    // The icon is right even without a song. The title then keeps its last text.
    UpdatePauseIcon();
    const TableRow<MusicCSVData> music = FindSong(*BGMPlayer::Instance());
    if (!music) return;
    _titleText->SetText(Format("{0} - {1}", music->MusicName(), music->ArtistName()));
    TextTween();
}

void MainSceneBgmPlayerUI::UpdatePauseIcon() {
    // The icon shows what a touch would do: play while paused, pause while playing.
    _pauseImage->SetSprite(BGMPlayer::Instance()->IsPause() ? _playSprite : _pauseSprite);
}

void MainSceneBgmPlayerUI::TextTween() {
    // The running scroll was started for the previous title, so it ends before the new one begins.
    _textMoveTween.Cancel();
    _textMoveTween = TweenAnimationUtility::TextScrollAnimation(
        *_bgmTextMaskRectTransform, _titleText->GetRect(),
        {.loop = true, .loopStartDelay = 0, .useSizeCheck = false, .moveSpeed = 80, .startPosOffset = 210});
}

// ---- Sliding

void MainSceneBgmPlayerUI::OpenBgm() {
    _state = State::Open;
    // Opening shows the panel before it moves, and closing hides it only in onEnd, so both slides
    // can be seen.
    _canvasGroup->SetAlpha(1);
    MoveBgmPlayerTween();
}

void MainSceneBgmPlayerUI::CloseBgm() {
    _state = State::Close;
    MoveBgmPlayerTween();
}

void MainSceneBgmPlayerUI::MoveBgmPlayerTween() {
    // Locked until onEnd, so a touch cannot turn the slide round midway. OpenBgm and CloseBgm can
    // still be called from elsewhere, which is why a running slide is cancelled first.
    _bgmAppearDisAppearButton->SetInteractable(false);
    _moveTween.Cancel();
    auto onEnd = [this] {
        _bgmAppearDisAppearButton->SetInteractable(true);
        if (_state == State::Close) _canvasGroup->SetAlpha(0);
    };
    _moveTween = Tween::AnchoredMove(*_bgmMoveRectTransform, TweenAxis::X, _state == State::Open ? 0 : _closedPosition,
                                     _twnenTime, {.onEnd = {this, onEnd}});
}

// ---- Touches

void MainSceneBgmPlayerUI::OnClickBgm() {
    if (_state == State::Open)
        CloseBgm();
    else
        OpenBgm();
}

void MainSceneBgmPlayerUI::OnClickNext() { BGMPlayer::Instance()->OnClickChage(1); }
void MainSceneBgmPlayerUI::OnClickPrev() { BGMPlayer::Instance()->OnClickChage(-1); }
void MainSceneBgmPlayerUI::OnClickPause() { BGMPlayer::Instance()->OnClickPause(); }
void MainSceneBgmPlayerUI::OnClickOpenBGMPop() { BGMPlayer::Instance()->Open(); }
